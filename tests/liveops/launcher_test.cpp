/*
 * Starts the game through its launcher scene and checks the state it leaves behind: variables can
 * be read, the balance has reached the levels, and the managers have written their saves. Both
 * tests load the scene and run five frames before they look.
 */
#include <filesystem>
#include <set>

#include "engine/scene/scenes.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/player/level_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using LauncherTest = GameTest;

TEST_F(LauncherTest, PutsVariablesAndBalanceInForce) {
    Scenes::Load("ApplicationLauncher");
    Frames(5);
    const auto manager = LeanplumManager::Instance();
    EXPECT_TRUE(manager->IsLeanPlumConnected());
    EXPECT_FALSE(manager->IsDownloadInProgress());
    EXPECT_TRUE(manager->GetLeanplumCodeValue<bool>("Engagement.Prize Wheel.Enabled"));
    EXPECT_EQ(manager->m_EngagementLayout.size(), 3u);

    const LevelInfos& first = LevelManager::Instance()->GetWorld(1)->GetLevelInfos(false).front();
    // The cost is looked up by the level's own tier, so this needs both the level tuning and the
    // cost table in place.
    EXPECT_EQ(manager->GetTuningCost(first.m_Tier).m_Play, 1000);
    EXPECT_GT(first.m_ScoreForStar, 0);
    EXPECT_EQ(manager->GetLevelVersion(), "Default_ParisNormalLevelsTuning");
}

TEST_F(LauncherTest, EveryManagerHasItsFile) {
    Scenes::Load("ApplicationLauncher");
    Frames(5);
    std::set<std::string> files;
    for (const auto& file : std::filesystem::directory_iterator(m_Engine->GetOptions().m_Data / "savegame"))
        files.insert(file.path().filename());
    // The comparison is exact, so a manager that gains or loses a save file must be entered here.
    // A set is used because a directory is listed in no fixed order.
    EXPECT_EQ(files, (std::set<std::string>{"AchievementManager.svg", "AdRelayManager.svg", "KochavaManager.svg",
                                            "LeanplumManager.svg", "LoginManager.svg", "MissionManager.svg",
                                            "OptionsManager.svg", "ProgressionManager.svg", "ResourcesManager.svg"}));
}

}  // namespace
}  // namespace voyage
