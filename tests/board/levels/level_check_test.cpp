#include "game/board/levels/level_check.h"

#include <gmock/gmock.h>

#include "engine/content/content_folder.h"
#include "engine/data/json.h"
#include "game/board/levels/level_trial.h"
#include "game/liveops/leanplum_manager.h"
#include "tests/core/game_fixture.h"
#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

class LevelCheckTest : public GameTest {
protected:
    LevelCheckTest() {
        LeanplumManager::Instance();
        Frames(3);
    }
    ContentFolder m_Content{"content"};
};

TEST_F(LevelCheckTest, ContentIsWithoutFault) {
    EXPECT_THAT(CheckLevels(m_Content), testing::IsEmpty());
}

TEST_F(LevelCheckTest, FindsLevelsThatNobodyCanClear) {
    const ContentFiles files;
    std::string cards;
    for (int i = 0; i < 100; ++i)
        cards += std::string(i ? "," : "") +
                 R"({"m_Serialized_Symbol": "Random", "m_Serialized_Type": "Random", "m_Layer": )" + std::to_string(i) +
                 "}";
    files.Write("levels/World_1_Level_1.json", "{\"m_BoardCardsInfo\": [" + cards + "]}");
    files.Write("levels/World_1_Level_2.json", "{}");
    const auto problems = CheckLevels(ContentFolder(files.Folder()));
    ASSERT_EQ(problems.size(), 40);
    EXPECT_THAT(problems[0], testing::HasSubstr("cleared in none"));
    EXPECT_THAT(problems[1], testing::HasSubstr("no card"));
    EXPECT_THAT(problems[2], testing::HasSubstr("World_1_Level_3.json is missing"));
}

/// What the pile of each level was chosen for.
TEST_F(LevelCheckTest, ParisIsAsHardAsPlanned) {
    const auto plan = Json::Parse(m_Content.Read("tuning/source/fitted.json").value());
    for (int level = 1; level <= 40; ++level) {
        std::vector<std::string> problems;
        const std::string name = LevelCardInfos::GetName(1, level, false);
        const LevelTrial trial(1, level, false,
                               LevelCardInfos::Read(m_Content.Read("levels/" + name + ".json").value(), problems));
        EXPECT_NEAR(trial.GetClearRate(500), (*plan)["1." + std::to_string(level)]["rate"].AsFloat(), 0.12f) << name;
    }
}

TEST_F(LevelCheckTest, TheSameSeedDealsTheSameGames) {
    std::vector<std::string> problems;
    const LevelTrial trial(1, 40, false,
                           LevelCardInfos::Read(m_Content.Read("levels/World_1_Level_40.json").value(), problems));
    const auto play = [&](int seed) {
        Random::Seed(seed);
        return std::pair(trial.GetClearRate(100), Random::Rules().Float());
    };
    EXPECT_EQ(play(1), play(1));
    EXPECT_NE(play(1), play(2));
}

}  // namespace
}  // namespace voyage
