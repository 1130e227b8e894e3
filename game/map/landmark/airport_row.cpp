/*
 * Builds the nodes for one row of levels, opens them together and hands out the row's shared
 * reward. AddLevels comes first, then SetRewards, then Unlock, which looks at both the levels and
 * the unpaid reward. An unpaid reward is kept in m_Rewards until GiveReward takes it out, so
 * HasReward tells whether anything is still due.
 */
#include "game/map/landmark/airport_row.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/landmark/airport_node.h"
#include "game/map/landmark/airport_reward.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float SIZE_MIN = 100, SIZE_INCREMENTATION = 135;
constexpr float BETWEEN_FLASHES = 0.25f;

bool IsWon(const LevelInfos& level) {
    return level.IsStarUnlocked(LevelInfos::StarFlag::CompletionStar);
}

}  // namespace

void AirportRow::Describe(Members& members) {
    members.Field("m_AirportNodePrefab", m_AirportNodePrefab);
    members.Field("m_AirportNodeParent", m_AirportNodeParent);
    members.Field("m_Background", m_Background);
    members.Field("m_OpenSprite", m_OpenSprite);
    members.Field("m_DoneSprite", m_DoneSprite);
    members.Field("m_TutoFx", m_TutoFx);
    members.Field("m_Reward", m_Reward);
    members.Field("m_Animator", m_Animator);
    members.State("m_IsOpen", m_IsOpen);
}

void AirportRow::AddLevels(std::span<LevelInfos> i_Levels) {
    // The span only borrows the levels, so they must outlive the row. Later questions about stars
    // read their current state.
    m_Levels = i_Levels;
    for (LevelInfos& level : i_Levels) {
        auto& node = *Instantiate(*m_AirportNodePrefab, m_AirportNodeParent.Get()).Get<AirportNode>();
        node.Object().SetName("LevelNode_" + std::to_string(level.m_Index));
        // Must come before SetLevelInfos. A row of one level is the tip of the pyramid.
        node.SetIsLast(i_Levels.size() == 1);
        node.SetLevelInfos(level);
        m_LevelsNode.emplace_back(&node);
    }
    LayoutRect layout = Object().Layout();
    // One level makes the row 235 wide, three make it 505.
    layout.m_Size.x = SIZE_MIN + SIZE_INCREMENTATION * static_cast<float>(i_Levels.size());
    Object().SetLayout(layout);
    m_Background->Object().SetActive(i_Levels.size() > 1);
}

void AirportRow::SetRewards(const std::vector<Reward>& i_Rewards, bool i_IsPaid) {
    m_Reward->SetReward(i_Rewards, i_IsPaid);
    // Paid rewards are shown but not kept. An unpaid list counts for HasReward even if it is
    // empty.
    if (!i_IsPaid)
        m_Rewards = i_Rewards;
}

void AirportRow::Unlock(bool i_UseFx) {
    // Only the first call has an effect; repeated ones neither refresh the nodes nor replay the
    // sound.
    if (std::exchange(m_IsOpen, true))
        return;
    // A finished row keeps the open look while its reward is due; GiveReward switches it to the
    // done look.
    m_Background->SetSprite(IsRowCompleted() && !HasReward() ? m_DoneSprite : m_OpenSprite);
    for (const auto& node : m_LevelsNode)
        node->Unlock(i_UseFx);
    if (!i_UseFx)
        return;
    m_Animator->SetTrigger("IN");
    AudioManager::Instance()->Play(AudioID_Global::ui_next_node_appear);
}

void AirportRow::EnableTutoFx(bool i_On) {
    m_TutoFx->SetActive(i_On);
}

bool AirportRow::IsRowCompleted() const {
    // True for a row without levels, whereas the any_of questions below answer false for one.
    return std::ranges::all_of(m_Levels, IsWon);
}

bool AirportRow::DoesRowHaveACompletedLevel() const {
    return std::ranges::any_of(m_Levels, IsWon);
}

bool AirportRow::ShouldDisplayUnlockAnim() const {
    return std::ranges::any_of(m_Levels, &LevelInfos::AnyJustUnlockedStar);
}

Routine AirportRow::OnRowCompleted() {
    for (std::size_t node = 0; node < m_LevelsNode.size(); ++node) {
        m_LevelsNode[node]->PlayUnlockFx("CompleteRow");
        // Also waits after the last flash, so three nodes take 0.75 seconds before the routine
        // ends.
        co_await Seconds(BETWEEN_FLASHES);
    }
}

void AirportRow::GiveReward(const Callback<>& i_Callback) {
    // Call only while HasReward() is true, as value() throws on an empty optional. The reward
    // leaves m_Rewards before anything is credited, so HasReward is already false during the rest.
    const std::vector<Reward> rewards = std::exchange(m_Rewards, std::nullopt).value();
    int coins = 0;
    for (const Reward& reward : rewards) {
        Reward::GiveReward(reward, GameLocation::ID::AirportRow, "", "", true, true);
        if (reward.m_RewardType == Reward::REWARD_TYPE::coin)
            coins = reward.m_Ammount;
    }
    // Rewards without coins log no coin event.
    if (coins > 0)
        MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, coins, "Landmark", LevelSelector::World().m_Name);
    m_Background->SetSprite(m_DoneSprite);
    m_Reward->Collect();
    // The callback travels with the rewards, so whatever follows the payment belongs in it and not
    // after this call.
    RewardManager::Instance()->GiveRewards(rewards, i_Callback);
}

}  // namespace voyage
