/*
 * Draws a booster's button in the level preview together with its small sign. BoosterBtn keeps no
 * count: each Refresh reads the saved game and hands the number and the armed state to
 * ToggleButton. Whoever changes the boosters must therefore call Refresh, and Setup must come
 * first, since it names the type.
 */
#include "game/map/preview/booster_btn.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void ToggleButton::Describe(Members& members) {
    members.Field("m_Icon", m_Icon);
    members.Field("m_IconAdd", m_IconAdd);
    members.Field("m_IconCount", m_IconCount);
    members.Field("m_IconText", m_IconText);
    members.Field("m_BoosterFX", m_BoosterFX);
}

void ToggleButton::Refresh(int i_Count, bool i_IsArmed) {
    if (Object().IsActive())
        m_BoosterFX->SetTrigger(i_IsArmed ? "ON" : "OFF");
    // Hidden only when the last booster is armed: a plus there would offer a purchase that a tap
    // doesn't make.
    m_Icon->Object().SetActive(i_Count > 0 || !i_IsArmed);
    m_Icon->SetSprite(i_Count > 0 ? m_IconCount : m_IconAdd);
    m_IconText->Object().SetActive(i_Count > 0);
    m_IconText->SetText(std::to_string(i_Count));
}

void BoosterBtn::Describe(Members& members) {
    members.Field("m_Icons", m_Icons);
    members.Field("m_BG", m_BG);
    members.Field("m_ToggleButton", m_ToggleButton);
    members.Field("m_CheckBox", m_CheckBox);
    members.Field("m_Fx", m_Fx);
    members.Field("m_Extra", m_Extra);
    members.Method("OnClickBoosterBtn", &BoosterBtn::OnClickBoosterBtn);
}

void BoosterBtn::Setup(BoosterData::BoosterType i_Type, const Callback<BoosterData::BoosterType>& i_OnClick) {
    m_BoosterType = i_Type;
    m_OnClickCallback = i_OnClick;
    m_BG->SetSprite(m_Icons.At(i_Type));
    const bool isTime = i_Type == BoosterData::BoosterType::ExtraTime;
    m_Extra->SetText(isTime ? "+" + std::to_string(BoosterData::ExtraTime_Time) : "");
    Refresh();
}

void BoosterBtn::Refresh() {
    const BoosterData& boosters = SavedGame().m_BoosterData;
    const bool isArmed = boosters.IsActive(m_BoosterType);
    const int owned = boosters.GetBoosterNumber(m_BoosterType);
    m_CheckBox->SetActive(isArmed);
    // The armed one is taken off the number shown: 3 owned and armed show 2, 1 owned and armed
    // shows 0, 3 owned and unarmed show 3.
    m_ToggleButton->Refresh(isArmed && owned > 0 ? owned - 1 : owned, isArmed);
}

void BoosterBtn::EnableFx(bool i_Enabled) {
    m_Fx->SetActive(i_Enabled);
}

}  // namespace voyage
