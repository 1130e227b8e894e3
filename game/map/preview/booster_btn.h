#pragma once

#include "engine/base/callback.h"
#include "engine/content/each_of.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/economy/boosters/booster_data.h"

namespace voyage {

class Animator;
class Image;
class Text;

/// The little sign below a booster: how many are left, or a plus that offers one.
class ToggleButton : public Component {
public:
    void Refresh(int i_Count, bool i_IsArmed);

    void Describe(Members& members) override;

private:
    Ref<Image> m_Icon;
    Sprite m_IconAdd, m_IconCount;
    Ref<Text> m_IconText;
    Ref<Animator> m_BoosterFX;
};

/// One booster in the preview of a level. An armed one counts as spent already.
class BoosterBtn : public Component {
public:
    void Setup(BoosterData::BoosterType i_Type, const Callback<BoosterData::BoosterType>& i_OnClick);
    void Refresh();
    /// For the lesson that points at it.
    void EnableFx(bool i_Enabled);
    SceneObject& GetButton() const { return m_ToggleButton->Object(); }

    void Describe(Members& members) override;

private:
    void OnClickBoosterBtn() { m_OnClickCallback(m_BoosterType); }

    EachOf<BoosterData::BoosterType, Sprite> m_Icons;
    Ref<Image> m_BG;
    Ref<ToggleButton> m_ToggleButton;
    Ref<SceneObject> m_CheckBox;
    Ref<SceneObject> m_Fx;
    Ref<Text> m_Extra;

    BoosterData::BoosterType m_BoosterType = BoosterData::BoosterType::None;
    Callback<BoosterData::BoosterType> m_OnClickCallback;
};

}  // namespace voyage
