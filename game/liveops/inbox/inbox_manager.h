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
/// whether the player takes it or a change of scene does: his game remembers that until the server knows it too. Lives
/// as long as the game.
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
    /// Credits and shows all that the event brings.
    void TakeEvent(const ServerEventV2& i_Event, const Callback<>& i_OnTaken);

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
    bool IsPaid(const ServerEventV2& event) const;
    void ServerEventsChanged(const std::vector<ServerEventV2>& i_Events);
    /// Whether the server lists it though it has been told: then it has gone back to an older copy of its data.
    bool IsForgotten(const ServerEventV2& event) const;
    /// Such a server also lacks what was saved since. So it gets the whole game before it is told again.
    void RemindServer();
    /// Once the payments are saved. What fails is tried again when events come, and at the next change of scene.
    void ConsumePaidEvents();
    void ConsumeEvent(const std::string& id);
    void OnEventConsumed(const std::string& id);
    void OnOfferBought();
    void OnOfferNotBought() { m_OfferUID.reset(); }

    Ref<ServerEventsRefreshController> m_ServerEventRefreshController;
    std::vector<ServerEventV2> m_ServerEvents;
    /// Ids that the server has been told of in this run. A list that it sent before still has them.
    std::set<std::string> m_ConsumedEvents;
    std::optional<std::string> m_OfferUID;  ///< while it is being bought
};

}  // namespace voyage
