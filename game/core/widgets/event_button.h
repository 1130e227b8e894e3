#pragma once

#include <string>
#include <vector>

#include "engine/content/method_call.h"
#include "engine/draw/text_style.h"
#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class Animator;

/// The button of every window and popup. It shows its state on any number of objects, allows one press at a time in the
/// whole application, and on a click calls the methods that its layout names.
class EventButton : public Component, public PointerTarget {
public:
    enum class ButtonState { Normal, Highlighted, Pressed, Disabled };
    enum class SaturationType { Normal, Saturated, Desaturated };

    /// What the state of the button does to one object. Lists have one entry a state.
    struct ButtonEvent : Record {
        Ref<SceneObject> m_MainObj;
        bool m_ChangeSprite = false;
        std::vector<Sprite> m_Sprites;  ///< left out: the object's picture, and those with "_pressed" and "_disabled"
        bool m_ChangeColor = false;
        std::vector<Color> m_Colors;
        bool m_OnlyAlpha = false;
        bool m_ChangeMaterial = false;
        std::vector<const TextStyle*> m_Materials;
        bool m_ChangeShader = false;
        std::vector<SaturationType> m_Shaders;
        bool m_PunchScale = false;
        std::vector<float> m_PunchValues{1, 1, 1, 1};
        bool m_UseAnimator = false;
        std::vector<std::string> m_Triggers;
        Vector3 m_InitialScale{0, 0, 0};

        void Describe(Members& members) override;
    };

    /// The one that the player presses now, or null.
    static EventButton* CurrentButton();

    bool IsDisabled() const { return m_Disabled; }
    /// Shows the change at once.
    void SetDisabled(bool disabled);
    /// Calls what a click calls, and plays the tap animation.
    void ApplyClick();
    /// For windows that are put together by code.
    void AddClick(MethodCall call) { m_EventsOnClick.push_back(std::move(call)); }

    void Describe(Members& members) override;

    void PointerEntered(PointerEvent& event) override;
    void PointerLeft(PointerEvent& event) override;
    bool PointerPressed(PointerEvent& event) override;
    void PointerReleased(PointerEvent& event) override;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    void Show(ButtonState state);
    void PlayClickSound() const;

    bool m_Disabled = false;
    bool m_IsCostly = false;  ///< quick taps that began on what lay here before press nothing then
    std::vector<ButtonEvent> m_Events;
    std::vector<MethodCall> m_EventsOnClick;
    Ref<Animator> m_AnimTap;
    std::string m_TriggerTap;
    bool m_DisableClicSound = false;
    bool m_ApplyClickSoundOnPointerDown = true;
    bool m_ApplyClickSoundOnPointerUp = false;
    bool m_InButton = false;  ///< the pointer has not left since the press
};

const std::vector<EnumerationWord>& WordsOf(const EventButton::SaturationType*);

}  // namespace voyage
