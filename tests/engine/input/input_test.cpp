/*
 * Feeds a whole tap into Input at once and checks that Step spreads it over frames, so that press
 * and release do not fall into the same one.
 */
#include "engine/input/input.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(Input, QuickTapTakesTwoFrames) {
    Input input;
    input.Move({1, 0});
    input.Press({2, 0});
    input.Type("a");
    input.Release({3, 0});
    input.Move({9, 0});

    input.Step();
    EXPECT_TRUE(input.WasPressed() && input.IsDown() && !input.WasReleased());
    EXPECT_EQ(input.Pointer(), Vector2(2, 0));

    input.Step();
    EXPECT_TRUE(input.WasReleased() && !input.IsDown() && !input.WasPressed());
    EXPECT_EQ(input.Pointer(), Vector2(3, 0));  // where it was let go, not where it went then
    // Typed between press and release, it is heard in the second step and gone with the third.
    EXPECT_EQ(input.TypedText(), "a");

    input.Step();
    EXPECT_FALSE(input.WasReleased());
    EXPECT_EQ(input.Pointer(), Vector2(9, 0));
    EXPECT_EQ(input.TypedText(), "");
}

}  // namespace
}  // namespace voyage
