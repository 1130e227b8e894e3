#pragma once

#include <string>
#include <vector>

#include "engine/data/date.h"
#include "game/economy/rewards/reward.h"
#include "game/quests/kinds/quest_kinds.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

class QuestFields;
class WorldInfos;
struct LevelPlace;
struct QuestRecord;

/// One quest: what it asks for and where, what it pays, how far the player has come, and its clock. It does nothing by
/// itself; the quest manager feeds it from play. Each kind adds the one event that it counts.
class BaseQuest {
public:
    using City = AssetBundleUtility::City;

    virtual ~BaseQuest() = default;

    // The clock
    bool IsSuspended() const { return m_Suspended; }
    void Suspend();
    void Unsuspend();
    /// The start as if there had been no pauses.
    DateTime GetRelativeStartingTime() const { return m_StartingTime + m_TotalPausedTime; }
    /// The largest span when the time cannot run out; negative when it has.
    TimeSpan RemainingTime() const;
    /// One whose time has run out is so from the next `UpdateIsExpired` on.
    bool IsExpired() const;
    /// Also reports, once, that it has failed or is completed; under another name than its kind's if one is given.
    void UpdateIsExpired(const std::string& i_QuestNameOverride = {});
    void ForceExpire();
    bool CanSendAlmostExpiredNotification() const;

    // Where it counts
    bool AnyVoyage() const { return m_Voyage == City::None || m_Voyage == City::Random; }
    /// In the selected world.
    bool ValidVoyage() const;
    bool IsActive() const { return !IsCompleted() && !IsExpired() && !m_Suspended; }
    bool IsActiveAndValid() const { return IsActive() && ValidVoyage(); }
    virtual bool QuestIsPossible() const;
    /// Draws the city, if that is still to be done.
    virtual void UpdateVoyage();
    /// Takes the player to where it can be played. False when that world is locked.
    virtual bool GoToVoyage();
    /// The level of that world that the player should play for it.
    int GetLevelToPlay(const WorldInfos& world) const;

    // Progress
    bool IsCompleted() const { return m_CurrentCount >= m_Objectif; }
    float GetProgression() const { return PartOfGoal(m_CurrentCount); }
    float GetProgressionStartLevel() const { return PartOfGoal(m_CountStartLevel); }
    void LevelStart() { m_CountStartLevel = m_CurrentCount; }
    // Both take the number of the world that is played.
    void StartLevelInVoyage(int i_Voyage);
    void CompleteLevelInVoyage(int i_Voyage);

    // What the player reads
    std::string GetTitle(bool i_Short = false) const;
    std::string GetDescription() const;
    std::string GetShortDescription() const;
    std::string GetVoyageLog() const { return GetCityName(m_Voyage); }

    /// What analytics is told of it.
    virtual QuestRecord GetRecord() const;
    Json Serialize();
    void Deserialize(QuestFields& fields);

    const QuestType m_QuestType;
    QuestDifficulty m_QuestDifficulty = QuestDifficulty::Easy;
    City m_Voyage = City::Paris;            ///< `None` is any city, `Random` one that is still to be drawn
    City m_VoyageRequirement = City::None;  ///< the player must have come so far
    std::string m_TrackingUID;
    int m_Objectif = 0;
    std::vector<Reward> m_Rewards;
    bool m_RequestLevelSuccess = false;  ///< what a level brings counts only when it is won
    bool m_IsSpecialQuest = false;

    int m_CurrentCount = 0;
    int m_CountStartLevel = 0;
    bool m_QuestSeen = false;
    bool m_IsFirstView = true;
    bool m_IsPaid = false;  ///< it stays only until its card has gone, and is not saved any more
    bool m_AlmostExpiredNotificationSent = false;

    bool m_NeverExpire = true;
    int m_SecondsToComplete = 7;
    DateTime m_StartingTime = DateTime::Largest();  ///< the largest date: not started
    DateTime m_EndingTime = DateTime::Largest();

protected:
    explicit BaseQuest(QuestType type) : m_QuestType(type) {}

    /// Adds to the count, up to the goal, if the quest counts here and now.
    bool Advance(int amount = 1);
    void TrackProgressEvent();
    static void GoToLevel(int i_WorldIndex, int i_LevelIndex);
    /// Whether playing that level again would not bring it on.
    virtual bool HasCounted(const LevelPlace&) const { return false; }

    /// What the quest is about, for the gap in its title.
    virtual std::string GetSubject(bool /*isShort*/) const { return {}; }
    /// For the gaps in its sentences: how many, the subject if it has one, and where.
    virtual std::vector<std::string> GetTextValues() const;
    static std::string GetCityName(City city);

    /// Lists what the kind adds to the saved record.
    virtual void KeepOwn(QuestFields&) {}

private:
    float PartOfGoal(int count) const;
    bool CountsIn(int world) const;
    /// The largest date where it would lie beyond that.
    DateTime PlannedEnd() const;
    void Keep(QuestFields& fields);
    void KeepRewards(QuestFields& fields);

    DateTime m_PauseTime = DateTime::Largest();
    TimeSpan m_TotalPausedTime;
    bool m_Suspended = false;
    bool m_IsExpired = false;
    bool m_ProgressTrackSent = false;
    bool m_IsCompleteTracked = false;
    int m_TotalValidLevelStartedSinceQuestStarted = 0;
    int m_TotalValidLevelCompletedSinceQuestStarted = 0;
};

/// Base of the class of one kind.
template <QuestType Type>
class QuestOf : public BaseQuest {
public:
    static constexpr QuestType TYPE = Type;
    QuestOf() : BaseQuest(Type) {}
};

}  // namespace voyage
