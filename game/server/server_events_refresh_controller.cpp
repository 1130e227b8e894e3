/*
 * Asks for the server events from FrameStep whenever refreshing is active, no answer is pending
 * and the interval since the last answer is over. Init has to come before ActivateRefresh, because
 * the answer is compared with the inbox.
 */
#include "game/server/server_events_refresh_controller.h"

#include <algorithm>

#include "engine/scene/time.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/server/server_controller.h"

namespace voyage {

void ServerEventsRefreshController::Init(InboxManager& i_InboxManager) {
    m_InboxManager = &i_InboxManager;
}

void ServerEventsRefreshController::ActivateRefresh() {
    m_IsRefreshActive = true;
    m_RefreshPending = false;
    // -30 + 30 is 0, which the clock has reached already, so FrameStep doesn't wait.
    m_LastRefreshTime = -REFRESH_INTERVAL;
}

void ServerEventsRefreshController::DeactivateRefresh() {
    m_IsRefreshActive = false;
    m_RefreshPending = false;
}

void ServerEventsRefreshController::FrameStep() {
    if (!m_IsRefreshActive || m_RefreshPending || Time::UnscaledNow() < m_LastRefreshTime + REFRESH_INTERVAL)
        return;
    m_RefreshPending = true;
    ServerController::Instance()
        ->PromiseGetServerEventsV2()
        .Finally(this, [this] { OnFetchResponded(); })
        .Then(this, [this](const std::optional<std::vector<ServerEventV2>>& events) {
            // Compares without regard to order, so the same events in another sequence raise
            // nothing, and neither does an answer without a list.
            if (events && !std::ranges::is_permutation(*events, m_InboxManager->ServerEvents()))
                OnServerEventsChanged.Raise(*events);
        });
}

void ServerEventsRefreshController::OnFetchResponded() {
    m_RefreshPending = false;
    m_LastRefreshTime = Time::UnscaledNow();
}

}  // namespace voyage
