/*
 * Holds the address of the active server, the client for its calls and the requests that still
 * wait for an answer. Initialize makes the client on first use, and a later change of server gives
 * that client a new base path. Requests enter through SendRequest and leave through
 * DeliverAnswers, answered or timed out. Coming back to the game leads through one delayed call to
 * a check of the server, which can end at the login.
 */
#include "game/server/server_manager.h"

#include "engine/base/log.h"
#include "engine/data/http_client.h"
#include "engine/engine.h"
#include "engine/scene/time.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/sandbox.h"
#include "game/server/internet_reachability_manager.h"
#include "game/server/server_api.h"
#include "game/server/server_controller.h"
#include "game/storage/loc_id.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr float FOCUS_DELAY = 0.1f;

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const SERVER_LIST*) {
    using enum SERVER_LIST;
    static const std::vector<EnumerationWord> words{{"BACKEND WORKSTATION", BACKEND_WORKSTATION},
                                                    {"EDGE", EDGE},
                                                    {"DEV", DEV},
                                                    {"QA", QA},
                                                    {"STAGING", STAGING},
                                                    {"PROD", PROD}};
    return words;
}

ServerManager::ServerManager() = default;
ServerManager::~ServerManager() = default;

void ServerManager::Describe(Members& members) {
    members.Field("m_ServerVersion", m_ServerVersion);
    members.State("m_ActiveServer", m_ActiveServer);
    // CheckServerSoon schedules the method by this text, so the two must stay the same.
    members.Method("GetServerInfosDelayed", &ServerManager::GetServerInfosDelayed);
}

void ServerManager::Created() {
    Singleton::Created();
    m_Servers = GameServers::Load();
    // Whoever works on the server runs it without a certificate.
    const RunSettings& run = GetRunSettings();
    // Sets the members directly: ChangeActiveServer would make the client and send the first
    // request at once. Initialize picks the address up later. With an address that starts with
    // "https:" the active server stays as it was.
    if (run.m_IsDeveloper && !run.m_IsOwnServer && run.m_ServerURL.starts_with("http:")) {
        m_Servers.m_BackendWorkstationPath = run.m_ServerURL;
        m_ActiveServer = SERVER_LIST::BACKEND_WORKSTATION;
    }
}

void ServerManager::Initialize() {
    if (m_Api)
        return;
    // Must come first: OnActiveServerChanged calls Initialize as long as there is no client, so
    // the two would call each other without end. The base path has to be set before the first
    // request below.
    m_Api = std::make_unique<ServerApi>(m_Servers.m_ClientSecret);
    OnActiveServerChanged();
    ServerController::Instance()->PromiseGetServerInfos(true);
}

const ServerApi& ServerManager::Api() {
    Initialize();
    return *m_Api;
}

void ServerManager::SetOperation(const std::string& name) {
    // The client exists only after this, so even naming an operation can send the request for the
    // server's information.
    Initialize();
    m_Api->m_Client.SetOperation(name);
}

void ServerManager::ChangeActiveServer(SERVER_LIST aServer) {
    m_ActiveServer = aServer;
    OnActiveServerChanged();
}

void ServerManager::ChangeBackendWorkstationAddress(const std::string& address) {
    m_Servers.m_BackendWorkstationPath = address;
    // For another active server the address is just kept, and used once the workstation is chosen.
    if (m_ActiveServer == SERVER_LIST::BACKEND_WORKSTATION)
        OnActiveServerChanged();
}

void ServerManager::OnActiveServerChanged() {
    // Initialize comes back here with a client and then uses the server that has been chosen
    // meanwhile.
    if (!m_Api)
        return Initialize();
    const bool isOfDeveloper =
        m_ActiveServer == SERVER_LIST::BACKEND_WORKSTATION || m_ActiveServer == SERVER_LIST::EDGE;
    // The flag needs both a developer's run and one of the two developer servers; a developer on
    // PROD passes false.
    m_Api->m_Client.SetBasePath(GetActiveNodePath(), GetRunSettings().m_IsDeveloper && isOfDeveloper);
}

std::string ServerManager::GetActiveNodePath() const {
    switch (m_ActiveServer) {
        case SERVER_LIST::BACKEND_WORKSTATION:
            return m_Servers.m_BackendWorkstationPath;
        case SERVER_LIST::EDGE:
            return m_Servers.m_Edge;
        case SERVER_LIST::PROD:
            return m_Servers.m_Production;
        // DEV, QA and STAGING share one address, so changing between them alters the name but not
        // where the calls go.
        default:
            return m_Servers.m_Staging;
    }
}

std::string ServerManager::GetCurrentServerName() const {
    return EnumUtils::GetName(m_ActiveServer);
}

std::string ServerManager::GetServerAddress() const {
    // Achievement pages in the run settings take precedence over the addresses below, whichever
    // server is active.
    if (!GetRunSettings().m_AchievementPages.empty())
        return GetActiveNodePath() + "/achievements";
    switch (m_ActiveServer) {
        case SERVER_LIST::BACKEND_WORKSTATION:
        case SERVER_LIST::EDGE:
            // Without an address GetServerPath("x") gives "/x".
            return {};
        case SERVER_LIST::DEV:
            return m_Servers.m_DevelopmentAssets;
        default:
            return m_Servers.m_ProductionAssets;
    }
}

bool ServerManager::BypassServer() const {
    return Sandbox::IsOn();
}

void ServerManager::SendRequest(std::shared_ptr<const HttpCall> request,
                                std::function<void(const ServerResponse&)> i_RequestCallback) {
    // The callback never runs from within this call, even if the request is done already; it waits
    // for DeliverAnswers. The unscaled clock keeps a slowed or halted game time from stretching
    // the timeout.
    m_OpenRequests.push_back({std::move(request), std::move(i_RequestCallback), Time::UnscaledNow()});
}

void ServerManager::DeliverAnswers() {
    // A callback may send the next request.
    for (auto& [call, callback, started] : std::exchange(m_OpenRequests, {})) {
        const bool isLate = Time::UnscaledNow() - started > ServerController::TIMEOUT_DELAY;
        if (!call->IsDone() && !isLate) {
            // Goes back with its first start time, or the timeout would begin anew in each frame.
            // The member was emptied before the loop, so this and requests sent by callbacks don't
            // change the list being walked.
            m_OpenRequests.push_back({std::move(call), std::move(callback), started});
            continue;
        }
        // An answer that has come counts even when it is late; the timeout status is for calls
        // that are still open.
        const ServerResponse response = call->IsDone() ? ServerResponse{call->Status(), call->Body(), call->Error()}
                                                       : ServerResponse{ServerController::HTTPREQUEST_TIMEOUT, "", ""};
        const auto deliver = [&callback = callback](const ServerResponse& answer) {
            return Guarded("an answer of the server", [&] { callback(answer); });
        };
        if (!deliver(response))  // else the call would be open for ever, and no save would follow it
            deliver({ServerController::HTTPREQUEST_UNKNOWN, "", "the answer can't be handled"});
    }
}

void ServerManager::ForceUpdateGame() {
    // With a message already open this returns before the flag is set, so the update isn't forced
    // until a later call gets through.
    if (WindowManager::Instance()->GetWindow(WindowID::MessagePopup))
        return;
    m_IsUpdateForced = true;
    AskForUpdate();
}

void ServerManager::AskForUpdate() {
    MessagePopup::LoadPopup({this, &ServerManager::FillUpdateMessage});
}

void ServerManager::FillUpdateMessage(MessagePopup* popup) {
    using enum LocID;
    const bool hasPage = !ApplicationSettings::GetStorePageURL().empty();
    // Matters only when there is no page. A forced update then offers to leave, because
    // OnUpdateMessageClosed quits the game in that case.
    const LocID withoutPage = m_IsUpdateForced ? id_ServerError_Update_Leave_btn : id_ServerError_Okbtn;
    popup->SetInfoPopup(id_ServerError_Update_title,
                        hasPage ? id_ServerError_Update_desc : id_ServerError_Update_NoPage_desc,
                        hasPage ? id_ServerError_Update_btn : withoutPage,
                        {this, &ServerManager::OnUpdateMessageClosed}, MessagePopup::ERROR_LAYER);
}

// A forced update has two ways on: without a page the game quits, with one the message opens again
// and the page is shown, so closing it never leads back into the game.
void ServerManager::OnUpdateMessageClosed() {
    const std::string page = ApplicationSettings::GetStorePageURL();
    if (m_IsUpdateForced && page.empty())
        return Engine::Get().Quit();
    if (m_IsUpdateForced)
        ForceUpdateGame();  // first: a message about the page would keep this one from opening again
    Device::Get().OpenPage(page);
}

void ServerManager::ApplicationPaused(bool isPaused) {
    if (!isPaused)
        CheckServerSoon();
}

void ServerManager::ApplicationFocused(bool isFocused) {
    if (isFocused)
        CheckServerSoon();
}

void ServerManager::CheckServerSoon() {
    // The two notices often come together.
    if (!IsCallPending("GetServerInfosDelayed"))
        CallLater("GetServerInfosDelayed", FOCUS_DELAY);
}

void ServerManager::GetServerInfosDelayed() {
    if (GameBoardManager::Exists()) {  // a level goes on without the server
        ServerController::Instance()->PromiseGetServerInfos(false);
        return;
    }
    // Finally and not Then, so that a failed check is followed up as well.
    InternetReachabilityManager::Instance()->IsServerReachable().Finally(this, [this] { ServerReachabilityEnded(); });
}

void ServerManager::ServerReachabilityEnded() {
    // Takes the result from the manager, not from the promise, and sends the player to the login
    // only when the net can't be reached.
    if (!InternetReachabilityManager::Instance()->IsNetReachable())
        TransitionManager::Instance()->ReloadLogin(false);
}

}  // namespace voyage
