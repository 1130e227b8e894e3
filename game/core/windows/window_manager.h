#pragma once

#include <array>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "game/core/managers/singleton.h"
#include "game/core/windows/window.h"
#include "game/core/windows/window_id.h"

namespace voyage {

/// Owns the stack of windows: opens every screen and popup by its `WindowID`, orders them by layer and age, applies
/// what older windows of the same group want when a new one opens, and hands the back key down from the top. Lives as
/// long as the game.
class WindowManager : public Singleton<WindowManager> {
public:
    using Callback = ::voyage::Callback<Window*>;

    /// The layer of windows that have none of their own, by group.
    static constexpr std::array<int, 4> m_BaseGroupValues{5, 35, 65, 95};

    /// The callback runs when the window is set up: for an ordinary layout inside this call. `i_Layer` -1 is the
    /// window's own layer. A popup that is open already comes to the front of its layer instead, and the callback gets
    /// that one.
    void AddWindow(WindowID i_ID, const Callback& i_WindowLoaded = {}, bool isNotif = false);
    void AddWindow(WindowID i_ID, int i_Layer, const Callback& i_WindowLoaded = {}, bool isNotif = false);

    /// The same for a callback that wants the window as what it is.
    template <class T>
    void AddWindow(WindowID i_ID, const std::function<void(T&)>& i_SetUp, int i_Layer = -1) {
        AddWindow(i_ID, i_Layer, {this, [i_SetUp](Window* window) { i_SetUp(dynamic_cast<T&>(*window)); }});
    }

    void RemoveWindow(Window* i_Window);
    void RemoveWindow(WindowID i_ID);  ///< the topmost one
    void RemoveWindows(WindowID i_ID);
    /// Closes all but the transition, the map HUD, the message popup and services' sheets.
    void RemoveAllWindows() { RemoveAllWindowsExcept({}); }
    void RemoveAllWindowsExcept(const std::vector<WindowID>& i_WindowsToKeep);
    /// Closes the popups that belong to the scene that now ends.
    void RemoveScenePopups();
    /// The window's exit is over.
    void FinalizeRemoveWindow(Window* i_Window);

    /// The topmost window of that kind, or null. Windows count until their exit is over.
    Window* GetWindow(WindowID i_ID) const;
    /// The lowest window of that class, or null.
    template <class T>
    T* GetWindow() const {
        for (const WindowInfo& info : m_WindowsList)
            if (auto* window = dynamic_cast<T*>(info.m_Window.Get()))
                return window;
        return nullptr;
    }
    std::vector<Window*> GetWindows(WindowID i_ID) const;  ///< the topmost first
    int GetWindowCount() const { return static_cast<int>(m_WindowsList.size()); }
    std::vector<WindowID> GetActiveWindowIDs() const;  ///< the lowest first
    /// The topmost window that lies over a screen; `None` when the player has the screen itself before him.
    WindowID GetTopPopup() const;
    SceneObject* GetWindowRoot() const;
    /// Whether the game lets the player go back just now. A service's sheet doesn't ask.
    std::function<bool()> m_CanUseBackButton = [] { return true; };
    /// Lets all windows feel the pointer, or none. The last call wins; a service's sheet always feels it.
    void EnableEventSyst(bool i_Enabled);

    void SetLayer(Window* i_Window, int i_Layer);
    void SetLayer(WindowID i_ID, int i_Layer);  ///< of the topmost one
    void UpdateLayers();

    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;

private:
    struct WindowInfo {
        Ref<Window> m_Window;
        int m_Layer;
        double m_TimeCreated;
        WindowID m_ID;
    };

    Ref<SceneObject> MakeRoot(const char* name);
    void GetResourceCallback(std::string i_LoadID, SceneObject* i_Ressource);
    /// The open popup that takes the place of a new one, or null.
    WindowInfo* FindOnlyPopup(WindowID id);
    void SetupWindow(SceneObject& i_Obj, WindowID i_ID, int i_Layer, bool i_IsNotif);
    void SwitchPointer();
    void WindowAdded(const Window& i_Window);
    WindowInfo* _GetWindowInfo(const Window* i_Window);

    bool m_DisableBackButton = false;  ///< a window is on its way
    bool m_IsPointerWanted = true;
    int m_NbWindows = 0;  ///< opened so far
    Ref<SceneObject> m_WindowRoot;
    Ref<SceneObject> m_WindowNotifRoot;
    std::vector<WindowInfo> m_WindowsList;  ///< the lowest first
    std::map<std::string, Callback> m_LoadedCallbacks;
};

}  // namespace voyage
