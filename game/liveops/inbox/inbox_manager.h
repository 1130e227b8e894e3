#pragma once

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/server/api/server_event_v2.h"

namespace voyage {

class Reward;
class ServerEventsRefreshController;
class Sprite;

/// Holds what the game server keeps for the player, and counts all that waits in the inbox. An event is paid once,
/// whether the player takes it or a change of scene does. Lives as long as the game.
class InboxManager : public Singleton<InboxManager> {
public:
    /// The server's events have changed, or a message is done.
    Event<> OnServerEventsChanged;
    void OnEventsChanged() { OnServerEventsChanged.Raise(); }

    const std::vector<ServerEventV2>& ServerEvents() const { return m_ServerEvents; }
    /// Those of them that the player can take.
    std::vector<ServerEventV2> GetMessages() const;
    int GetAmountOfMessages() const { return static_cast<int>(GetMessages().size()); }
    /// Together with presents, deliveries and the film that the player has not seen offered yet.
    int GetInboxAmount() const;
    void ResetData();

    /// Applies the gifts and corrections of customer support; whether there were any.
    bool CheckForCustomerSupport();
    /// Consumes the event, then credits and shows its reward. Does nothing while another is being taken.
    void TakeEvent(const ServerEventV2& i_Event, const Callback<>& i_OnTaken);
    /// After a failure the event comes back with the next refresh.
    void ConsumeEvent(const ServerEventV2& i_Event, const Callback<>& i_Success = {}, const Callback<>& i_Failure = {});

    /// Credits the rewards of an announcement and shows them. The callback follows the popup.
    void GiveRewards(const std::vector<Reward>& i_Rewards, const Callback<>& i_Callback);
    /// Begins to buy what an announcement offers. Its tracking id counts as received once that has succeeded.
    void BuyOffer(const std::string& i_ProductID, const std::string& i_TrackingUID);
    /// Loads a delivered picture by the path that its variable holds. The callback comes in a later frame, with an
    /// empty sprite when there is no such picture.
    void DownloadImage(const std::string& i_Link, const Callback<Sprite>& i_Callback);

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;

private:
    void ServerEventsChanged(const std::vector<ServerEventV2>& i_Events);
    void PayEvent(const std::string& id, const Reward& reward);
    void OnOfferBought();
    void OnOfferNotBought() { m_OfferUID.reset(); }

    Ref<ServerEventsRefreshController> m_ServerEventRefreshController;
    std::vector<ServerEventV2> m_ServerEvents;
    std::set<std::string> m_PaidEvents;  ///< of this run, by id; the server lists them until it has heard of that
    bool m_IsTakingEvent = false;
    std::optional<std::string> m_OfferUID;  ///< while it is being bought
};

}  // namespace voyage
