/*
 * Runs the level check over the game's own content, then over a folder of broken layouts to see
 * that each fault is named in its exact words. Two more tests play levels in trial: one compares
 * the clear rates with the plan, the other shows that a seed fixes the outcome. The fixture brings
 * up a manager and lets three frames pass before a test starts, and its content folder supplies
 * layouts and plans.
 */
#include "game/board/levels/level_check.h"

#include <gmock/gmock.h>

#include "engine/content/content_folder.h"
#include "engine/data/json.h"
#include "game/board/levels/level_trial.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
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

/// One card for each of these members, each on the one before, at x = 0, step, 2 * step ...
std::string Layout(float step, const std::vector<std::string>& members) {
    std::string cards;
    // A member string stands right before m_CardPos, so it must be empty or end in a comma.
    // Layout(0.1f, {"", cloud}) lays a bare card at x = 0 on layer 0 and a clouded one at x = 0.1
    // on layer 1.
    for (int i = 0; i < std::ssize(members); ++i)
        cards += std::string(i ? "," : "") + R"({"m_Serialized_Symbol": "Random", "m_Serialized_Type": "Random", )" +
                 members[i] + R"("m_CardPos": {"x": )" + std::to_string(static_cast<float>(i) * step) +
                 R"(, "y": 0}, "m_Layer": )" + std::to_string(i) + "}";
    return "{\"m_BoardCardsInfo\": [" + cards + "]}";
}

TEST_F(LevelCheckTest, NamesWhatIsWrongWithALayout) {
    const std::string cloud = R"("m_Serialized_Obstacle": "Cloud", )", gold = R"("m_IsGoldCard": true, )";
    const struct {
        // The steps differ so that no layout repeats another by accident. Only levels 4 and 5 of
        // world 1 use 0.1 and -0.1 again, to be found as copy and mirror image of level 3, whose
        // cloud makes no difference there.
        std::string m_Level, m_Layout, m_Problem;
    } cases[] = {
        {"1_Level_1", Layout(0, std::vector<std::string>(300)), "cleared in none of 300 games"},
        {"1_Level_2", "{}", "no card lies on the board"},
        {"1_Level_3", Layout(0.1f, {"", cloud}), "has Cloud 1, the plan says no obstacles"},
        {"1_Level_4", Layout(0.1f, {"", ""}), "is the same as levels/World_1_Level_3.json"},
        {"1_Level_5", Layout(-0.1f, {"", ""}), "is the mirror image of levels/World_1_Level_3.json"},
        {"1_Level_6", Layout(0.2f, {gold, ""}), "has 1 gold cards, and is not won with gold"},
        {"3_Level_4", Layout(0.3f, {cloud, cloud, ""}), "no Cloud is free at the start, where its lesson looks for it"},
        {"2_Level_18", Layout(0.4f, {"", ""}), "has 0 gold cards, and is won with gold"},
        {"5_Level_35", Layout(0.5f, {"", ""}), "has no obstacles, the plan says Passport 2, Stamp 2"},
    };
    const ContentFiles files;
    const std::string plan = "levels/source/obstacles.json";
    files.Write(plan, m_Content.Read(plan).value());
    std::vector<std::string> expected;
    for (const auto& [level, layout, problem] : cases) {
        files.Write("levels/World_" + level + ".json", layout);
        expected.push_back("levels/World_" + level + ".json: " + problem);
    }
    auto problems = CheckLevels(ContentFolder(files.Folder()));
    EXPECT_THAT(problems, testing::Contains("levels/World_1_Level_7.json is missing"));
    EXPECT_THAT(problems, testing::Contains("the obstacle Cloud lacks objects/FX_ObstacleCloud.xml"));
    // The folder holds just the nine layouts and the plan, so the check also reports the levels
    // and effects it cannot find. Two such reports are tested above; without them the nine
    // expected lines must remain, in whatever order.
    std::erase_if(problems, [](const std::string& p) { return p.ends_with(" is missing") || p.ends_with(".xml"); });
    EXPECT_THAT(problems, testing::UnorderedElementsAreArray(expected));
}

TEST_F(LevelCheckTest, NamesAChallengeWithMoreColumnsThanPlaces) {
    // Here at(1) is World 2, as the expected message shows. Seven columns are one more than the
    // table has places for.
    LevelManager::Instance()->m_LevelData.m_WorldInfos.at(1).FindLevel(13, false)->m_Columns.resize(7);
    EXPECT_THAT(CheckLevels(m_Content),
                testing::ElementsAre("challenge World_2_Level_13: has 7 columns, the table has places for 6"));
}

/// What the pile of each level was chosen for.
TEST_F(LevelCheckTest, ParisIsAsHardAsPlanned) {
    const auto plan = Json::Parse(m_Content.Read("tuning/source/fitted/paris.json").value());
    for (int level = 1; level <= 40; ++level) {
        std::vector<std::string> problems;
        const std::string name = LevelCardInfos::GetName(1, level, false);
        const LevelTrial trial(1, level, false,
                               LevelCardInfos::Read(m_Content.Read("levels/" + name + ".json").value(), problems));
        // The plan holds percentages and the trial gives a fraction, hence the factor 100. A
        // planned rate of 60 accepts 48 to 72.
        EXPECT_NEAR(100 * trial.GetClearRate(500), (*plan)[std::to_string(level)]["rate"].AsFloat(), 12) << name;
    }
}

TEST_F(LevelCheckTest, TheSameSeedDealsTheSameGames) {
    std::vector<std::string> problems;
    const LevelTrial trial(1, 40, false,
                           LevelCardInfos::Read(m_Content.Read("levels/World_1_Level_40.json").value(), problems));
    const auto play = [&](int seed) {
        Random::Seed(seed);
        // Two seeds can reach the same clear rate by chance. The number from the rules' stream
        // tells them apart all the same.
        return std::pair(trial.GetClearRate(100), Random::Rules().Float());
    };
    EXPECT_EQ(play(1), play(1));
    EXPECT_NE(play(1), play(2));
}

}  // namespace
}  // namespace voyage
