#pragma once

#include <vector>

#include "game/quests/views/quest_tab.h"

namespace voyage {

class QuestView;
class Text;

/// The journal's tab with the three quest cards. It keeps the player until every completed quest is collected.
class TravelJournalQuestsPanel : public QuestTab {
public:
    /// Null unless the journal is open at this tab.
    static TravelJournalQuestsPanel* Shown();

    bool IsOffered() const override;
    bool HasNews() const override;
    void Setup(TravelJournalPopup& i_Window) override;
    void Load() override;
    void Unload() override;
    bool IsBusy() const override;

    void UpdateSkipButtons();
    void LockCollectQuest(bool i_Lock);
    /// The whole journal.
    void Close();

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void Destroyed() override;

private:
    void ShowQuests();
    /// The card waits for the quest that is so many grants away.
    void ShowEmpty(QuestView& card, int grants);
    void OnQuestsChange();
    void NoteCompletedQuests();
    void OnExpirationTimerReached();
    void OnAnyQuestExpired();

    Ref<SceneObject> m_QuestsView;
    Ref<QuestView> m_QuestViewPrefab;
    Ref<SceneObject> m_Timer;
    Ref<Text> m_TimerLabel;
    std::vector<Ref<QuestView>> m_Quests;
};

}  // namespace voyage
