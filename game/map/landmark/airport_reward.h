#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class Animator;
class RewardRow;

/// The plaque beside a row of a landmark: what the row brings, with a tick once that is paid.
class AirportReward : public Component {
public:
    /// Without rewards it hides.
    void SetReward(const std::vector<Reward>& i_Rewards, bool i_Collected);
    void Collect();

    void Describe(Members& members) override;

private:
    Ref<RewardRow> m_RewardData;
    Ref<SceneObject> m_Check;
    Ref<Animator> m_Anim;
};

}  // namespace voyage
