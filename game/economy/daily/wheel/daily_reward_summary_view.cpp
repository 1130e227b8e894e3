/*
 * Shows how the last prize and two bonuses add up. StartShowResult hides the groups, fills in the
 * amounts and starts Reveal, which fades the groups in one by one and finally runs the callback.
 * The amounts are worked out for display only, and nothing is given to the player here. The groups
 * start at opacity 0, so the texts can be set before anything is seen. Calling StartShowResult
 * again begins the whole sequence anew.
 */
#include "game/economy/daily/wheel/daily_reward_summary_view.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/wheel/daily_reward_wheel_reward.h"
#include "game/economy/daily/wheel/wheel_values.h"
#include "game/economy/store/shop_manager.h"
#include "game/player/clamped_sum.h"
#include "game/social/facebook_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

Reward Coins(int amount) {
    return {Reward::REWARD_TYPE::coin, 0, amount};
}

}  // namespace

void DailyRewardSummaryView::Describe(Members& members) {
    members.Field("m_ReturnBonusReward", m_ReturnBonusReward);
    members.Field("m_DailySpinReward", m_DailySpinReward);
    members.Field("m_FriendBonusReward", m_FriendBonusReward);
    members.Field("m_TotalWinningsRewards", m_TotalWinningsRewards);
    members.Field("m_FriendBonusInfo", m_FriendBonusInfo);
    members.Field("m_FriendBonusInfoPanel", m_FriendBonusInfoPanel);
    members.Field("m_FxSparkle", m_FxSparkle);
    members.Field("m_FacebookBtn", m_FacebookBtn);
    members.Field("m_InviteFriendBtn", m_InviteFriendBtn);
    members.Field("m_SpinAgainBtn", m_SpinAgainBtn);
    members.Field("m_SpinAgainBtnLabel", m_SpinAgainBtnLabel);
    members.Field("m_ReturnBonusGroup", m_ReturnBonusGroup);
    members.Field("m_DailySpinGroup", m_DailySpinGroup);
    members.Field("m_FriendBonusGroup", m_FriendBonusGroup);
    members.Field("m_TotalWinningsGroup", m_TotalWinningsGroup);
    members.Field("m_BottomButtonsGroup", m_BottomButtonsGroup);
    members.Field("m_ReturnBonusDailySpinPlusSignGroup", m_ReturnBonusDailySpinPlusSignGroup);
    members.Field("m_DailySpinFriendBonusPlusSignGroup", m_DailySpinFriendBonusPlusSignGroup);
    members.Field("m_DisplayTime", m_DisplayTime);
    members.Method("OnClickFriendBonusInfo", &DailyRewardSummaryView::OnClickFriendBonusInfo);
}

void DailyRewardSummaryView::StartShowResult(const Reward& i_DailySpinReward, const Callback<>& i_Callback) {
    // A reveal still under way would otherwise go on changing the same opacities and could enable
    // the buttons too early.
    StopAllRoutines();
    EnableButtons(false);
    m_FxSparkle->SetActive(false);
    for (const auto& group :
         {m_ReturnBonusGroup, m_DailySpinGroup, m_FriendBonusGroup, m_TotalWinningsGroup, m_BottomButtonsGroup,
          m_ReturnBonusDailySpinPlusSignGroup, m_DailySpinFriendBonusPlusSignGroup})
        group->SetOpacity(0);

    const bool isConnected = FacebookManager::Instance()->IsUserLoggedIn();
    // One of these two buttons shows: connecting while logged out, inviting while logged in.
    m_FacebookBtn->Object().SetActive(!isConnected);
    m_InviteFriendBtn->Object().SetActive(isConnected);
    const auto product = SummaryValue<std::string>("Spin Again.Product ID Android");
    // Leaving the product ID empty in the values takes the button away.
    m_SpinAgainBtn->Object().SetActive(!product.empty());
    m_SpinAgainBtnLabel->SetText(TextOf(LocID::id_DailyReward_SpinAgain, {ShopManager::GetPriceText(product)}));
    ShowAmounts(i_DailySpinReward);
    StartRoutine(Reveal(i_Callback));
}

void DailyRewardSummaryView::ShowAmounts(const Reward& prize) {
    const int day = DailyRewardManager::Instance()->ConsecutiveDailyReward() + 1;
    // The plus sign is part of the key as well as of the text. If the maximum were 7, a count of 6
    // would give day 7 and read "Day 7+ Bonus Coins", while a count of 2 reads "Day 3 Bonus
    // Coins". Both forms have to match the names in the values.
    const std::string dayText = std::to_string(day) + (day == DailyRewardManager::MaxNumberConsecutiveDay ? "+" : "");
    const int bonus = SummaryValue<int>("Day " + dayText + " Bonus Coins");
    m_ReturnBonusReward->SetSummaryReward(Coins(bonus),
                                          TextOf(LocID::id_DailyReward_ReturnBonusRewardLabel, {dayText}));
    m_DailySpinReward->SetSummaryReward(prize, TextOf(LocID::id_DailyReward_DailySpinRewardLabel));

    // Without a login token this is 0, and the friend bonus shows as 0 coins.
    const int friends = DailyRewardWheelReward::ActiveFriends();
    const int perFriend = SummaryValue<int>("Friend Bonus.Per Friend Coin");
    const Reward friendBonus = Coins(perFriend).Multiplied(static_cast<float>(friends));
    m_FriendBonusReward->SetSummaryReward(
        friendBonus, TextOf(LocID::id_DailyReward_FriendBonusRewardLabel, {std::to_string(friends)}));
    m_FriendBonusInfo->SetText(
        TextOf(LocID::id_DailyReward_FriendBonusInfo,
               {std::to_string(perFriend), std::to_string(SummaryValue<int>("Friend Bonus.Max Friends"))}));

    const bool isCoins = prize.m_RewardType == Reward::REWARD_TYPE::coin;
    // Only coins can be summed. A return bonus of 100, 3 friends at 20 each and a prize of 500
    // coins make 660; with any other prize the total is 160 and the prize appears beside it.
    const int total = ClampedSum(ClampedSum(bonus, friendBonus.m_Ammount), isCoins ? prize.m_Ammount : 0);
    // The list needs at least two entries, since at() throws on a missing one.
    m_TotalWinningsRewards.at(0)->SetSummaryReward(Coins(total), {});
    m_TotalWinningsRewards.at(1)->SetSummaryReward(prize, {});
    m_TotalWinningsRewards.at(1)->Object().SetActive(!isCoins);
}

void DailyRewardSummaryView::EnableButtons(bool isEnabled) {
    // This changes only whether the buttons react. Which of them show was chosen in
    // StartShowResult and stays as it is.
    for (const auto& button : {m_FacebookBtn, m_InviteFriendBtn, m_SpinAgainBtn})
        button->SetDisabled(!isEnabled);
}

// The callback is taken by value because the routine outlives the call that started it, and a
// reference could dangle by the time it is used.
Routine DailyRewardSummaryView::Reveal(Callback<> callback) {
    using enum AudioID_Global;
    // The sound goes by the whole friend list, whereas the amount goes by the active friends, so
    // the two can differ.
    const AudioID_Global friendSound = FacebookManager::Instance()->GetFriendList().empty() ? ui_miss : sfx_FriendBonus;
    // Each wait lasts until the group is fully visible, which keeps the terms in order and their
    // sounds apart.
    co_await Finished(StartRoutine(FadeIn(m_ReturnBonusGroup, m_ReturnBonusDailySpinPlusSignGroup, sfx_ReturnBonus)));
    co_await Finished(StartRoutine(FadeIn(m_DailySpinGroup, m_DailySpinFriendBonusPlusSignGroup, sfx_DailySpin)));
    co_await Finished(StartRoutine(FadeIn(m_FriendBonusGroup, nullptr, friendSound)));
    m_FxSparkle->SetActive(true);
    co_await Finished(StartRoutine(FadeIn(m_TotalWinningsGroup, nullptr, ui_quest_points_completed)));
    // The buttons already react while their group is still fading in.
    EnableButtons(true);
    co_await Finished(StartRoutine(FadeIn(m_BottomButtonsGroup, nullptr, std::nullopt)));
    callback();
}

Routine DailyRewardSummaryView::FadeIn(Ref<SceneObject> group, Ref<SceneObject> sign,
                                       std::optional<AudioID_Global> sound) {
    if (sound)
        AudioManager::Instance()->Play(*sound);
    // The step is the frame's share of m_DisplayTime, and the limit of 1 makes the last frame end
    // at full opacity. The time is unscaled, so the fade does not depend on the game's time scale.
    for (float part = 0; part < 1;) {
        co_await NextFrame();
        part = std::min(part + Time::UnscaledDelta() / m_DisplayTime, 1.f);
        group->SetOpacity(part);
        // The sign stays hidden up to half of the fade, has opacity 0.5 at three quarters and
        // reaches 1 together with the group.
        if (sign)
            sign->SetOpacity(std::max(2 * part - 1, 0.f));
    }
}

void DailyRewardSummaryView::OnClickFriendBonusInfo() {
    // StartShowResult does not touch this panel, so it stays open or closed from one result to the
    // next.
    m_FriendBonusInfoPanel->SetActive(!m_FriendBonusInfoPanel->IsActiveSelf());
}

}  // namespace voyage
