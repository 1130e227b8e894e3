/*
 * Holds what quests have in common: their clock, the city they count in, the count towards the
 * goal, the way to a level to play, and their texts and tracking. Time is kept as a start, a
 * length and the sum of pauses, from which the end is worked out anew after a pause. Advance moves
 * the count, but an overdue quest is marked as expired only when UpdateIsExpired is called. That
 * method also reports completion, once.
 */
#include "game/quests/kinds/base_quest.h"

#include <algorithm>

#include "engine/data/random.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/quest_record.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/level_quests.h"
#include "game/quests/quest_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

using AssetBundleUtility::GetAssetBundleCity;
using AssetBundleUtility::GetIndexFromCity;

// A quest started at 12:00 with 3600 seconds and 10 minutes of finished pauses ends at 13:10. A
// pause still running isn't included.
DateTime BaseQuest::PlannedEnd() const {
    return m_StartingTime + TimeSpan::FromSeconds(m_SecondsToComplete) + m_TotalPausedTime;
}

// A second call changes nothing; it would otherwise move m_PauseTime and lose the first part of
// the pause. With the end at Largest, time can't run out meanwhile.
void BaseQuest::Suspend() {
    if (std::exchange(m_Suspended, true))
        return;
    m_PauseTime = ServerTime::UtcNow();
    m_EndingTime = DateTime::Largest();
}

void BaseQuest::Unsuspend() {
    if (!std::exchange(m_Suspended, false))
        return;
    // Counts a pause as zero if the clock has gone back, so that the quest doesn't lose time by
    // it.
    m_TotalPausedTime = m_TotalPausedTime + std::max(ServerTime::UtcNow() - m_PauseTime, TimeSpan());
    m_EndingTime = PlannedEnd();
}

// During a pause the time left stands still, as it is measured from m_PauseTime. Expired quests
// answer Largest just like those that never expire, so ask IsExpired to tell them apart.
TimeSpan BaseQuest::RemainingTime() const {
    if (m_NeverExpire || IsExpired())
        return TimeSpan::Largest();
    return PlannedEnd() - (m_Suspended ? m_PauseTime : ServerTime::UtcNow());
}

// A quest whose start is Largest counts as expired even without the flag.
bool BaseQuest::IsExpired() const {
    return !m_NeverExpire && (m_IsExpired || m_StartingTime == DateTime::Largest());
}

void BaseQuest::UpdateIsExpired(const std::string& i_QuestNameOverride) {
    const DateTime now = ServerTime::UtcNow(), endOfAll = QuestManager::Instance()->m_ResetAllQuestsTime;
    // A quest is over at its own end, or when the common reset time has come and it started no
    // later than that. With a reset at 12:00, one begun at 11:00 is over at noon, while one begun
    // at 12:05 runs on.
    const bool isOver = now > m_EndingTime || (m_StartingTime <= endOfAll && endOfAll <= now);
    if (isOver && !m_NeverExpire && !m_IsExpired && !m_Suspended && !IsCompleted()) {
        // Tracked before ForceExpire, which overwrites the ending time that goes into the record.
        MetricsManager::Instance()->TrackQuestFailed(GetRecord(), i_QuestNameOverride);
        ForceExpire();
    }
    // The exchange stands last, so the mark is set only when the quest is completed and not
    // expired.
    if (IsCompleted() && !IsExpired() && !std::exchange(m_IsCompleteTracked, true))
        MetricsManager::Instance()->TrackQuestCompleted(GetRecord(), i_QuestNameOverride);
}

void BaseQuest::ForceExpire() {
    m_IsExpired = true;
    m_EndingTime = DateTime::Largest();
}

// Only answers; m_AlmostExpiredNotificationSent is not set here.
bool BaseQuest::CanSendAlmostExpiredNotification() const {
    const auto quests = QuestManager::Instance();
    if (IsExpired() || m_NeverExpire || (m_AlmostExpiredNotificationSent && quests->m_NotificationExpirationNotifyOnce))
        return false;
    // The share of time used up: with 100 of 1000 seconds left it is 0.9. Quests without a real
    // remaining time have been turned away above.
    const auto elapsed = static_cast<float>(1 - RemainingTime().TotalSeconds() / m_SecondsToComplete);
    return elapsed > quests->m_NotificationExpirationTimePercentRequirement &&
           GetProgression() > quests->m_NotificationExpirationCompletionPercentRequirement;
}

bool BaseQuest::CountsIn(int world) const {
    return m_Voyage == City::None || m_Voyage == GetAssetBundleCity(world, false);
}

bool BaseQuest::ValidVoyage() const {
    return CountsIn(LevelManager::Instance()->SelectedWorld());
}

bool BaseQuest::QuestIsPossible() const {
    return LevelManager::Instance()->PlayerReachedVoyage(m_VoyageRequirement);
}

// Replaces the placeholder Random by an actual choice, after which further calls leave it alone.
// Before that, CountsIn would compare cities with the placeholder.
void BaseQuest::UpdateVoyage() {
    const int reached = LevelManager::Instance()->m_LevelData.LastUnlockedWorld();
    if (m_Voyage == City::Random)
        m_Voyage = GetAssetBundleCity(Random::Rules().Int(0, reached + 1), false);  // world 0 is any city
}

// False means that there is no such city or it is still locked, and nothing has been changed.
bool BaseQuest::GoToVoyage() {
    const auto levels = LevelManager::Instance();
    const WorldInfos* world = m_Voyage == City::None ? levels->m_LevelData.GetLastUnlockedWorld()
                                                     : levels->GetWorld(GetIndexFromCity(m_Voyage));
    if (!world || !world->IsWorldUnlocked())
        return false;
    const int level = GetLevelToPlay(*world);
    // Another city, or a map that isn't open, takes a full journey. Otherwise it is enough to move
    // the selection on the map that is showing.
    if (world->m_Index != levels->SelectedWorld() || !WindowManager::Instance()->GetWindow(WindowID::VoyageWindow)) {
        GoToLevel(world->m_Index, level);
        return true;
    }
    levels->SetSelectedLevel(level);
    NotesForMap().SetNextStop(level, true);
    if (LevelSelectorCity* map = LevelSelector::City())
        map->GoToSelectedLevel();
    return true;
}

// Prefers the level the player has come to, as long as the city isn't finished and that level
// hasn't counted yet. Otherwise it takes the first one that hasn't: with the newest at 5 and
// levels 1 and 2 counted, that is 3. If all have counted, the newest is the answer.
int BaseQuest::GetLevelToPlay(const WorldInfos& world) const {
    const int newest = world.GetLevelProgression(false);
    if (!world.IsWorldCompleted() && !HasCounted({world.m_Index, newest}))
        return newest;
    int level = 1;
    while (level < newest && HasCounted({world.m_Index, level}))
        ++level;
    return level;
}

void BaseQuest::GoToLevel(int i_WorldIndex, int i_LevelIndex) {
    const auto levels = LevelManager::Instance();
    // The journey starts from a callback that may run after this method has returned, so the
    // lambda holds copies of the numbers.
    GameQuitConfirmationPopup::AskBefore({levels.Get(), [=] { levels->TravelTo({i_WorldIndex, i_LevelIndex}, true); }});
}

// 3 of 12 give 0.25. A goal of zero or less counts as reached, which also avoids the division.
float BaseQuest::PartOfGoal(int count) const {
    return m_Objectif > 0 ? static_cast<float>(count) / static_cast<float>(m_Objectif) : 1;
}

// True means that the quest was active, not that the count moved: at 10 of 10, a further win is
// cut off and still answers true.
bool BaseQuest::Advance(int amount) {
    if (!IsActiveAndValid())
        return false;
    // What an undo takes back may be older than the quest.
    m_CurrentCount = ClampedSum(m_CurrentCount, amount, 0, m_Objectif);
    TrackProgressEvent();
    return true;
}

void BaseQuest::TrackProgressEvent() {
    // The setting is in percent and the progression a fraction, so 50 means 0.5. The event goes
    // out once for a quest, and only while the quest manager has it as a current one.
    if (m_ProgressTrackSent || !QuestManager::Instance()->IsCurrent(this) ||
        GetProgression() < Remote<float>("Quest.Settings.PN Threshold") / 100)
        return;
    m_ProgressTrackSent = true;
    MetricsManager::Instance()->TrackQuestStartedWithProgress(GetRecord(), "");
}

// Counts for the record alone and leaves the progress untouched. A quest without a city counts
// levels anywhere.
void BaseQuest::StartLevelInVoyage(int i_Voyage) {
    if (CountsIn(i_Voyage))
        ++m_TotalValidLevelStartedSinceQuestStarted;
}

void BaseQuest::CompleteLevelInVoyage(int i_Voyage) {
    if (CountsIn(i_Voyage))
        ++m_TotalValidLevelCompletedSinceQuestStarted;
}

std::string BaseQuest::GetTitle(bool i_Short) const {
    return TextOf(QuestKind::Of(m_QuestType).m_Title, {GetSubject(i_Short)});
}

std::string BaseQuest::GetDescription() const {
    const QuestKind& kind = QuestKind::Of(m_QuestType);
    return TextOf(m_RequestLevelSuccess ? kind.m_DescriptionIfWinsOnly : kind.m_Description, GetTextValues());
}

// Chosen by whether the quest is tied to a city, where the long description is chosen by whether
// only wins count.
std::string BaseQuest::GetShortDescription() const {
    const QuestKind& kind = QuestKind::Of(m_QuestType);
    return TextOf(AnyVoyage() ? kind.m_ShortForAnyCity : kind.m_ShortForOneCity, GetTextValues());
}

// The texts take these values by position. Without a subject the city moves from third place to
// second, so a kind's texts must fit whether it has one.
std::vector<std::string> BaseQuest::GetTextValues() const {
    if (const std::string subject = GetSubject(false); !subject.empty())
        return {std::to_string(m_Objectif), subject, GetVoyageLog()};
    return {Utility::GetAmountAsString(m_Objectif), GetVoyageLog()};
}

std::string BaseQuest::GetCityName(City city) {
    const WorldInfos* world = LevelManager::Instance()->GetWorld(GetIndexFromCity(city));
    return world ? StringExtension::Capitalize(world->GetName(false)) : TextOf(LocID::id_QuestMode_City_AnyVoyage);
}

// A copy of this moment: during a pause or after expiry its ending time is Largest. Type and
// difficulty go out by their names, so renaming an enumerator changes what is reported.
QuestRecord BaseQuest::GetRecord() const {
    return {.m_QuestType = EnumUtils::GetName(m_QuestType),
            .m_QuestDifficulty = EnumUtils::GetName(m_QuestDifficulty),
            .m_IsSpecialQuest = m_IsSpecialQuest,
            .m_StartingTime = m_StartingTime,
            .m_EndingTime = m_EndingTime,
            .m_Rewards = m_Rewards,
            .m_TrackingUID = m_TrackingUID,
            .m_LevelsStarted = m_TotalValidLevelStartedSinceQuestStarted,
            .m_LevelsCompleted = m_TotalValidLevelCompletedSinceQuestStarted,
            .m_Objectif = m_Objectif,
            .m_CurrentCount = m_CurrentCount,
            .m_Voyage = m_Voyage,
            .m_RequestLevelSuccess = m_RequestLevelSuccess};
}

}  // namespace voyage
