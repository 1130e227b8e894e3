#pragma once

#include <string>
#include <vector>

#include "engine/data/date.h"
#include "game/quests/kinds/quest_kinds.h"

namespace voyage {

class QuestFields;

/// One event of the meter: goals that are reached one after the other, each by so many more tokens. A goal is paid
/// when the player watches the bar pass it.
class DynamicMeterQuest {
public:
    bool IsValid() const { return !m_TrackingUID.empty() && !m_Quests.empty(); }
    bool HasStarted() const { return m_HasStarted; }
    void StartDynamicMeterQuest();
    /// Its time is over, or another event has begun.
    bool IsExpired() const;
    /// The largest span once it is expired.
    TimeSpan RemainingTime() const;
    /// The same in words.
    std::string GetTimeLeft() const;

    int QuestStepCount() const { return static_cast<int>(m_Quests.size()); }
    /// The one after the last that is completed.
    int GetActiveQuestStepIndex() const;
    // Null when there is none.
    QuestPtr GetActiveQuestStep() const { return GetStep(GetActiveQuestStepIndex()); }
    QuestPtr GetCurrentViewedQuestStep() const { return GetStep(m_CurrentViewedQuestStep); }
    bool IsCompleted() const;
    /// Whether the player has seen every goal that he has reached, and with the flag every token too.
    bool IsViewedStepUpToDate(bool i_IncludeCurrentProgress) const;
    bool IsCompletedAndAllRewardsGiven() const { return IsCompleted() && m_CurrentViewedQuestStep >= QuestStepCount(); }

    std::string GetTitle() const;
    std::string GetDescription() const;

    Json Serialize();
    void DeserializeV2(const Json& i_Json);

    std::string m_TrackingUID;
    std::string m_Title;  ///< this and the next: in all languages
    std::string m_Description;
    std::string m_EventImage;  ///< this and the next: delivered files
    std::string m_HudIcon;
    DateTime m_StartTime;
    DateTime m_EndTime;
    std::vector<QuestPtr> m_Quests;
    int m_CurrentViewedQuestStep = -1;  ///< all before it are paid

private:
    QuestPtr GetStep(int index) const;
    void Keep(QuestFields& fields);

    bool m_HasStarted = false;
};

}  // namespace voyage
