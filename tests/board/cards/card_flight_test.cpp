/*
 * Checks the path and the turning of a card in flight, without a scene or a board. The first test
 * advances an arc to its end, the second compares the angles chosen by TurnTo and Spin with
 * tables.
 */
#include "game/board/cards/card_flight.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(CardFlight, RisesAndComesDownAtItsTarget) {
    CardFlight flight = CardFlight::Arc({-2, 1, -1}, {1, 0.8f, -1}, 0.25f);
    EXPECT_EQ(flight.Position(), Vector3(-2, 1, -1));
    EXPECT_TRUE(flight.Advance(0.1f));
    EXPECT_GT(flight.Position().y, 1.4f);
    // A step far beyond the 0.25 s ends the flight on its target and not past it.
    EXPECT_FALSE(flight.Advance(1));
    EXPECT_NEAR(flight.Position().x, 1, 1e-4);
    EXPECT_NEAR(flight.Position().y, 0.8f, 1e-4);
}

TEST(CardFlight, TurnsTheShortWayOrOverAndOver) {
    struct Case {
        float m_From, m_To, m_Turn;
    };
    // From 352 to 3 the difference is -349, and a whole turn more makes it 11.
    for (const auto& [from, to, turn] : {Case{352, 3, 11}, Case{3, 352, -11}, Case{-30, 30, 60}, Case{0, 0, 0}}) {
        CardFlight flight;
        flight.TurnTo(from, to);
        EXPECT_FLOAT_EQ(flight.m_ToRotate, turn) << from << " to " << to;
    }
    struct Throw {
        float m_Sideways, m_From, m_To, m_Turn;
    };
    // A throw to the left turns forwards, one to the right backwards, by more than one turn and at
    // most two. From 30 to 0 that is -30 + 720 = 690 or -30 - 360 = -390.
    for (const auto& [x, from, to, turn] : {Throw{-5, 0, 0, 720}, Throw{-1, 30, 0, 690}, Throw{5, 0, 0, -720},
                                            Throw{1, 30, 0, -390}, Throw{-1, 0, 10, 370}, Throw{1, 0, 10, -710}}) {
        CardFlight flight = CardFlight::Arc({0, 0, 0}, {x, 0, 0}, 0.25f);
        flight.Spin(from, to);
        EXPECT_FLOAT_EQ(flight.m_ToRotate, turn) << x << " sideways, from " << from;
    }
}

}  // namespace
}  // namespace voyage
