#pragma once

#include <vector>

#include "game/core/windows/window.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

enum class LocID;
class RewardRow;
class Text;

/// Shows rewards that the player already has, until he takes them. `RewardManager` opens it.
class RewardReceivedPopup : public Window {
public:
    /// The callback runs when the popup has gone. False while the game is shutting down.
    static bool LoadPopup(const std::vector<Reward>& i_Rewards, const Callback<>& i_EndCallback, LocID i_Title);

    /// A free spin is played at once.
    void OnClickCollect();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void StateIntro_Exit() override;

private:
    void Setup(const std::vector<Reward>& rewards, const Callback<>& endCallback, LocID title);

    Ref<EventButton> m_CollectButton;
    Ref<Text> m_TitleLabel;
    Ref<Text> m_NamesLabel;  ///< says what the pictures are; coins need no word
    Ref<RewardRow> m_RewardParent;
    bool m_HasFreeSpinReward = false;
};

}  // namespace voyage
