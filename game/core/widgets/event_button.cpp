/*
 * One button at a time owns the press, held in ms_CurrentButton, which the buttons share.
 * PointerPressed claims it, and PointerReleased, PointerLeft or Disabled gives it up; a release on
 * the owner without a drag leads to ApplyClick, which logs and runs the calls. For the looks, Show
 * hands a state to ApplyEvent, where it serves as the index into the lists of sprites, colours and
 * so on. Created has to run before that, as it records the scales and fills in missing sprites.
 */
#include "game/core/widgets/event_button.h"

#include "engine/animation/animator.h"
#include "engine/base/per_run.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/log_flow_manager.h"

namespace voyage {
namespace {

/// The button that owns the press.
PerRun<Ref<EventButton>> ms_CurrentButton;

/// The button that had the first tap of a series.
struct FirstTap {
    Ref<EventButton> m_Button;
    int m_Series = 0;
};
PerRun<FirstTap> ms_FirstTap;

/// Whether a tap is meant for another button, which has gone meanwhile.
bool IsForAnother(EventButton& button, const PointerEvent& event) {
    // The first button asked about a series claims it; later taps of the same series are compared
    // with that button.
    if (ms_FirstTap->m_Series != event.m_TapSeries)
        *ms_FirstTap = {Ref(&button), event.m_TapSeries};
    return ms_FirstTap->m_Button.Get() != &button;
}

// Lives as long as the program, since SetMaterial is handed its address.
const Material GREY{"grey", 1, {}};

// A list too short for the state gives null, and ApplyEvent then leaves that property as it is.
template <class T>
const T* At(const std::vector<T>& list, EventButton::ButtonState state) {
    const auto index = static_cast<std::size_t>(state);
    return index < list.size() ? &list[index] : nullptr;
}

void ChangeColor(SceneObject& object, Color color, bool onlyAlpha) {
    const auto change = [&](auto& graphic) {
        // Keeps the red, green and blue the graphic has now and takes over the alpha.
        if (onlyAlpha)
            color = {graphic.GetColor().r, graphic.GetColor().g, graphic.GetColor().b, color.a};
        graphic.SetColor(color);
    };
    // An object with both gets its text coloured and its image left alone.
    if (auto* text = object.Get<Text>())
        change(*text);
    else if (auto* image = object.Get<Image>())
        change(*image);
}

void ApplyEvent(const EventButton::ButtonEvent& event, EventButton::ButtonState state) {
    SceneObject* object = event.m_MainObj.Get();
    if (!object)
        return;
    // Multiplies the recorded scale, not the present one, so repeated presses do not add up: 2
    // with a punch of 0.9 is 1.8 every time. A recorded scale of zero is passed over, as the
    // product would make the object vanish.
    if (const float* punch = At(event.m_PunchValues, state);
        punch && event.m_PunchScale && event.m_InitialScale != Vector3(0))
        object->SetScale(event.m_InitialScale * *punch);
    auto* image = object->Get<Image>();
    if (const Sprite* sprite = At(event.m_Sprites, state); sprite && event.m_ChangeSprite && image)
        image->SetSprite(*sprite);
    if (const auto* style = At(event.m_Materials, state); style && event.m_ChangeMaterial)
        if (auto* text = object->Get<Text>())
            text->SetStyle(*style);
    if (const Color* color = At(event.m_Colors, state); color && event.m_ChangeColor)
        ChangeColor(*object, *color, event.m_OnlyAlpha);
    // Normal and Saturated both pass null in place of the grey material.
    if (const auto* shader = At(event.m_Shaders, state); shader && event.m_ChangeShader && image)
        image->SetMaterial(*shader == EventButton::SaturationType::Desaturated ? &GREY : nullptr);
    if (const std::string* trigger = At(event.m_Triggers, state); trigger && event.m_UseAnimator)
        if (auto* animator = object->Get<Animator>())
            animator->SetTrigger(*trigger);
}

/// The pictures of a button are named after its normal one.
std::vector<Sprite> SpritesLike(const SceneObject& object) {
    const auto* image = object.Get<Image>();
    if (!image || !image->GetSprite())
        return {};
    const Sprite normal = image->GetSprite();
    // For a sprite named play this looks up play_pressed, and keeps the normal picture if there is
    // none.
    const auto other = [&](const char* ending) {
        const Sprite sprite = Sprite::Named(normal.Name() + ending);
        return sprite ? sprite : normal;
    };
    // The places have to match the values of ButtonState, because At uses the state as the index.
    return {normal, normal, other("_pressed"), other("_disabled")};
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const EventButton::SaturationType*) {
    using enum EventButton::SaturationType;
    static const std::vector<EnumerationWord> words{
        {"Normal", Normal}, {"Saturated", Saturated}, {"Desaturated", Desaturated}};
    return words;
}

EventButton* EventButton::CurrentButton() {
    return ms_CurrentButton->Get();
}

void EventButton::ButtonEvent::Describe(Members& members) {
    members.Field("m_MainObj", m_MainObj);
    members.Field("m_ChangeSprite", m_ChangeSprite);
    members.Field("m_Sprites", m_Sprites);
    members.Field("m_ChangeColor", m_ChangeColor);
    members.Field("m_Colors", m_Colors);
    members.Field("m_OnlyAlpha", m_OnlyAlpha);
    members.Field("m_ChangeMaterial", m_ChangeMaterial);
    members.Field("m_Materials", m_Materials);
    members.Field("m_ChangeShader", m_ChangeShader);
    members.Field("m_Shaders", m_Shaders);
    members.Field("m_PunchScale", m_PunchScale);
    members.Field("m_PunchValues", m_PunchValues);
    members.Field("m_UseAnimator", m_UseAnimator);
    members.Field("m_Triggers", m_Triggers);
}

void EventButton::Describe(Members& members) {
    members.Field("m_Disabled", m_Disabled);
    members.Field("m_IsCostly", m_IsCostly);
    members.Optional("m_Events", m_Events);
    members.Optional("m_EventsOnClick", m_EventsOnClick);
    members.Optional("m_AnimTap", m_AnimTap);
    members.Field("m_TriggerTap", m_TriggerTap);
    members.Field("m_DisableClicSound", m_DisableClicSound);
    members.Field("m_ApplyClickSoundOnPointerDown", m_ApplyClickSoundOnPointerDown);
    members.Field("m_ApplyClickSoundOnPointerUp", m_ApplyClickSoundOnPointerUp);
}

void EventButton::Created() {
    for (ButtonEvent& event : m_Events) {
        if (!event.m_MainObj)
            continue;
        event.m_InitialScale = event.m_MainObj->Scale();
        // Sprites that were already listed take precedence over those found by name.
        if (event.m_ChangeSprite && event.m_Sprites.empty())
            event.m_Sprites = SpritesLike(*event.m_MainObj);
    }
}

// An event that uses an animator is passed over whole, its sprites and colours included. Show
// makes no such exception.
void EventButton::Enabled() {
    for (const ButtonEvent& event : m_Events)
        if (!event.m_UseAnimator)
            ApplyEvent(event, m_Disabled ? ButtonState::Disabled : ButtonState::Normal);
}

// Gives up the press, because PointerPressed refuses other buttons as long as ms_CurrentButton is
// set. The flag m_Disabled is not touched.
void EventButton::Disabled() {
    if (ms_CurrentButton->Get() == this)
        ms_CurrentButton = nullptr;
}

// Leaves a held press with the button; its release then clears ms_CurrentButton but does not
// click.
void EventButton::SetDisabled(bool disabled) {
    m_Disabled = disabled;
    Show(disabled ? ButtonState::Disabled : ButtonState::Normal);
}

void EventButton::Show(ButtonState state) {
    for (const ButtonEvent& event : m_Events)
        ApplyEvent(event, state);
}

void EventButton::PlayClickSound() const {
    // One made on demand in the consent scene would have no sounds, and would push out the one that has.
    if (!m_DisableClicSound && AudioManager::Exists())
        AudioManager::Instance()->Play(AudioID_Global::ui_clic);
}

void EventButton::PointerEntered(PointerEvent&) {
    if (!m_Disabled && ms_CurrentButton->Get() != this)
        Show(ButtonState::Highlighted);
}

// Ends the press, so coming back and letting go does not click.
void EventButton::PointerLeft(PointerEvent&) {
    m_InButton = false;
    if (!m_Disabled)
        Show(ButtonState::Normal);
    if (ms_CurrentButton->Get() == this)
        ms_CurrentButton = nullptr;
}

bool EventButton::PointerPressed(PointerEvent& event) {
    // IsForAnother stands before m_IsCostly because it also records the first tap of a series,
    // which has to happen for buttons that are not costly too. A further tap of that series on a
    // costly button is then refused. A refused press returns true as well.
    if (*ms_CurrentButton || (IsForAnother(*this, event) && m_IsCostly))
        return true;
    ms_CurrentButton = this;
    m_InButton = true;
    Show(m_Disabled ? ButtonState::Disabled : ButtonState::Pressed);
    if (!m_Disabled && m_ApplyClickSoundOnPointerDown)
        PlayClickSound();
    return true;
}

void EventButton::PointerReleased(PointerEvent& event) {
    if (ms_CurrentButton->Get() != this)
        return;
    // Cleared before the click, so the calls no longer find this button as the current one.
    ms_CurrentButton = nullptr;
    if (std::exchange(m_InButton, false) && !event.m_IsDragging && !m_Disabled)
        ApplyClick();
    // Tested again because a call may have disabled the button, and showing Normal would then
    // cover its disabled look.
    if (m_Disabled)
        return;
    Show(ButtonState::Normal);
    if (m_ApplyClickSoundOnPointerUp && !event.m_IsDragging)
        PlayClickSound();
}

void EventButton::ApplyClick() {
    // Loops over a copy, so a call may change m_EventsOnClick without upsetting the loop. The
    // history entry is made before the call and so is there even if the call fails.
    if (!m_Disabled)
        for (const MethodCall& call : std::vector(m_EventsOnClick)) {
            LogFlowManager::Instance()->AddHistory("Click Button " + Object().Name() + " to call " + call.m_MethodName);
            call();
        }
    if (m_AnimTap)
        m_AnimTap->SetTrigger(m_TriggerTap);
}

}  // namespace voyage
