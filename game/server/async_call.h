#pragma once

#include <functional>
#include <memory>
#include <stdexcept>
#include <utility>

#include "engine/data/promise.h"
#include "game/server/api/api_client.h"
#include "game/server/kestra_http_exception.h"
#include "game/server/sc_async_operation.h"
#include "game/server/server_controller.h"
#include "game/server/server_manager.h"

namespace voyage {

/// One attempt to get a call answered: whoever sends it leads the answer to one of the two.
template <class... Result>
struct Attempt {
    ApiSuccess<Result...> m_Success;
    ApiAnswer m_Failure;
    std::string m_HashCash;  ///< the solved puzzle; for logins only
};

/// What a call is made of.
template <class... Result>
struct ServerCall {
    using Step = std::function<void(const Attempt<Result...>&)>;

    const char* m_Name;
    Step m_Send;
    /// Instead, while the server is bypassed. A call that brings nothing along succeeds without one.
    Step m_Bypass{};
    SCAsyncOperation::Kind m_Kind = SCAsyncOperation::Kind::OTHER;
};

/// A call in the queue, and the promise that its caller got.
template <class... Result>
class AsyncCall final : public SCAsyncOperation {
public:
    explicit AsyncCall(ServerCall<Result...> call)
        : SCAsyncOperation(call.m_Name, call.m_Kind), m_Call(std::move(call)) {}

    const Promise<Result...> m_Promise;

private:
    void InternalExecute() override {
        const auto self = std::static_pointer_cast<AsyncCall>(shared_from_this());
        Attempt<Result...> attempt{[self](const Result&... result) { self->Succeed(result...); },
                                   [self](const ServerResponse& response) { self->OnFailed(response); },
                                   {}};
        if (ServerManager::Instance()->BypassServer())
            Bypass(attempt);
        else if (GetKind() != Kind::LOGIN)
            m_Call.m_Send(attempt);
        else
            SendWithHashCash(self, std::move(attempt));
    }

    void Bypass(const Attempt<Result...>& attempt) {
        if (m_Call.m_Bypass)
            m_Call.m_Bypass(attempt);
        else if constexpr (sizeof...(Result) == 0)
            attempt.m_Success();
        else
            throw std::runtime_error("this can't be done without a server");
    }

    static void SendWithHashCash(const std::shared_ptr<AsyncCall>& self, Attempt<Result...> attempt) {
        const auto controller = ServerController::Instance();
        controller->PromiseSolvedLoginHash()
            .Then(controller.Get(),
                  [self, attempt](const std::string& solved) mutable {
                      if (self->Finished())  // he has left while it was solved
                          return;
                      attempt.m_HashCash = solved;
                      self->m_Call.m_Send(attempt);
                  })
            .Catch(controller.Get(), [self](const std::exception& failure) { self->OnFailed(failure); });
    }

    void Succeed(const Result&... result) {
        if (Finished())
            return;
        OnResolved();
        m_Promise.Resolve(result...);
    }
    void InternalOnFailed(const KestraHttpException& i_Exception) override { m_Promise.Reject(i_Exception); }

    ServerCall<Result...> m_Call;
};

template <class... Result>
Promise<Result...> ServerController::Add(ServerCall<Result...> call) {
    const auto operation = std::make_shared<AsyncCall<Result...>>(std::move(call));
    m_OperationList.push_back(operation);
    return operation->m_Promise;
}

}  // namespace voyage
