#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/board/cards/card_infos.h"
#include "game/core/managers/singleton.h"
#include "game/economy/rewards/reward.h"
#include "game/quests/kinds/quest_kinds.h"
#include "game/quests/meter/dynamic_meter.h"
#include "game/quests/special/special_quest.h"

namespace voyage {

class CollectQuest;
class QuestFields;

/// Holds up to three quests, the special quest and the meter. It grants a new quest whenever the cool-down has passed,
/// hears from the table what happens in a level, and pays what is completed. Lives as long as the game.
class QuestManager : public Singleton<QuestManager, Lifetime::GAME> {
public:
    static constexpr int MAX_QUEST_AMOUNT = 3;
    static constexpr int MAX_QUEUED_QUEST_AMOUNT = 3;

    /// Of the date on which all quests end together.
    enum class QuestsExpirationStatus { AllExpired, ToBeExpired, WontBeExpired, None };

    struct MatchCardData {
        CardInfos::Symbol m_Symbol;
        CardInfos::Type m_Type;
        bool m_GoldenCard;

        bool operator==(const MatchCardData&) const = default;
    };
    /// What the running level has brought for quests that count only won levels.
    struct LevelProgress {
        std::vector<MatchCardData> m_SuccessLevelGlobalMatch;
        std::vector<int> m_SuccessLevelCombo;
        std::vector<int> m_SuccessLevelScore;
        std::vector<int> m_SuccessLevelCurrency;
        std::vector<ObstacleKind> m_SuccessLevelClearCard;
        int m_SuccessLevelCollect = 0;
    };

    /// The remote switch. The clocks of the quests stand still while it is off.
    bool QuestModeEnabled();
    /// The player has come far enough.
    bool IsUnlocked() const { return m_IsUnlocked; }
    /// Both of these, and he has been told of quests.
    bool IsQuestEnabled();
    void EnableQuestIfPossible();
    /// Asks for the lesson that introduces quests.
    void OnUnlockQuestMode() { m_ShowQuestModeTutorial = true; }

    // The current quests, the oldest first
    const std::vector<QuestPtr>& CurrentQuests() const { return m_CurrentQuests; }
    bool IsCurrent(const BaseQuest* quest) const;
    bool HasActiveQuest() const;
    /// Whether there is any to show beside a level.
    bool HasQuestsToShow();
    /// How many are unseen or completed.
    int GetQuestNotifAmount();
    /// Null when none is about to expire.
    QuestPtr GetQuestReadyForNotification() const;

    // Grants
    bool CanAssignNewQuest() const { return std::ssize(m_CurrentQuests) < MAX_QUEST_AMOUNT; }
    bool NewQuestAvailable();
    /// One for each cool-down that has passed since the last: the machine may have slept with the game open.
    void CheckToReplaceExpiredQuests();
    void CheckForMinQuests();
    int GetCooldownTime() const;  ///< in seconds
    DateTime LastQuestReceived() const { return m_LastQuestReceived; }
    /// When so many more quests will have come.
    DateTime GetNextQuestTime(int i_Count = 1) const;
    /// A grant waits for a free place.
    bool SkipEnabled() const { return m_SkipEnabled; }

    // How quests leave. A grant that waits takes the place.
    void SkipQuest(QuestPtr i_Quest);
    /// Credits and shows its rewards, once. The callback runs when they have been shown.
    void CollectQuest(const QuestPtr& i_Quest, const Callback<>& i_Callback);
    void LockCollectQuest(bool i_Lock);
    void RemoveQuest(QuestPtr i_Quest);
    void RemoveAllIncompletedQuest();

    // The end of all quests
    bool AreAllQuestExpired() const;
    /// Raises `m_OnExpireAllQuestsCallback` whenever it finds the date passed.
    QuestsExpirationStatus GetAllQuestsExpirationStatus();
    TimeSpan GetAllQuestsExpirationTimeRemaining() const;

    // What play reports
    void LevelStart();
    void OnStartGame();
    void MatchCard(CardInfos::Symbol i_Symbol, CardInfos::Type i_Type, bool i_GoldenCard);
    /// An undo has put that card back on the board.
    void TakeBackCard(const CardInfos& i_Card);
    /// And has taken the coins that it had brought.
    void TakeBackCurrency(int i_CurrencyAmount);
    /// Whether a quest has counted it.
    bool Combo(int i_Combo);
    void Scored(int i_Score);
    void CollectCurrency(int i_CurrencyAmount);
    void ClearCard(ObstacleKind i_Obstacle);
    void OnLevelSuccess(int i_CardsLeft);
    void OnLevelFailed();
    void OnLevelSuccessAfterStarUnlock();
    /// Sets `QuestCompleted` and `QuestSpecialCompleted` by what the level has brought.
    void CheckForQuestCompleted();

    // Tokens under the cards
    bool IsCollectQuestActive();
    /// The name of the token under the card that is played now; empty for none. One roll serves the meter, the special
    /// quest and the other quests, in this order.
    std::string GetActiveCollectToken();
    /// The token rises from the card, if there is one.
    void Collect(const Card* i_Card, const std::string& i_TokenId);

    // The events
    ::voyage::DynamicMeter& DynamicMeter() { return m_DynamicMeter; }
    /// Never null. Each event gets a new one.
    SpecialQuest* CurrentSpecialQuest() const { return m_SpecialQuest.get(); }
    bool IsSpecialQuestEnabled(bool i_SkipTutorialUnlock);
    bool IsSpecialQuestActive(bool i_SkipTutorialUnlock);
    bool IsCurrentSpecialQuestNew() const { return m_NewSpecialQuestCreated; }
    /// When an event begins or ends next.
    DateTime GetNextEventTime() const;
    /// Whether the player could have taken part.
    bool HasToldOfSpecialQuest() const;
    bool DoesSpecialQuestHasNotif();
    /// Takes the one that is on now, forgets the news of one that is over, and asks for the lesson that introduces a
    /// new one.
    void EnableSpecialQuestIfPossible();
    /// Asks for it whatever the days and remote values say.
    void OnUnlockSpecialQuestMode();
    /// The journal has shown its page, or has it no more.
    void ForgetSpecialQuestNews();
    /// Follows the remote values, with a new special quest if they name one.
    void CheckToUpdateSpecialQuest();
    /// Credits what special quests that are over still owe, and answers what the player has not been shown yet.
    std::vector<Reward> CollectEndedSpecialQuests();

    // For developers
    void CleanAllQuests();
    void CompleteAllQuests();
    void ExpireAllQuests();
    void AddNewQuest();

    void ResetData();
    Json Serialize();
    void DeserializeV1(const std::string& i_Json) { Deserialize(i_Json, 1); }
    void DeserializeV2(const Json& i_Json) { Deserialize(i_Json, 2); }
    void OnDeserializationFinished();

    void Describe(Members& members) override;

    Event<> m_QuestsChangeCallback;
    Event<> m_SpecialQuestChangeCallback;
    Event<> m_OnExpireAllQuestsCallback;
    Event<> m_OnAnyQuestExpiredByLeanplumCallback;  ///< by the remote reset date

    // Notes for the map, which takes them back
    bool QuestCompleted = false;
    bool QuestSpecialCompleted = false;
    bool m_ShowQuestModeTutorial = false;
    bool m_ShowSpecialQuestModeTutorial = false;

    bool FirstTimeSkip = true;  ///< the player has never chosen a film to skip a quest

    // Remote values as they were at the last grant
    DateTime m_ResetAllQuestsTime = DateTime::Largest();
    bool m_NotificationExpirationEnabled = true;
    bool m_NotificationExpirationNotifyOnce = true;
    float m_NotificationExpirationCompletionPercentRequirement = 0.25f;
    float m_NotificationExpirationTimePercentRequirement = 0.75f;
    std::string m_NotificationExpirationTitleLocalization;
    std::string m_NotificationExpirationDescLocalization;

protected:
    void Started() override;
    void FrameStep() override;
    void ApplicationPaused(bool) override { CheckToReplaceExpiredQuests(); }
    void ApplicationFocused(bool) override { CheckToReplaceExpiredQuests(); }

private:
    void PullBackTime();
    void SortQuests();
    void OnQuestChanged();
    bool IsShortOfQuests() const;

    void RefreshLeanplumVariables();
    void SetQuestTimer(BaseQuest& quest) const;
    /// False when no quest is possible.
    bool DrawQuest();
    /// A quest, or a place in the queue. False when nothing has changed.
    bool AssignNewQuest();
    /// Grants that wait take the free places. False when nothing has changed.
    bool DrawWaitingQuests();
    void ReplaceQuest(const QuestPtr& quest);
    void TickEachSecond();
    void CheckIfAnyQuestExpired();
    void QuestCompletedPopupCallback();

    /// Those of the special quest that are open, then the current ones.
    std::vector<QuestPtr> GetOpenQuests();
    Routine CreateFXCollectToken(std::string i_Path, Vector3 i_Pos);

    void Keep(QuestFields& fields);
    void Deserialize(const Json& json, int version);

    bool m_IsUnlocked = false;
    bool m_QuestModeHasBeenSuspended = false;
    std::vector<QuestPtr> m_CurrentQuests;
    int m_QueueQuests = 0;  ///< grants that found no free place
    bool m_SkipEnabled = false;
    DateTime m_LastQuestReceived;
    LevelProgress m_WaitingForWin;
    Event<> m_CollectCallback;

    std::vector<QuestPtr> m_AllQuests;  ///< the pool of the last draw
    bool m_NeverExpire = true;
    int m_SecondsToComplete = 7;
    QuestsExpirationStatus m_QuestsExpirationStatus = QuestsExpirationStatus::None;
    DateTime m_ResetExpiredQuestTimePrevious;  ///< the reset date that has done its work
    float m_UpdateTimer = 0;
    float m_ResetQuestCheckTimer = 0;

    std::unique_ptr<SpecialQuest> m_SpecialQuest = std::make_unique<SpecialQuest>();
    bool m_NewSpecialQuestCreated = false;       ///< and the player has not been told yet
    Json m_SpecialQuestBefore = Json::Object();  ///< as it is saved
    std::vector<Reward> m_LateRewards;           ///< credited when another took the place of a special quest
    ::voyage::DynamicMeter m_DynamicMeter;
};

}  // namespace voyage
