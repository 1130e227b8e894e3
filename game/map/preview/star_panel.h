#pragma once

#include <string>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/player/level_infos.h"

namespace voyage {

class Image;
class Text;

/// One of the three stars in the preview of a level: what it asks for, and whether the player has it.
class StarPanel : public Component {
public:
    const Ref<SceneObject>& GetStar() const { return m_Star; }
    void SetStarIcon(const Sprite& i_Icon);
    void ActivateStarFX(bool i_IsActive);
    /// A star that was shown as earned stays so. The effect is shown with the first one.
    void UpdateUnlockState(const LevelInfos& i_Level, const Sprite& i_Earned, const Sprite& i_Missing,
                           SceneObject& i_Fx);
    void UpdateText(const std::string& i_Text);

    void Describe(Members& members) override;

private:
    Ref<Image> m_Icon;
    Ref<SceneObject> m_Star;
    Ref<SceneObject> m_StarFx;
    Ref<Image> m_StarIcon;
    Ref<Text> m_StarText;
    LevelInfos::StarFlag m_StarFlag = LevelInfos::StarFlag::None;
    bool m_Unlocked = false;
};

}  // namespace voyage
