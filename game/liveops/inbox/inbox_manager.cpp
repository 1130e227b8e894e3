/*
 * Keeps the server's events for the player, pays them and reports them back. A list arrives in
 * `ServerEventsChanged`; `TakeEvent` or `CheckForCustomerSupport` pays from it, and
 * `ConsumePaidEvents` tells the server. Two sets of ids steer this: the paid events are part of
 * the saved game, while `m_ConsumedEvents` lasts only for this run. An id is marked as paid, then
 * saved, then reported; reported before the save, a reward could be lost if the game ended in
 * between.
 */
#include "game/liveops/inbox/inbox_manager.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "engine/scene/scene_object.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/utility.h"
#include "game/economy/films/daily_video_message.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/rewards/reward.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/store/annuity_manager.h"
#include "game/economy/store/shop_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/server/server_events_refresh_controller.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

constexpr int OFFERS_REMEMBERED = 100;

bool HasPlayer() {
    return LoginManager::Instance()->IsUserLoggedIn() && GameDataManager::Instance()->IsDocumentLoaded();
}

// This is the set inside the saved game, so a change to it lasts only once a save has followed.
std::set<std::string>& PaidEvents() {
    return SavedGame().m_PrivateData.m_PaidEvents;
}

bool IsNewFilmOffered() {
    return DailyVideoMessage::IsOffered() && !ApplicationManager::Instance()->m_DailyVideoMessageSeenThisSession;
}

}  // namespace

void InboxManager::Created() {
    Singleton::Created();
    // A second instance must not get a refresh controller of its own or subscribe to it.
    if (destroyingDuplicate)
        return;
    m_ServerEventRefreshController = &Object().AddComponent<ServerEventsRefreshController>();
    m_ServerEventRefreshController->Init(*this);
    m_ServerEventRefreshController->OnServerEventsChanged.Add({this, &InboxManager::ServerEventsChanged});
}

void InboxManager::Started() {
    ShopManager::Instance()->OnPurchaseSuccess.Add({this, &InboxManager::OnOfferBought});
    ShopManager::Instance()->OnPurchaseFailed.Add({this, &InboxManager::OnOfferNotBought});
}

void InboxManager::FrameStep() {
    // Runs in each frame, so it asks whether there is a `LoginManager` at all, and turns the
    // refresh on only while it is off.
    const bool isLoggedIn = LoginManager::Exists() && LoginManager::Instance()->IsUserLoggedIn();
    if (!isLoggedIn)
        m_ServerEventRefreshController->DeactivateRefresh();
    else if (!m_ServerEventRefreshController->IsRefreshActive())
        m_ServerEventRefreshController->ActivateRefresh();
}

// Either set is enough. The saved one also knows events paid in an earlier run; the other still
// knows an id after `OnEventConsumed` has taken it out of the saved one.
bool InboxManager::IsPaid(const ServerEventV2& event) const {
    return PaidEvents().contains(event._id) || m_ConsumedEvents.contains(event._id);
}

void InboxManager::ServerEventsChanged(const std::vector<ServerEventV2>& i_Events) {
    m_ServerEvents = i_Events;
    std::erase_if(m_ServerEvents, [](const ServerEventV2& event) {  // the inbox says that all comes from support
        return event.GetUserType() != ServerEventV2::UserType::customer_support;
    });
    // `IsForgotten` reads the saved game, so `HasPlayer` has to be asked first. Only one branch is
    // needed, as `RemindServer` itself ends with `ConsumePaidEvents`.
    if (HasPlayer() && std::ranges::any_of(m_ServerEvents, [this](const auto& event) { return IsForgotten(event); }))
        RemindServer();
    else
        ConsumePaidEvents();
    OnEventsChanged();
}

void InboxManager::ResetData() {
    // `m_ConsumedEvents` stays, so events already reported are still known if they are listed
    // again.
    m_ServerEvents.clear();
}

std::vector<ServerEventV2> InboxManager::GetMessages() const {
    std::vector<ServerEventV2> messages;
    std::ranges::copy_if(m_ServerEvents, std::back_inserter(messages),
                         [this](const ServerEventV2& event) { return event.ShouldBeShownInInbox() && !IsPaid(event); });
    return messages;
}

int InboxManager::GetInboxAmount() const {
    const auto gifts = GiftManager::Instance()->GetAllInboxGiftOfType(GiftBox::GiftType::Inbox);
    // A film on offer adds 1. Presents and the film count even before the game is loaded, but
    // messages need its paid events.
    int amount = static_cast<int>(gifts.size()) + IsNewFilmOffered();
    if (GameDataManager::Instance()->IsDocumentLoaded())
        amount += GetAmountOfMessages() + AnnuityManager::Instance()->GetAnnuityAmount();
    return amount;
}

bool InboxManager::CheckForCustomerSupport() {
    if (!HasPlayer())
        return false;
    bool hasApplied = false;
    for (const ServerEventV2& event : m_ServerEvents)
        if (event.HasChanges() && !IsPaid(event)) {
            // Marked before the changes are applied, so the same id further down the list is found
            // paid and passed over.
            PaidEvents().insert(event._id);
            event.ApplyChanges();
            hasApplied = true;
        }
    ConsumePaidEvents();
    OnEventsChanged();
    return hasApplied;
}

void InboxManager::TakeEvent(const ServerEventV2& i_Event, const Callback<>& i_OnTaken) {
    // An event already paid ends here without the callback, so a second click credits nothing.
    if (!HasPlayer() || IsPaid(i_Event))
        return;
    const std::vector<Reward> rewards = i_Event.GetRewards();
    PaidEvents().insert(i_Event._id);
    for (const Reward& reward : rewards)
        Reward::GiveReward(reward, GameLocation::ID::None, {}, {}, false, true);
    RewardManager::Instance()->GiveRewards(rewards, {}, true, LocID::id_Passport_Reward_Claim);
    ConsumePaidEvents();
    OnEventsChanged();
    i_OnTaken();
}

// `OnEventConsumed` takes an id out of the paid events but leaves it in `m_ConsumedEvents`. Until
// the server has answered, the id is in both sets and doesn't count as forgotten.
bool InboxManager::IsForgotten(const ServerEventV2& event) const {
    return m_ConsumedEvents.contains(event._id) && !PaidEvents().contains(event._id);
}

void InboxManager::RemindServer() {
    const auto data = GameDataManager::Instance();
    data->PromiseAllSaved()
        .Then(this,
              [this, data] {
                  for (const ServerEventV2& event : m_ServerEvents)
                      if (IsForgotten(event)) {
                          // Makes the id look paid but not yet reported. It has to leave this set,
                          // or `ConsumePaidEvents` would skip it, and has to enter the other, or
                          // the player could take the event again.
                          m_ConsumedEvents.erase(event._id);
                          PaidEvents().insert(event._id);
                      }
                  // The returned promise holds back the next step until the full save is through.
                  return data->PromiseSaveGameFullSave();
              })
        .Then(this, [this] { ConsumePaidEvents(); });
}

void InboxManager::ConsumePaidEvents() {
    if (HasPlayer() && !PaidEvents().empty())
        GameDataManager::Instance()->PromiseAllSaved().Then(this, [this] {
            // The list and the sets are looked at only after the save, as they may have changed
            // meanwhile. The id is inserted before the call, so that two of these waiting at once
            // report it only once.
            for (const ServerEventV2& event : m_ServerEvents)
                if (PaidEvents().contains(event._id) && m_ConsumedEvents.insert(event._id).second)
                    ConsumeEvent(event._id);
        });
}

// After most failures the id leaves `m_ConsumedEvents` but stays among the paid events: the inbox
// goes on hiding it, and the next `ConsumePaidEvents` reports it again.
void InboxManager::ConsumeEvent(const std::string& id) {
    const Promise<> consumed = ServerController::Instance()->PromiseConsumeEvent(id);
    consumed.Then(this, [this, id] { OnEventConsumed(id); });
    consumed.Catch(this, [this, id](const std::exception& failure) {
        // A server that no longer knows it may list it again all the same: so the game goes on remembering it.
        if (HttpStatusOf(failure) != ServerController::HTTPREQUEST_SEMENTICERROR)
            m_ConsumedEvents.erase(id);
    });
}

void InboxManager::OnEventConsumed(const std::string& id) {
    std::erase_if(m_ServerEvents, [&](const ServerEventV2& event) { return event._id == id; });
    // Saves only if the id was still there, so a repeated answer causes no further save.
    if (PaidEvents().erase(id) > 0)
        GameDataManager::Instance()->PromiseSaveGame();
}

// Keeps no record of what was paid: each call credits the rewards anew, so it must be called once
// for each announcement.
void InboxManager::GiveRewards(const std::vector<Reward>& i_Rewards, const Callback<>& i_Callback) {
    for (const Reward& reward : i_Rewards)
        Reward::GiveReward(reward, GameLocation::ID::Announcement, {}, "Reward", true, true);
    GameDataManager::Instance()->PromiseSaveGame();
    RewardManager::Instance()->GiveRewards(i_Rewards, i_Callback, true, LocID::id_Passport_Reward_Claim);
}

void InboxManager::BuyOffer(const std::string& i_ProductID, const std::string& i_TrackingUID) {
    // While the shop is busy nothing is begun, which also keeps the id of a running purchase from
    // being overwritten.
    if (i_ProductID.empty() || ShopManager::Instance()->IsBusy())
        return;
    // Set before the purchase begins, so that `OnOfferBought` finds it however soon the success is
    // told.
    m_OfferUID = i_TrackingUID;
    ShopManager::Instance()->buyItem(i_ProductID, "offer");
}

void InboxManager::OnOfferBought() {
    // Takes the id and clears it in one step, so one purchase is entered once. A success without
    // an id didn't come from `BuyOffer` and is left alone.
    const auto uid = std::exchange(m_OfferUID, std::nullopt);
    if (!uid)
        return;
    const auto data = GameDataManager::Instance();
    std::string& bought = data->m_GameInfos.m_UserAttributesData.m_OfferPacksPurchasedList;
    bought = Utility::AddToCommaList(*uid, bought, OFFERS_REMEMBERED);
    data->PlayerData().PromoRewardReceived(*uid);
    data->PromiseSaveGame();
    LeanplumManager::Instance()->OnSpecialEventUpdated();
}

void InboxManager::DownloadImage(const std::string& i_Link, const Callback<Sprite>& i_Callback) {
    LeanplumManager::Instance()->DownloadImage(i_Link, i_Callback);
}

}  // namespace voyage
