/*
 * Holds one event of the meter: its dates, its texts, its ordered steps and the step up to which
 * the player has been shown the bar. Two positions matter: the active step is worked out from the
 * steps each time it is asked for, while the viewed step is stored and follows behind it. Starting
 * the event moves the viewed step from -1 to 0, and loading fits the stored value to the steps
 * that were read.
 */
#include "game/quests/meter/dynamic_meter_quest.h"

#include <algorithm>

#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/kinds/quest_fields.h"
#include "game/quests/meter/dynamic_meter.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr const char* TOKEN_QUEST_COUNT = "TokenQuestCount";
constexpr const char* TOKEN_QUEST_DATA = "TokenQuestData";

}  // namespace

// A second call returns at once, so a running event never loses its viewed step or its start.
void DynamicMeterQuest::StartDynamicMeterQuest() {
    if (std::exchange(m_HasStarted, true))
        return;
    m_CurrentViewedQuestStep = 0;
    for (const QuestPtr& step : m_Quests)
        step->m_StartingTime = m_StartTime;
}

bool DynamicMeterQuest::IsExpired() const {
    return ServerTime::UtcNow() >= m_EndTime || DynamicMeter::HasBegunAnother(m_TrackingUID);
}

TimeSpan DynamicMeterQuest::RemainingTime() const {
    return IsExpired() ? TimeSpan::Largest() : m_EndTime - ServerTime::UtcNow();
}

std::string DynamicMeterQuest::GetTimeLeft() const {
    return Utility::GetTimeAsString(RemainingTime());
}

QuestPtr DynamicMeterQuest::GetStep(int index) const {
    return index >= 0 && index < QuestStepCount() ? m_Quests[index] : nullptr;
}

// Searches from the back for the last completed step, so an open step before a completed one is
// passed over. With done, open, done, open it gives 3; with none done 0; with the last done the
// step count, for which GetStep answers null.
int DynamicMeterQuest::GetActiveQuestStepIndex() const {
    int index = QuestStepCount();
    while (index > 0 && !m_Quests[index - 1]->IsCompleted())
        --index;
    return index;
}

bool DynamicMeterQuest::IsCompleted() const {
    return std::ranges::all_of(m_Quests, &BaseQuest::IsCompleted);
}

bool DynamicMeterQuest::IsViewedStepUpToDate(bool i_IncludeCurrentProgress) const {
    if (m_CurrentViewedQuestStep != GetActiveQuestStepIndex())
        return false;
    const QuestPtr step = GetActiveQuestStep();
    // Without an active step there is no progress left to show.
    return !step || !i_IncludeCurrentProgress || step->m_CurrentCount == step->m_CountStartLevel;
}

std::string DynamicMeterQuest::GetTitle() const {
    return LocalizationManager::Instance()->GetStringParse(m_Title);
}

std::string DynamicMeterQuest::GetDescription() const {
    return LocalizationManager::Instance()->GetStringParse(m_Description);
}

// Saving and loading both run through this list, so the two can't differ in a field's name.
void DynamicMeterQuest::Keep(QuestFields& fields) {
    fields.Keep("TokenQuestStarted", m_HasStarted);
    fields.Keep("TokenTrackingUID", m_TrackingUID);
    fields.Keep("TokenTitle", m_Title);
    fields.Keep("TokenDescription", m_Description);
    fields.Keep("TokenEventImage", m_EventImage);
    fields.Keep("TokenEventHUDIcon", m_HudIcon);
    fields.KeepAsText("TokenStartTime", m_StartTime);
    fields.KeepAsText("TokenEndTime", m_EndTime);
    fields.Keep("TokenCurrentViewedQuestStep", m_CurrentViewedQuestStep);
}

Json DynamicMeterQuest::Serialize() {
    QuestFields fields;
    Keep(fields);
    std::vector<Json> steps;
    for (const QuestPtr& step : m_Quests)
        steps.push_back(step->Serialize());
    fields.WriteList(TOKEN_QUEST_COUNT, TOKEN_QUEST_DATA, steps);
    return fields.Written();
}

void DynamicMeterQuest::DeserializeV2(const Json& i_Json) {
    QuestFields fields(i_Json, 2);
    Keep(fields);
    for (const Json& record : fields.ReadList(TOKEN_QUEST_COUNT, TOKEN_QUEST_DATA))
        if (const QuestPtr step = ReadQuest(record, 2))
            m_Quests.push_back(step);
    // Needs the steps read above, since the upper limit comes from them. A stored 5 with active
    // step 3 becomes 3, and an event that hasn't started goes back to -1.
    m_CurrentViewedQuestStep = m_HasStarted ? std::clamp(m_CurrentViewedQuestStep, 0, GetActiveQuestStepIndex()) : -1;
}

}  // namespace voyage
