/*
 * Checks how the LevelManager selects, numbers and starts levels, and that it refuses content in
 * which one city occurs twice. Selection and mode stay in the manager, so a test sets world, level
 * and airport mode before it asks for anything derived from them. Starting a level by number is
 * judged by the popup that opens, while the selection has to stay empty.
 */
#include <gmock/gmock.h>

#include "engine/base/fatal_error.h"
#include "game/core/windows/window_manager.h"
#include "game/map/preview/level_preview_popup.h"
#include "tests/engine/content/content_files.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

class LevelManagerTest : public LevelTest {
protected:
    /// World, level and "L" for landmarks.
    static std::string Write(const LevelPlace& place) {
        return std::to_string(place.m_World) + "." + std::to_string(place.m_Level) + (place.m_IsLandmark ? "L" : "");
    }
};

// The order of the bases matters: ContentFiles is built first, and GameTest is then given its
// folder.
struct OwnCitiesTest : ContentFiles, GameTest {
    OwnCitiesTest() : GameTest(Folder()) {}
};

TEST_F(OwnCitiesTest, NoGameStartsWithTwoTablesOfOneCity) {
    for (const char* name : {"08_Cairo (Copy).json", "08_Cairo.json"})
        Write("tuning/leveldata/" + std::string(name), R"({"m_Index": 8})");
    // Caught by hand because the reason matters too: it has to name both files, so that one can
    // tell which to remove.
    try {
        LevelManager::Instance();
        FAIL() << "what is won in one would be missing in the other";
    } catch (const FatalError& error) {
        EXPECT_THAT(error.m_Reason,
                    testing::AllOf(testing::HasSubstr("/08_Cairo (Copy).json"), testing::HasSubstr("/08_Cairo.json")));
    }
}

TEST_F(LevelManagerTest, SelectsWorldsThatExist) {
    // Numbers outside are moved to the nearest world, 1 or 18. A level outside is not moved: 41 is
    // kept below and yields no level, so callers have to expect null.
    for (const auto& [wanted, selected] : {std::pair(0, 1), {-5, 1}, {25, 18}, {7, 7}}) {
        m_Levels->SetSelectedWorld(wanted);
        EXPECT_EQ(m_Levels->SelectedWorld(), selected);
    }
    m_Levels->SelectWorldOnSelectorName("5 - HongKong");
    EXPECT_EQ(m_Levels->GetSelectedWorld(), &World(5));
    m_Levels->SetSelectedLevel(41);
    EXPECT_EQ(m_Levels->GetSelectedLevel(), nullptr);
}

TEST_F(LevelManagerTest, NumbersLevelsAndCitiesInARow) {
    m_Levels->SetSelectedWorld(2);
    m_Levels->SetSelectedLevel(3);
    // One city of 40 levels and 3 more make 43. Landmark levels start from 10000 and have 15 to a
    // city: 10000 + 15 + 3 is the 10018 below.
    EXPECT_EQ(m_Levels->CurrentLevelIndex(), 43);
    m_Levels->SetIsAirportMode(true);
    EXPECT_EQ(m_Levels->CurrentLevelIndex(), 10018);
    EXPECT_EQ(m_Levels->GetSemanticLevelName(), "Rio-Landmark");

    // Cities with landmarks take two entries of a list.
    World(1).m_IsAirportActive = true;
    World(2).m_IsAirportActive = false;
    // Paris takes entries 0 and 1, Rio just entry 2, and entry 3 is the city after it. An entry
    // beyond the list falls back to the first city.
    for (const auto& [entry, city] : {std::pair(0, 0), {1, 0}, {2, 1}, {3, 2}, {100, 0}})
        EXPECT_EQ(m_Levels->CalculateCityIndex(entry), city) << entry;
}

TEST_F(LevelManagerTest, PreviewsALevelByItsNumberAndSelectsNone) {
    struct Case {
        int m_Number;
        const char* m_Previewed;
    };
    const auto check = [&](std::initializer_list<Case> cases) {
        for (const Case& each : cases) {
            m_Levels->StartLevelFromIndex(each.m_Number);
            const auto* preview = WindowManager::Instance()->GetWindow<LevelPreviewPopup>();
            EXPECT_EQ(preview ? Write(preview->GetPlace()) : "", each.m_Previewed) << each.m_Number;
            // Level -1 stands for no selection.
            EXPECT_EQ(Write(m_Levels->Selected()), "1.-1") << each.m_Number;
            Frames(2);
            WindowManager::Instance()->RemoveAllWindows();
            // Lets the removed windows go, or the next case could find the popup of this one.
            Frames(60);
        }
    };
    Win(World(1), 1, 40);
    Win(World(2), 1, 6);
    m_Data.RefreshProgression();
    World(3).m_IsComingSoon = true;
    // A city takes 55 numbers, 40 levels and then 15 landmark levels. So 46 is landmark level 6 of
    // Paris, and 55 + 30 is level 30 of Rio, where six are won. What is not open yet leads back to
    // the first level that is still to be won; 0 opens nothing.
    check({
        {0, ""},
        {40, "1.40"},
        {41, "1.1L"},  // the first landmark level
        {45, "1.5L"},  // its whole row is open
        {46, "1.1L"},  // first the row below
        {55 + 5, "2.5"},
        {55 + 30, "2.7"},     // not reached yet
        {55 + 43, "2.7"},     // nor its landmark
        {2 * 55 + 3, "2.7"},  // of a closed city
    });
    Win(World(1), 1, 9, true);
    // Nine wins open the row with levels 10 to 12. Level 15 lies further up, so it leads back to
    // 10.
    check({{40 + 9, "1.9L"}, {40 + 12, "1.12L"}, {40 + 15, "1.10L"}});
}

TEST_F(LevelManagerTest, TellsHowFarTheLandmarksAre) {
    for (int number : {1, 2}) {
        World(number).m_IsAirportActive = true;
        Win(World(number), 1, 40);
    }
    World(3).m_IsAirportActive = false;
    Win(World(1), 1, 9, true);
    EXPECT_EQ(m_Levels->AllCurrentLandmarkHighestCompletedLevel(), "Paris:9 Rio:0");
    // Rows count down on the way up: 4 with nothing won, 2 after nine levels.
    EXPECT_EQ(m_Levels->AllCurrentLandmarkHighestRow(), "Paris:2 Rio:4");
}

}  // namespace
}  // namespace voyage
