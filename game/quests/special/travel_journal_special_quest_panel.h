#pragma once

#include <vector>

#include "game/quests/views/quest_tab.h"

namespace voyage {

class SpecialQuest;
class SpecialQuestStepView;
class Text;

/// The journal's tab with the steps of the special quest. It pays those that are completed as soon as it is shown, and
/// after the last one the bonus.
class TravelJournalSpecialQuestPanel : public QuestTab {
public:
    bool IsOffered() const override;
    bool HasNews() const override;
    void Setup(TravelJournalPopup& i_Window) override;
    void Load() override;
    void SetTutoFx(bool i_IsOn) override;

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void OnLessonOver() override { CheckToCollectReward(); }
    void CheckToCollectReward();
    void OnRewardCollected();

    Ref<Text> m_TitleLabel;
    Ref<Text> m_DescLabel;
    Ref<Text> m_TimerLabel;
    Ref<SceneObject> m_StepParent;
    Ref<SpecialQuestStepView> m_StepPrefab;
    Ref<SceneObject> m_TutorialTimerFx;

    Ref<SpecialQuest> m_SpecialQuest;  ///< empty once another has taken its place
    std::vector<Ref<SpecialQuestStepView>> m_Steps;
};

}  // namespace voyage
