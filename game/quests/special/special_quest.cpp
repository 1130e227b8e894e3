/*
 * Runs a token hunt of several steps, from its remote settings to its rewards. Create restores the
 * saved event, drops it when another is announced, and then reads the period before the steps,
 * whose times depend on it. Within a level, LevelStart, Collect and LevelEnd allow one find and
 * can hold it back until the win. Completion puts the event's id into a list in the saved game,
 * apart from the event's own record. Paying and reporting go by flags on each step, so a repeated
 * call finds them done.
 */
#include "game/quests/special/special_quest.h"

#include <algorithm>

#include "game/analytics/metrics_manager.h"
#include "game/analytics/quest_record.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/journal/unlockable_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/quests/kinds/quest_fields.h"
#include "game/quests/kinds/table_quests.h"
#include "game/quests/quest_support.h"

namespace voyage {
namespace {

using namespace QuestSupport;

constexpr int REMEMBERED_EVENTS = 100;

std::string Key(const std::string& name) {
    return "Quest.Custom Special Quest." + name;
}

// The event's name is part of these keys as well as the label for analytics, so changing it moves
// every lookup made through here.
std::string ChallengeKey(const std::string& name) {
    return Key(SpecialQuest::GetSpecialQuestName() + "." + name);
}

// Steps count from zero in code and from one in the remote values: index 0 reads "Token 1".
std::string StepKey(int index, const char* name) {
    return ChallengeKey("Token " + std::to_string(index + 1) + "." + name);
}

std::string& CompletedEvents() {
    return SavedGame().m_UserAttributesData.m_TrackingUIDListCustomQuest;
}

/// Each id in the list is followed by a semicolon.
bool HasBeenCompleted(const std::string& trackingUID) {
    // The semicolon put in front lets the first id match like the others. In "a1;b2;" the id "b2"
    // is found, but "2" is not, because the search includes both separators.
    return (";" + CompletedEvents()).find(";" + trackingUID + ";") != std::string::npos;
}

void Credit(const std::vector<Reward>& rewards) {
    for (const Reward& reward : rewards)
        Reward::GiveReward(reward, GameLocation::ID::None, {}, {}, false, true);
    MetricsManager::Instance()->TrackSpecialQuestReward("CollectQuest", Reward::SerializeRewards(rewards));
    GameDataManager::Instance()->PromiseSaveGame();
}

// The city is drawn here, once. UpdateStep leaves it alone, so later readings of the settings do
// not move a step to another city.
SpecialQuestStep MakeStep(int index) {
    SpecialQuestStep step;
    step.m_Quest = std::make_shared<CollectQuest>();
    step.m_Quest->m_IsSpecialQuest = true;
    step.m_Quest->m_QuestDifficulty = QuestDifficulty::None;
    step.m_Quest->m_Voyage = GetRandomVoyage(GetListLeanplumVariable(StepKey(index, "Voyage List")));
    step.m_Quest->UpdateVoyage();
    step.m_Index = index;
    return step;
}

// Serves both saving and loading, depending on how the fields were made. The index is part of each
// name, so it must be set before this is called.
void KeepStep(QuestFields& fields, SpecialQuestStep& step) {
    const std::string number = std::to_string(step.m_Index);
    fields.Keep("TokenRewardCollected" + number, step.m_IsCollected);
    fields.Keep("TokenStartTracked" + number, step.m_IsStartTracked);
    fields.Keep("TokenEndTracked" + number, step.m_IsFailedTracked);
    fields.Keep("TokenCompleteTracked" + number, step.m_IsCompleteTracked);
    fields.KeepPacked("TokenActiveDate" + number, step.m_StartActiveAt);
}

}  // namespace

bool SpecialQuestStep::IsStarted() const {
    return ServerTime::UtcNow() >= m_StartActiveAt;
}

bool SpecialQuestStep::IsRewardDue() const {
    return m_Quest->IsCompleted() && !m_IsCollected;
}

std::unique_ptr<SpecialQuest> SpecialQuest::Create(const Json& before) {
    auto quest = std::make_unique<SpecialQuest>();
    // Loading comes first because IsAnnounced compares the saved id with the remote one. With
    // another id the whole saved event goes, including its steps and flags.
    quest->Deserialize(before);
    if (!quest->IsAnnounced())
        quest = std::make_unique<SpecialQuest>();
    quest->m_TrackingUID = Remote<std::string>(ChallengeKey("Tracking UID"));
    // The period must be known before UpdateSettings derives the start and end of each step from
    // it.
    quest->UpdateState();
    quest->UpdateSettings();
    if (HasBeenCompleted(quest->m_TrackingUID))
        quest->MarkAsPaid();
    return quest;
}

// Copies each goal into the count, so the steps and their goals must have been read before. The
// tracking flag is set as well, which keeps the completion from being reported again.
void SpecialQuest::MarkAsPaid() {
    for (SpecialQuestStep& step : m_Steps) {
        step.m_Quest->m_CurrentCount = step.m_Quest->m_Objectif;
        step.m_IsCollected = step.m_IsCompleteTracked = true;
    }
    CompletionRewardCollected = true;
}

std::optional<SpecialQuest::Kind> SpecialQuest::ReadKind(const std::string& text) {
    const std::string given = StringExtension::ToLower(text);
    for (const auto& [word, kind] : {std::pair<std::string, Kind>("all", Kind::all),
                                     {"day", Kind::day},
                                     {"rolling", Kind::rolling},
                                     {"serie", Kind::serie}})
        if (given == word || given == word + "s")
            return kind;
    return std::nullopt;
}

void SpecialQuest::UpdateState() {
    IsEnable = Remote<bool>(ChallengeKey("Enabled"));
    m_Period = Period::Lasting(RemoteMoment(Key("Timer.Start Date")),
                               TimeSpan::FromSeconds(RemoteSeconds(Key("Timer.Days To Complete"))));
    // Without this, an event whose start still lies ahead would count as ended, because HasEnded
    // is true for one that has started and is not active.
    if (IsEnable && IsAnnounced() && ServerTime::UtcNow() < m_Period.m_Start)
        HasStarted = false;  // a clock that ran fast had begun it
    // Once set, this stays set after the period is over. That is how HasEnded tells an event that
    // is over from one that has not begun.
    HasStarted |= IsActive();
}

bool SpecialQuest::IsActive() const {
    return IsEnable && m_Period.IsOn(ServerTime::UtcNow());
}

bool SpecialQuest::IsAnnounced() const {
    return m_TrackingUID == Remote<std::string>(ChallengeKey("Tracking UID"));
}

void SpecialQuest::UpdateSettings() {
    m_Kind = GetSpecialQuestType(Remote<std::string>(ChallengeKey("Type")));
    const bool hasBonus = Remote<bool>(Key("Completion Bonus.Enabled"));
    // An empty text stands for no bonus, and IsBonusDue relies on that.
    m_CompletionReward = hasBonus ? Remote<std::string>(Key("Completion Bonus.Reward")) : "";
    m_Header = Remote<std::string>(Key("Settings.Header"));
    m_Description = Remote<std::string>(Key("Settings.Description"));

    const int count = std::min(Remote<int>(ChallengeKey("StepCount")), SpecialQuestStep::MAX_STEPS);
    // Steps that exist keep their progress; missing ones are added and surplus ones cut from the
    // end. With three saved steps, a count of five makes indexes 3 and 4, and a count of two drops
    // index 2 with what was found for it.
    while (std::ssize(m_Steps) < count)
        m_Steps.push_back(MakeStep(static_cast<int>(m_Steps.size())));
    m_Steps.resize(count);
    for (int index = 0; index < count; ++index) {
        // Loading skips records without a readable quest, so saved indexes can have gaps. Records
        // 0 and 2 become positions 0 and 1, and the remote keys must follow the position.
        m_Steps[index].m_Index = index;
        UpdateStep(m_Steps[index]);
    }
}

void SpecialQuest::UpdateStep(SpecialQuestStep& step) const {
    const int index = step.m_Index;
    // With days, index 2 starts 2 * 1440 = 2880 minutes after the event, two days in. In the other
    // kinds the offset is zero, so all steps start with the event and IsOpen alone decides whose
    // turn it is.
    step.m_StartActiveAt =
        m_Period.m_Start + TimeSpan::FromMinutes(HasDays() ? index * SpecialQuestStep::MINUTES_PER_STEPS : 0);
    // A loaded quest can be of another kind. It then gets its start but none of the token
    // settings.
    auto* quest = dynamic_cast<CollectQuest*>(step.m_Quest.get());
    if (!quest)
        return;
    quest->m_StartingTime = step.m_StartActiveAt;
    // Only in the day kind does a step end with its own day; otherwise it lasts as long as the
    // event.
    quest->m_EndingTime = m_Kind == Kind::day ? step.ClosesAt() : m_Period.m_End;
    step.m_LayoutImage = Remote<std::string>(StepKey(index, "Layout Image"));
    step.m_LayoutGift = Remote<std::string>(StepKey(index, "Layout Gift"));
    quest->m_TrackingUID = Remote<std::string>(StepKey(index, "Tracking UID"));
    quest->m_Rewards = Reward::ParseReward(Remote<std::string>(StepKey(index, "Reward")), false);
    quest->m_Objectif = Remote<int>(StepKey(index, "Token Collect Goal"));
    quest->m_Chance = Remote<int>(StepKey(index, "Chance"));
    quest->m_NewLevelChance = Remote<int>(StepKey(index, "Chance New Level"));
    quest->m_RequestLevelSuccess = Remote<bool>(StepKey(index, "Require Level Success"));
    quest->m_ObjectImage = Remote<std::string>(StepKey(index, "Token Image"));
    quest->m_ObjectName = Remote<std::string>(StepKey(index, "Token Name"));
}

bool SpecialQuest::IsCompleted() const {
    // The check for emptiness matters because all_of is true for an empty range: an event without
    // steps would count as completed and its bonus as due.
    return !m_Steps.empty() && std::ranges::all_of(GetQuests(), &BaseQuest::IsCompleted);
}

// Searches back from the end for the last completed step and takes the one after it. With indexes
// 0 and 1 completed out of five, it answers index 2. A gap before a completed step is not
// revisited, and when all are completed the answer stays on the last.
const SpecialQuestStep* SpecialQuest::CurrentStep() const {
    if (m_Steps.empty())
        return nullptr;
    std::size_t next = m_Steps.size();
    while (next > 0 && !m_Steps[next - 1].m_Quest->IsCompleted())
        --next;
    return &m_Steps[std::min(next, m_Steps.size() - 1)];
}

bool SpecialQuest::IsOpen(const SpecialQuestStep& step) const {
    if (!IsActive() || !step.IsStarted())
        return false;
    // Compares addresses, so the step must be an element of m_Steps and not a copy.
    if (m_Kind == Kind::serie)
        return &step == CurrentStep();
    // A rolling step stays open until it is completed or the event ends. In the day kind, index 1
    // is open from minute 1440 up to, but not including, minute 2880.
    return !step.m_Quest->IsCompleted() && (m_Kind != Kind::day || ServerTime::UtcNow() < step.ClosesAt());
}

std::vector<QuestPtr> SpecialQuest::GetQuests() const {
    std::vector<QuestPtr> quests;
    for (const SpecialQuestStep& step : m_Steps)
        quests.push_back(step.m_Quest);
    return quests;
}

std::vector<QuestPtr> SpecialQuest::GetActiveStep() const {
    std::vector<QuestPtr> quests;
    // Each quest goes in at a random place, the end included, since the upper bound of Int is
    // exclusive. The order matters to Collect, which takes the first match: open steps that want
    // the same token share the finds by chance.
    for (const SpecialQuestStep& step : m_Steps)
        if (IsOpen(step))
            quests.insert(quests.begin() + Random::Rules().Int(0, static_cast<int>(quests.size()) + 1), step.m_Quest);
    return quests;
}

// The first step not collected, whether completed or not, so it also names the reward a player has
// missed.
const SpecialQuestStep* SpecialQuest::NextStepToCollect() const {
    const auto step = std::ranges::find(m_Steps, false, &SpecialQuestStep::m_IsCollected);
    return step == m_Steps.end() ? nullptr : &*step;
}

bool SpecialQuest::IsRewardCanBeCollected() const {
    return std::ranges::any_of(m_Steps, &SpecialQuestStep::IsRewardDue);
}

std::vector<Reward> SpecialQuest::CollectSteps() {
    std::vector<Reward> rewards;
    for (SpecialQuestStep& step : m_Steps)
        if (step.IsRewardDue()) {
            // Marked before it is credited, so that the step is no longer due once the payment
            // runs and the save is promised.
            step.m_IsCollected = true;
            Credit(step.m_Quest->m_Rewards);
            std::ranges::copy(step.m_Quest->m_Rewards, std::back_inserter(rewards));
            MetricsManager::Instance()->TrackQuestCollected(step.m_Quest->GetRecord(), GetSpecialQuestName());
        }
    return rewards;
}

std::vector<Reward> SpecialQuest::GetBonus() const {
    std::vector<Reward> rewards;
    for (const Reward& named : Reward::ParseReward(m_CompletionReward, false)) {
        const auto unlockables = UnlockableManager::Instance();
        // An index reward only names a type; the next deck or frame takes its place. When none is
        // left the entry is dropped, so the answer can be shorter than the setting, or empty.
        if (!named.IsIndexReward())
            rewards.push_back(named);
        else if (const auto next = named.m_RewardType == Reward::REWARD_TYPE::deck
                                       ? unlockables->GetNextDeckFromQuests()
                                       : unlockables->GetNextFrameFromQuests())
            rewards.emplace_back(named.m_RewardType, *next);
    }
    return rewards;
}

std::vector<Reward> SpecialQuest::CollectBonus() {
    if (!IsBonusDue())
        return {};
    CompletionRewardCollected = true;
    // Resolved once and kept, so that what is credited is also what is shown. Asking again after
    // the payment could name a different deck or frame.
    const std::vector<Reward> rewards = GetBonus();
    Credit(rewards);
    for (const Reward& reward : rewards)
        if (reward.m_RewardType == Reward::REWARD_TYPE::coin)
            MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, reward.m_Ammount, "Quests",
                                                                  GetSpecialQuestName());
    return rewards;
}

std::vector<Reward> SpecialQuest::CollectAll() {
    std::vector<Reward> rewards = CollectSteps();
    std::ranges::copy(CollectBonus(), std::back_inserter(rewards));
    return rewards;
}

void SpecialQuest::LevelStart() {
    // Forgets a find from a level that was left without LevelEnd.
    m_ToProcessOnSuccess = nullptr;
    m_IsProgressLocked = false;
}

const CollectQuest* SpecialQuest::Collect(const std::string& i_TokenId) {
    if (m_IsProgressLocked)
        return nullptr;
    for (const QuestPtr& open : GetActiveStep()) {
        const auto quest = std::dynamic_pointer_cast<CollectQuest>(open);
        if (!quest || !quest->CanCollect() || quest->GetCollectableType() != i_TokenId)
            continue;
        // The find is only remembered here; LevelEnd counts it after a win.
        if (quest->m_RequestLevelSuccess)
            m_ToProcessOnSuccess = quest;
        else
            quest->Collect();
        // A find that waits for the win uses up the level's one find as well.
        m_IsProgressLocked = true;
        CheckProgression();
        return quest.get();
    }
    return nullptr;
}

void SpecialQuest::LevelEnd(bool i_Win) {
    // The exchange clears the waiting find in either case, so a lost level drops it and it cannot
    // count in a later one.
    if (const auto quest = std::exchange(m_ToProcessOnSuccess, nullptr); quest && i_Win)
        quest->Collect();
    m_IsProgressLocked = false;
    CheckProgression();
}

void SpecialQuest::CheckProgression() {
    // Looks the id up first, so that repeated calls after completion do not list it again.
    if (IsCompleted() && !HasBeenCompleted(m_TrackingUID))
        CompletedEvents() = Utility::AddToCommaList(m_TrackingUID, CompletedEvents(), REMEMBERED_EVENTS);
}

bool SpecialQuest::HasFailed(const SpecialQuestStep& step) const {
    // Two kinds of closed steps have not failed. In a running serie all steps have started but
    // most wait for their turn, and a token found in the current level may still complete its step
    // after the time is up.
    const bool waits = (IsActive() && m_Kind == Kind::serie) || step.m_Quest == m_ToProcessOnSuccess;
    return HasStarted && step.IsStarted() && !IsOpen(step) && !step.m_Quest->IsCompleted() && !waits;
}

void SpecialQuest::UpdateStepsMetric() {
    const auto metrics = MetricsManager::Instance();
    for (SpecialQuestStep& step : m_Steps) {
        // The exchange runs only when the state before it holds, so a flag is set just when its
        // report is sent. A step sends at most one report per call; the save is promised only
        // after a report.
        if (IsOpen(step) && !std::exchange(step.m_IsStartTracked, true))
            metrics->TrackQuestStarted(step.m_Quest->GetRecord(), GetSpecialQuestName());
        else if (HasFailed(step) && !std::exchange(step.m_IsFailedTracked, true))
            metrics->TrackQuestFailed(step.m_Quest->GetRecord(), GetSpecialQuestName());
        else if (step.m_Quest->IsCompleted() && !std::exchange(step.m_IsCompleteTracked, true))
            metrics->TrackQuestCompleted(step.m_Quest->GetRecord(), GetSpecialQuestName());
        else
            continue;
        GameDataManager::Instance()->PromiseSaveGame();
    }
}

void SpecialQuest::Reset() {
    m_TrackingUID.clear();
    m_Steps.clear();
    CompletionRewardCollected = SpecialQuestExpiredShowed = HasStarted = false;
}

void SpecialQuest::Keep(QuestFields& fields) {
    fields.Keep("TokenTrackingUID", m_TrackingUID);
    fields.Keep("TokenCompletionReward", m_CompletionReward);
    fields.Keep("TokenCompletionRewardCollected", CompletionRewardCollected);
    fields.Keep("TokenSpecialQuestExpiredShowed", SpecialQuestExpiredShowed);
    fields.Keep("HasStarted", HasStarted);
}

// Not const, because Keep takes its members by reference to fill them when loading.
Json SpecialQuest::Serialize() {
    QuestFields fields;
    Keep(fields);
    for (SpecialQuestStep& step : m_Steps) {
        fields.Write("TokenStep" + std::to_string(step.m_Index), step.m_Quest->Serialize());
        KeepStep(fields, step);
    }
    return fields.Written();
}

void SpecialQuest::Deserialize(const Json& i_Json) {
    QuestFields fields(i_Json, 2);
    Keep(fields);
    m_Steps.clear();
    // The number of steps is not saved, so every possible name is tried.
    for (int index = 0; index < SpecialQuestStep::MAX_STEPS; ++index) {
        const Json* record = fields.Find("TokenStep" + std::to_string(index));
        SpecialQuestStep step;
        step.m_Quest = record ? ReadQuest(*record, 2) : nullptr;
        step.m_Index = index;
        // The step is stored first and its flags are read into the stored copy. Steps without a
        // quest are left out, since other methods use m_Quest without checking it.
        if (step.m_Quest)
            KeepStep(fields, m_Steps.emplace_back(step));
    }
}

}  // namespace voyage
