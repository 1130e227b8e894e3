/*
 * Keeps the player's result on one level: stars, best score and time, counts of starts and
 * failures, and their way into and out of the save. The methods that take a star flag go through
 * Find, which turns the flag into a slot of m_Stars and gives null for None, so that asking about
 * None answers false and changing it does nothing. A star carries three marks; the unlocked one is
 * saved, while the other two tell the map what was just won and are left out by Serialize. The
 * sister methods work on a separate set of bits, from which the character who closes the level is
 * drawn.
 */
#include "game/player/level_infos.h"

#include <algorithm>

#include "engine/data/json.h"
#include "engine/data/random.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/run/server_time.h"
#include "game/player/clamped_sum.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"

namespace voyage {

// The pointer serves to choose the overload by its type and is not looked at, so null will do. The
// list is built on the first call and lives until the program ends, which keeps the returned
// reference valid.
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::StarFlag*) {
    using enum LevelInfos::StarFlag;
    static const std::vector<EnumerationWord> words{
        {"None", None}, {"CompletionStar", CompletionStar}, {"TimeStar", TimeStar}, {"ScoreStar", ScoreStar}};
    return words;
}
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::GameMode*) {
    using enum LevelInfos::GameMode;
    static const std::vector<EnumerationWord> words{{"Normal", Normal}, {"Challenge", Challenge}};
    return words;
}
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::WinCondition*) {
    using enum LevelInfos::WinCondition;
    static const std::vector<EnumerationWord> words{{"ClearBoard", ClearBoard}, {"GoldCard", GoldCard}};
    return words;
}
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::RateStatus*) {
    using enum LevelInfos::RateStatus;
    static const std::vector<EnumerationWord> words{
        {"ThumbsDown", ThumbsDown}, {"ThumbsUp", ThumbsUp}, {"Unrated", Unrated}};
    return words;
}

void LevelInfos::ColumnInfo::Describe(Members& members) {
    members.Field("m_NumCard", m_NumCard);
    members.Field("m_HasGoldCard", m_HasGoldCard);
}

void LevelInfos::Describe(Members& members) {
    members.Field("m_Index", m_Index);
    members.Field("m_GameMode", m_GameMode);
    members.Field("m_WinCondition", m_WinCondition);
    members.Field("m_Columns", m_Columns);
    members.Field("m_SisterCharactersFlag", m_SisterCharactersFlag);
    members.Field("m_NumStartingCard", m_NumStartingCard);
    members.Field("m_BonusCardPercentage", m_BonusCardPercentage);
    members.Field("m_ObstacleCardPercentage", m_ObstacleCardPercentage);
    members.Field("m_NumCardToLose", m_NumCardToLose);
    members.Field("m_PossibleGameboardObstaclesList", m_PossibleGameboardObstaclesList);
    members.Field("m_PossibleObstaclesList", m_PossibleObstaclesList);
    members.State("m_Tier", m_Tier);
    members.State("m_ChallengeName", m_ChallengeName);
    members.State("m_DifficultyLevel", m_DifficultyLevel);
    members.State("m_ScoreForStar", m_ScoreForStar);
    members.State("m_TimeForStar", m_TimeForStar);
    members.State("m_BestScore", m_BestScore);
    members.State("m_BestTime", m_BestTime);
    members.State("m_LevelCount", m_LevelCount);
    members.State("m_TotalCountFail", m_TotalCountFail);
    members.State("m_RateStatus", m_RateStatus);
    // The slots follow the order of StarFlag without None, as Find computes them. Deserialize uses
    // the same fixed slots, so a change to the order of the enumeration has to be made in all
    // three places.
    members.State("m_CompletionStar", m_Stars[0].m_IsUnlocked);
    members.State("m_TimeStar", m_Stars[1].m_IsUnlocked);
    members.State("m_ScoreStar", m_Stars[2].m_IsUnlocked);
}

std::string LevelInfos::GetName() const {
    return IsChallengeLevel() ? "Challenge" : "Level " + std::to_string(m_Index);
}

bool LevelInfos::IsLastLevel() const {
    return m_Index >= WorldInfos::LEVEL_PER_WORLD;
}

bool LevelInfos::IsNightLevel() const {
    constexpr int LAST_DAY_LEVEL = 10;
    // In a city, level 10 is the last by day and 11 the first by night. In airport mode the
    // level's number doesn't matter and the local time decides. The mode is taken from the level
    // manager, not from this level, so the answer for one level can change when the mode does.
    return LevelManager::Instance()->IsAirportMode() ? ServerTime::IsLocalTimeNight() : m_Index > LAST_DAY_LEVEL;
}

LevelInfos::Star* LevelInfos::Find(StarFlag star) {
    // None has no slot, hence the 1 taken off: CompletionStar is 1 and lies in slot 0, ScoreStar
    // is 3 and lies in slot 2.
    return star == StarFlag::None ? nullptr : &m_Stars.at(static_cast<std::size_t>(star) - 1);
}

const LevelInfos::Star* LevelInfos::Find(StarFlag star) const {
    // The cast only serves to share the lookup above, which changes nothing; the result is const
    // again for the caller.
    return const_cast<LevelInfos*>(this)->Find(star);
}

void LevelInfos::UnlockStar(StarFlag i_Star) {
    if (Star* star = Find(i_Star))
        star->m_IsUnlocked = true;
}

bool LevelInfos::IsStarUnlocked(StarFlag i_Star) const {
    const Star* star = Find(i_Star);
    return star && star->m_IsUnlocked;
}

int LevelInfos::GetCurrentStarAmount() const {
    return static_cast<int>(
        std::count_if(m_Stars.begin(), m_Stars.end(), [](const Star& s) { return s.m_IsUnlocked; }));
}

bool LevelInfos::HasAllStar() const {
    return GetCurrentStarAmount() == static_cast<int>(m_Stars.size());
}

void LevelInfos::SetStarJustUnlocked(StarFlag i_Star, bool i_JustUnlocked) {
    // Both marks go on and off together here. Later SetStarAnimDone takes away the pending one
    // alone, so a star whose animation was shown still counts as just unlocked until
    // ResetJustUnlockedStar.
    if (Star* star = Find(i_Star))
        star->m_IsJustUnlocked = star->m_IsAnimPending = i_JustUnlocked;
}

bool LevelInfos::HasStarJustUnlocked(StarFlag i_Star) const {
    const Star* star = Find(i_Star);
    return star && star->m_IsJustUnlocked;
}

bool LevelInfos::AnyJustUnlockedStar() const {
    return std::any_of(m_Stars.begin(), m_Stars.end(), [](const Star& star) { return star.m_IsJustUnlocked; });
}

bool LevelInfos::HasStarJustUnlockedAnim(StarFlag i_Star) const {
    const Star* star = Find(i_Star);
    return star && star->m_IsAnimPending;
}

bool LevelInfos::HasAnyStarJustUnlockedAnim() const {
    return std::any_of(m_Stars.begin(), m_Stars.end(), [](const Star& star) { return star.m_IsAnimPending; });
}

void LevelInfos::SetStarAnimDone(StarFlag i_Star) {
    if (Star* star = Find(i_Star))
        star->m_IsAnimPending = false;
}

void LevelInfos::ResetJustUnlockedStar() {
    for (Star& star : m_Stars)
        star.m_IsJustUnlocked = star.m_IsAnimPending = false;
}

// Score and time are kept apart, so the two bests can come from different games. NO_TIME is the
// largest int, so the first real time replaces it without a special case.
void LevelInfos::SetScoreTime(int i_Score, int i_Time) {
    m_BestScore = std::max(m_BestScore, i_Score);
    m_BestTime = std::min(m_BestTime, i_Time);
}

void LevelInfos::OnGameStarted() {
    m_LevelCount = ClampedSum(m_LevelCount, 1);
}

void LevelInfos::OnGameFailed() {
    m_TotalCountFail = ClampedSum(m_TotalCountFail, 1);
}

bool LevelInfos::IsSisterActive(SisterCharacterFlag i_Sister) const {
    // With a flag field of 5, sister 4 is active (5 & 4 is 4) and sister 2 is not (5 & 2 is 0).
    // For None the bit is 0 and the answer is true on any level.
    const int bit = static_cast<int>(i_Sister);
    return (m_SisterCharactersFlag & bit) == bit;
}

void LevelInfos::EnableSister(SisterCharacterFlag i_Sister) {
    m_SisterCharactersFlag |= static_cast<int>(i_Sister);
}

void LevelInfos::DisableSister(SisterCharacterFlag i_Sister) {
    // Clears that bit and leaves the others: 5 without sister 1 becomes 4.
    m_SisterCharactersFlag &= ~static_cast<int>(i_Sister);
}

void LevelInfos::AddResultAction(bool i_Win) const {
    using enum CharactersManager::CHARACTERS_ACTIONS;
    struct Closing {
        SisterCharacterFlag m_Sister;
        CharactersManager::CHARACTER m_Character;
        CharactersManager::CHARACTERS_ACTIONS m_Lose, m_Win;
    };
    constexpr Closing CLOSINGS[] = {
        {SisterCharacterFlag::SisterHouseCardStealer, CharactersManager::CHARACTER::Shelly, ShellyLose, ShellyWin},
        {SisterCharacterFlag::SisterNewCard, CharactersManager::CHARACTER::Selma, SelmaLose, SelmaWin},
        {SisterCharacterFlag::SisterObstacle, CharactersManager::CHARACTER::Sandra, SandraLose, SandraWin}};

    std::vector<const Closing*> possible;
    for (const Closing& closing : CLOSINGS)
        if (IsSisterActive(closing.m_Sister))
            possible.push_back(&closing);
    // One of the active sisters is drawn at random. Where none is active, the first row stands in,
    // so that a level without sisters gets a closing too.
    const Closing& closing =
        possible.empty() ? CLOSINGS[0] : *possible[Random::Looks().Int(0, static_cast<int>(possible.size()))];
    CharactersManager::Instance()->AddResultAction(closing.m_Character, i_Win ? closing.m_Win : closing.m_Lose);
}

bool LevelInfos::ShouldSave() const {
    // The values compared with are the ones that Reset puts back, so a level is not worth saving
    // right after a reset. Change the two together.
    return m_LevelCount > 0 || m_TotalCountFail > 0 || m_BestScore != 0 || m_BestTime != NO_TIME || IsAnyStarUnlocked();
}

// The rating is written as its number, which makes the order of RateStatus part of the save
// format: ThumbsDown is 0, ThumbsUp 1 and Unrated 2. The keys must stay the same as in
// Deserialize.
Json LevelInfos::Serialize() const {
    return Json::Object({{"BestScore", m_BestScore},
                         {"BestTime", m_BestTime},
                         {"CompletionStar", IsStarUnlocked(StarFlag::CompletionStar)},
                         {"TimeStar", IsStarUnlocked(StarFlag::TimeStar)},
                         {"ScoreStar", IsStarUnlocked(StarFlag::ScoreStar)},
                         {"LevelCount", m_LevelCount},
                         {"TotalCountFail", m_TotalCountFail},
                         {"RateStatus", static_cast<int>(m_RateStatus)}});
}

void LevelInfos::Deserialize(const Json& i_Json) {
    const SavedSection section(i_Json);
    section.Read("BestScore", m_BestScore);
    section.Read("BestTime", m_BestTime);
    section.Read("CompletionStar", m_Stars[0].m_IsUnlocked);
    section.Read("TimeStar", m_Stars[1].m_IsUnlocked);
    section.Read("ScoreStar", m_Stars[2].m_IsUnlocked);
    section.Read("LevelCount", m_LevelCount);
    section.Read("TotalCountFail", m_TotalCountFail);
    // The rating was saved as a number, so it is read through an int, which starts from the
    // present status.
    int rateStatus = static_cast<int>(m_RateStatus);
    section.Read("RateStatus", rateStatus);
    m_RateStatus = static_cast<RateStatus>(rateStatus);
}

// Overwrites without comparing, even where the own result is better. The counts, the rating and
// the marks for just unlocked stars stay as they were.
void LevelInfos::CopySavedData(const LevelInfos& i_Other) {
    m_BestScore = i_Other.m_BestScore;
    m_BestTime = i_Other.m_BestTime;
    for (std::size_t i = 0; i < m_Stars.size(); ++i)
        m_Stars[i].m_IsUnlocked = i_Other.m_Stars[i].m_IsUnlocked;
}

void LevelInfos::Reset() {
    m_BestScore = 0;
    m_BestTime = NO_TIME;
    m_LevelCount = 0;
    m_TotalCountFail = 0;
    m_RateStatus = RateStatus::Unrated;
    // Takes away all three marks of each star, so no animation stays pending for a star that is
    // gone.
    m_Stars = {};
}

}  // namespace voyage
