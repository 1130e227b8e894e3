#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class RewardView;

/// Shows a list of rewards, one `RewardView` each, in the row or column on its own object. It shrinks when they need
/// more than its room. The templates are `RewardTiles` and `RewardChips`.
class RewardRow : public Component {
public:
    /// In place of those that it showed.
    void SetRewards(const std::vector<Reward>& rewards);
    /// With a multiplier above 1, coins show the larger amount above the crossed-out one.
    void SetSlashedPrice(float coinsMultiplier);
    const std::vector<Ref<RewardView>>& Views() const { return m_RewardViews; }

    void Describe(Members& members) override;

private:
    void FitIntoRoom();

    Ref<RewardView> m_RewardPrefab;  ///< an inactive child
    Vector2 m_Room{0, 0};            ///< 0 is any width or height
    std::vector<Ref<RewardView>> m_RewardViews;
};

}  // namespace voyage
