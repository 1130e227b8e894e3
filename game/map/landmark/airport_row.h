#pragma once

#include <optional>
#include <span>
#include <vector>

#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class AirportNode;
class AirportReward;
class Animator;
class Image;
class LevelInfos;

/// One row of a landmark's pyramid: its levels on a shelf, and what they bring together. It lives with its window.
class AirportRow : public Component {
public:
    /// They are closed at first.
    void AddLevels(std::span<LevelInfos> i_Levels);
    void SetRewards(const std::vector<Reward>& i_Rewards, bool i_IsPaid);
    void Unlock(bool i_UseFx);
    void EnableTutoFx(bool i_On);

    const std::vector<Ref<AirportNode>>& GetLevelNodes() const { return m_LevelsNode; }
    bool HasReward() const { return m_Rewards.has_value(); }
    bool IsRowCompleted() const;
    bool DoesRowHaveACompletedLevel() const;
    /// One of its levels has just won a star.
    bool ShouldDisplayUnlockAnim() const;

    /// Its nodes flash, one after the other.
    Routine OnRowCompleted();
    /// Credits it, and calls back when the player has seen it.
    void GiveReward(const Callback<>& i_Callback);

    void Describe(Members& members) override;

private:
    Ref<SceneObject> m_AirportNodePrefab, m_AirportNodeParent;
    Ref<Image> m_Background;
    Sprite m_OpenSprite, m_DoneSprite;
    Ref<SceneObject> m_TutoFx;
    Ref<AirportReward> m_Reward;
    Ref<Animator> m_Animator;

    std::span<LevelInfos> m_Levels;
    std::vector<Ref<AirportNode>> m_LevelsNode;
    std::optional<std::vector<Reward>> m_Rewards;  ///< while they are not paid
    bool m_IsOpen = false;
};

}  // namespace voyage
