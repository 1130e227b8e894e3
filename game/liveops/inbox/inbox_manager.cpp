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
#include "game/server/server_events_refresh_controller.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

constexpr int OFFERS_REMEMBERED = 100;

bool HasPlayer() {
    return LoginManager::Instance()->IsUserLoggedIn() && GameDataManager::Instance()->IsDocumentLoaded();
}

bool IsNewFilmOffered() {
    return DailyVideoMessage::IsOffered() && !ApplicationManager::Instance()->m_DailyVideoMessageSeenThisSession;
}

}  // namespace

void InboxManager::Created() {
    Singleton::Created();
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
    const bool isLoggedIn = LoginManager::Exists() && LoginManager::Instance()->IsUserLoggedIn();
    if (!isLoggedIn)
        m_ServerEventRefreshController->DeactivateRefresh();
    else if (!m_ServerEventRefreshController->IsRefreshActive())
        m_ServerEventRefreshController->ActivateRefresh();
}

void InboxManager::ServerEventsChanged(const std::vector<ServerEventV2>& i_Events) {
    m_ServerEvents = i_Events;
    OnEventsChanged();
}

void InboxManager::ResetData() {
    m_ServerEvents.clear();
    m_IsTakingEvent = false;
}

std::vector<ServerEventV2> InboxManager::GetMessages() const {
    std::vector<ServerEventV2> messages;
    std::ranges::copy_if(m_ServerEvents, std::back_inserter(messages), [this](const ServerEventV2& event) {
        return event.ShouldBeShownInInbox() && !m_PaidEvents.contains(event._id);
    });
    return messages;
}

int InboxManager::GetInboxAmount() const {
    const auto gifts = GiftManager::Instance()->GetAllInboxGiftOfType(GiftBox::GiftType::Inbox);
    int amount = static_cast<int>(gifts.size()) + IsNewFilmOffered();
    if (GameDataManager::Instance()->IsDocumentLoaded())
        amount += GetAmountOfMessages() + AnnuityManager::Instance()->GetAnnuityAmount();
    return amount;
}

bool InboxManager::CheckForCustomerSupport() {
    if (m_ServerEvents.empty() || !HasPlayer())
        return false;
    bool hasApplied = false;
    for (const ServerEventV2& event : std::vector(m_ServerEvents)) {
        if (!event.HasChanges())
            continue;
        if (m_PaidEvents.insert(event._id).second) {
            event.ApplyChanges();
            hasApplied = true;
        }
        ConsumeEvent(event);
    }
    OnEventsChanged();
    return hasApplied;
}

void InboxManager::TakeEvent(const ServerEventV2& i_Event, const Callback<>& i_OnTaken) {
    if (m_IsTakingEvent || !HasPlayer())
        return;
    const Reward reward = i_Event.GetReward();
    const auto onConsumed = [=, this, id = i_Event._id, player = LoginManager::Instance()->GetUserID()] {
        m_IsTakingEvent = false;
        if (HasPlayer() && player == LoginManager::Instance()->GetUserID())
            PayEvent(id, reward);
        i_OnTaken();
    };
    m_IsTakingEvent = true;
    ConsumeEvent(i_Event, {this, onConsumed}, {this, [this] { m_IsTakingEvent = false; }});
}

void InboxManager::PayEvent(const std::string& id, const Reward& reward) {
    const bool isNew = m_PaidEvents.insert(id).second;
    OnEventsChanged();
    if (!isNew || reward.m_Ammount < 1)
        return;
    Reward::GiveReward(reward, GameLocation::ID::None, {}, {}, false, true);
    GameDataManager::Instance()->PromiseSaveGame();
    const auto showCoins = [] { Player().RefreshCoinsValue(0, {}, {}); };
    RewardManager::Instance()->GiveRewards({reward}, {this, showCoins}, true, LocID::id_Passport_Reward_Claim);
}

void InboxManager::ConsumeEvent(const ServerEventV2& i_Event, const Callback<>& i_Success,
                                const Callback<>& i_Failure) {
    const std::string id = i_Event._id;
    std::erase_if(m_ServerEvents, [&](const ServerEventV2& event) { return event._id == id; });
    const Promise<> consumed = ServerController::Instance()->PromiseConsumeEvent(id);
    consumed.Then(this, [i_Success] { i_Success(); });
    consumed.Catch(this, [i_Failure](const std::exception&) { i_Failure(); });
}

void InboxManager::GiveRewards(const std::vector<Reward>& i_Rewards, const Callback<>& i_Callback) {
    for (const Reward& reward : i_Rewards)
        Reward::GiveReward(reward, GameLocation::ID::Announcement, {}, "Reward", true, true);
    GameDataManager::Instance()->PromiseSaveGame();
    RewardManager::Instance()->GiveRewards(i_Rewards, i_Callback, true, LocID::id_Passport_Reward_Claim);
}

void InboxManager::BuyOffer(const std::string& i_ProductID, const std::string& i_TrackingUID) {
    if (i_ProductID.empty() || ShopManager::Instance()->IsBusy())
        return;
    m_OfferUID = i_TrackingUID;
    ShopManager::Instance()->buyItem(i_ProductID, "offer");
}

void InboxManager::OnOfferBought() {
    const auto uid = std::exchange(m_OfferUID, std::nullopt);
    if (!uid)
        return;
    const auto data = GameDataManager::Instance();
    std::string& bought = data->m_GameInfos.m_UserAttributesData.m_OfferPacksPurchasedList;
    bought = Utility::AddToCommaList(*uid, bought, OFFERS_REMEMBERED);
    data->PlayerData().PromoRewardReceived(*uid);
    data->PromiseSaveGame();
}

void InboxManager::DownloadImage(const std::string& i_Link, const Callback<Sprite>& i_Callback) {
    LeanplumManager::Instance()->DownloadImage(i_Link, i_Callback);
}

}  // namespace voyage
