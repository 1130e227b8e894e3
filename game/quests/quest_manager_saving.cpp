/*
 * Writes the state of the quests to a saved game and reads it back. Keep lists the plain fields
 * once for both directions, while quests go under numbered keys and the special quest under keys
 * of its own. After Deserialize, OnDeserializationFinished must run to draw waiting quests and
 * grant what fell due in the meantime.
 */
#include <algorithm>

#include "game/core/run/server_time.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/kinds/quest_fields.h"
#include "game/quests/quest_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

constexpr const char* TOKEN_SPECIAL_QUEST = "TokenCustomSpecialQuest";
constexpr const char* TOKEN_SPECIAL_QUEST_BEFORE = "TokenCustomSpecialQuestBefore";

std::string QuestKey(int position) {
    return "TokenQuest" + std::to_string(position);
}

}  // namespace

void QuestManager::ResetData() {
    m_CurrentQuests.clear();
    m_QueueQuests = 0;
    m_SkipEnabled = m_IsUnlocked = false;
    QuestCompleted = QuestSpecialCompleted = m_ShowQuestModeTutorial = m_ShowSpecialQuestModeTutorial = false;
    FirstTimeSkip = true;
    m_LastQuestReceived = ServerTime::UtcNow();
    // Except in the first session the last grant is put one cooldown back, so the next is due at
    // once: with 12 hours, now - 12 + 12 is now.
    if (!LoginManager::Instance()->m_IsFirstSession)
        m_LastQuestReceived = GetNextQuestTime(-1);
    m_SpecialQuest->Reset();
    m_SpecialQuestBefore = Json::Object();
    m_LateRewards.clear();
    CheckToUpdateSpecialQuest();
    m_DynamicMeter.ResetData();
}

// Serialize and Deserialize both come through here, so a field added once is both saved and
// loaded; a changed key no longer finds its value in older saves.
void QuestManager::Keep(QuestFields& fields) {
    fields.Keep("TokenSkipEnabled", m_SkipEnabled);
    fields.Keep("TokenFirstTimeSkip", FirstTimeSkip);
    fields.Keep("TokenQueueQuests", m_QueueQuests);
    fields.KeepPacked("TokenLastQuestReceive", m_LastQuestReceived);
    fields.Keep("TokenIsEnabled", m_IsUnlocked);
    fields.Keep("TokenShowTutorial", m_ShowQuestModeTutorial);
    fields.Keep("ShowSpecialQuestTutorial", m_ShowSpecialQuestModeTutorial);
    fields.Keep("NewQuestCreated", m_NewSpecialQuestCreated);
    fields.Keep("QuestCompleted", QuestCompleted);
    fields.Keep("SpecialQuestCompleted", QuestSpecialCompleted);
    fields.Keep("TokenQuestModeSuspended", m_QuestModeHasBeenSuspended);
}

Json QuestManager::Serialize() {
    QuestFields fields;
    int position = 0;
    // The position rises only for quests written: with the second of three paid, the others get 0
    // and 1.
    for (const QuestPtr& quest : m_CurrentQuests)
        if (!quest->m_IsPaid)
            fields.Write(QuestKey(position++), quest->Serialize());
    Keep(fields);
    fields.Write(TOKEN_SPECIAL_QUEST, m_SpecialQuest->Serialize());
    fields.Write(TOKEN_SPECIAL_QUEST_BEFORE, m_SpecialQuestBefore);
    return fields.Written();
}

void QuestManager::Deserialize(const Json& json, int version) {
    QuestFields fields(json, version);
    m_CurrentQuests.clear();
    // One position more than the limit, for the extra suspended quest that RemoveQuest knows of;
    // records that give no quest are passed over.
    for (int position = 0; position <= MAX_QUEST_AMOUNT; ++position)
        if (const Json* record = fields.Find(QuestKey(position)))
            if (const QuestPtr quest = ReadQuest(*record, version))
                m_CurrentQuests.push_back(quest);
    if (const Json* special = fields.Find(TOKEN_SPECIAL_QUEST); special && version > 1)
        m_SpecialQuest->Deserialize(*special);
    if (const Json* before = fields.Find(TOKEN_SPECIAL_QUEST_BEFORE); before && before->IsObject())
        m_SpecialQuestBefore = *before;
    m_LastQuestReceived = ServerTime::UtcNow();
    Keep(fields);
    PullBackTime();
    // Brings a saved count into range, so -2 becomes 0.
    m_QueueQuests = std::clamp(m_QueueQuests, 0, MAX_QUEUED_QUEST_AMOUNT);
}

void QuestManager::OnDeserializationFinished() {
    RefreshLeanplumVariables();
    if (IsQuestEnabled() && !AreAllQuestExpired() && DrawWaitingQuests())
        OnQuestChanged();  // the game had ended between a quest's payment and its leaving
    // Comes after the waiting quests, so these get the free places before new grants.
    CheckToReplaceExpiredQuests();
    CheckToUpdateSpecialQuest();
}

}  // namespace voyage
