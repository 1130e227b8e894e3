/*
 * Checks the server by asking for its infos and settles one promise with the outcome. Each check
 * may start a timer that repeats it with the same promise, so several requests can be under way
 * for one promise. Success and failure both end in one method each, which updates the flag and the
 * error message. Closing that message starts a new round of checks.
 */
#include "game/server/internet_reachability_manager.h"

#include <stdexcept>

#include "engine/data/http_client.h"
#include "engine/scene/scenes.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"

namespace voyage {
namespace {
constexpr float PATIENCE = 3;  ///< seconds
constexpr int MOST_RETRIES = 3;
constexpr const char* NO_CONNECTION = "QV201";
}  // namespace

void InternetReachabilityManager::Describe(Members& members) {
    members.State("m_IsNetReachable", m_IsNetReachable);
}

Promise<> InternetReachabilityManager::IsServerReachable() {
    m_ConnectionAttempCount = 0;
    const Promise<> promise;
    Check(promise);
    return promise;
}

void InternetReachabilityManager::Check(const Promise<>& promise) {
    const auto manager = ServerManager::Instance();
    if (manager->BypassServer())
        return ServerReachableSuccess(promise);
    // Without a network no request is made, and the failure is reported at once, without retries.
    if (!HttpClient::HasNetworkTo(manager->GetActiveNodePath()))
        return ServerReachableFailed(promise);
    manager->Initialize();
    const Promise<> infos = ServerController::Instance()->PromiseGetServerInfos(
        true, {this, &InternetReachabilityManager::OnErrorMessageClosed});
    // An earlier request may still answer after a retry was sent. Whichever comes first settles
    // the promise, which is why both methods ask whether it is pending.
    infos.Then(this, [this, promise] { ServerReachableSuccess(promise); });
    infos.Catch(this, [this, promise](const std::exception&) { ServerReachableFailed(promise); });
    // While a message is showing no timer is started, so silence leads to no further retry until a
    // new check.
    if (!ErrorHandlerManager::Instance()->IsErrorMessageShowing())
        StartRoutine(CheckPromiseTimeout(promise));
}

Routine InternetReachabilityManager::CheckPromiseTimeout(Promise<> promise) {
    co_await Seconds(PATIENCE);
    // A forced update leaves the infos call without an answer on purpose, so the promise stays
    // pending and must not count as silence.
    if (!promise.IsPending() || ServerManager::Instance()->IsUpdateForced())
        co_return;
    // The old value is compared: 0, 1 and 2 lead to a retry, 3 gives up. That makes four checks of
    // 3 seconds each, 12 in all.
    if (m_ConnectionAttempCount++ < MOST_RETRIES)
        StartRoutine(WaitAndRetryServer(promise));
    else
        ServerReachableFailed(promise);
}

Routine InternetReachabilityManager::WaitAndRetryServer(Promise<> promise) {
    co_await EndOfFrame();
    Check(promise);
}

void InternetReachabilityManager::ServerReachableSuccess(const Promise<>& promise) {
    // Done even if the promise is already settled, so a late answer still corrects the flag and
    // takes the message back.
    m_IsNetReachable = true;
    ErrorHandlerManager::Instance()->Withdraw(NO_CONNECTION);
    if (promise.IsPending())
        promise.Resolve();
}

void InternetReachabilityManager::ServerReachableFailed(const Promise<>& promise) {
    if (!promise.IsPending())  // a request of a check that is over
        return;
    m_IsNetReachable = false;
    if (!ErrorHandlerManager::Instance()->IsErrorMessageShowing()) {
        // The queue is emptied only when the message is about to be shown; if another one is up,
        // the calls stay.
        ServerController::Instance()->RemoveAllServerCall();
        ErrorHandlerManager::Instance()->PushError(LocID::id_NoInternet_Title, LocID::id_NoInternet_Desc, NO_CONNECTION,
                                                   {this, &InternetReachabilityManager::OnErrorMessageClosed}, true,
                                                   LocID::id_NewQuit_LostLife_Btn);
        MetricsManager::Instance()->TrackError("Server", "Server Not Reachable", true, Scenes::ActiveName(), 0);
    }
    // Asked again, because the calls above may have led to code that settled the promise.
    if (promise.IsPending())
        promise.Reject(std::runtime_error("No Internet: Server is not reachable"));
}

void InternetReachabilityManager::OnErrorMessageClosed() {
    m_ConnectionAttempCount = 0;
    // The new promise has no one waiting for it; this round shows its outcome through the flag and
    // the message only.
    StartRoutine(WaitAndRetryServer({}));
}

}  // namespace voyage
