#pragma once

#include "engine/content/each_of.h"
#include "engine/data/date.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/quests/kinds/quest_kinds.h"

namespace voyage {

class Animator;
class ConfirmationPopup;
class EventButton;
class Image;
class ProgressBar;
class RewardRow;
class Text;
class TravelJournalQuestsPanel;

/// One of the three places for a quest in the journal: its card, or the time until the next one comes. The card
/// collects a completed quest by itself, and sees off one that is expired or skipped.
class QuestView : public Component {
public:
    /// An empty place waits a moment before it shows a quest that is new to the player, unless forced.
    void SetupQuestView(TravelJournalQuestsPanel& i_Panel, const QuestPtr& i_Quest, bool i_ForceNoDelay);
    void SetupQuestView(TravelJournalQuestsPanel& i_Panel, DateTime i_NextQuestTime);
    /// The time of all quests is over. A completed one stays.
    void DisableExpiredQuest();
    void UpdateSkipButton();
    void LockCollectBtn(bool i_Lock);

    bool IsCurrentQuest(const QuestPtr& i_Quest) const { return m_Quest == i_Quest; }
    bool IsInCurrentQuests() const;
    bool IsExpired() const;
    bool IsCompleted() const;
    /// Its quest is on its way out.
    bool IsSkipping() const { return m_Skipping; }

    void OnClick_BtnGo();
    void OnClick_BtnCollect();
    void OnClick_BtnSkip() { SkipQuest(false); }

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void Disabled() override { Bind(nullptr); }

private:
    enum class QuestViewDisplayState { Active, Suspended, Expired, Disabled, Inactive };

    /// Drops all that was under way for the quest before.
    void Bind(const QuestPtr& quest);
    Routine ShowQuest(float delay);
    Routine ShowCompletion();
    void MarkAsSeen();
    void UpdateView();
    void CityPictureLoaded(Sprite i_Object, int i_Index);
    void ShowState(QuestViewDisplayState state);
    void ShowTimeLeft();
    void ShowTimeUntilNextQuest();
    void PlayAnim(const char* i_Trigger, float i_Speed = 1);
    bool CanClick() const;

    void OnCollectQuestCompleted();
    Routine RemoveCollectedQuest();

    bool CanBeSkipped() const;
    void SkipQuest(bool i_Force);
    void OnConfirmSkipLoad(ConfirmationPopup* i_Popup);
    void WatchSkipVideo();
    void NoVideoSkipEnded() { VideoSkipEnded(true, false); }
    void VideoSkipEnded(bool i_Success, bool i_NoVideo);

    // Marks of the clips
    void CompletedAnimFlipButton();
    void OnCompletedAnimAtPercentage();
    void OnCompletedAnimExitState();
    void OnSkipQuest();

    Sprite m_BGActiveSprite;
    Sprite m_BGCompletedSprite;
    Sprite m_BGExpiredSprite;
    EachOf<QuestType, Sprite> m_KindIcons;
    Ref<Animator> m_Animator;

    Ref<SceneObject> m_InactiveTimerGO;
    Ref<Text> m_InactiveTimerLabel;
    Ref<SceneObject> m_ExpiredQuestsLabel;

    Ref<SceneObject> m_ActiveGO;
    Ref<Image> m_BG;
    Ref<Image> m_ImgVoyage;
    Ref<Image> m_Token;  ///< the picture of its kind, or of the thing to find
    Ref<Text> m_Title;
    Ref<Text> m_Description;
    Ref<ProgressBar> m_ProgressBar;
    Ref<RewardRow> m_Rewards;
    Ref<SceneObject> m_TimeTag;
    Ref<Text> m_TimeRemaining;
    Ref<SceneObject> m_TimerIcon;
    Ref<SceneObject> m_NewStamp;
    Ref<SceneObject> m_DoneStamp;
    Ref<SceneObject> m_BtnGo;
    Ref<SceneObject> m_BtnSkip;
    Ref<EventButton> m_BtnCollect;

    Ref<TravelJournalQuestsPanel> m_Panel;
    QuestPtr m_Quest;
    DateTime m_NextQuestTime;
    QuestViewDisplayState m_QuestViewDisplayState = QuestViewDisplayState::Inactive;
    bool m_Collecting = false;
    bool m_Skipping = false;
};

}  // namespace voyage
