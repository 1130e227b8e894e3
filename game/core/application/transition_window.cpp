/*
 * Carries out a scene change behind a window that covers the screen. When the intro ends, the
 * server and the login token are checked, then StartLoad moves the wanted scene from m_NextScene
 * to m_LoadingScene and requests bundles or the scene itself. StateIdle_Update waits for the load
 * and either starts over for a newer request or calls OpenCurtain. TransitionTimeout is the way
 * out when this takes too long. The request lives outside the window, so others can fill it before
 * the window exists and while it works.
 */
#include "game/core/application/transition_window.h"

#include <array>

#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/server/internet_reachability_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// The shortest wait between the start of a load and the opening of the curtain.
constexpr float DELAY = 0.5f;
constexpr float PROGRESS_MESSAGE_DELAY = 6;
constexpr float TRANSITION_TIMEOUT = 45;
constexpr const char* TIMEOUT_CODE = "QV314";
constexpr std::array HINTS{LocID::id_Bundles_Generic01, LocID::id_Bundles_Generic02, LocID::id_Bundles_Generic03,
                           LocID::id_Bundles_Generic04};

PerRun<TransitionRequest> ms_Request;

}  // namespace

TransitionRequest& TransitionWindow::Request() {
    return *ms_Request;
}

void TransitionWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Progress", m_Progress);
    members.Field("m_ProgressBar", m_ProgressBar);
    members.Field("m_ProgressText", m_ProgressText);
    members.Field("m_LoadingBar", m_LoadingBar);
}

void TransitionWindow::Started() {
    m_Progress->SetActive(false);
    m_ProgressBar->SetActive(false);
    Time::SetScale(1);
    // The operation of the last transition is done, so if it were left here, IsSceneLoaded would
    // take the old scene for the new one.
    Request().m_AsyncOperation = nullptr;
    CharactersManager::Instance()->ChangeCameraDepth(CharactersManager::CAMERA_BACK_DEPTH);
}

void TransitionWindow::StateIntro_Exit() {
    // The menu doesn't wait for the server. For other scenes Finally goes on whether the server
    // answers or not.
    if (Request().m_NextScene == SceneID::Menu)
        StartTransitionProcess();
    else
        InternetReachabilityManager::Instance()->IsServerReachable().Finally(this,
                                                                             [this] { StartTransitionProcess(); });
    // A download of bundles may take longer than the time-out allows, so none is started beside
    // it. This comes after the start above, which can set the flag.
    if (!m_IsBundleDownloading)
        StartRoutine(TransitionTimeout());
}

void TransitionWindow::StartTransitionProcess() {
    // An expired token is renewed first, but the load goes on even if that fails.
    if (ServerManager::Instance()->IsInitialized() && LoginManager::Instance()->CheckKestraTokenExpiration())
        LoginManager::Instance()->PromiseRefreshLoginToken().Finally(this, [this] { StartLoad(); });
    else
        StartLoad();
}

void TransitionWindow::StartLoad() {
    TransitionRequest& request = Request();
    if (request.m_NextScene == SceneID::None)  // a late answer of the server: the time-out has gone on without it
        return;
    WindowManager::Instance()->RemoveScenePopups();
    if (LoginManager::Instance()->IsLoggedIn())
        GiftManager::Instance()->CheckForNewGiftBox(request.m_NextScene != SceneID::Gameplay);
    // Needs m_NextScene, which is emptied below.
    StopMusic();
    AudioManager::Instance()->Play(AudioID_Global::mus_transition);

    // From here on None means that nobody has asked for another scene, and this is how
    // StateIdle_Update recognises a new request.
    request.m_LoadingScene = std::exchange(request.m_NextScene, SceneID::None);
    // After a time-out the bundles are skipped and the scene is loaded directly.
    if (m_ForceTransition || !RequestBundles())
        LoadScene();
    if (request.m_LoadingScene != SceneID::Gameplay)
        AudioManager::Instance()->Stop(AudioID_Global::amb_city);
    // Only after RequestBundles, which looks for the login window in this list. The exchange
    // leaves an empty list for requests that come during the load.
    for (const WindowID window : std::exchange(request.m_WindowsToRemove, {}))
        WindowManager::Instance()->RemoveWindow(window);
    // The journal can lead away from the table, too, when a link has opened it there.
    if (Window* table = WindowManager::Instance()->GetWindow(WindowID::InGameHUDWindow);
        table && !table->IsClosing() && request.m_LoadingScene != SceneID::Gameplay)
        table->Close();
    if (std::exchange(request.m_DestroyAllWindow, false)) {
        ServerController::Instance()->RemoveAllServerCall();
        WindowManager::Instance()->RemoveAllWindows();
    }
    // Only now, or its calls to the server would be dropped with the others.
    m_HadCustomerSupportEvent |= InboxManager::Instance()->CheckForCustomerSupport();
    HUDManager::Instance()->ShowTopMenu(false, false);
    CharactersManager::Instance()->ResetAllCharacters();
    m_Counter = DELAY;
}

void TransitionWindow::LoadScene() {
    // The scene is loaded by the name of its enum value, so the two have to agree.
    Request().m_AsyncOperation = Scenes::Load(EnumUtils::GetName(Request().m_LoadingScene));
}

// Holds the transition only for a player who is logged in or about to be. Without a login, or once
// a time-out has forced the way, the missing network doesn't matter.
bool TransitionWindow::IsWaitingForNetwork() {
    const auto login = LoginManager::Instance();
    const auto network = InternetReachabilityManager::Instance();
    if (m_ForceTransition || network->IsNetReachable() || !(login->IsLoggedIn() || login->IsLoggingIn()))
        return false;
    // This runs every frame, so the flag keeps it to one check at a time, and none is started
    // while an error message is showing.
    if (!m_IsCheckingNetwork && !ErrorHandlerManager::Instance()->IsErrorMessageShowing()) {
        m_IsCheckingNetwork = true;
        network->IsServerReachable().Finally(this, [this] { m_IsCheckingNetwork = false; });
    }
    return true;
}

bool TransitionWindow::IsSceneLoaded() const {
    // No operation counts as not loaded, which is the case while bundles are on their way.
    return Request().m_AsyncOperation && Request().m_AsyncOperation->IsDone();
}

void TransitionWindow::StateIdle_Update() {
    TransitionRequest& request = Request();
    if (IsWaitingForNetwork() || LeanplumManager::Instance()->IsDownloadInProgress() || !request.m_AsyncOperation)
        return;
    // Runs only when nothing above holds the transition up, so time spent waiting for the network
    // doesn't shorten the delay.
    m_Counter -= Time::Delta();
    if (m_Counter > 0 || !IsSceneLoaded())
        return;
    if (request.m_NextScene != SceneID::None) {  // somebody wanted to go on while this scene was on its way
        // Cleared so that the following frames return early while the token is being renewed.
        // Otherwise each of them would start the process again.
        request.m_AsyncOperation = nullptr;
        StartTransitionProcess();
        return;
    }
    OpenCurtain();
}

void TransitionWindow::OpenCurtain() {
    TransitionRequest& request = Request();
    StartMusic();
    if (request.m_NextWindow == WindowID::LoginWindow)
        LoginManager::Instance()->SetLoginState(LoginManager::LoginState::None);
    // The world selector fits only its own scene. If another scene has loaded in the end, the
    // window is dropped.
    if (request.m_NextWindow == WindowID::WorldSelectorWindow && request.m_LoadingScene != SceneID::VoyagesSelector)
        request.m_NextWindow = WindowID::None;
    // Emptied before the window opens, so the same request can't open it twice.
    if (const WindowID next = std::exchange(request.m_NextWindow, WindowID::None); next != WindowID::None)
        WindowManager::Instance()->AddWindow(next);
    for (const WindowID window : std::exchange(request.m_WindowsToAdd, {}))
        WindowManager::Instance()->AddWindow(window);
    // Ends the time-out, too, which would otherwise strike while the window closes.
    StopAllRoutines();
    Close();
}

void TransitionWindow::Close(bool i_Instant) {
    Window::Close(i_Instant);
    m_ShowProgressMessage = false;
    m_Progress->SetActive(false);
    Request().m_NextWindow = WindowID::None;
}

void TransitionWindow::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // Told only when the outro is over, so the message isn't covered by this window.
    if (m_HadCustomerSupportEvent)
        MessagePopup::Tell(LocID::id_Server_UpdatedSaveGame_Title, LocID::id_Server_UpdatedSaveGame);
}

Routine TransitionWindow::ShowProgressMessage() {
    m_Progress->SetActive(true);
    m_ShowProgressMessage = true;
    // Goes through the hints in a circle, 0, 1, 2, 3 and 0 again. The flag is looked at only
    // between two waits, so Close hides the text itself.
    for (std::size_t hint = 0; m_ShowProgressMessage; hint = (hint + 1) % HINTS.size()) {
        m_ProgressText->SetText(TextOf(HINTS[hint]));
        co_await Seconds(PROGRESS_MESSAGE_DELAY);
    }
}

Routine TransitionWindow::TransitionTimeout() {
    co_await Seconds(TRANSITION_TIMEOUT);
    if (ServerManager::Instance()->IsUpdateForced())  // there is no way on
        co_return;
    // The scene can be ready while only the network or a Leanplum download holds it up. Then the
    // curtain opens without them.
    if (IsSceneLoaded() && Request().m_NextScene == SceneID::None) {
        OpenCurtain();
        co_return;
    }
    // Without an operation StateIdle_Update stands still, so the curtain can't open behind the
    // error message.
    Request().m_AsyncOperation = nullptr;
    ErrorHandlerManager::Instance()->PushError(LocID::id_ServerError_GetInfos_title,
                                               LocID::id_ServerError_GetInfos_desc, TIMEOUT_CODE,
                                               {this, &TransitionWindow::OnTimeoutMessageOver}, true, LocID::NONE);
}

// Goes on by force once the player has answered the message: waiting calls are dropped, all
// windows go, and neither network nor bundles are waited for. A scene already requested is kept.
// Otherwise the interrupted one is loaded again, so a stuck Gameplay leads to Gameplay, and if no
// load had begun, the menu comes.
void TransitionWindow::OnTimeoutMessageOver() {
    FacebookManager::Instance()->ClearAllOperations();
    ServerController::Instance()->RemoveAllServerCall();
    TransitionRequest& request = Request();
    m_ForceTransition = true;
    request.m_DestroyAllWindow = true;
    if (request.m_NextScene == SceneID::None)  // its load had begun
        request.m_NextScene = request.m_LoadingScene == SceneID::None ? SceneID::Menu : request.m_LoadingScene;
    StartTransitionProcess();
}

}  // namespace voyage
