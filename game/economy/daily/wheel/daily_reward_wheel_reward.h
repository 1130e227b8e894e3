#pragma once

#include <string>

#include "engine/scene/component.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class Animator;
class RewardView;
class Text;

/// What friends add to a jackpot: the first ones a share each, the further ones less and less.
struct JackpotBonus {
    float m_MostPerFriend = 0, m_LeastPerFriend = 0, m_LessPerFriend = 0;
    int m_FullFriends = 0;

    float Multiplier(int friends) const;
};

/// A place that holds one prize: a field of the wheel, or a term of the summary.
class DailyRewardWheelReward : public Component {
public:
    /// The default stands in for a deck or frame that the player owns.
    void SetReward(const Reward& i_Reward, const Reward& i_DefaultReward, bool i_UpgradeToFBJackpot);
    const Reward& GetReward() const;
    /// It has been won.
    void StartAnim();

    void SetSummaryReward(const Reward& i_Reward, const std::string& i_Label);
    void SetReturnBonus(int i_Day, const Reward& i_Reward);

    /// Those who have lately sent the player coins.
    static int ActiveFriends();
    static float GetFBJackpotFriendsBonusMultiplier();

    void Describe(Members& members) override;

private:
    Ref<RewardView> m_View;
    Ref<Text> m_DayLabel;
    Ref<Animator> m_RewardAnimator;
};

}  // namespace voyage
