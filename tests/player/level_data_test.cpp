#include "game/player/level_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class LevelDataTest : public GameTest {
protected:
    Ref<LevelManager> m_Levels = LevelManager::Instance();
    std::vector<WorldInfos>& m_Worlds = m_Levels->m_LevelData.m_WorldInfos;
};

TEST_F(LevelDataTest, EighteenWorldsAreThere) {
    ASSERT_EQ(m_Worlds.size(), 18u);
}

}  // namespace
}  // namespace voyage
