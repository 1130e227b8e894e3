#pragma once

#include <vector>

#include "game/player/level_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {

/// A new player with the game's real worlds.
class LevelTest : public GameTest {
protected:
    LevelTest() { m_Data.Reset(); }

    WorldInfos& World(int number) { return m_Data.m_WorldInfos.at(number - 1); }
    /// Wins levels, from the first to the last number.
    static void Win(WorldInfos& world, int first, int last, bool isAirport = false) {
        for (int number = first; number <= last; ++number)
            world.FindLevel(number, isAirport)->UnlockStar(LevelInfos::StarFlag::CompletionStar);
    }

    Ref<LevelManager> m_Levels = LevelManager::Instance();
    LevelData& m_Data = m_Levels->m_LevelData;
};

}  // namespace voyage
