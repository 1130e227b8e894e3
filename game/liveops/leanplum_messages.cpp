/*
 * Takes campaign messages from the service when the player is able to read them, and opens the
 * popup that fits each. ListenForMessages judges the moment, takes a message and puts it into the
 * popup queue as text. When its turn comes, MessageArrived parses that text and picks a window by
 * the action name. Offers and messages are kept apart by shared time stamps: a recent offer pack
 * holds back the idle state here, and a message that arrives stamps m_LastMessageTime.
 */
#include "engine/base/log.h"
#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/log_flow_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/offer_pack_popup.h"
#include "game/economy/store/shop_manager.h"
#include "game/economy/store/store_goods.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/messages/iam_item_sale_popup.h"
#include "game/liveops/messages/leanplum_message_popup.h"
#include "game/liveops/messages/message_templates.h"
#include "game/player/game_data_manager.h"
#include "game/settings/rate_this_app.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

// A promo with fewer values than this opens nothing; one with exactly 25 is shown.
constexpr std::size_t FEWEST_PROMO_VALUES = 25;
constexpr double SHORTEST_OFFER_SECONDS = 10;
constexpr float IDLE_SECONDS = 2;  ///< longer than the pauses between a map's own popups

// Exists comes first so that Instance is not asked for a login manager that is not there.
bool CanReadMessages() {
    return LoginManager::Exists() && LoginManager::Instance()->IsUserLoggedIn() && !GameBoardManager::Exists() &&
           !TutorialManager::Instance()->m_IsInTuto;
}

bool IsIdle() {
    return CanReadMessages() && EventSystem::Get().IsEnabled() && PopupQueue::Instance()->IsIdle();
}

/// Not when it holds nothing, or its time is as good as over.
bool IsOfferOpen(const Json& message) {
    // The limit itself counts as over: with exactly 10 seconds left the offer stays closed, with
    // 11 it opens.
    const LP_PackData pack = StoreGoods::ReadCustomPack(message);
    return !pack.IsEmpty() && pack.m_Period.Left(ServerTime::UtcNow()).TotalSeconds() > SHORTEST_OFFER_SECONDS;
}

// The lambda holds its own copies of the message and the method pointer, so the set-up does not
// depend on the caller's message still being alive.
template <class Popup>
void Open(WindowID id, void (Popup::*setUp)(const Json&), const Json& message) {
    WindowManager::Instance()->AddWindow<Popup>(id, [=](Popup& popup) { (popup.*setUp)(message); });
}

}  // namespace

void LeanplumManager::ListenForMessages() {
    Campaigns& campaigns = m_Service->GetCampaigns();
    const bool isIdleNow = IsIdle() && !Input::Get().IsDown() && IsLongAgo(m_OfferPackLastTime);
    // CountTaken runs only while idle, because the condition stops before it otherwise.
    if (isIdleNow && campaigns.CountTaken())
        GameDataManager::Instance()->PromiseSaveGame();
    // One frame that is not idle puts the sum back to 0, so 1.9 quiet seconds followed by a tap
    // start again from nothing.
    m_IdleSeconds = isIdleNow ? m_IdleSeconds + Time::UnscaledDelta() : 0;
    // An unread message skips the two seconds of waiting, but still needs this very frame to be
    // idle.
    const bool isIdle =
        m_IdleSeconds >= IDLE_SECONDS || (isIdleNow && Campaigns::HasUnread(LoginManager::Instance()->GetUserID()));
    // An owed answer goes ahead even when the player is busy; the moment chosen below tells the
    // campaigns so.
    if (!isIdle && !campaigns.OwesAnswer())
        return;
    m_IdleSeconds = 0;

    if (campaigns.OwesAnswer())  // to somebody who may have tapped what has changed since this map was opened
        MetricsManager::Instance()->SetUserAttribute();
    using enum Campaigns::Moment;
    Json facts = m_Service->GetFacts();
    facts.Set(MessageTemplates::CAN_BE_RATED,
              !ApplicationSettings::GetStorePageURL().empty() && !ApplicationSettings::GetSupportEmail().empty());
    // AWAKE covers a player who could read but has not been idle long enough; BUSY covers a board,
    // a tutorial or no login.
    const Campaigns::Moment moment = isIdle ? IDLE : CanReadMessages() ? AWAKE : BUSY;
    if (const auto message = campaigns.Take(moment, LoginManager::Instance()->GetUserID(), facts)) {
        GameDataManager::Instance()->PromiseSaveGame();
        // The text is copied into the callback, since the queue may run it after this method has
        // returned.
        const auto show = [this, text = message->Write()] { MessageArrived(text); };
        PopupQueue::Instance()->Add(PopupQueue::Turn::Message, {this, show});
    }
}

void LeanplumManager::MessageArrived(const std::string& i_Json) {
    LogFlowManager::Instance()->AddHistory("Message arrived from leanplum : " + i_Json);
    // Text that does not parse becomes an empty object, which has no action name and is dropped by
    // the next check.
    const Json message = Json::Parse(i_Json).value_or(Json());
    if (!message.Has("BF_ActionName"))
        return;
    const std::string name = message["BF_ActionName"].AsText();
    Log::Info("MessageArrived: " + name);
    // Stamped before a window is chosen, so even a message that opens nothing holds back triggered
    // offers for ten minutes through IsOfferPackDue.
    m_LastMessageTime = ServerTime::UtcNow().Ticks();

    if (name == MessageTemplates::PROMO && message.Count() >= FEWEST_PROMO_VALUES) {
        Open(WindowID::LeanplumMessagePopup, &LeanplumMessagePopup::SetLeanplumData, message);
    } else if (name == MessageTemplates::RATE_APP) {
        Open(WindowID::RateThisAppThanksPopup, &RateThisAppThanksPopup::SetupPopup, message);
    } else if (name == MessageTemplates::ITEMS_SALE) {
        Open(WindowID::IAMItemSalePopup, &IAMItemSalePopup::SetupIAMItemsSale, message);
    } else if (name == MessageTemplates::OFFER_PACK && IsOfferOpen(message)) {
        // The pack values must be updated before the popup is set up. The message is captured by
        // value because the popup may finish loading later.
        const auto setUp = [message](OfferPackPopup* popup) {
            ShopManager::Instance()->UpdateStarterCustomPackVars(message);
            popup->SetupOfferPack(true);
        };
        OfferPackPopup::LoadPopup({this, setUp}, {});
    }
}

}  // namespace voyage
