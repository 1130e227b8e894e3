/*
 * Enters a won level into the player's progress and passes on what follows from it. Write comes
 * first: it stores score, time and stars and keeps the result in latest, which Latest hands out.
 * Settle relies on that result and on the stars just unlocked when it informs the map, the quests
 * and the social services. AddStars grants stars without a run, so it brings souvenirs and
 * progress but leaves latest alone.
 */
#include "game/hud/level_end/won_level.h"

#include <algorithm>

#include "engine/base/per_run.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/journal/items_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/city/completed_voyage_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/leaderboard_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;
using Feeds = FacebookAchievementManager::Feeds;

void CheckForAchievements(int oldScore, int newScore) {
    const auto achievements = FacebookAchievementManager::Instance();
    const auto network = FacebookManager::Instance();
    const auto levels = LevelManager::Instance();
    const int world = levels->SelectedWorld(), level = levels->SelectedLevel();
    const bool isAirport = levels->IsAirportMode();
    // A first win has no old score to beat: from 0 to 5000 unlocks nothing here, from 4000 to 5000
    // does.
    if (oldScore > 0 && oldScore < newScore)
        achievements->UnlockAchievement(Feeds::NewHighScore);
    if (network->GetBeatenFriendWithLowestScore(world, level, isAirport, oldScore, newScore)) {
        achievements->UnlockAchievement(Feeds::BeatingFriendScore);
        // Asked only once a friend has been beaten, so a first rank without that earns nothing.
        if (LeaderboardManager::Instance()->IsRankedNumberOneForSpecificLevel(world, level, isAirport, newScore))
            achievements->UnlockAchievement(Feeds::RankFirstAmongFriends);
    }
    if (const FacebookUser* user = network->GetMyUser();
        user && user->IsRankedNumberOneAmongFriends(network->GetFriendList()))
        achievements->UnlockAchievement(Feeds::LeaderAmongFriends);
    const std::string city = EnumUtils::GetName(AssetBundleUtility::GetAssetBundleCity(world, false));
    // Level 12 gives the city's name followed by "_12", or by "_Airport_12" for a landmark.
    network->LogAchievedLevelEvent(city + (isAirport ? "_Airport_" : "_") + std::to_string(level));
}

void UnlockStars(LevelInfos& level, const std::vector<StarFlag>& stars) {
    const auto items = ItemsManager::Instance();
    // This call and its counterpart after the loop must enclose it, as they note the star amounts
    // before and after. Stars that the player already has are skipped and so never marked as just
    // unlocked.
    items->SetPrevStarAmount();
    for (const StarFlag star : stars)
        if (!level.IsStarUnlocked(star)) {
            level.UnlockStar(star);
            level.SetStarJustUnlocked(star, true);
        }
    items->SetNextStarAnount();
}

/// The souvenir that the new stars have reached.
void CheckItems() {
    const auto items = ItemsManager::Instance();
    if (!items->CheckIfWinItem())
        return;
    WorldInfos& world = *LevelManager::Instance()->GetSelectedWorld();
    // Also the index of the item unlocked below, where at() throws if it is out of range.
    world.m_NewSouvenir = items->GetCurrentItemIndex();
    world.m_CollectionItem.m_ItemsInfo.at(world.m_NewSouvenir).m_IsUnlocked = true;
}

/// A new city may be open now, or the first landmark.
void RefreshProgression() {
    const auto levels = LevelManager::Instance();
    // Read before the refresh, because only the step from no landmark to the first one counts.
    const bool hadLandmark = levels->IsAnyAirportUnlocked();
    NotesForMap().RefreshProgression();
    if (!hadLandmark && levels->IsAnyAirportUnlocked())
        levels->SetJustUnlockedFirstAirport(true);
}

// Needs UnlockStars to have run: Write does so ahead of Settle, and AddStars calls it itself.
void TakeWhatStarsBring() {
    CheckItems();
    CompletedVoyagePopup::NoteWonLevel();
    RefreshProgression();
}

/// The next level has not been open before.
bool OpensNextLevel(const LevelInfos& level) {
    const WorldInfos& world = *LevelManager::Instance()->GetSelectedWorld();
    // With 20 levels, level 20 opens nothing. Level 7 opens level 8 while the progression is at 7
    // or less, and no longer once it has reached 8.
    return level.m_Index != world.LevelCount(false) && world.GetLevelProgression(false) < level.m_Index + 1;
}

int SecondsOfPlay() {
    // Converting a float beyond the range of int is undefined, so the time is capped at 1e9, which
    // still fits.
    return static_cast<int>(std::min(TimeManager::Instance()->GameTimer(), 1e9f));
}

PerRun<WonLevel> latest;

}  // namespace

const WonLevel& WonLevel::Latest() {
    return *latest;
}

void WonLevel::Write() {
    LevelInfos& level = PlayedLevel();
    const int score = ScoreManager::Instance()->GetCurrentScore();
    const bool isForced = GameBoardManager::Instance()->ForceWin();
    // Winning always earns the completion star; a forced win earns the other two as well.
    const std::pair<StarFlag, bool> stars[] = {
        {StarFlag::CompletionStar, true},
        {StarFlag::ScoreStar, isForced || ScoreManager::Instance()->IsStarUnlocked()},
        {StarFlag::TimeStar, isForced || TimeManager::Instance()->IsStarUnlocked()}};
    WonLevel result;
    // Both lines must read the old best before SetScoreTime enters the new score. Equalling the
    // old best doesn't count as a new one.
    result.m_OldScore = level.m_BestScore;
    result.m_IsBestScore = level.m_BestScore < score;
    std::vector<StarFlag> earned;
    for (const auto& [star, isEarned] : stars) {
        result.m_HasStar[static_cast<std::size_t>(star)] = isEarned;
        if (isEarned)
            earned.push_back(star);
    }
    level.SetScoreTime(score, SecondsOfPlay());
    UnlockStars(level, earned);
    GameDataManager::Instance()->PromiseSaveGame();  // not only when the sheet stands: a power cut would take the win
    latest = result;
}

void WonLevel::Settle() {
    const auto quests = QuestManager::Instance();
    const LevelInfos& level = PlayedLevel();
    // Asked before TakeWhatStarsBring, whose refresh may move the very progression that this
    // compares with.
    if (OpensNextLevel(level))
        NotesForMap().OnLevelUnlocked();
    // With a landmark's level nobody moves on the road.
    if (!LevelManager::Instance()->IsAirportMode() && level.HasStarJustUnlocked(StarFlag::CompletionStar))
        FacebookManager::Instance()->CheckPassedFriends = true;
    TakeWhatStarsBring();
    Player().SetATWTuning(true);
    SavedGame().m_UserAttributesData.IncrementValue("LevelCompleteTotal", 1);
    if (level.IsLastLevel())
        LeanplumManager::Instance()->AttemptToUpdateVar(false);
    TravelBonusManager::Instance()->UpdatePermanentIncrease();
    quests->OnLevelSuccessAfterStarUnlock();
    quests->CheckForQuestCompleted();
    if (LoginManager::Instance()->IsLoggedInWithFacebook()) {
        // Beating a friend counts as a best score too, and |= keeps one already set by Write. The
        // old score comes from latest, because the level holds the updated one by now.
        latest->m_IsBestScore |=
            LeaderboardManager::Instance()->HasBeatenFriendScore(latest->m_OldScore, level.m_BestScore);
        CheckForAchievements(latest->m_OldScore, level.m_BestScore);
    }
}

void WonLevel::AddStars(LevelInfos& level, const std::vector<StarFlag>& stars) {
    UnlockStars(level, stars);
    TakeWhatStarsBring();
}

}  // namespace voyage
