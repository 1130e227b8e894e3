/*
 * Runs the window around the wheel: it takes payment, starts spins and hands out prizes. Each of
 * the three ways to pay first checks IsBusy, and all of them end in Spin; a purchase gets there by
 * way of the shop's success event. Spin gives the prize while the wheel has only begun to turn,
 * and OnSpinningOver later counts the spin and shows what was won. SetWheelState is where views
 * and buttons are matched to the state. Whoever waits for the window is told in StateOutro_Exit.
 */
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/wheel/daily_reward_spin_view.h"
#include "game/economy/daily/wheel/daily_reward_summary_view.h"
#include "game/economy/daily/wheel/wheel_values.h"
#include "game/economy/rewards/reward_received_popup.h"
#include "game/economy/store/shop_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/prompts/social_prompts.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

std::string ConfigText(const std::string& name) {
    return WheelValue<std::string>("Config." + name);
}

void ShowWonCoins() {
    // A change of 0, because Spin has already given the coins and they must not be added twice.
    Player().RefreshCoinsValue(0, {}, {});
}

}  // namespace

void DailyRewardWheelPopup::Describe(Members& members) {
    using Popup = DailyRewardWheelPopup;
    Window::Describe(members);
    members.Field("m_CloseButton", m_CloseButton);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_DescriptionText", m_DescriptionText);
    members.Field("m_SpinView", m_SpinView);
    members.Field("m_SummaryView", m_SummaryView);
    members.State("m_SpinCount", m_SpinCount);
    members.Method("OnClickSpinAgainForFree", &Popup::OnClickSpinAgainForFree);
    members.Method("OnClickSpinAgainWithCoins", &Popup::OnClickSpinAgainWithCoins);
    members.Method("OnClickSpinAgain", &Popup::OnClickSpinAgain);
    members.Method("OnClickConnect", &Popup::OnClickConnect);
    members.Method("OnClickInvite", &Popup::OnClickInvite);
}

bool DailyRewardWheelPopup::LoadPopup(const Callback<bool>& i_EndedCallback) {
    // On false the callback is not kept and will not run, so the caller has to go on by itself.
    if (ServerManager::Instance()->BypassServer() || WindowManager::IsDestroyed())
        return false;
    const auto setUp = [=](DailyRewardWheelPopup& wheel) {
        // Removing before adding keeps a caller that asks twice from being registered twice.
        wheel.m_EndedCallback.Remove(i_EndedCallback);
        wheel.m_EndedCallback.Add(i_EndedCallback);
        // Passing the current state changes nothing about a running spin; it only sets views and
        // buttons again.
        wheel.SetWheelState(wheel.m_State);  // a free spin may have come
    };
    WindowManager::Instance()->AddWindow<DailyRewardWheelPopup>(WindowID::DailyRewardWheelPopup, setUp);
    return true;
}

void DailyRewardWheelPopup::CallWhenGone(const Callback<>& callback) {
    const auto windows = WindowManager::Instance();
    auto* wheel = windows->GetWindow<DailyRewardWheelPopup>();
    // Below another window it may have to wait for just that one.
    if (wheel && windows->GetTopPopup() == WindowID::DailyRewardWheelPopup)
        wheel->m_EndedCallback.Add({wheel, [callback](bool) { callback(); }});
    else
        callback();
}

void DailyRewardWheelPopup::Started() {
    // These events do not say what was bought and may concern other purchases, so PurchaseCallback
    // relies on m_IsWaitingForPurchase to tell its own.
    ShopManager::Instance()->OnPurchaseSuccess.Add({this, &DailyRewardWheelPopup::PurchaseCallback});
    ShopManager::Instance()->OnPurchaseFailed.Add({this, &DailyRewardWheelPopup::PurchaseFailedCallback});
    ShowTitles(ConfigText("Title"), ConfigText("Sub Title"));
    m_SpinView->Init();
    SetWheelState(m_State);
}

void DailyRewardWheelPopup::ShowTitles(const std::string& title, const std::string& subtitle) {
    // An empty text leaves the label as it was, so the respin texts can be left out of the values
    // and the first ones stay.
    if (!title.empty())
        m_TitleLabel->SetText(title);
    if (!subtitle.empty())
        m_DescriptionText->SetText(subtitle);
}

void DailyRewardWheelPopup::SetWheelState(State state) {
    m_State = state;
    // Idle comes after the summary and keeps it on screen; in the other three states the wheel is
    // visible.
    const bool showsSummary = state == State::DisplayWinningSummary || state == State::Idle;
    m_SpinView->Object().SetActive(!showsSummary);
    m_SummaryView->Object().SetActive(showsSummary);
    m_CloseButton->SetActive(state != State::Spinning);
    // The number is that of the next spin, so the label changes to "SPIN AGAIN" once the first
    // spin is over.
    m_SpinView->SetSpinAgainButtonEnabled(state != State::Spinning, m_SpinCount > 1);
}

std::string DailyRewardWheelPopup::GetSpinTrackingUID() const {
    if (m_SpinCount == 1)
        return ConfigText("Tracking UID");
    return ConfigText(m_SpinCount < WheelValue<int>("Config.Respin Threshold") ? "Respin Tracking UID"
                                                                               : "Respin Threshold Tracking UID");
}

void DailyRewardWheelPopup::OnClickSpinAgainForFree() {
    if (IsBusy() || Player().FreeSpins() <= 0)
        return;
    Player().ChangeFreeSpinsNumber(-1, "spinhud");
    // Set before Spin, because the choice of chances reads it when the prize is drawn.
    Player().m_IsUsedFreeSpin = true;
    MetricsManager::Instance()->TrackUseAll("FreeSpin", 1, "spinhud");
    Spin();
}

void DailyRewardWheelPopup::OnClickSpinAgainWithCoins() {
    if (IsBusy())
        return;
    const int cost = WheelValue<int>("Config.Coin Cost");
    // Having exactly the cost is enough. With 80 coins and a cost of 100 the shop opens instead,
    // and nothing is taken.
    if (Player().Coins() < cost)
        return ShopPopup::LoadPopup("prizewheel");
    Player().RefreshCoinsValue(-cost, "hud", "Spin");
    Player().AddCoinsChangeInfo("RESPIN", -cost);
    Player().m_IsUsedFreeSpin = false;
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(false, cost, "Extras", "prizewheel");
    Spin();
}

void DailyRewardWheelPopup::OnClickSpinAgain() {
    const auto shop = ShopManager::Instance();
    if (IsBusy() || shop->IsBusy())
        return;
    // The flag and the tracking UID are set before buyItem, so they are in place even if the shop
    // answers during the call.
    m_IsWaitingForPurchase = true;
    shop->m_SpinTrackingUID = GetSpinTrackingUID();
    shop->buyItem(ConfigText("Product ID Android"), "PrizeWheel");
}

void DailyRewardWheelPopup::PurchaseCallback() {
    // The flag is cleared as it is read, so one purchase starts one spin even if the event is
    // raised again.
    if (std::exchange(m_IsWaitingForPurchase, false) && !IsClosing())
        Spin();
}

void DailyRewardWheelPopup::Spin() {
    // Before the first spin the fields are filled once more, and it must happen before the draw,
    // which reads the prize from its field. Later spins keep the same eight prizes.
    if (m_SpinCount == 1)
        m_SpinView->Init();
    SetWheelState(State::Spinning);
    // The prize is known here, seconds before the wheel stops. Giving it and asking for a save now
    // means that closing the game during the spin does not depend on the animation to hand it
    // over.
    m_DailySpinReward = m_SpinView->StartSpinning({this, &DailyRewardWheelPopup::OnSpinningOver}, m_SpinCount);
    if (m_DailySpinReward.m_RewardType == Reward::REWARD_TYPE::coin)
        MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, m_DailySpinReward.m_Ammount, "Extras",
                                                              "prizewheel");
    Reward::GiveReward(m_DailySpinReward, GameLocation::ID::CalendarSpin, {}, {}, false, true);
    DailyRewardManager::Instance()->CountAsReceived();
    GameDataManager::Instance()->PromiseSaveGame();
}

void DailyRewardWheelPopup::OnSpinningOver() {
    // Counted before SetWheelState, which takes the button label from it. StartSpinning had to see
    // the old number.
    ++m_SpinCount;
    ShowTitles(ConfigText("Respin Title"), ConfigText("Respin SubTitle"));
    SetWheelState(State::SpinningDone);
    RewardReceivedPopup::LoadPopup({m_DailySpinReward}, {this, ShowWonCoins}, LocID::id_Passport_Reward_Claim);
}

void DailyRewardWheelPopup::DisplayWinningSummary() {
    SetWheelState(State::DisplayWinningSummary);
    // When the reveal ends, OnDisplayWinningsOver moves on to Idle. The prize shown is the one
    // kept from the last call of Spin.
    m_SummaryView->StartShowResult(m_DailySpinReward, {this, &DailyRewardWheelPopup::OnDisplayWinningsOver});
}

void DailyRewardWheelPopup::OnClickConnect() {
    // The window closes from the callback, not at the click itself.
    SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::dailyreward, {this, [this] { Close(); }});
}

void DailyRewardWheelPopup::OnClickInvite() {
    FacebookManager::Instance()->SendAppInvite("dailyreward");
}

void DailyRewardWheelPopup::OnClickClose() {
    if (!IsBusy())
        Close();
}

void DailyRewardWheelPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // In Init no spin has begun, so there are no won coins to show.
    if (m_State != State::Init)
        ShowWonCoins();  // a change of scene may have cut the spin short
    // The list is emptied before it is raised, so each callback runs once and one that registers
    // again is not lost.
    std::exchange(m_EndedCallback, {}).Raise(true);
}

}  // namespace voyage
