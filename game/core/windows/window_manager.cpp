/*
 * Opens, orders and closes the windows of the game. `AddWindow` packs a request into a string and
 * asks the `ResourcesManager` for the layout; `GetResourceCallback` unpacks it and either brings
 * an open popup forward or has `SetupWindow` enter a new window. All of them share
 * `m_WindowsList`, which `UpdateLayers` sorts so that its end is the top of the stack. An entry
 * leaves the list only in `FinalizeRemoveWindow`, so searches also find windows that are still
 * closing.
 */
#include "game/core/windows/window_manager.h"

#include <algorithm>
#include <cstdio>

#include "engine/base/fatal_error.h"
#include "engine/content/content.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/popup_shades.h"
#include "game/core/windows/service_sheet.h"
#include "game/storage/resources_manager.h"

namespace voyage {

void WindowManager::Describe(Members& members) {
    members.State("m_NbWindows", m_NbWindows);
}

void WindowManager::Created() {
    Singleton::Created();
    m_WindowRoot = MakeRoot("Windows");
    m_WindowNotifRoot = MakeRoot("WindowsNotif");
}

// Without a template of that name the reference stays empty, which `UpdateLayers` allows for.
Ref<SceneObject> WindowManager::MakeRoot(const char* name) {
    const SceneObject* layout = Content::Template(name);
    if (!layout)
        return {};
    SceneObject& root = Instantiate(*layout);
    root.SetName(name);
    Scenes::Keep(root);
    return &root;
}

void WindowManager::AddWindow(WindowID i_ID, const Callback& i_WindowLoaded, bool isNotif) {
    AddWindow(i_ID, -1, i_WindowLoaded, isNotif);
}

void WindowManager::AddWindow(WindowID i_ID, int i_Layer, const Callback& i_WindowLoaded, bool isNotif) {
    // The whole request travels in this string: window number 12 without a layer of its own, as
    // the third request, gives "12;-1;2;False". The running count keeps two requests for the same
    // window apart in `m_LoadedCallbacks`. It also grows when a deactivated window is used again
    // below.
    const std::string loadID = std::to_string(static_cast<int>(i_ID)) + ";" + std::to_string(i_Layer) + ";" +
                               std::to_string(m_NbWindows++) + ";" + (isNotif ? "True" : "False");
    // A window on its way out cannot be used again.
    for (Window* window : GetWindows(i_ID))
        if (!window->IsActivated() && !window->IsClosing()) {
            // `GetWindows` gives the topmost first, so that one comes back. The others of its
            // group react as they would to a new window.
            window->Activate(true);
            WindowAdded(*window);
            return;
        }
    // The flag and the callback have to be in place before the request, because the answer may
    // come inside `GetResource`. Set afterwards, the flag would block the back key with nothing
    // left to clear it.
    m_DisableBackButton = true;
    if (i_WindowLoaded)
        m_LoadedCallbacks[loadID] = i_WindowLoaded;
    ResourcesManager::Instance()->GetResource("Windows", EnumUtils::GetName(i_ID),
                                              {this, &WindowManager::GetResourceCallback}, loadID);
}

void WindowManager::GetResourceCallback(std::string i_LoadID, SceneObject* i_Ressource) {
    m_DisableBackButton = false;
    // Copied, since erasing destroys the entry. Where no callback was given, the lookup makes an
    // empty one, which the erase removes again.
    const Callback loaded = m_LoadedCallbacks[i_LoadID];
    m_LoadedCallbacks.erase(i_LoadID);
    int id = 0, layer = 0, count = 0;
    // Reads the three numbers and stops there; the trailing "True" or "False" is looked at when
    // the window is set up.
    std::sscanf(i_LoadID.c_str(), "%d;%d;%d", &id, &layer, &count);
    if (!i_Ressource)
        throw ContentError("the window " + EnumUtils::GetName(static_cast<WindowID>(id)) + " is missing");
    if (WindowInfo* open = FindOnlyPopup(static_cast<WindowID>(id))) {
        // Taken before the sort, after which `open` may point at another window's entry. The popup
        // keeps its layer, and the new time alone moves it above the others there.
        Window* popup = open->m_Window.Get();
        open->m_TimeCreated = Time::SinceStart();
        UpdateLayers();
        return loaded(popup);
    }
    SceneObject& window = Instantiate(*i_Ressource, m_WindowRoot.Get());
    window.SetName(i_Ressource->Name());
    // The window is listed and in its place before the callback gets it, so the callback can
    // already find it through the manager.
    SetupWindow(window, static_cast<WindowID>(id), layer, i_LoadID.ends_with("True"));
    loaded(window.Get<Window>());
}

// A popup that may stack or is already closing doesn't count, so a second one opens beside it. The
// pointer leads into `m_WindowsList` and holds only until that list changes.
WindowManager::WindowInfo* WindowManager::FindOnlyPopup(WindowID id) {
    for (WindowInfo& info : m_WindowsList)
        if (const Window& window = *info.m_Window;
            info.m_ID == id && window.GetGroup() == WindowGroup::Popup && !window.MayStack() && !window.IsClosing())
            return &info;
    return nullptr;
}

void WindowManager::SetupWindow(SceneObject& i_Obj, WindowID i_ID, int i_Layer, bool i_IsNotif) {
    auto* window = i_Obj.Get<Window>();
    m_WindowsList.push_back({window, i_Layer == -1 ? window->GetLayer() : i_Layer, Time::SinceStart(), i_ID});
    if (i_IsNotif)
        i_Obj.SetParent(m_WindowNotifRoot.Get());
    LayoutRect layout = i_Obj.Layout();
    // Place, size and scale are set once the parent is settled, so nothing of what the layout or
    // the change of parent brought along remains.
    layout.m_Place = {0, 0};
    layout.m_Size = {0, 0};
    i_Obj.SetLayout(layout);
    i_Obj.SetScale({1, 1, 1});
    WindowAdded(*window);
    UpdateLayers();
    // Comes after the window is listed, because a service's sheet is looked up in the list.
    SwitchPointer();
}

// The older window decides what happens to it, not the new one, and only windows of the same group
// are asked, from the top down. The loop runs over a copy, because a window that closes may end in
// `FinalizeRemoveWindow`, which erases from the list.
void WindowManager::WindowAdded(const Window& i_Window) {
    const auto windows = m_WindowsList;
    for (auto info = windows.rbegin(); info != windows.rend(); ++info) {
        if (info->m_Window.Get() == &i_Window || info->m_Window->GetGroup() != i_Window.GetGroup())
            continue;
        switch (info->m_Window->GetAddedWindowAction()) {
            case AddedWindowAction::DoNothing:
                break;
            case AddedWindowAction::Destroy:
                info->m_Window->Close();
                break;
            case AddedWindowAction::Deactivate:
                info->m_Window->Activate(false);
                break;
        }
    }
}

void WindowManager::UpdateLayers() {
    // Layer first, then age: windows of layer 35 from second 10 and second 12 and one of layer 5
    // from second 20 end up as 5, 35 (10), 35 (12).
    std::ranges::stable_sort(m_WindowsList, [](const WindowInfo& a, const WindowInfo& b) {
        return std::pair(a.m_Layer, a.m_TimeCreated) < std::pair(b.m_Layer, b.m_TimeCreated);
    });
    bool hasCurtain = false;
    for (std::size_t i = 0; i < m_WindowsList.size(); ++i) {
        const Window& window = *m_WindowsList[i].m_Window;
        // Stays true from the first window of the loading group on. Each window from there is
        // moved behind all its siblings in turn, so they keep their order among themselves.
        hasCurtain = hasCurtain || window.GetGroup() == WindowGroup::Loading;
        // Coins that fly lie over all windows but the curtain and what stands before it.
        window.Object().SetSiblingIndex(hasCurtain ? window.Object().Parent()->ChildCount() - 1 : static_cast<int>(i));
    }
    // A root may be missing or have no shades. They are arranged last, when the order of the
    // windows is final.
    for (const auto& root : {m_WindowRoot, m_WindowNotifRoot})
        if (auto* shades = root ? root->Get<PopupShades>() : nullptr)
            shades->Arrange();
}

/// It comes to the front there.
void WindowManager::SetLayer(Window* i_Window, int i_Layer) {
    if (WindowInfo* info = _GetWindowInfo(i_Window)) {
        // -1 puts the window back on its own layer. A window that isn't in the list is ignored,
        // and so is null.
        info->m_Layer = i_Layer == -1 ? i_Window->GetLayer() : i_Layer;
        info->m_TimeCreated = Time::SinceStart();
        UpdateLayers();
    }
}

void WindowManager::SetLayer(WindowID i_ID, int i_Layer) {
    SetLayer(GetWindow(i_ID), i_Layer);
}

// The lookup compares addresses only, so null or a window that has left the list is passed over
// without being touched.
void WindowManager::RemoveWindow(Window* i_Window) {
    if (_GetWindowInfo(i_Window))
        i_Window->Close();
}

void WindowManager::RemoveWindow(WindowID i_ID) {
    RemoveWindow(GetWindow(i_ID));
}

void WindowManager::RemoveWindows(WindowID i_ID) {
    for (Window* window : GetWindows(i_ID))
        window->Close();
}

void WindowManager::RemoveAllWindowsExcept(const std::vector<WindowID>& i_WindowsToKeep) {
    std::vector<WindowID> kept{WindowID::TransitionWindow, WindowID::HUDWindow, WindowID::MessagePopup};
    kept.insert(kept.end(), i_WindowsToKeep.begin(), i_WindowsToKeep.end());
    // A copy again, for closing may change the list. The topmost windows go first.
    const auto windows = m_WindowsList;
    for (auto info = windows.rbegin(); info != windows.rend(); ++info)
        if (std::ranges::find(kept, info->m_ID) == kept.end() && !dynamic_cast<ServiceSheet*>(info->m_Window.Get()))
            info->m_Window->Close();
}

void WindowManager::RemoveScenePopups() {
    const auto windows = m_WindowsList;
    for (auto info = windows.rbegin(); info != windows.rend(); ++info)
        if (Window& window = *info->m_Window;
            window.GetGroup() == WindowGroup::Popup && !window.OutlivesScene() && !window.IsClosing())
            window.Close(true);
}

// The pointer is switched anew because the window may have been the service's sheet that kept it
// on: after `EnableEventSyst(false)` it goes off here.
void WindowManager::FinalizeRemoveWindow(Window* i_Window) {
    std::erase_if(m_WindowsList, [i_Window](const WindowInfo& info) { return info.m_Window.Get() == i_Window; });
    SwitchPointer();
}

WindowManager::WindowInfo* WindowManager::_GetWindowInfo(const Window* i_Window) {
    const auto found = std::ranges::find_if(
        m_WindowsList, [i_Window](const WindowInfo& info) { return info.m_Window.Get() == i_Window; });
    // The test for null matters: an entry whose reference is empty would otherwise match it.
    return i_Window && found != m_WindowsList.end() ? &*found : nullptr;
}

Window* WindowManager::GetWindow(WindowID i_ID) const {
    const auto windows = GetWindows(i_ID);
    return windows.empty() ? nullptr : windows.front();
}

std::vector<Window*> WindowManager::GetWindows(WindowID i_ID) const {
    std::vector<Window*> windows;
    for (auto info = m_WindowsList.rbegin(); info != m_WindowsList.rend(); ++info)
        if (info->m_ID == i_ID)
            windows.push_back(info->m_Window.Get());
    return windows;
}

// One entry per window, so an ID can occur twice; deactivated and closing windows are included.
std::vector<WindowID> WindowManager::GetActiveWindowIDs() const {
    std::vector<WindowID> ids;
    for (const WindowInfo& info : m_WindowsList)
        ids.push_back(info.m_ID);
    return ids;
}

// Relies on the order of `WindowGroup`: whatever comes after `Menu` counts as lying over the
// screen.
WindowID WindowManager::GetTopPopup() const {
    const auto top = std::find_if(m_WindowsList.rbegin(), m_WindowsList.rend(),
                                  [](const WindowInfo& info) { return info.m_Window->GetGroup() > WindowGroup::Menu; });
    return top == m_WindowsList.rend() ? WindowID::None : top->m_ID;
}

SceneObject* WindowManager::GetWindowRoot() const {
    return m_WindowRoot.Get();
}

void WindowManager::EnableEventSyst(bool i_Enabled) {
    m_IsPointerWanted = i_Enabled;
    SwitchPointer();
}

void WindowManager::SwitchPointer() {
    EventSystem::Get().SetEnabled(m_IsPointerWanted || GetWindow<ServiceSheet>());
}

void WindowManager::FrameStep() {
    if (!Input::Get().WasBackPressed())
        return;
    // With a service's sheet open the key gets through even while a window is loading or the game
    // forbids going back.
    if ((m_DisableBackButton || !m_CanUseBackButton()) && !GetWindow<ServiceSheet>())
        return;
    // The first window that returns true uses up the key. A window that is asked may close others,
    // hence the copy and the test of each reference.
    const auto windows = m_WindowsList;
    for (auto info = windows.rbegin(); info != windows.rend(); ++info)
        if (info->m_Window && info->m_Window->OnBackButton())
            return;
}

}  // namespace voyage
