#include <charconv>

#include "game/core/run/server_time.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/server/async_call.h"
#include "game/server/server_api.h"
#include "game/server/server_error.h"

namespace voyage {
namespace {

/// 3 of "3.0.1". A version that begins with no number is older than all others.
int MajorVersionOf(const std::string& semver) {
    int version = 0;
    std::from_chars(semver.data(), semver.data() + semver.size(), version);
    return version;
}

void PushInfoError(const std::exception& failure, const Callback<>& onClosed) {
    const int status = HttpStatusOf(failure);
    if (status == 0)  // nobody is there: whoever looks for the server tells it
        return;
    const bool isUnknown = status == ServerController::HTTPREQUEST_UNKNOWN;
    ErrorHandlerManager::Instance()->PushError(
        LocID::id_ServerError_GetInfos_title, LocID::id_ServerError_GetInfos_desc,
        isUnknown ? "QV302" : "QV303-" + std::to_string(status), onClosed, false, LocID::NONE);
}

}  // namespace

Promise<> ServerController::PromiseGetServerInfos(bool i_ShowErrors, const Callback<>& onErrorClosed) {
    const auto answered = [](const Attempt<>& attempt, const ServerInfo& info) {
        if (info.timeMs > 0)
            ServerTime::Initialize(static_cast<double>(info.timeMs));
        // Whatever waits for a server that is too new waits until the player has got the update.
        if (MajorVersionOf(info.semver) > ServerManager::Instance()->GetServerVersion())
            ServerManager::Instance()->ForceUpdateGame();
        else
            attempt.m_Success();
    };
    const auto fetched =
        Add<>({.m_Name = "GetServerInfo",
               .m_Send =
                   [answered](const Attempt<>& attempt) {
                       ServerManager::Instance()->Api().m_Utility.GetServerInfo(
                           [=](const ServerInfo& info) { answered(attempt, info); }, attempt.m_Failure);
                   },
               .m_Kind = SCAsyncOperation::Kind::SERVER});
    if (i_ShowErrors)
        fetched.Catch(this, [onErrorClosed](const std::exception& failure) { PushInfoError(failure, onErrorClosed); });
    return fetched;
}

}  // namespace voyage
