#pragma once

#include <exception>
#include <memory>
#include <string>

#include "engine/base/linked.h"
#include "game/server/server_response.h"

namespace voyage {

class KestraHttpException;

/// One call in the queue of `ServerController`. It waits until it is executed, and is over when its promise has
/// settled; in between it may be sent again, after a time-out or with a new login. Whoever waits for its answer keeps
/// it alive, also when the queue has dropped it. It ends with the turn of the player who asks: a late answer concerns
/// nobody else.
class SCAsyncOperation : public Linked, public std::enable_shared_from_this<SCAsyncOperation> {
public:
    /// The puzzle is a step of every login. What is asked of the server itself ends with nobody's turn.
    enum class Kind { LOGIN, PUZZLE, LOAD, SERVER, OTHER };

    SCAsyncOperation(const std::string& i_OperationName, Kind kind);

    void Execute();
    /// Fails with `HTTPREQUEST_KILLED`.
    void Kill();

    const std::string& OperationName() const { return m_OperationName; }
    Kind GetKind() const { return m_Kind; }
    bool IsPending() const { return m_State == State::PENDING; }
    bool Finished() const { return m_State == State::FINISHED; }

protected:
    /// Sends the request. Called again for each attempt.
    virtual void InternalExecute() = 0;
    /// Rejects the promise.
    virtual void InternalOnFailed(const KestraHttpException& i_Exception) = 0;

    void OnResolved() { m_State = State::FINISHED; }
    /// What the server refused, or did not answer in time.
    void OnFailed(const ServerResponse& i_Response);
    /// The end. What is no `KestraHttpException` becomes one of `HTTPREQUEST_UNKNOWN`.
    void OnFailed(const std::exception& i_Failure);

private:
    enum class State { PENDING, EXECUTING, FINISHED };

    void Start();
    void EndWithTurn();
    bool RetryWithNewToken(const ServerResponse& response);
    bool RetryAfterTimeout(const ServerResponse& response);

    std::string m_OperationName;
    Kind m_Kind;
    State m_State = State::PENDING;
    int m_TimeoutRetry = 0;
    int m_TokenRefreshes = 0;
};

}  // namespace voyage
