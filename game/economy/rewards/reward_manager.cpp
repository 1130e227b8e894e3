/*
 * Queues rewards and shows them popup after popup, then tells the callers. `GiveRewards` turns
 * rewards into numbered entries and remembers which numbers each caller waits for. The routine
 * `ShowQueue` opens a popup and waits on `m_PopupShowing`, which `OnGiveRewardCallback` clears
 * when the popup has gone. That callback also removes the shown entries and answers callers who
 * have none left.
 */
#include "game/economy/rewards/reward_manager.h"

#include <algorithm>

#include "engine/scene/time.h"
#include "game/core/application/application_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"
#include "game/economy/rewards/new_item_popups.h"
#include "game/economy/rewards/reward_received_popup.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr double SECONDS_BETWEEN_POPUPS = 1;

/// Whoever waits for further rewards must not cover those on the screen.
void BringToFront() {
    const auto windows = WindowManager::Instance();
    for (const WindowID id :
         {WindowID::RewardReceivedPopup, WindowID::NewDeckEarnedPopup, WindowID::NewFrameEarnedPopup})
        windows->SetLayer(id, -1);
}

bool IsPlayerAway() {
    const auto windows = WindowManager::Instance();
    return windows->GetWindow(WindowID::TransitionWindow) || windows->GetWindow(WindowID::LoginWindow);
}

}  // namespace

void RewardManager::GiveRewards(const std::vector<Reward>& i_Rewards, const Callback<>& i_Callback,
                                bool i_AllRewardsTogether, LocID i_Title) {
    Caller caller{i_Callback, {}};
    for (const Reward& reward : i_Rewards)
        if (reward.IsIndexReward() || (reward.m_Ammount > 0 && reward.m_RewardType != Reward::REWARD_TYPE::none))
            caller.m_Entries.push_back(Queue(reward, i_AllRewardsTogether, i_Title));
    if (caller.m_Entries.empty()) {
        i_Callback();
        return;
    }
    m_Callers.push_back(caller);
    // New rewards end the wait for the wheel, though the pause between popups still applies.
    m_WaitsForWheel = false;
    if (m_PopupShowing)
        BringToFront();
    // A single routine serves the queue; one that is already running picks up the new entries
    // itself.
    if (!m_Showing.IsRunning())
        m_Showing = StartRoutine(ShowQueue());
}

// The routine stops before the queue is emptied, as it reads the front entry. `m_NextNumber` runs
// on, so old numbers are not handed out again.
void RewardManager::Forget() {
    m_Showing.Stop();
    m_PopupShowing = false;
    m_RewardsToGive.clear();
    m_Callers.clear();
}

// Equal kinds are merged: 100 coins and then 50 become one entry of 150, and both callers wait for
// the same number. The first title and list flag stay. An entry on the screen is left alone,
// because its popup was given the old amount.
int RewardManager::Queue(const Reward& reward, bool isForList, LocID title) {
    for (Entry& entry : m_RewardsToGive) {
        Reward& other = entry.m_Reward;
        if (other.m_RewardType != reward.m_RewardType || other.m_Index != reward.m_Index || entry.m_IsOnScreen)
            continue;
        if (!reward.IsIndexReward())
            other.m_Ammount = ClampedSum(other.m_Ammount, reward.m_Ammount);
        return entry.m_Number;
    }
    m_RewardsToGive.push_back({m_NextNumber, reward, title, isForList});
    return m_NextNumber++;
}

Routine RewardManager::ShowQueue() {
    while (IsShowing()) {
        while (IsPlayerAway())
            co_await NextFrame();
        // Set before the popup opens, so that it cannot overwrite the `false` from the closing
        // callback.
        m_PopupShowing = true;
        if (m_RewardsToGive.front().m_IsForList)
            GiveAllReward();
        else
            GiveReward();
        while (m_PopupShowing)
            co_await NextFrame();
        m_WaitsForWheel = true;  // a free spin may have opened it
        // Registered after the flag is set, so the flag ends up right even if the callback runs at
        // once.
        DailyRewardWheelPopup::CallWhenGone({this, [this] { m_WaitsForWheel = false; }});
        // Unscaled time passes even while the game's own time is halted.
        const double next = Time::UnscaledNow() + SECONDS_BETWEEN_POPUPS;
        while (IsShowing() && (m_WaitsForWheel || Time::UnscaledNow() < next))
            co_await NextFrame();
    }
}

// Gathers list entries from the whole queue, also from behind single ones. The front entry is one
// of them, as `ShowQueue` checks, and lends its title.
void RewardManager::GiveAllReward() {
    std::vector<Reward> rewards;
    for (Entry& entry : m_RewardsToGive)
        if (entry.m_IsForList) {
            entry.m_IsOnScreen = true;
            rewards.push_back(entry.m_Reward);
        }
    RewardReceivedPopup::LoadPopup(rewards, {this, &RewardManager::OnGiveRewardCallback},
                                   m_RewardsToGive.front().m_Title);
}

void RewardManager::GiveReward() {
    Entry& head = m_RewardsToGive.front();
    head.m_IsOnScreen = true;
    const Reward reward = head.m_Reward;
    const Callback<> closed{this, &RewardManager::OnGiveRewardCallback};
    if (!reward.IsIndexReward() || !ApplicationManager::Instance()->m_UseNewPopupWhenUnlockingDeckOrFrame)
        RewardReceivedPopup::LoadPopup({reward}, closed, head.m_Title);
    else if (reward.m_RewardType == Reward::REWARD_TYPE::deck)
        NewDeckEarnedPopup::LoadPopup(reward.m_Index, closed);
    else
        NewFrameEarnedPopup::LoadPopup(reward.m_Index, closed);
}

// After a list of coins and deck 7, the coins are removed, while the deck stays as a single entry
// for its own popup. Its number remains queued, so its caller keeps waiting.
void RewardManager::OnGiveRewardCallback() {
    m_PopupShowing = false;
    for (Entry& entry : m_RewardsToGive)
        if (entry.m_IsOnScreen && entry.m_IsForList && entry.m_Reward.IsIndexReward())
            entry.m_IsOnScreen = entry.m_IsForList = false;  // its own popup is still to come
    std::erase_if(m_RewardsToGive, [](const Entry& entry) { return entry.m_IsOnScreen; });
    Player().RefreshCoinsValue(0, {}, {});  // whoever asked for the popup may be gone, and the purse must not wait
    AnswerCallers();
}

// A caller waiting for entries 3 and 4 is served once neither number is in the queue. The
// callbacks are collected first and handed on after the erasing, because one that calls
// `GiveRewards` adds to `m_Callers`.
void RewardManager::AnswerCallers() {
    std::vector<Callback<>> due;
    std::erase_if(m_Callers, [&](const Caller& caller) {
        const bool isServed = std::ranges::none_of(
            m_RewardsToGive, [&](const Entry& entry) { return std::ranges::count(caller.m_Entries, entry.m_Number); });
        if (isServed)
            due.push_back(caller.m_Callback);
        return isServed;
    });
    for (const Callback<>& callback : due)
        DailyRewardWheelPopup::CallWhenGone(callback);  // a free spin may have opened it
}

}  // namespace voyage
