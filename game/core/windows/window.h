#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "game/core/managers/state_machine.h"

namespace voyage {

class Animator;
class CanvasGroup;
class EventButton;

enum class WindowGroup { Background, Menu, Popup, Loading };
const std::vector<EnumerationWord>& WordsOf(const WindowGroup*);

/// What happens to a window when a newer one of its group opens.
enum class AddedWindowAction { DoNothing, Destroy, Deactivate };
const std::vector<EnumerationWord>& WordsOf(const AddedWindowAction*);

/// Base of every screen and popup. `WindowManager::AddWindow` opens it, `Close` ends it: it plays its entrance, waits
/// while the player uses it, plays its exit, and then leaves the stack and destroys itself. Its animations must call
/// `OnFadeInComplete` and `OnFadeOutComplete` at their ends.
class Window : public Component {
public:
    enum class WindowState { None, Intro, Idle, Outro };

    WindowState CurrentState() const { return static_cast<WindowState>(m_WindowSM.CurrentState()); }
    int GetLayer() const;
    WindowGroup GetGroup() const { return m_Group; }
    AddedWindowAction GetAddedWindowAction() const { return m_AddedWindowAction; }
    /// Whether a popup may be open more than once at a time.
    bool MayStack() const { return m_MayStack; }
    /// Whether a popup stays when the scene changes.
    bool OutlivesScene() const { return m_OutlivesScene; }
    /// Whether a level stands still behind it, see `BoardPause`.
    virtual bool PausesBoard() const { return false; }
    /// Whether everything behind it is darkened.
    bool HasShade() const { return m_HasShade; }
    /// A window that isn't activated may be used again instead of opening another.
    bool IsActivated() const { return m_Activated; }
    virtual void Activate(bool i_Activate) { m_Activated = i_Activate; }

    /// `i_Instant` leaves without the exit animation.
    virtual void Close(bool i_Instant = false);
    bool IsClosing() const;
    /// What the cross does; on a popup the back key does the same.
    virtual void OnClickClose() { Close(); }
    /// Answers whether the window took the key.
    virtual bool OnBackButton();

    void EnabledCanvasGroup(bool _enabled);
    void SetNone();
    void Init();
    void TransitionDisable();
    virtual void OnFadeInComplete();
    virtual void OnFadeOutComplete();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override { m_WindowSM.OnUpdate(); }
    void Destroyed() override { CancelCalls(); }

    virtual void InitStateMachine();
    virtual void StateIntro_Enter();
    virtual void StateIntro_Update() {}
    virtual void StateIntro_Exit() {}
    virtual void StateIdle_Enter();
    virtual void StateIdle_Update() {}
    virtual void StateIdle_Exit() {}
    virtual void StateOutro_Enter();
    virtual void StateOutro_Exit();
    virtual void PlaySoundOnIn();
    virtual void PlaySoundOnOut();
    void SetState(WindowState state) { m_WindowSM.SetState(static_cast<int>(state)); }

    StateMachine m_WindowSM;
    Ref<Animator> m_Animator;
    Ref<CanvasGroup> m_CanvasGroup;
    Callback<> m_EndCallback;  ///< runs once, when the window has gone, however it was closed

private:
    int m_Layer = -1;  ///< -1 stands for the base layer of the group
    WindowGroup m_Group = WindowGroup::Menu;
    AddedWindowAction m_AddedWindowAction = AddedWindowAction::Destroy;
    std::string m_AnimIn;
    std::string m_AnimOut;
    bool m_Activated = false;
    bool m_MayStack = false;
    bool m_OutlivesScene = false;
    bool m_HasShade = false;
    std::vector<Ref<EventButton>> m_ButtonToDisable;
};

}  // namespace voyage
