/*
 * Deals the daily reward as a row of cards, pays out one prize and tells the caller whether
 * another pick may follow. LoadPopup opens the window and Setup fills it through Deal; a tap then
 * goes to OnClick_Card, by way of OnClick_Buy when the pick costs coins. Credit pays the prize
 * before the card starts to turn, so the routines only show what has already happened.
 * m_CardSelected and m_Collected let one card be chosen and collected once, whichever button is
 * pressed. StateOutro_Exit hands the result to the callback.
 */
#include "game/economy/daily/daily_reward_card_popup.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/rewards/reward_view.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr float HALF_FLIP_SECONDS = 0.08f;
constexpr float BETWEEN_CARDS_SECONDS = 0.25f;
constexpr float CLOSE_DELAY = 0.25f;

template <class T>
T DailyRewardValue(const std::string& name) {
    return Remote<T>("Engagement.Daily Reward." + name);
}

int PickCost() {
    return DailyRewardValue<int>("Extra Pick A Card.Pick Cost");
}

// The result is used as an index, so the list must not be empty.
int AnyPlaceIn(const std::vector<RewardData>& entries) {
    return Random::Rules().Int(0, static_cast<int>(entries.size()));
}

/// No entry comes twice before all have come.
std::vector<RewardData> DrawFrom(const std::vector<RewardData>& list, std::size_t count) {
    // Entries leave the bag as they are drawn, and it is filled again when it runs out. With three
    // entries and a count of four, each comes once and the fourth draw is again open to all three.
    // An empty list can't be drawn from.
    std::vector<RewardData> drawn, left;
    while (drawn.size() < count) {
        if (left.empty())
            left = list;
        const auto entry = left.begin() + AnyPlaceIn(left);
        drawn.push_back(*entry);
        left.erase(entry);
    }
    return drawn;
}

const RewardData& DrawByShare(const std::vector<RewardData>& entries) {
    float sum = 0;
    for (const RewardData& entry : entries)
        sum += entry.m_Prob;
    float rest = Random::Rules().Float(0, sum);
    for (const RewardData& entry : entries)
        if ((rest -= entry.m_Prob) <= 0)
            return entry;
    // Reached when rounding leaves a little of the draw after the last entry.
    return entries.front();
}

void UpdateCalendar(UserAttributesData& counters, DateTime lastReceived) {
    const int streak = counters.GetValue("DailyCalendarStreak");
    if (ServerTime::UtcNow() - lastReceived > TimeSpan::FromDays(1)) {
        counters.SetValue("DailyCalendarStreak", 0);
    } else if (streak > counters.GetValue("DailyCalendarStreakMax")) {
        counters.SetValue("DailyCalendarStreakMax", streak);
        counters.SetValue("DailyCalendarStreak", 0);
    }
}

}  // namespace

void RewardCard::Describe(Members& members) {
    members.Field("m_Animator", m_Animator);
    members.Field("m_CardButton", m_CardButton);
    members.Field("m_BuyButton", m_BuyButton);
    members.Field("m_BuyTxt", m_BuyTxt);
    members.Field("m_Back", m_Back);
    members.Field("m_Face", m_Face);
    members.Field("m_Reward", m_Reward);
}

// The two buttons exclude each other: a price locks the card itself and shows the buy button, no
// price does the reverse. The 0 is then written to a button nobody sees.
void RewardCard::Offer(std::optional<int> price) {
    m_CardButton->SetDisabled(price.has_value());
    m_BuyButton->Object().SetActive(price.has_value());
    m_BuyTxt->SetText("<sprite=9> " + Utility::GetAmountAsString(price.value_or(0)));
}

void RewardCard::HidePrice() {
    m_BuyButton->Object().SetActive(false);
}

void RewardCard::Flip(bool isPicked) {
    m_Animator->SetTrigger(isPicked ? "FLIP" : "FLIP_NoReward");
}

void RewardCard::ShowFace(const Reward& reward) {
    m_Back->SetActive(false);
    m_Face->SetActive(true);
    m_Reward->SetReward(reward);
}

void RewardCard::FlyOff() {
    m_Animator->SetTrigger("OUT");
}

void DailyRewardCardPopup::Describe(Members& members) {
    using Popup = DailyRewardCardPopup;
    Window::Describe(members);
    members.Field("m_DailyRewardCards", m_DailyRewardCards);
    members.Field("m_CloseButton", m_CloseButton);
    members.Field("m_CollectButton", m_CollectButton);
    members.Field("m_TitleText", m_TitleText);
    members.Field("m_PickCardText", m_PickCardText);
    members.Field("m_RewardTxt_Text", m_RewardTxt_Text);
    members.Field("m_RewardTxt_Animator", m_RewardTxt_Animator);
    members.Field("m_Tickets", m_Tickets);
    members.Field("m_TicketsValue", m_TicketsValue);
    members.Method("OnClick_Card", &Popup::OnClick_Card);
    members.Method("OnClick_Buy", &Popup::OnClick_Buy);
    members.Method("OnClick_Collect", &Popup::OnClick_Collect);
    members.Method("OnClick_Close", &Popup::OnClick_Close);
}

bool DailyRewardCardPopup::LoadPopup(const Callback<bool>& i_EndedCallback, bool i_IsExtra) {
    // The callback is not called in this case; the caller sees false and has to go on by itself.
    if (BotManager::IsRunning || WindowManager::IsDestroyed())
        return false;
    WindowManager::Instance()->AddWindow<DailyRewardCardPopup>(
        WindowID::DailyRewardCardPopup, [=](auto& popup) { popup.Setup(i_EndedCallback, i_IsExtra); });
    return true;
}

void DailyRewardCardPopup::Setup(const Callback<bool>& endedCallback, bool isExtra) {
    m_EndedCallback = endedCallback;
    m_IsExtra = isExtra;
    // Kept now, because the manager overwrites its date once the window has been opened, and
    // Credit still needs the earlier one.
    m_LastReceived = DailyRewardManager::Instance()->m_LastDailyRewardReceived;
    m_TitleText->SetText(DailyRewardValue<std::string>("Title"));
    m_PickCardText->SetText(DailyRewardValue<std::string>(isExtra ? "Subtitle2" : "Subtitle"));
    m_CloseButton->SetActive(isExtra);
    m_Tickets->SetActive(isExtra);
    for (const Ref<RewardCard>& card : m_DailyRewardCards)
        card->Offer(isExtra ? std::optional(PickCost()) : std::nullopt);
    GameDataManager::Instance()->m_CoinsChangeCallback.Add({this, &DailyRewardCardPopup::UpdateCoins});
    // The callback above reports changes, so the first amount has to be set by hand.
    UpdateCoins(Player().Coins());
    Deal();
}

/// What the player can't use yet gives way to a card that is dealt already, or else to coins.
void DailyRewardCardPopup::Deal() {
    std::vector<RewardData> list = LeanplumManager::Instance()->GetDailyRewardData(m_IsExtra);
    const auto coins = std::ranges::find(list, "coin", &RewardData::m_Type);
    // The day's own coin entry is preferred; ten coins stand in when the list has none, and also
    // keep an empty list from reaching DrawFrom.
    const RewardData fallback = coins != list.end() ? *coins : RewardData{"coin", 10, .25f, {}};
    if (list.empty())
        list.push_back(fallback);

    m_ValidCards.clear();
    // Taken by value, as an entry that can't be used is replaced before it is stored. If the very
    // first one is unusable nothing has been dealt yet, and the fallback goes in.
    for (RewardData entry : DrawFrom(list, m_DailyRewardCards.size())) {
        if (!Reward::IsRewardValid(Reward(entry).m_RewardType))
            entry = m_ValidCards.empty() ? fallback : m_ValidCards[AnyPlaceIn(m_ValidCards)];
        m_ValidCards.push_back(entry);
    }
    // For show only: drawn apart from the valid cards and not checked for use, since nothing in it
    // is ever given.
    m_PossibleCards = DrawFrom(list, m_DailyRewardCards.size());
}

void DailyRewardCardPopup::UpdateCoins(int i_Coins) {
    m_TicketsValue->SetText(Utility::GetAmountAsString(i_Coins));
}

void DailyRewardCardPopup::OnClick_Buy(int i_Slot) {
    // Stands before the charge, so that a second tap costs nothing once a card is chosen.
    if (m_CardSelected >= 0)
        return;
    for (const Ref<RewardCard>& card : m_DailyRewardCards)
        card->HidePrice();
    Player().RefreshCoinsValue(-PickCost(), "DailyReward", StringExtension::ToLower(m_ValidCards.at(i_Slot).m_Type));
    Player().AddCoinsChangeInfo("DAILY REWARD CARD", -PickCost());
    OnClick_Card(i_Slot);
}

void DailyRewardCardPopup::OnClick_Card(int i_Slot) {
    // A tap on the card that is already turned counts as collecting it.
    if (m_CardSelected == i_Slot)
        return OnClick_Collect();
    if (m_CardSelected >= 0)
        return;
    // Set before anything else happens, as it is what turns away taps on the other cards.
    m_CardSelected = i_Slot;
    // The prize is drawn by share from all the valid cards, so the slot decides which card turns
    // and not what it holds.
    Credit(Reward(DrawByShare(m_ValidCards)));
    m_CollectButton->SetActive(true);
    m_PickCardText->Object().SetActive(false);
    AudioManager::Instance()->Play(AudioID_Global::ui_daily_reward);
    StartRoutine(TurnChosenCard());
}

/// In the same step as the price of a bought pick.
void DailyRewardCardPopup::Credit(const Reward& reward) {
    m_Reward = reward;
    Reward::GiveReward(reward, m_IsExtra ? GameLocation::ID::ExtraPickACard : GameLocation::ID::PickACard, {}, {},
                       false, true);
    // Has to come before the save is asked for: until then the manager serializes its state from
    // before this day.
    DailyRewardManager::Instance()->CountAsReceived();
    UserAttributesData& counters = SavedGame().m_UserAttributesData;
    counters.IncrementValue("DailyRewardCollectedTotal", 1);
    UpdateCalendar(counters, m_LastReceived);
    GameDataManager::Instance()->PromiseSaveGame();
}

Routine DailyRewardCardPopup::TurnChosenCard() {
    RewardCard& card = *m_DailyRewardCards.at(m_CardSelected);
    card.Flip(true);
    // The face is swapped while the card is edge-on, halfway through the flip.
    co_await Seconds(HALF_FLIP_SECONDS);
    card.ShowFace(m_Reward);
    card.Object().SetSiblingIndex(card.Object().Parent()->ChildCount() - 1);
    m_RewardTxt_Text->SetText(m_Reward.GetRewardText());
    m_RewardTxt_Animator->SetTrigger("IN");
}

void DailyRewardCardPopup::OnClick_Collect() {
    // The collect button, a second tap on the card and Close all end here, so the exchange lets
    // the first one through. Without a chosen card there is nothing to collect and the call does
    // nothing.
    if (m_CardSelected < 0 || std::exchange(m_Collected, true))
        return;
    Player().RefreshCoinsValue(0, "", "");  // only now they are seen to come
    ReportCollect();
    m_CollectButton->SetActive(false);
    StartRoutine(CollectAndQuit());
}

void DailyRewardCardPopup::ReportCollect() const {
    const std::size_t count = LeanplumManager::Instance()->GetDailyRewardData(m_IsExtra).size();
    // An empty list counts as one entry, which gives 100 and avoids a division by zero; five
    // entries give 20 each.
    const Json chance = 100.f / static_cast<float>(std::max<std::size_t>(count, 1));
    Json settings = Json::Object();
    for (std::size_t i = 0; i < count; ++i) {
        const std::string name = "Reward" + std::to_string(i) + "1";
        settings.Set(name, m_Reward.GetContent());
        settings.Set(name + "Chance", chance);
    }
    MetricsManager::Instance()->TrackCollectDailyRewardCard(
        EnumUtils::GetName(m_Reward.m_RewardType) + "," + m_Reward.GetContent(), settings.Write(), chance.AsText(),
        m_IsExtra);
}

// Turns the other cards one after the other, then closes. With four cards that takes three times
// .33 seconds plus .25, about 1.24 seconds.
Routine DailyRewardCardPopup::CollectAndQuit() {
    m_DailyRewardCards[m_CardSelected]->FlyOff();
    m_RewardTxt_Animator->SetTrigger("OUT");
    for (int slot = 0; slot < std::ssize(m_DailyRewardCards); ++slot) {
        if (slot == m_CardSelected)
            continue;
        m_DailyRewardCards[slot]->Flip(false);
        co_await Seconds(HALF_FLIP_SECONDS);
        m_DailyRewardCards[slot]->ShowFace(Reward(m_PossibleCards[slot]));
        co_await Seconds(BETWEEN_CARDS_SECONDS);
    }
    co_await Seconds(CLOSE_DELAY);
    // The player may have closed the window during the waits. The base method is called on
    // purpose: the popup's own Close would set m_ForceClose and so rule out a further pick.
    if (!IsClosing())
        Window::Close();
}

void DailyRewardCardPopup::OnClick_Close() {
    Close();
}

void DailyRewardCardPopup::Close(bool i_Instant) {
    // Marks that the player has had enough; StateOutro_Exit passes it on and the manager offers no
    // further pick.
    m_ForceClose = true;
    OnClick_Collect();
    Window::Close(i_Instant);
}

void DailyRewardCardPopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // True ends the day's picks, either because the popup was closed by force or because the coins
    // don't cover another one: 40 coins at a cost of 50 give true. The member is emptied before
    // the call, as the callback may open the next window.
    std::exchange(m_EndedCallback, {})(m_ForceClose || Player().Coins() < PickCost());
}

}  // namespace voyage
