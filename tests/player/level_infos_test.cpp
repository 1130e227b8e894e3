/*
 * Checks what a single level knows: its best results, the stars that wait to be shown, whether it
 * is played at night and which character reacts to its result. Most of this needs just a
 * LevelInfos made on the spot. Night is asked of levels in a real world, because it depends on the
 * number of the level, on the mode of the shared LevelManager and on the local hour.
 */
#include <set>
#include <tuple>

#include "game/board/characters/characters_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

class LevelInfosTest : public LevelTest {};

TEST_F(LevelInfosTest, KeepsTheBestScoreAndTime) {
    LevelInfos level;
    EXPECT_FALSE(level.ShouldSave());
    level.SetScoreTime(100, 90);
    // Worse in both respects: more points and fewer seconds are better, so 100 and 90 stay.
    level.SetScoreTime(80, 120);
    EXPECT_EQ(level.m_BestScore, 100);
    EXPECT_EQ(level.m_BestTime, 90);
    EXPECT_TRUE(level.ShouldSave());
}

TEST_F(LevelInfosTest, WonStarsWaitForTheMap) {
    LevelInfos level;
    level.SetStarJustUnlocked(StarFlag::TimeStar, true);
    level.SetStarJustUnlocked(StarFlag::ScoreStar, true);
    // The mark for the animation is kept apart from the star itself, which stays locked. Each star
    // has its own mark, so clearing one below leaves the other.
    EXPECT_TRUE(level.HasStarJustUnlockedAnim(StarFlag::TimeStar));
    EXPECT_FALSE(level.IsStarUnlocked(StarFlag::TimeStar));
    level.SetStarJustUnlocked(StarFlag::TimeStar, false);
    EXPECT_FALSE(level.HasStarJustUnlockedAnim(StarFlag::TimeStar));
    EXPECT_TRUE(level.AnyJustUnlockedStar());
    level.ResetJustUnlockedStar();
    EXPECT_FALSE(level.AnyJustUnlockedStar() || level.HasAnyStarJustUnlockedAnim());
}

TEST_F(LevelInfosTest, Night) {
    const auto isNight = [&](int number) { return World(1).FindLevel(number, false)->IsNightLevel(); };
    EXPECT_FALSE(isNight(10));
    EXPECT_TRUE(isNight(11));
    m_Levels->SetIsAirportMode(true);
    // In airport mode the hour decides instead of the level number: night lasts from 19:00 up to
    // and including 5:59.
    for (const auto& [hour, minute, expected] :
         {std::tuple(19, 0, true), {5, 59, true}, {18, 59, false}, {6, 0, false}}) {
        // The clock is held in UTC but night goes by local time; without the conversion the result
        // would depend on the time zone of the computer.
        DeviceClock::Hold(DateTime(2017, 3, 12, hour, minute, 0, DateKind::LOCAL).ToUtc());
        EXPECT_EQ(isNight(11), expected) << hour << ":" << minute;
    }
}

TEST_F(LevelInfosTest, OneOfTheSistersClosesAChallenge) {
    using enum CharactersManager::CHARACTERS_ACTIONS;
    LevelInfos level;
    const auto characters = CharactersManager::Instance();
    const auto close = [&](bool win) {
        // Clears the queues, so that a reaction from an earlier round is not taken for one of this
        // round.
        characters->ResetAllCharacters();
        level.AddResultAction(win);
        Frames(1);
    };
    close(false);
    EXPECT_TRUE(characters->IsActionInQueues(ShellyLose));  // without any sister too
    close(true);
    EXPECT_TRUE(characters->IsActionInQueues(ShellyWin));
    level.EnableSister(LevelInfos::SisterCharacterFlag::SisterNewCard);
    close(false);
    EXPECT_TRUE(characters->IsActionInQueues(SelmaLose));
    level.EnableSister(LevelInfos::SisterCharacterFlag::SisterObstacle);
    std::set<CharactersManager::CHARACTERS_ACTIONS> seen;
    // With both sisters enabled one is picked at random. If the choice is even, the chance that 50
    // rounds show just one of them is 1 in 2 to the power of 49. Shelly must not turn up any more.
    for (int i = 0; i < 50; ++i) {
        close(true);
        for (const auto action : {ShellyWin, SelmaWin, SandraWin})
            if (characters->IsActionInQueues(action))
                seen.insert(action);
    }
    EXPECT_EQ(seen, (std::set{SelmaWin, SandraWin}));
}

}  // namespace
}  // namespace voyage
