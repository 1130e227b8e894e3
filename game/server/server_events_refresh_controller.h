#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/server/api/server_event_v2.h"

namespace voyage {

class InboxManager;

/// Asks the game server every half minute what waits for the player, and tells when that differs from what the inbox
/// holds. While the game is minimised, too: the server takes it for closed when it is silent. Sits on the inbox's
/// object and lives as long.
class ServerEventsRefreshController : public Component {
public:
    static constexpr float REFRESH_INTERVAL = 30;  ///< seconds from an answer to the next question

    Event<const std::vector<ServerEventV2>&> OnServerEventsChanged;

    void Init(InboxManager& i_InboxManager);
    /// The first question follows in the next frame.
    void ActivateRefresh();
    void DeactivateRefresh();
    bool IsRefreshActive() const { return m_IsRefreshActive; }

protected:
    void FrameStep() override;

private:
    void OnFetchResponded();

    Ref<InboxManager> m_InboxManager;
    bool m_IsRefreshActive = false;
    bool m_RefreshPending = false;
    double m_LastRefreshTime = 0;
};

}  // namespace voyage
