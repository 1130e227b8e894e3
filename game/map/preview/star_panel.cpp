/*
 * Shows one star: its demand as icon and text, and its state as a second picture. SetStarIcon
 * changes m_Icon, whereas UpdateUnlockState changes m_StarIcon.
 */
#include "game/map/preview/star_panel.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace voyage {

void StarPanel::Describe(Members& members) {
    members.Field("m_Icon", m_Icon);
    members.Field("m_Star", m_Star);
    members.Field("m_StarFx", m_StarFx);
    members.Field("m_StarIcon", m_StarIcon);
    members.Field("m_StarText", m_StarText);
    members.Field("m_StarFlag", m_StarFlag);
}

void StarPanel::SetStarIcon(const Sprite& i_Icon) {
    m_Icon->SetSprite(i_Icon);
}

void StarPanel::ActivateStarFX(bool i_IsActive) {
    m_StarFx->SetActive(i_IsActive);
}

void StarPanel::UpdateUnlockState(const LevelInfos& i_Level, const Sprite& i_Earned, const Sprite& i_Missing,
                                  SceneObject& i_Fx) {
    // An earned star skips the check from then on, so it neither changes its picture nor switches
    // the effect on again.
    if (m_Unlocked)
        return;
    m_Unlocked = i_Level.IsStarUnlocked(m_StarFlag);
    m_StarIcon->SetSprite(m_Unlocked ? i_Earned : i_Missing);
    // The effect object comes from the caller and is only switched on here; a missing star leaves
    // it as it is.
    if (m_Unlocked)
        i_Fx.SetActive(true);
}

void StarPanel::UpdateText(const std::string& i_Text) {
    m_StarText->SetText(i_Text);
}

}  // namespace voyage
