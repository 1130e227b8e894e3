/*
 * Takes unlocked levels and a best score through a written save, a reset in memory and a read, so
 * the values found at the end must have come from the save.
 */
#include "game/player/progression_manager.h"

#include "game/storage/save_game_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using ProgressionManagerTest = GameTest;

TEST_F(ProgressionManagerTest, KeepsItsRecordInItsFile) {
    const auto progression = ProgressionManager::Instance();
    Frames(1);
    EXPECT_FALSE(progression->GetLevelInfo(0)->m_Lock);
    EXPECT_FALSE(progression->GetLevelInfo(30));
    // Level 5 is left out, so the highest level done is 4 although 6 is open: the count ends at
    // the first gap.
    for (const int level : {1, 2, 3, 4, 6})
        progression->GetLevelInfo(level)->m_Lock = false;
    progression->GetLevelInfo(4)->m_BestScore = 700;
    SaveGameManager::Instance()->WriteSaveGame("ProgressionManager");

    progression->ResetData();
    EXPECT_EQ(progression->GetHighestLevelDone(), 0);
    SaveGameManager::Instance()->ReadSaveGame("ProgressionManager");
    EXPECT_EQ(progression->GetHighestLevelDone(), 4);
    EXPECT_EQ(progression->GetLevelInfo(4)->m_BestScore, 700);
}

}  // namespace
}  // namespace voyage
