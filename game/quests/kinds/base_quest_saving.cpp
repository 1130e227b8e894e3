/*
 * Turns a quest into a JSON object and back. Both directions run through `Keep`, where one line
 * per member writes or reads it depending on the `QuestFields` passed in, and `KeepOwn` then adds
 * what the kind has of its own. The end time and the expired state are not saved; `Deserialize`
 * works them out again once the members are in place.
 */
#include "game/core/run/server_time.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/kinds/quest_fields.h"

namespace voyage {

Json BaseQuest::Serialize() {
    QuestFields fields;
    // Written here and not in `Keep`, because `m_QuestType` is const and is settled when the
    // object is constructed.
    fields.Write("TokenQuestType", static_cast<int>(m_QuestType));
    Keep(fields);
    return fields.Written();
}

void BaseQuest::Deserialize(QuestFields& fields) {
    Keep(fields);
    // The largest date marks a quest that has not started, so it is kept out of the limit to now.
    if (m_StartingTime != DateTime::Largest())
        m_StartingTime = ServerTime::NoLaterThanNow(m_StartingTime);
    // While suspended a quest has no end. Otherwise the end follows from members that `Keep` has
    // just read, so this cannot move above it.
    if (!m_NeverExpire)
        m_EndingTime = m_Suspended ? DateTime::Largest() : PlannedEnd();
    // A completed quest does not expire, even when its end passed while the game was closed.
    m_IsExpired = m_EndingTime <= ServerTime::UtcNow() && !IsCompleted();
    // From version 2 on, a quest that was saved complete counts as already reported; one from an
    // older save does not.
    m_IsCompleteTracked = fields.Version() > 1 && IsCompleted();
}

void BaseQuest::Keep(QuestFields& fields) {
    fields.Keep("TokenQuestDifficulty", m_QuestDifficulty);
    fields.Keep("TokenCity", m_Voyage);
    fields.Keep("TokenTrackingUID", m_TrackingUID);
    fields.Keep("TokenObjectif", m_Objectif);
    KeepRewards(fields);
    fields.Keep("TokenCurrentCount", m_CurrentCount);
    fields.Keep("TokenFirstView", m_IsFirstView);
    fields.Keep("TokenCountStartLevel", m_CountStartLevel);
    fields.KeepAsText("TokenStartingTime", m_StartingTime);
    fields.KeepAsText("TokenPauseTime", m_PauseTime);
    fields.KeepAsText("TokenTotalPausedTime", m_TotalPausedTime);
    fields.Keep("TokenSuspended", m_Suspended);
    // The key speaks of days, but the number is stored and read back in seconds, without
    // conversion.
    fields.Keep("TokenDaysToComplete", m_SecondsToComplete);
    fields.Keep("TokenIsSpecialQuest", m_IsSpecialQuest);
    fields.Keep("TokenNeverExpire", m_NeverExpire);
    fields.Keep("QuestSeen", m_QuestSeen);
    fields.Keep("LevelCompleted", m_TotalValidLevelCompletedSinceQuestStarted);
    fields.Keep("LevelStarted", m_TotalValidLevelStartedSinceQuestStarted);
    fields.Keep("RequestLevelSuccess", m_RequestLevelSuccess);
    // A `QuestFields` made for writing has version 2, so these are written every time; from a
    // version 1 save they keep their defaults.
    if (fields.Version() > 1) {
        fields.Keep("AlmostExpiredNotificationSent", m_AlmostExpiredNotificationSent);
        fields.Keep("TokenProgressTrackSent", m_ProgressTrackSent);
    }
    KeepOwn(fields);
}

void BaseQuest::KeepRewards(QuestFields& fields) {
    if (!fields.IsReading())
        return fields.Write("Rewards", Reward::SerializeRewards(m_Rewards));
    // Emptied first, so that a record without rewards leaves none behind from before.
    m_Rewards.clear();
    if (const Json* rewards = fields.Find("Rewards"); rewards && fields.Version() > 1) {
        m_Rewards = Reward::ParseReward(rewards->AsText(), false);
    } else if (fields.Find("TokenRewardType") || fields.Find("TokenRewardCount")) {  // quests once had a single one
        using enum Reward::REWARD_TYPE;
        Reward::REWARD_TYPE kind = none;
        int number = 0;
        fields.Keep("TokenRewardType", kind);
        fields.Keep("TokenRewardCount", number);
        // A kind outside the known range becomes `none`, while its number is kept.
        m_Rewards.emplace_back(kind < none || kind > travelBonusTimeReduce ? none : kind, number);
    }
}

}  // namespace voyage
