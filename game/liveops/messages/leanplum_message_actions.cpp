/*
 * Carries out what a button of a promotional message asks for and reports it. DoAction lays the
 * message's arguments over the defaults from MessageTemplates, looks the handler up by name in
 * ActionKinds, runs it and then tracks the report the handler has added to. Closing is the
 * exception, reported only when the popup's outro has ended. Handlers that hand out something go
 * through GiveReward, which remembers each tracking id in the player's data and can open a game
 * location once the rewards have been shown.
 */
#include <algorithm>
#include <cmath>

#include "game/analytics/metrics_manager.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"
#include "game/economy/rewards/reward.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/store/shop_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/messages/leanplum_message_popup.h"
#include "game/liveops/messages/message_templates.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/settings/support_mail.h"
#include "game/social/facebook_manager.h"
#include "game/social/prompts/social_prompts.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr const char* ACTION_CLOSE = "Act Close";
constexpr const char* CLOSE_EVENT = "IAM_Action_Close";
constexpr const char* LOCATION_SOURCE = "leanplum";

void Track(const std::string& event, const Json& values) {
    MetricsManager::Instance()->Track(event, values, true, true, true, 0);
}

}  // namespace

// Ties an action's name in the message to the event it is reported as and the method that does it.
struct LeanplumMessagePopup::ActionKind {
    std::string_view m_Name;
    const char* m_Event;
    void (LeanplumMessagePopup::*m_Handler)(Action&);
};

const std::vector<LeanplumMessagePopup::ActionKind>& LeanplumMessagePopup::ActionKinds() {
    using Popup = LeanplumMessagePopup;
    // The names must equal the keys in MessageTemplates, or an action would run without its
    // defaults.
    static const std::vector<ActionKind> kinds{
        {ACTION_CLOSE, CLOSE_EVENT, &Popup::DoActionActClose},
        {"Act Open URL", "IAM_Action_Open_External", &Popup::DoActionOpenURL},
        {"Act Email", "IAM_Action_Email", &Popup::DoActionEmail},
        {"Act Reward", "IAM_Action_Reward", &Popup::DoActionReward},
        {"Act Cross Promo", "IAM_Action_XPromo", &Popup::DoActionOpenURL},
        {"Act Rate App", "IAM_Action_Rate_App", &Popup::DoActionRateApp},
        {"Act Watch V4VC", "IAM_Action_V4VC", &Popup::DoActionWatchV4VC},
        {"Act Facebook Connect", "IAM_Action_FbConnect", &Popup::DoActionFacebookConnect},
        {"Act Facebook Invite", "IAM_Action_FbInvite", &Popup::DoActionFacebookInvite},
        {"Act Purchase", "IAM_Action_Purchase", &Popup::DoActionPurchase},
        {"Act Open Game Location", "IAM_Action_Open_Game_Location", &Popup::DoActionOpenGameLocation}};
    return kinds;
}

void LeanplumMessagePopup::DoAction(const Json& i_Action) {
    const std::string name = i_Action["__name__"].AsText("None");
    const auto kind = std::ranges::find(ActionKinds(), name, &ActionKind::m_Name);
    Action action{MessageTemplates::DefaultsOf(name), Json::Object({{"MsgTrackingUID", m_MessageID}})};
    // An unknown name runs no handler and is tracked under an empty event with the message's id
    // alone.
    if (kind == ActionKinds().end())
        return Track("", action.m_Report);
    // A none does not replace a default, so an argument left blank in the message still has a
    // value for the handler.
    for (const auto& [argument, value] : i_Action.Members())
        if (!value.IsNone())
            action.m_Arguments.Set(argument, value);
    // Has to be set before the handler runs, because DoActionActClose copies the report as it
    // stands.
    action.m_Report.Set("Tracking_UID", action.Text("Tracking UID"));
    (this->*kind->m_Handler)(action);
    // StateOutro_Exit reports a close, so tracking it here too would count it twice.
    if (name != ACTION_CLOSE)
        Track(kind->m_Event, action.m_Report);
}

void LeanplumMessagePopup::StateOutro_Exit() {
    // Empty when the popup was closed by something other than the close action; then no close
    // event is sent.
    if (m_CloseActionMetricValues)
        Track(CLOSE_EVENT, *m_CloseActionMetricValues);
    Window::StateOutro_Exit();
}

void LeanplumMessagePopup::DoActionActClose(Action& action) {
    m_CloseActionMetricValues = action.m_Report;
    Close();
}

void LeanplumMessagePopup::DoActionOpenURL(Action& action) {
    action.m_Report.Set("URL", action.Text("URL"));
    Device::Get().OpenPage(action.Text("URL"));
    GiveReward(action);
    Close();
}

// Adds its own mark to the report and otherwise does what opening a page does, reward and closing
// included.
void LeanplumMessagePopup::DoActionRateApp(Action& action) {
    action.m_Report.Set("Rate Popup", false);
    DoActionOpenURL(action);
}

void LeanplumMessagePopup::DoActionEmail(Action& action) {
    Device::Get().OpenPage(SupportMail::GetLink(action.Text("Subject"), action.Text("Body")));
    GiveReward(action);
}

void LeanplumMessagePopup::DoActionReward(Action& action) {
    action.m_Report.Set("Reward", action.Text("Reward"));
    // The one action whose message may allow a repeat: with "One Time Only" off, the reward is
    // given at each tap.
    GiveReward(action, ReturnExtensions::ResultToBool(action.m_Arguments["One Time Only"]));
    Close();
}

void LeanplumMessagePopup::DoActionWatchV4VC(Action&) {
    Close();
}

void LeanplumMessagePopup::CloseUnlessRewarded() {
    if (!RewardManager::Instance()->IsShowing())
        Close();
}

// Someone already connected gets the reward at once and needs no prompt. Otherwise the popup stays
// open until the connection succeeds, and closes then.
void LeanplumMessagePopup::DoActionFacebookConnect(Action& action) {
    GiveReward(action);
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        return CloseUnlessRewarded();
    // The action is captured by copy, since the one passed in is a local of DoAction and does not
    // outlive it.
    const auto onConnected = [this, action] {
        GiveReward(action);  // a profile with a game of its own has not got it yet
        Close();
    };
    SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::IAM, {this, onConnected});
}

void LeanplumMessagePopup::DoActionFacebookInvite(Action& action) {
    GiveReward(action);
    if (!LoginManager::Instance()->IsLoggedInWithFacebook())
        return CloseUnlessRewarded();
    FacebookManager::Instance()->SendAppInvite("Promo").Then(this, [this] { Close(); });
}

void LeanplumMessagePopup::DoActionPurchase(Action& action) {
    const int coins = action.m_Arguments["Coins Base Amount"].AsInt();
    const float bonus = action.m_Arguments["Coins Bonus Multiple"].AsFloat();
    action.m_Report.Set("Product ID Apple", action.Text("Product Apple ID"));
    action.m_Report.Set("Product ID Android", action.Text("Product Android ID"));
    // The coins with their bonus: 50 at a multiple of 2 are reported as 100. In the default
    // rounding mode halves go to the even neighbour, so 15 * 1.5 = 22.5 becomes 22.
    action.m_Report.Set("Coins", ClampedToInt(std::nearbyint(static_cast<float>(coins) * bonus)));
    action.m_Report.Set("Value", coins);
    action.m_Report.Set("Price", action.Text("Price"));
    ShopManager::Instance()->buyItem(action.Text("Product Android ID"), "Promo");
}

void LeanplumMessagePopup::DoActionOpenGameLocation(Action& action) {
    const std::string location = StringExtension::ToLower(action.Text("Game Location"));
    action.m_Report.Set("Source", location);
    // A reward given now opens the location itself after it has been shown, so it is opened here
    // only when the reward was received before. "Auto Open" counts only on this path.
    if (!GiveReward(action, true, location))
        LeanplumManager::Instance()->DoGameLocationAction(
            location, LOCATION_SOURCE, {}, ReturnExtensions::ResultToBool(action.m_Arguments["Auto Open"]));
    Close(true);
}

// Actions that share a tracking id also share its single reward, whichever message they come from.
bool LeanplumMessagePopup::GiveReward(const Action& action, bool isOneTime, std::string location) {
    const auto data = GameDataManager::Instance();
    const std::string uid = action.Text("Tracking UID");
    if (isOneTime && data->PlayerData().IsPromoRewardReceived(uid))
        return false;
    // Recorded even when the reward may be repeated, so a later one-time action with the same id
    // gives nothing.
    data->PlayerData().PromoRewardReceived(uid);
    const std::vector<Reward> rewards = Reward::ParseReward(action.Text("Reward"), true);
    int coins = 0;
    for (const Reward& reward : rewards) {
        Reward::GiveReward(reward, GameLocation::ID::IAMReward, m_MessageID, uid, false, true);
        // Clears only this method's copy of the location; the caller's string is untouched.
        if (reward.m_RewardType == Reward::REWARD_TYPE::freespin)
            location.clear();  // its popup leads to the wheel
        if (reward.m_RewardType == Reward::REWARD_TYPE::coin)
            coins = reward.m_Ammount;
    }
    // Asked for after the loop, so that the save covers the mark and all the rewards together.
    data->PromiseSaveGame();
    if (coins > 0)
        MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, coins, "IAMPromo", "IAM");

    const auto manager = LeanplumManager::Instance();  // this popup is gone by then
    // Built after the loop, because it copies the location, which a free spin may have emptied by
    // now.
    const auto onRewardsGiven = [=] { manager->DoGameLocationAction(location, LOCATION_SOURCE, {}, true); };
    RewardManager::Instance()->GiveRewards(rewards, {manager.Get(), onRewardsGiven}, true,
                                           LocID::id_Passport_Reward_Claim);
    return true;
}

}  // namespace voyage
