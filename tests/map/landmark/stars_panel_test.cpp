/*
 * Checks the text and the width of the bar in the panel that counts the stars of a landmark.
 */
#include "game/map/landmark/stars_panel.h"

#include <cmath>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using StarsPanelTest = LevelTest;

TEST_F(StarsPanelTest, FillsWithTheStarsOfALandmark) {
    Win(World(2), 1, 9, true);
    auto& panel = *Instantiate(*Content::Template("StarsPanel")).Get<StarsPanel>();
    panel.Init(World(2));
    Frames(1);
    EXPECT_EQ(panel.Object().Find("m_StarsEarned")->Get<Text>()->GetText(), "9 of 45 stars");
    const auto width = [&] { return std::lround(panel.Object().Find("m_Fill")->LocalRect().width); };
    // The bar is 75 wide when empty and 260 when full. 9 of 45 stars are 0.2, and 75 + 0.2 * 185 =
    // 112.
    EXPECT_EQ(width(), 112);
    // Parts outside 0 to 1 are held at the ends: -1 gives 75 and 2 gives 260.
    for (const auto& [part, filled] : {std::pair(0, 75), {-1, 75}, {1, 260}, {2, 260}}) {
        panel.UpdateFill(static_cast<float>(part));
        EXPECT_EQ(width(), filled);
    }
}

}  // namespace
}  // namespace voyage
