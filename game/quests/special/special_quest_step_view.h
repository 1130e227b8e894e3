#pragma once

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Image;
class ProgressBar;
class SpecialQuest;
class StepRewardView;
class Text;
struct SpecialQuestStep;

/// The card of one step of the special quest. While it is locked it doesn't tell what is to be found.
class SpecialQuestStepView : public Component {
public:
    void Setup(SpecialQuest& i_SpecialQuest, int i_Index);
    /// Its tab has been shown.
    void Load();
    void SetCollectedStatus(bool i_IsCollected);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    /// Null when the event has made way for another, or has lost this step.
    const SpecialQuestStep* Step() const;
    void RefreshStep();
    void ShowTimer();

    Sprite m_LockedSprite;
    Sprite m_UnlockedSprite;
    Sprite m_CompletedSprite;
    Ref<Image> m_Background;
    Ref<SceneObject> m_Revealed;  ///< what a locked step hides
    Ref<Image> m_Image;
    Ref<Text> m_Description;
    Ref<ProgressBar> m_ProgressBar;
    Ref<StepRewardView> m_Reward;
    Ref<SceneObject> m_CollectedMark;
    Ref<SceneObject> m_TimerTag;
    Ref<Text> m_Timer;

    Ref<SpecialQuest> m_SpecialQuest;
    int m_Index = 0;
    bool m_IsOpen = false;  ///< as it was drawn
};

}  // namespace voyage
