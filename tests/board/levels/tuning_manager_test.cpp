/*
 * Tries the choice of card kinds on small tuning records made by hand, then asks the shared
 * manager about the game's real tables. Chance is handled in two ways: Count draws a thousand
 * cards and the shares are compared within a margin, while sets collect the outcomes of a hundred
 * runs. LevelTuning takes its record, game settings and attempts in the constructor, so a new one
 * is built for each combination.
 */
#include "game/board/levels/tuning_manager.h"

#include <set>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/rules/special_cards.h"
#include "game/board/table/game_board_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

/// How many of a thousand cards are of each kind.
template <class Choose>
std::map<CardType, int> Count(const Choose& choose) {
    std::map<CardType, int> counts;
    for (int i = 0; i < 1000; ++i)
        ++counts[choose()];
    return counts;
}

TEST(LevelTuningTest, ZonesBetweenTheirBorders) {
    std::vector<TuningZone> zones(2);
    zones[0].m_MinDelta = -5, zones[0].m_MaxDelta = 2, zones[0].m_ForceWeight = 1;
    zones[1].m_MinDelta = 2, zones[1].m_MaxDelta = 4, zones[1].m_SpecialWeight = 1;
    TuningLevel record;
    record.m_LevelCardOffset = 1;
    const LevelTuning level(record, {}, {});
    const auto choose = [&](int boardCards, bool canBeSpecial) {
        // The results fit a delta of the first number less the third less the offset. 13 gives 13
        // - 10 - 1 = 2, the border of both zones, where the first wins; 15 gives 4, still inside
        // the second; 16 gives 5, outside both.
        return Count([&] { return level.ChooseForHouse({boardCards, 20, 10}, zones, canBeSpecial, Random::Rules()); });
    };
    EXPECT_EQ(choose(13, true)[CardType::ForceMatch], 1000) << "the first of two";
    EXPECT_EQ(choose(15, true)[CardType::Special], 1000);
    // The second zone was given a weight for special cards alone. Where these are not allowed, a
    // fitting card takes their place.
    EXPECT_EQ(choose(15, false)[CardType::ForceMatch], 1000);
    const auto outside = choose(16, true);
    EXPECT_NEAR(outside.at(CardType::ForceMatch), 495, 60);
    EXPECT_NEAR(outside.at(CardType::AvoidMatch), 495, 60);
}

TEST(LevelTuningTest, HelpGrowsWithTheLagOfTheBoard) {
    TuningLevel record;
    record.m_HouseCard = 20;
    record.m_LevelCardOffset = 0;
    const LevelTuning level(record, {}, {});
    const auto fitting = [&](const LevelProgress& progress, bool isPlaying) {
        return Count([&] { return level.ChooseForBoard(progress, isPlaying, Random::Rules()); })[CardType::ForceMatch];
    };
    EXPECT_EQ(fitting({10, 20, 15}, true), 0);
    // Board 15 against 5 is a lag of 10 in 20, so about half the cards fit. With 10 against 15 the
    // board is ahead and gets no help.
    EXPECT_NEAR(fitting({15, 20, 5}, true), 500, 60);
    EXPECT_EQ(fitting({15, 20, 5}, false), 0) << "while the board is dealt";

    record.m_LevelPercentAdjusterEnabled = 1;
    const LevelTuning adjusted(record, {}, {});
    const auto house = Count([&] { return adjusted.ChooseForHouse({15, 20, 5}, {}, true, Random::Rules()); });
    EXPECT_NEAR(house.at(CardType::ForceMatch), 990, 20);
}

TEST(LevelTuningTest, WhoTriesAgainGetsHelp) {
    TuningGame game;
    game.m_ATWLevelCardInflation = 2;
    game.m_StartingRandomOffsetTrigger = 100;
    const auto offset = [&](int attempts, bool hasWon, const char* amount) {
        TuningLevel record;
        record.m_LevelCardOffset = 5;
        record.m_TargetATW = 1;
        game.m_RandomOffsetTriggerAmount = amount;
        LevelTuning level(record, game, {attempts, 1, hasWon});
        // Must run before the offset is read. It returns true just for the first attempt at a
        // level already won, the case in which the random amount counts.
        EXPECT_EQ(level.InitLevelCardOffset(Random::Rules()), attempts == 1 && hasWon);
        return level.LevelCardOffset();
    };
    // Each attempt before a win takes the inflation of 2 off the offset of 5: 5 - 2 * 1 = 3 and 5
    // - 2 * 3 = -1. After a win the first attempt takes nothing off, so the second gives 3.
    EXPECT_EQ(offset(1, false, "1,5"), 3);
    EXPECT_EQ(offset(3, false, "1,5"), -1);
    EXPECT_EQ(offset(2, true, "1,5"), 3);
    std::set<int> byChance;
    for (int i = 0; i < 100; ++i)
        byChance.insert(offset(1, true, "3"));
    // The offset of 5 has grown by 3, 4 or 5.
    EXPECT_EQ(byChance, (std::set{8, 9, 10}));
    game.m_ATWTargetCardOffsetReduction = true;
    EXPECT_EQ(offset(3, false, "1,5"), 0);
}

TEST(SpecialCardsTest, OnlyWhatThePlayerHasAndWhatLiesOpen) {
    SpecialCards cards{.m_Weights = {}};
    cards.m_Weights.m_FlyBy = 1;
    // A weight is not enough: without a fly-by in the player's hands the choice falls back to a
    // colour clearing card.
    EXPECT_EQ(cards.GetRandomSpecialVariable(Random::Rules()), SpecialType::ColorClear);
    cards.m_HasFlyBy = true;
    EXPECT_EQ(cards.GetRandomSpecialVariable(Random::Rules()), SpecialType::FlyBy);

    cards.m_HasFlyBy = false;
    const Table red{{{CardInfos::Type::Five, CardInfos::Symbol::Heart, true, {}}}};
    // Only a heart lies open, so black must not come up. Were the colour a coin toss, 20 reds in a
    // row would turn up once in about a million runs.
    for (int i = 0; i < 20; ++i) {
        CardFace card;
        cards.Make(card, red, Random::Rules());
        EXPECT_EQ(card.m_Special, CardInfos::Special::ColorClearRed);
    }
}

class TuningManagerTest : public GameTest {
protected:
    TuningManagerTest() {
        LeanplumManager::Instance();
        Frames(3);
    }
    int CountForcedExtraCards() {
        // Each count has to start from a refreshed pool, not from what the last one left.
        m_Tuning->RefreshExtraMatchPool();
        int forced = 0;
        for (int i = 0; i < 5; ++i)
            forced += m_Tuning->GetCardType(CardGroup::HouseCardExtra, true) == CardType::ForceMatch;
        return forced;
    }
    Ref<TuningManager> m_Tuning = TuningManager::Instance();
};

TEST_F(TuningManagerTest, BoughtCardsFitAsManyAsAreLeft) {
    // Three entries of one and the same card will do, as only their number matters here.
    GameBoardManager::Instance()->m_CardsOnBoard.resize(3, Instantiate(*Content::Template("Card")).Get<Card>());
    EXPECT_EQ(CountForcedExtraCards(), 3);

    // After so many extra moves the number of fitting cards no longer follows the three on the
    // board, but falls anywhere from 1 to 5.
    Player().m_ExtraMoveEverUsed = 6;
    std::set<int> byChance;
    for (int i = 0; i < 100; ++i)
        byChance.insert(CountForcedExtraCards());
    EXPECT_EQ(byChance, (std::set{1, 2, 3, 4, 5}));
}

TEST_F(TuningManagerTest, TablesOfTheBalance) {
    EXPECT_EQ(m_Tuning->GetLevelTuning(1, 1, false).m_Name, "Good Morning");
    EXPECT_EQ(m_Tuning->GetLevelTuning(99, 1, false).m_HouseCard, 20);
    EXPECT_EQ(m_Tuning->Zones().size(), 4);
    EXPECT_FLOAT_EQ(m_Tuning->GetSpecialTuningForGroup(PlayerGroup::Group1).m_FlyBy, 0.4f);
}

}  // namespace
}  // namespace voyage
