/*
 * Turns challenge records into objectives and plays cards into them one at a time. A record
 * carries either cards to be played in order or the length of a streak, and Create builds the
 * objective from it. PlayCard reports true at the play that completes the objective, while
 * Progress, DrawCard and Undo show what happens on the way.
 */
#include <gtest/gtest.h>

#include "game/board/rules/objectives/level_challenge_base.h"
#include "game/liveops/tuning/airport_challenge.h"

namespace voyage {
namespace {

using enum CardInfos::Symbol;
using Rank = CardInfos::Type;

struct Wanted {
    const char *m_Symbol, *m_Type = "", *m_Color = "";
};

std::unique_ptr<LevelChallengeBase> Cards(const std::vector<Wanted>& targets) {
    AirportChallenge record;
    for (const Wanted& wanted : targets) {
        AirportChallengeCardData& target = record.m_Targets.emplace_back();
        target.m_Symbol = wanted.m_Symbol;
        target.m_Type = wanted.m_Type;
        target.m_Color = wanted.m_Color;
    }
    return LevelChallengeBase::Create(&record);
}

TEST(ObjectivesTest, WhichCardMeetsATarget) {
    const struct {
        Wanted m_Target;
        // The obstacle cleared decides what counts. Without one, or with a clock, the card itself
        // does. A stamp brings only its rank, so a Two of hearts meets a Two of clubs. Color and
        // Suit bring their suits and leave the rank out, while clouds, baggage and vines bring
        // nothing.
        PlayedCard m_Card;
        bool m_IsMet;
    } CASES[] = {
        {{"", "Queen"}, {{Club, Rank::Queen}}, true},
        {{"", "Queen", "Red"}, {{Club, Rank::Queen}}, false},
        {{"", "", "red"}, {{Spade, Rank::Joker}}, true},
        {{"Heart", "", "Black"}, {{Heart, Rank::Two}}, true},
        {{"Hart"}, {{Heart, Rank::Two}}, false},
        {{"Heart"}, {{Heart, Rank::Two}, ObstacleKind::Cloud}, false},
        {{"Heart"}, {{Heart, Rank::Two}, ObstacleKind::Clock}, true},
        {{"Heart"}, {{Heart, Rank::Two}, ObstacleKind::Stamp}, false},
        {{"Club", "Two"}, {{Heart, Rank::Two}, ObstacleKind::Stamp}, true},
        {{"", "", "Red"}, {{}, ObstacleKind::Color, CardSets::RED}, true},
        {{"", "", "Black"}, {{}, ObstacleKind::Color, CardSets::RED}, false},
        {{"Club", "King"}, {{}, ObstacleKind::Suit, CardSets::Only(Club)}, true},
        {{"", "", "Red"}, {{}, ObstacleKind::ChangingSuit, CardSets::Only(Club)}, false},
        {{"Spade"}, {{Spade, Rank::None}, ObstacleKind::Baggage}, false},
        {{"", "", "Red"}, {{}, ObstacleKind::Vine}, false},
    };
    // A single target completes the objective when met, so the result of PlayCard tells whether it
    // was.
    for (const auto& c : CASES)
        EXPECT_EQ(Cards({c.m_Target})->PlayCard(c.m_Card), c.m_IsMet) << "case " << &c - CASES;
}

TEST(ObjectivesTest, AWrongCardStartsTheRunAnewAndMayBeItsFirst) {
    const auto objective = Cards({{"Heart"}, {"Club"}});
    // The Diamond empties the run. The last Heart is wrong where a Club is wanted, yet it counts
    // as the first card of a new run, so progress is 1 and not 0.
    for (const auto& [suit, progress] : {std::pair(Heart, 1), {Diamond, 0}, {Heart, 1}, {Heart, 1}}) {
        EXPECT_FALSE(objective->PlayCard({{suit, Rank::Two}}));
        EXPECT_EQ(objective->Progress(), progress);
    }
    ASSERT_EQ(objective->GetPossibleTargets().size(), 1U);
    EXPECT_EQ(objective->GetPossibleTargets()[0].m_Symbol, Club);
    EXPECT_TRUE(objective->PlayCard({{Club, Rank::Two}}));
    // The completing play is reported once; a further Club brings no second true.
    EXPECT_FALSE(objective->PlayCard({{Club, Rank::Two}}));
}

TEST(ObjectivesTest, ADrawEmptiesAStreakUntilItIsUndoneAndACloudLeavesIt) {
    AirportChallenge record;
    EXPECT_FALSE(LevelChallengeBase::Create(&record));
    record.m_Streak = 3;
    const auto objective = LevelChallengeBase::Create(&record);
    objective->PlayCard({});
    objective->PlayCard({});
    objective->DrawCard();
    EXPECT_EQ(objective->Progress(), 0);
    objective->Undo();
    // The undo has brought the streak back to 2. The cloud neither adds to it nor empties it, so
    // the next play makes 3.
    EXPECT_FALSE(objective->PlayCard({{}, ObstacleKind::Cloud}));
    EXPECT_TRUE(objective->PlayCard({}));
    // An objective once met stays so after an undo.
    objective->Undo();
    EXPECT_TRUE(objective->IsComplete());
}

}  // namespace
}  // namespace voyage
