/*
 * Runs the life of a window as a state machine: Intro, Idle, Outro, None. Created looks up the
 * optional animator and canvas group and requests Intro; FrameStep then drives the machine. The
 * ends of the animations move it on through OnFadeInComplete and OnFadeOutComplete, and a window
 * without them passes straight through. Every close, instant or not, goes through Outro, whose
 * exit takes the window off the manager, destroys it and runs the end callback.
 */
#include "game/core/windows/window.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas_group.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/log_flow_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

// The unnamed pointer is never read; its type only selects the overload for this enumeration.
const std::vector<EnumerationWord>& WordsOf(const WindowGroup*) {
    using enum WindowGroup;
    static const std::vector<EnumerationWord> words{
        {"Background", Background}, {"Menu", Menu}, {"Popup", Popup}, {"Loading", Loading}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const AddedWindowAction*) {
    using enum AddedWindowAction;
    static const std::vector<EnumerationWord> words{
        {"DoNothing", DoNothing}, {"Destroy", Destroy}, {"Deactivate", Deactivate}};
    return words;
}

void Window::Describe(Members& members) {
    members.Field("m_Layer", m_Layer);
    members.Field("m_Group", m_Group);
    members.Field("m_AddedWindowAction", m_AddedWindowAction);
    members.Field("m_AnimIn", m_AnimIn);
    members.Field("m_AnimOut", m_AnimOut);
    members.Field("m_Activated", m_Activated);
    members.Field("m_MayStack", m_MayStack);
    members.Field("m_OutlivesScene", m_OutlivesScene);
    members.Field("m_HasShade", m_HasShade);
    members.Optional("m_ButtonToDisable", m_ButtonToDisable);
    members.Method("OnClickClose", &Window::OnClickClose);
    members.Method("OnFadeInComplete", &Window::OnFadeInComplete);
    members.Method("OnFadeOutComplete", &Window::OnFadeOutComplete);
    members.Method("SetNone", &Window::SetNone);
    members.Method("Init", &Window::Init);
    members.Method("TransitionDisable", &Window::TransitionDisable);
}

void Window::Created() {
    LogFlowManager::Instance()->AddHistory("Add Window " + Object().Name());
    // Both must be looked up before the machine is set up, as entering Intro uses them. Either may
    // be missing.
    m_CanvasGroup = Object().Get<CanvasGroup>();
    m_Animator = Object().Get<Animator>();
    InitStateMachine();
}

void Window::InitStateMachine() {
    // The pointers name virtual methods, so an override in a derived window is called without
    // registering it again.
    const auto add = [this](WindowState state, auto enter, auto update, auto exit) {
        const int number = static_cast<int>(state);
        m_WindowSM.AddState(number);
        m_WindowSM.AddCallback(number, StateMachine::ENTER, {this, enter});
        m_WindowSM.AddCallback(number, StateMachine::UPDATE, {this, update});
        m_WindowSM.AddCallback(number, StateMachine::EXIT, {this, exit});
    };
    m_WindowSM.AddState(static_cast<int>(WindowState::None));
    add(WindowState::Intro, &Window::StateIntro_Enter, &Window::StateIntro_Update, &Window::StateIntro_Exit);
    add(WindowState::Idle, &Window::StateIdle_Enter, &Window::StateIdle_Update, &Window::StateIdle_Exit);
    // Outro has no update, and None has no callbacks at all: leaving Outro is the last step that
    // does any work.
    const int outro = static_cast<int>(WindowState::Outro);
    m_WindowSM.AddState(outro);
    m_WindowSM.AddCallback(outro, StateMachine::ENTER, {this, &Window::StateOutro_Enter});
    m_WindowSM.AddCallback(outro, StateMachine::EXIT, {this, &Window::StateOutro_Exit});
    SetState(WindowState::Intro);
}

int Window::GetLayer() const {
    // The group serves as an index: a Popup with layer -1 reads entry 2. The order of WindowGroup
    // and of the base values must therefore stay in step.
    return m_Layer != -1 ? m_Layer : WindowManager::m_BaseGroupValues[static_cast<std::size_t>(m_Group)];
}

void Window::EnabledCanvasGroup(bool _enabled) {
    if (m_CanvasGroup)
        m_CanvasGroup->SetInteractable(_enabled);
}

void Window::SetNone() {
    SetState(WindowState::None);
}
void Window::Init() {
    SetState(WindowState::Intro);
}
void Window::OnFadeInComplete() {
    // If Close was called just before the animation ended, Outro is already requested, and setting
    // Idle would cancel it.
    if (m_WindowSM.NextState() == static_cast<int>(WindowState::Intro))  // and hasn't been closed in this frame
        SetState(WindowState::Idle);
}
void Window::OnFadeOutComplete() {
    SetState(WindowState::None);
}

void Window::TransitionDisable() {
    for (const auto& button : m_ButtonToDisable)
        button->SetDisabled(true);
}

void Window::StateIntro_Enter() {
    EnabledCanvasGroup(false);
    // Without an animator or a trigger nothing would ever call OnFadeInComplete, so the window
    // moves on by itself, and silently.
    if (!m_Animator || m_AnimIn.empty()) {
        SetState(WindowState::Idle);
        return;
    }
    m_Animator->SetTrigger(m_AnimIn);
    PlaySoundOnIn();
}

void Window::StateIdle_Enter() {
    EnabledCanvasGroup(true);
}

void Window::StateOutro_Enter() {
    EnabledCanvasGroup(false);
    if (m_CanvasGroup)
        m_CanvasGroup->SetModal(false);  // from here on it covers only what it is seen to cover
    // The same shortcut as on the way in; Close with i_Instant leads here by clearing the
    // animator.
    if (!m_Animator || m_AnimOut.empty()) {
        SetState(WindowState::None);
        return;
    }
    m_Animator->SetTrigger(m_AnimOut);
    PlaySoundOnOut();
}

void Window::StateOutro_Exit() {
    // During shutdown the manager may be gone before its windows, and Instance isn't called then.
    if (WindowManager::Exists())
        WindowManager::Instance()->FinalizeRemoveWindow(this);
    Destroy(Object());
    // Runs after the window has left the manager, so a callback that looks at the open windows
    // doesn't find this one. It is emptied first, so it can't run twice.
    std::exchange(m_EndCallback, {})();
}

void Window::Close(bool i_Instant) {
    if (LogFlowManager::Exists())
        LogFlowManager::Instance()->AddHistory("Close Window " + Object().Name());
    if (i_Instant)
        m_Animator = nullptr;
    // Input is shut off right away, not only when the machine enters Outro.
    EnabledCanvasGroup(false);
    SetState(WindowState::Outro);
}

bool Window::IsClosing() const {
    // The requested state counts too, so the answer is true from the moment Close is called, even
    // before the machine has moved.
    return CurrentState() == WindowState::Outro || m_WindowSM.NextState() == static_cast<int>(WindowState::Outro);
}

bool Window::OnBackButton() {
    if (m_Group != WindowGroup::Popup)
        return false;
    if (!IsClosing())
        OnClickClose();
    // A closing popup takes the key as well, so the same press isn't reported as unused.
    return true;
}

void Window::PlaySoundOnIn() {
    AudioManager::Instance()->Play(AudioID_Global::ui_poppup_in);
}
void Window::PlaySoundOnOut() {
    AudioManager::Instance()->Play(AudioID_Global::ui_poppup_out);
}

}  // namespace voyage
