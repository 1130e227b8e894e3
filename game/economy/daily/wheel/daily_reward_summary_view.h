#pragma once

#include <optional>
#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

class DailyRewardWheelReward;
class EventButton;
class Reward;
class Text;

/// The second view of the wheel's window: the bonus for coming back, the prize and the bonus for friends appear one
/// after the other, and then their sum. It only shows them.
class DailyRewardSummaryView : public Component {
public:
    /// The callback runs when all has appeared.
    void StartShowResult(const Reward& i_DailySpinReward, const Callback<>& i_Callback);

    void Describe(Members& members) override;

private:
    void ShowAmounts(const Reward& prize);
    void EnableButtons(bool isEnabled);
    Routine Reveal(Callback<> callback);
    /// The sign behind the group follows in the second half.
    Routine FadeIn(Ref<SceneObject> group, Ref<SceneObject> sign, std::optional<AudioID_Global> sound);
    void OnClickFriendBonusInfo();

    Ref<DailyRewardWheelReward> m_ReturnBonusReward, m_DailySpinReward, m_FriendBonusReward;
    std::vector<Ref<DailyRewardWheelReward>> m_TotalWinningsRewards;  ///< all coins, and a prize that is none
    Ref<Text> m_FriendBonusInfo;
    Ref<SceneObject> m_FriendBonusInfoPanel;
    Ref<SceneObject> m_FxSparkle;
    Ref<EventButton> m_FacebookBtn, m_InviteFriendBtn, m_SpinAgainBtn;
    Ref<Text> m_SpinAgainBtnLabel;
    Ref<SceneObject> m_ReturnBonusGroup, m_DailySpinGroup, m_FriendBonusGroup, m_TotalWinningsGroup,
        m_BottomButtonsGroup;
    Ref<SceneObject> m_ReturnBonusDailySpinPlusSignGroup, m_DailySpinFriendBonusPlusSignGroup;
    float m_DisplayTime = 1;  ///< seconds for each group
};

}  // namespace voyage
