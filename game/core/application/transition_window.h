#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/scenes.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window.h"
#include "game/core/windows/window_id.h"

namespace voyage {

class Bundle;
class MessagePopup;
class Text;

/// What the next transition shall do. Others read and change it too: it outlasts the window that carries it out.
struct TransitionRequest {
    SceneID m_NextScene = SceneID::None;     ///< until its load begins
    SceneID m_LoadingScene = SceneID::None;  ///< from then on
    WindowID m_NextWindow = WindowID::None;
    std::vector<WindowID> m_WindowsToRemove;
    std::vector<WindowID> m_WindowsToAdd;
    bool m_ForceGameplay = false;     ///< a level that was picked by its number, perhaps in another city
    bool m_DestroyAllWindow = false;  ///< and everything that waits for the server
    std::shared_ptr<SceneLoading> m_AsyncOperation;
};

/// Covers the screen while the scene changes: asks the server whether it is there, gets the bundles, loads the scene,
/// closes and opens windows. The first transition of a start shows its progress and a hint. Stops waiting after 45
/// seconds.
class TransitionWindow : public Window {
public:
    static TransitionRequest& Request();
    static void AddWindowToRemove(WindowID id) { Request().m_WindowsToRemove.push_back(id); }
    static void AddWindowToAdd(WindowID id) { Request().m_WindowsToAdd.push_back(id); }

    void Close(bool i_Instant = false) override;
    bool OnBackButton() override { return true; }
    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIntro_Exit() override;
    void StateIdle_Update() override;
    void StateOutro_Exit() override;
    void PlaySoundOnIn() override;
    void PlaySoundOnOut() override;

private:
    void StartTransitionProcess();
    void StartLoad();
    /// Asks the server again meanwhile, unless the player still reads an error.
    bool IsWaitingForNetwork();
    bool IsSceneLoaded() const;
    void OpenCurtain();
    void StopMusic();
    void StartMusic();

    /// Asks for the bundles of the next scene. False when there is nothing to wait for, so that the scene can load.
    bool RequestBundles();
    bool RequestMenuBundles();
    bool RequestGameplayBundles();
    bool RequestMapBundles();
    void LoadScene();
    void OnLoadingBundleDone(std::string i_BundleName, const Bundle* i_AssetBundle, bool i_IsLoaded,
                             std::string i_ErrorMessage);
    void OnErrorMessageLoaded(MessagePopup* popup);

    Routine DownloadAll();
    Routine ShowProgressMessage();
    Routine TransitionTimeout();
    void OnTimeoutMessageOver();
    void UpdateLoadingBar(float i_Percent);

    Ref<SceneObject> m_Progress;
    Ref<SceneObject> m_ProgressBar;
    Ref<Text> m_ProgressText;
    Ref<SceneObject> m_LoadingBar;
    bool m_ShowProgressMessage = false;
    bool m_IsBundleDownloading = false;
    bool m_HadCustomerSupportEvent = false;
    bool m_IsCheckingNetwork = false;
    bool m_ForceTransition = false;  ///< after a time-out: no checks, no bundles, no waiting for the network
    float m_Counter = 0;
    float m_OldPercent = 0;
};

}  // namespace voyage
