#include "game/server/sc_async_operation.h"

#include "engine/base/log.h"
#include "engine/data/bytes.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/server/kestra_http_exception.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {
constexpr int MOST_TOKEN_REFRESHES = 2;
constexpr std::size_t LONGEST_REASON = 100;  // in the log, where a page of somebody's proxy has no place
}  // namespace

SCAsyncOperation::SCAsyncOperation(const std::string& i_OperationName, Kind kind)
    : m_OperationName(i_OperationName + "::" + NewGuid()), m_Kind(kind) {
    if (kind != Kind::SERVER)
        LoginManager::Instance()->Turn().m_Ended.Add({this, &SCAsyncOperation::EndWithTurn});
}

void SCAsyncOperation::Execute() {
    m_State = State::EXECUTING;
    Start();
}

void SCAsyncOperation::Kill() {
    OnFailed(KestraHttpException(m_OperationName, ServerController::HTTPREQUEST_KILLED));
}

void SCAsyncOperation::EndWithTurn() {
    const auto self = shared_from_this();
    if (IsPending())  // the last that he has asked for still reaches the server
        Execute();
    Kill();
}

void SCAsyncOperation::Start() {
    const auto server = ServerManager::Instance();
    try {
        server->SetOperation(m_OperationName);
        InternalExecute();
    } catch (const std::exception& error) {
        // Something that the call needs is missing, as the token of a player who has left.
        OnFailed(error);
    }
    server->SetOperation("");
}

void SCAsyncOperation::OnFailed(const std::exception& i_Failure) {
    if (Finished())
        return;
    m_State = State::FINISHED;
    if (const auto* failure = dynamic_cast<const KestraHttpException*>(&i_Failure))
        InternalOnFailed(*failure);
    else
        InternalOnFailed(
            KestraHttpException(m_OperationName, ServerController::HTTPREQUEST_UNKNOWN, "", i_Failure.what()));
}

void SCAsyncOperation::OnFailed(const ServerResponse& i_Response) {
    if (Finished() || RetryWithNewToken(i_Response) || RetryAfterTimeout(i_Response))
        return;
    if (i_Response.m_StatusCode > 0)
        Log::Info(m_OperationName + " was refused: " + std::to_string(i_Response.m_StatusCode) + " " +
                  i_Response.m_TextContent.substr(0, LONGEST_REASON));
    OnFailed(KestraHttpException(m_OperationName, i_Response.m_StatusCode, i_Response.m_TextContent,
                                 i_Response.m_ErrorContent));
}

bool SCAsyncOperation::RetryWithNewToken(const ServerResponse& response) {
    const auto login = LoginManager::Instance();
    if (m_Kind == Kind::LOGIN || m_Kind == Kind::PUZZLE)  // the renewal would wait for this very call
        return false;
    // Without a login there is nothing to renew: then the one that is under way has failed.
    if (response.m_StatusCode != ServerController::HTTPREQUEST_UNAUTHORIZED || !login->IsUserLoggedIn())
        return false;
    const auto says = [&](const char* word) { return response.m_TextContent.find(word) != std::string::npos; };
    if (says("erased")) {
        login->OnErasedByServer();
        return false;
    }
    if (says("revoked") && !login->CheckKestraTokenExpiration()) {
        login->OnPlayedElsewhere();
        return false;
    }
    if (m_TokenRefreshes == MOST_TOKEN_REFRESHES)
        return false;
    ++m_TokenRefreshes;
    const auto self = shared_from_this();
    const Promise<> refreshed = login->PromiseRefreshLoginToken();
    refreshed.Catch(&login->Turn(), [self, response](const std::exception&) {
        self->OnFailed(KestraHttpException(self->m_OperationName, response.m_StatusCode, response.m_TextContent));
        // Another call may have seen to it. A level goes on without the server.
        if (!LoginManager::Instance()->IsUserLoggedIn() || GameBoardManager::Exists() ||
            WindowManager::Instance()->GetWindow(WindowID::TransitionWindow))
            return;
        TransitionManager::Instance()->ReloadGame(true);
    });
    refreshed.Then(login.Get(), [self] { self->Start(); });
    return true;
}

bool SCAsyncOperation::RetryAfterTimeout(const ServerResponse& response) {
    if (response.m_StatusCode != ServerController::HTTPREQUEST_TIMEOUT)
        return false;
    if (m_TimeoutRetry < ServerController::TIMEOUT_RETRY) {
        ++m_TimeoutRetry;
        Start();
        return true;
    }
    const bool isShown = !GameBoardManager::Exists() &&  // a level goes on without the server
                         ErrorHandlerManager::Instance()->PushError(LocID::id_ServerError_GetInfos_title,
                                                                    LocID::id_ServerError_GetInfos_desc, "QV300-408",
                                                                    {}, false, LocID::NONE);
    OnFailed(KestraHttpException(m_OperationName, ServerController::HTTPREQUEST_TIMEOUT));
    if (isShown) {
        ServerController::Instance()->RemoveAllServerCall();
        if (LoginManager::Instance()->IsUserLoggedIn())  // else there is no game to go on with
            TransitionManager::Instance()->ReloadGame(false);
    }
    return true;
}

}  // namespace voyage
