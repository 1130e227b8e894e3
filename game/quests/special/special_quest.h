#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/linked.h"
#include "engine/data/date.h"
#include "game/core/values/period.h"
#include "game/quests/kinds/quest_kinds.h"

namespace voyage {

class CollectQuest;
class QuestFields;
class Reward;

/// One of the things to find. Its quest says what it pays.
struct SpecialQuestStep {
    static constexpr int MINUTES_PER_STEPS = 1440;
    static constexpr int MAX_STEPS = 5;

    bool IsStarted() const;
    /// The end of its day.
    DateTime ClosesAt() const { return m_StartActiveAt + TimeSpan::FromMinutes(MINUTES_PER_STEPS); }
    bool IsRewardDue() const;

    QuestPtr m_Quest;
    std::string m_LayoutImage;  ///< this and the next: delivered files
    std::string m_LayoutGift;
    int m_Index = 0;
    DateTime m_StartActiveAt;
    bool m_IsCollected = false;
    bool m_IsStartTracked = false;
    bool m_IsFailedTracked = false;
    bool m_IsCompleteTracked = false;
};

/// An event of some days in which the player looks for up to five things, at most one find a level. Remote values say
/// everything about it; only its progress is saved. The quest manager has one, until they announce the next.
class SpecialQuest : public Linked {
public:
    /// How the steps open.
    enum class Kind {
        all,      ///< from the start
        day,      ///< each for its own day
        rolling,  ///< each on its day, for good
        serie     ///< each when the one before is completed
    };

    /// The event that the remote values name now. When the clock has been set back to its days, one that the player has
    /// completed comes completed and paid, and the one before, as it was saved, goes on.
    static std::unique_ptr<SpecialQuest> Create(const Json& before);
    /// Of "day" or "days"; nothing when there is no such kind.
    static std::optional<Kind> ReadKind(const std::string& text);
    static Kind GetSpecialQuestType(const std::string& i_Text) { return ReadKind(i_Text).value_or(Kind::all); }
    /// For analytics.
    static std::string GetSpecialQuestName() { return "Collect Five Challenge"; }

    /// Reads whether it is switched on and its days are now.
    void UpdateState();
    /// Reads all else. What has been found stays.
    void UpdateSettings();
    /// Whether the remote values are about this event.
    bool IsAnnounced() const;

    bool IsActive() const;
    bool HasEnded() const { return HasStarted && !IsActive(); }
    bool IsCompleted() const;
    bool HasDays() const { return m_Kind == Kind::day || m_Kind == Kind::rolling; }
    bool IsOpen(const SpecialQuestStep& step) const;
    /// The quests of all steps.
    std::vector<QuestPtr> GetQuests() const;
    /// Those of the open steps, shuffled.
    std::vector<QuestPtr> GetActiveStep() const;
    // Null when there is none.
    const SpecialQuestStep* CurrentStep() const;
    const SpecialQuestStep* NextStepToCollect() const;
    bool IsRewardCanBeCollected() const;
    bool IsBonusDue() const { return !m_CompletionReward.empty() && !CompletionRewardCollected && IsCompleted(); }
    // Each credits what is due, once, and answers it, to be shown.
    std::vector<Reward> CollectSteps();
    std::vector<Reward> CollectBonus();
    std::vector<Reward> CollectAll();

    void LevelStart();
    /// Answers the quest that takes the token, now or when the level is won; null when none does.
    const CollectQuest* Collect(const std::string& i_TokenId);
    void LevelEnd(bool i_Win);
    /// Reports the steps that have begun, failed or been completed since the last call.
    void UpdateStepsMetric();

    void Reset();
    Json Serialize();
    void Deserialize(const Json& i_Json);

    std::string m_TrackingUID;
    std::string m_Header;
    std::string m_Description;
    Kind m_Kind = Kind::all;
    std::vector<SpecialQuestStep> m_Steps;
    std::string m_CompletionReward;  ///< empty when there is no bonus
    Period m_Period;

    bool IsEnable = false;
    bool HasStarted = false;
    bool CompletionRewardCollected = false;
    bool SpecialQuestExpiredShowed = false;  ///< the player knows that it has ended

private:
    void UpdateStep(SpecialQuestStep& step) const;
    void MarkAsPaid();
    /// A card back or frame in it is the next one that the player lacks, so that no week brings one again.
    std::vector<Reward> GetBonus() const;
    bool HasFailed(const SpecialQuestStep& step) const;
    void CheckProgression();
    void Keep(QuestFields& fields);

    std::shared_ptr<CollectQuest> m_ToProcessOnSuccess;  ///< its token waits for the win
    bool m_IsProgressLocked = false;                     ///< this level has had its find
};

}  // namespace voyage
