/*
 * Fills a row with one view per reward and shrinks it to the room it has. `SetRewards` replaces
 * the earlier views, so `SetSlashedPrice` has to be called after it to affect the new ones.
 */
#include "game/economy/rewards/reward_row.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/row.h"
#include "game/economy/rewards/reward_view.h"

namespace voyage {

void RewardRow::Describe(Members& members) {
    members.Field("m_RewardPrefab", m_RewardPrefab);
    members.Field("m_Room", m_Room);
}

void RewardRow::SetRewards(const std::vector<Reward>& rewards) {
    for (const auto& view : m_RewardViews) {
        view->Object().SetActive(false);  // it would keep its place until the end of the frame
        Destroy(view->Object());
    }
    m_RewardViews.clear();
    for (const Reward& reward : rewards) {
        RewardView& view = Instantiate(m_RewardPrefab, &Object());
        view.Object().SetName("Reward");
        view.Object().SetActive(true);
        view.SetReward(reward);
        m_RewardViews.emplace_back(&view);
    }
    // Measured last, when all new views are in the row.
    FitIntoRoom();
}

// Touches coin views only, and a multiplier of 1 or less changes nothing.
void RewardRow::SetSlashedPrice(float coinsMultiplier) {
    for (const auto& view : m_RewardViews)
        if (view->GetReward().m_RewardType == Reward::REWARD_TYPE::coin && coinsMultiplier > 1)
            view->SetSlashedPrice(coinsMultiplier);
}

void RewardRow::FitIntoRoom() {
    const Vector2 needed = Object().Get<Row>()->ContentSize().value_or(Vector2{0, 0});
    // Content 400 wide in a room of 300 gives 0.75. Smaller content is not enlarged, and a room of
    // 0 sets no limit.
    const auto fitting = [](float room, float size) { return room > 0 && size > room ? room / size : 1.0f; };
    // Using the smaller factor for both axes keeps the proportions.
    const float scale = std::min(fitting(m_Room.x, needed.x), fitting(m_Room.y, needed.y));
    Object().SetScale({scale, scale, 1});
}

}  // namespace voyage
