#pragma once

#include <array>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Image;
class Text;

/// The combo meter of the running level: how many cards came in a row, and how far it is to the next five, for which
/// timed markers fly to the board. Each five has colours of its own.
class ComboView : public Component {
public:
    void SetCombo(int i_Combo);
    /// Points the player's eye to the meter.
    void ActivateComboMeterFx(bool i_Activate);

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    const Sprite& GetMiddleActiveSprite(int combo) const;
    const Sprite& GetActiveBarSprite(int combo) const;

    Ref<Text> m_ComboTxt;
    Ref<Image> m_ComboBG;
    std::array<Ref<Image>, 4> m_ComboFillers;  ///< lamps, from left to right
    Sprite m_BrownBG, m_BlueBG, m_GreenBG, m_YellowBG;
    Sprite m_BlueBar, m_GreenBar, m_YellowBar;
    Ref<Animator> m_ComboAnimator;
    Ref<Animator> m_ArrowAnimator;
    Ref<Animator> m_FxTutoComboMeter;
};

}  // namespace voyage
