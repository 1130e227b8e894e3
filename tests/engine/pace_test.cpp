#include "engine/pace.h"

#include <cmath>
#include <utility>

#include <gtest/gtest.h>

namespace voyage {
namespace {

/// Of ten seconds with 60 frames each, in which something moves so often.
double PartAtRest(double interval) {
    Pace pace;
    int resting = 0, moves = -1;
    for (int frame = 0; frame < 600; ++frame) {
        const double now = 100 + frame / 60.0;
        const int count = static_cast<int>(std::floor(frame / 60.0 / interval));
        resting += pace.Rests(std::exchange(moves, count) != count, now);
    }
    return resting / 600.0;
}

TEST(PaceTest, RestsBetweenTheSecondsOfACountdownButNotWhileThingsMove) {
    EXPECT_GT(PartAtRest(1), 0.9);
    EXPECT_LT(PartAtRest(0.5), 0.1);
    EXPECT_EQ(PartAtRest(1 / 60.0), 0);
}

}  // namespace
}  // namespace voyage
