#pragma once

#include <vector>

#include "game/core/windows/window.h"

namespace voyage {

class BaseQuest;
class Image;
class ProgressBar;
class Reward;
class RewardRow;
class Text;

/// One goal on the bar of the meter, with what it pays.
class DynamicMeterGoalView : public Component {
public:
    /// At that part of its parent's width.
    void SetPosition(float i_Fraction);
    /// With what the goals before it ask for. Of the one that the player works on it also shows how far he has come.
    void SetGoal(const BaseQuest& i_Step, int i_Before, bool i_IsActive);
    void SetCheckmarkActive(bool i_IsOn);

    void Describe(Members& members) override;

private:
    Ref<SceneObject> m_Checkmark;
    Ref<Text> m_Count;
    Ref<RewardRow> m_Rewards;
};

/// Shows the meter. Its bar runs through what the player has found since he last looked, and each goal that it passes
/// is paid. Whoever taps, or wants to close it, has seen enough: the rest is paid at once.
class DynamicMeterPopup : public Window {
public:
    /// The callback runs when the popup has gone.
    static void LoadPopup(const Callback<bool>& i_EndedCallback);

    bool IsBusy() const { return m_IsUpdatingProgressBar || m_IsGivingRewardPopup; }
    void OnClickClose() override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;
    void StateOutro_Exit() override;

private:
    void CreateGoals();
    /// Where the bar stands at that progress of that step.
    float GetProgressBarPercent(int slot, float progress) const;
    Routine ShowProgress();
    /// For so many seconds, or until the player has seen enough.
    Wait Watch(float seconds);
    /// Counts the step as watched, and credits its rewards if it is completed.
    void PassViewedStep(std::vector<Reward>& granted);
    void RewardGivenPopupCallback();

    Ref<Text> m_TitleLabel;
    Ref<Text> m_DescriptionLabel;
    Ref<Text> m_TimeLeftLabel;
    Ref<Image> m_EventImage;
    Ref<ProgressBar> m_ProgressBar;
    Ref<DynamicMeterGoalView> m_GoalTemplate;
    Ref<SceneObject> m_GoalsParent;

    std::vector<Ref<DynamicMeterGoalView>> m_GoalViews;
    bool m_IsUpdatingProgressBar = false;
    bool m_HasSeenEnough = false;
    bool m_IsGivingRewardPopup = false;
    Callback<bool> m_EndedCallback;
};

}  // namespace voyage
