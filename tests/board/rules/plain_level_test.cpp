/*
 * Plays simplified levels on small sample boards and checks the rules for obstacles, house cards
 * and the end of a game. Start turns a plan into a level, Play draws until a given card fits and
 * then plays it, and PlayToTheEnd leaves the choices to the simulated player. Two helpers work on
 * the same level: ChooseNextCard names the card to play or DRAW, and CanHouseCardsHelp tells
 * whether further house cards could still bring a win.
 */
#include "game/board/rules/plain_level.h"

#include <gtest/gtest.h>

#include "game/board/rules/useful_cards.h"
#include "game/core/values/enum_utils.h"
#include "tests/board/rules/sample_boards.h"

namespace voyage {
namespace {

using enum ObstacleKind;

/// Levels whose house cards are neither kind nor special.
class PlainLevelTest : public testing::Test {
protected:
    PlainLevelTest() { Random::Seed(1); }

    // Takes the plan by value, so a test may pass *m_Plan itself to begin the same level again,
    // although the stored plan is replaced here.
    PlainLevel& Start(LevelPlan plan, int houseCards = 60) {
        TuningLevel level;
        level.m_HouseCard = houseCards;
        level.m_LevelPercentAdjusterEnabled = 0;
        plan.m_Tuning = {level, {}, {}};
        // One zone for deltas from -100 to 100, with equal weight for cards that fit and cards
        // that do not.
        TuningZone& zone = plan.m_Zones.emplace_back();
        zone.m_MinDelta = -100;
        zone.m_MaxDelta = 100;
        zone.m_ForceWeight = zone.m_AvoidWeight = 1;
        return m_Level.emplace(m_Plan.emplace(std::move(plan)), m_Dealer);
    }
    PlainLevel& Start(const std::vector<Laid>& obstacles) { return Start(LevelPlan(SampleBoard(2, obstacles))); }
    /// Draws until it fits.
    void Play(int card) {
        while (!m_Level->CanPlay(card)) {
            // Ends the search for a card that stays covered or finds no match. A failed ASSERT
            // leaves only this method; the test that called it goes on.
            ASSERT_GT(m_Level->HouseCards(), 0);
            m_Level->Draw();
        }
        m_Level->Play(card);
    }
    int Count(ObstacleKind kind) const {
        int count = 0;
        for (int card = 0; card < m_Level->CardCount(); ++card)
            count += m_Level->ObstacleOf(card) && m_Level->ObstacleOf(card)->Kind() == kind;
        return count;
    }

    Dealer m_Dealer;
    std::optional<LevelPlan> m_Plan;
    std::optional<PlainLevel> m_Level;
};

TEST_F(PlainLevelTest, ABigBoxCoversItsNeighboursUntilItOpens) {
    PlainLevel& level = Start({{0, Box, R"({"m_IsBigBox": true})"}});
    Play(1);
    // Card 7 lay under card 1, which is gone, but the box on card 0 reaches over it as well.
    EXPECT_FALSE(level.IsOpen(7));
    Play(0);
    EXPECT_TRUE(level.IsOpen(7));
    // The play has opened the box and not taken card 0 away.
    EXPECT_TRUE(level.IsOpen(0));
}

TEST_F(PlainLevelTest, ASpotlightHoldsBackAllOthersAndAStormLeavesThreeClouds) {
    PlainLevel& level = Start({{0, Spotlight}, {1, Storm}});
    EXPECT_FALSE(level.IsOpen(1));
    Play(0);
    Play(1);
    EXPECT_EQ(Count(Cloud), 3);
}

TEST_F(PlainLevelTest, KeysReachOnlyWhatLiesOpenAndWaitsForThem) {
    const std::string green = R"({"m_Serialized_StampColor": "Green"})";
    PlainLevel& level = Start({{0, Stamp}, {1, Passport}, {2, Passport, green}, {9, Passport}, {4, Flower}, {5, Vine}});
    for (; level.HouseCards() > 0; level.Draw())
        ASSERT_NE(ChooseNextCard(level), 0);  // the covered passport will need it
    Start(*m_Plan);
    Play(0);
    EXPECT_FALSE(level.ObstacleOf(1));
    // The stamp has opened the passport of its own colour. The green one and the one on card 9,
    // still covered by card 3, remain.
    EXPECT_EQ(Count(Passport), 2);
    Play(4);
    EXPECT_EQ(level.ObstacleOf(5)->KeysMissing(), 1);
}

TEST_F(PlainLevelTest, HouseCardsHelpAsLongAsEachObstacleCanStillGo) {
    const auto pieces = [](int count) { return R"({"m_NumBaggage": )" + std::to_string(count) + "}"; };
    // A baggage loses a piece when another card is played. With depth 1, card 0 has five others,
    // enough for 5 pieces but not for 6. A cloud adds one play, and a storm one for itself and
    // three for its clouds, 9 in all. With depth 2, ten cards remain besides card 0 and the one
    // beneath it. Of two baggages, the one with 4 pieces is emptied by four cards and then gives
    // the other its fifth play.
    const struct {
        std::vector<Laid> m_Obstacles;
        bool m_CanHelp;
        int m_Depth = 1;
        // Index of a gold card, or -1 for none. With one on the board the baggage need not go, so
        // 6 pieces do no harm.
        int m_Gold = -1;
    } cases[] = {{{{0, Baggage, pieces(5)}}, true},
                 {{{0, Baggage, pieces(6)}}, false},
                 {{{0, Baggage, pieces(6)}}, true, 1, 5},
                 {{{0, Baggage, pieces(6)}, {1, Cloud}}, true},
                 {{{0, Baggage, pieces(8)}, {1, Storm}}, true},
                 {{{0, Baggage, pieces(5)}, {1, Passport}}, false},
                 {{{0, Baggage, pieces(5)}, {1, Baggage, pieces(4)}}, true},
                 {{{0, Baggage, pieces(5)}, {1, Baggage, pieces(5)}}, false},
                 {{{0, Baggage, pieces(10)}}, true, 2},
                 {{{0, Baggage, pieces(11)}}, false, 2},
                 {{{0, Passport}}, false},
                 {{{0, Passport}, {1, Stamp}}, true},
                 {{{0, Passport}, {6, Stamp}}, false, 2},
                 {{{0, Passport}, {1, Passport, R"({"m_Serialized_StampColor": "Green"})"}, {2, Stamp}}, false},
                 {{{0, Vine, R"({"m_NumFlower": 2})"}, {1, Flower}, {2, Flower}}, true},
                 {{{0, Vine, R"({"m_NumFlower": 2})"}, {1, Flower}}, false}};
    for (const auto& [obstacles, canHelp, depth, gold] : cases) {
        SCOPED_TRACE(&obstacles - &cases[0].m_Obstacles);
        LevelCardInfos layout = SampleBoard(depth, obstacles);
        if (gold >= 0)
            layout.m_BoardCardsInfo[gold].m_IsGoldCard = true;
        EXPECT_EQ(CanHouseCardsHelp(Start(LevelPlan(layout))), canHelp);
    }
    PlainLevel& level = Start({{0, Baggage, pieces(10)}});
    Play(1);
    // Nine other cards are left for ten pieces, and the play already made does not help.
    EXPECT_FALSE(CanHouseCardsHelp(level));

    LevelPlan plan(SampleBoard(1, {}));
    plan.m_Objective.m_Streak = 6;
    Start(plan);
    EXPECT_TRUE(CanHouseCardsHelp(*m_Level));
    Play(0);
    m_Level->Draw();
    // Five cards are left, too few for a streak of 6 once the draw has emptied it.
    EXPECT_FALSE(CanHouseCardsHelp(*m_Level));
}

TEST_F(PlainLevelTest, HouseCardsComeTooLateForAClockThatGoesOffAtTheFirst) {
    for (const int turns : {1, 2}) {
        LevelPlan plan(SampleBoard(1, {{0, Clock, R"({"m_NumTurn": )" + std::to_string(turns) + "}"}}));
        for (LevelPlan::Card& card : plan.m_Cards)
            card.m_Face = {CardInfos::Symbol::Club, CardInfos::Type::Five};
        for (const bool fits : {false, true}) {
            // The first card of the stack is left to chance, so the level is started again until
            // card 0 fits or does not, as wanted.
            while (Start(plan).CanPlay(0) != fits) {
            }
            // A clock with one turn goes off at the next draw; only if its card can be played
            // right now is there a way out.
            EXPECT_EQ(CanHouseCardsHelp(*m_Level), fits || turns > 1);
        }
    }
}

TEST_F(PlainLevelTest, AClockCountsOnlyWhileItIsFree) {
    PlainLevel& level = Start({{6, Clock, R"({"m_NumTurn": 1})"}});
    // Card 0 still covers the clock, so this draw costs it no turn.
    level.Draw();
    Play(0);
    level.Draw();
    EXPECT_EQ(level.PlayToTheEnd(), PlainLevel::End::EXPLODED);
    EXPECT_GT(level.HouseCards(), 0);
}

TEST_F(PlainLevelTest, ThePlayerGoesForTheObjectiveAndLosesWithoutIt) {
    LevelPlan plan(SampleBoard(1, {}));
    for (int card = 0; card < 6; ++card)
        plan.m_Cards[card].m_Face = {card == 4 ? CardInfos::Symbol::Heart : CardInfos::Symbol::Club,
                                     CardInfos::Type::Five};
    plan.m_Objective.m_Targets.emplace_back().m_Symbol = "Heart";
    PlainLevel& level = Start(plan);
    while (!level.CanPlay(0))
        level.Draw();
    EXPECT_EQ(ChooseNextCard(level), 4);
    EXPECT_EQ(level.PlayToTheEnd(), PlainLevel::End::WON);

    plan.m_Objective.m_Targets[0].m_Symbol = "Spade";
    // No Spade lies on the board, so clearing it completely is not enough.
    EXPECT_EQ(Start(plan).PlayToTheEnd(), PlainLevel::End::TASK_MISSED);
    EXPECT_EQ(m_Level->GetTally().m_CardsLeft, 0);
}

TEST_F(PlainLevelTest, EveryKindCanBeCleared) {
    for (int number = 1; number < static_cast<int>(ObstacleKind::Count); ++number) {
        const ObstacleKind kind{number};
        // Vines and passports go only with their keys, of which one is laid free and one covered.
        const auto key = kind == Vine ? Flower : kind == Passport ? Stamp : None;
        int won = 0;
        for (int game = 0; game < 20; ++game)
            won += Start({{1, kind}, {2, key}, {10, key}}).PlayToTheEnd() == PlainLevel::End::WON;
        EXPECT_GT(won, 5) << EnumUtils::GetName(kind);
    }
}

TEST_F(PlainLevelTest, BoughtCardsFit) {
    PlainLevel& level = Start({});
    while (level.HouseCards() > 0)
        level.Draw();
    level.BuyCards(5);
    for (int bought = 0; bought < 5; ++bought) {
        level.Draw();
        EXPECT_NE(ChooseNextCard(level), DRAW);
    }
    EXPECT_EQ(level.HouseCards(), 0);
}

TEST_F(PlainLevelTest, SistersTakeTheirTurnsWhileTheyCan) {
    LevelInfos challenge;
    challenge.m_Columns.resize(2);
    challenge.m_Columns[0].m_NumCard = challenge.m_Columns[1].m_NumCard = 3;
    challenge.m_Columns[0].m_HasGoldCard = true;
    challenge.m_NumCardToLose = 4;
    challenge.m_PossibleObstaclesList = {Cloud};
    challenge.m_SisterCharactersFlag = 7;
    challenge.m_SisterStealCardUAC = 1;
    challenge.m_SisterObstacleUAC = 2;
    challenge.m_SisterNewCard = 3;
    PlainLevel& level = Start(LevelPlan(challenge), 41);
    for (int draws = 0; draws < 12; ++draws)
        level.Draw();
    // Of 41 house cards one lies on the stack and 12 are drawn, which leaves 28; the sisters have
    // taken six more. Six cards at the start and two new ones make 8, four to a column, which is
    // m_NumCardToLose.
    EXPECT_EQ(level.CardCount(), 8);        // both columns are full after six actions,
    EXPECT_EQ(level.HouseCards(), 28 - 6);  // and then nobody acts any more
    EXPECT_GT(Count(Cloud), 0);
}

}  // namespace
}  // namespace voyage
