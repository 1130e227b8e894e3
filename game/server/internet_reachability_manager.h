#pragma once

#include "engine/data/promise.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Finds out whether the game server answers, and tells the player when it doesn't: one message at a time, whose
/// closing starts the next check. Lives as long as the game.
class InternetReachabilityManager : public Singleton<InternetReachabilityManager, Lifetime::GAME> {
public:
    /// Starts a check. A server that says nothing is asked again every 3 seconds and given up after 12.
    Promise<> IsServerReachable();
    /// What the last check found.
    bool IsNetReachable() const { return m_IsNetReachable; }

    void Describe(Members& members) override;

private:
    void Check(const Promise<>& promise);
    void ServerReachableSuccess(const Promise<>& promise);
    void ServerReachableFailed(const Promise<>& promise);
    Routine CheckPromiseTimeout(Promise<> promise);
    Routine WaitAndRetryServer(Promise<> promise);
    void OnErrorMessageClosed();

    bool m_IsNetReachable = false;
    int m_ConnectionAttempCount = 0;
};

}  // namespace voyage
