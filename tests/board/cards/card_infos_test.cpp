/*
 * Checks the card record itself, away from play: which ranks may lie on each other, how suits
 * count as black or red, what initialising and copying do to a record, and how whole layouts pass
 * through JSON. The first two tests need nothing but the record. The others run in the game
 * fixture, and two of them make a real card from its template, because a record can point to its
 * card and a layout is saved from cards as they lie in the scene.
 */
#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/levels/level_card_infos.h"
#include "game/core/values/enum_utils.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using Symbol = CardInfos::Symbol;
using enum CardInfos::Type;
using Special = CardInfos::Special;
using Color = CardInfos::Color;

// Each pair is asked in both orders, since the answer must not depend on which card lies below.
// Ranks form a ring: Ace fits both Two and King. A joker fits a Five and another joker but not
// None, and Random does not fit a Six.
TEST(CardInfosTest, RanksThatFit) {
    const std::tuple<CardInfos::Type, CardInfos::Type, bool> cases[] = {
        {Ace, Two, true},    {King, Ace, true},    {Queen, King, true},  {Ace, Ace, false},    {Seven, Seven, false},
        {Joker, Five, true}, {Joker, Joker, true}, {Joker, None, false}, {Random, Six, false}, {King, Two, false}};
    for (const auto& [a, b, fits] : cases) {
        EXPECT_EQ(CardInfos::IsAboveOrUnderCard(a, b), fits) << EnumUtils::GetName(a) << " " << EnumUtils::GetName(b);
        EXPECT_EQ(CardInfos::IsAboveOrUnderCard(b, a), fits) << EnumUtils::GetName(b) << " " << EnumUtils::GetName(a);
    }
}

// Red is also the colour given when a card is neither black nor red, as with the joker of clubs
// and the random suit. Code that must tell a truly red card from these has to ask IsSymbolRed.
TEST(CardInfosTest, Colours) {
    const std::tuple<CardInfos::Symbol, CardInfos::Type, bool, bool, Color> cases[] = {
        {Symbol::Spade, Seven, true, false, Color::Black},
        {Symbol::Diamond, Seven, false, true, Color::Red},
        {Symbol::Club, Joker, false, false, Color::Red},
        {Symbol::Random, Seven, false, false, Color::Red}};
    for (const auto& [suit, rank, isBlack, isRed, color] : cases) {
        const CardInfos card(suit, rank, ObstacleKind::None, Special::None);
        EXPECT_EQ(std::tuple(card.IsSymbolBlack(), card.IsSymbolRed(), card.GetSymbolColor()),
                  std::tuple(isBlack, isRed, color));
    }
}

class CardRecordTest : public GameTest {
protected:
    static Card& MakeCard() { return *Instantiate(*Content::Template("Card")).Get<Card>(); }
};

TEST_F(CardRecordTest, CopiesAreTheSameCardInOtherHands) {
    CardInfos card(Symbol::Spade, Seven, ObstacleKind::Cloud, Special::None);
    // The result tells whether the record had been initialised before: false the first time, true
    // from then on. The repeated call must keep the id.
    EXPECT_FALSE(card.InitAllInfos(true, false, false, false));
    const int id = card.m_ID;
    EXPECT_TRUE(card.InitAllInfos(true, false, false, false));
    card.m_Card = &MakeCard();
    card.m_IsBonusCard = true;

    // A copy keeps the identity and state of the card, but not the link to the scene object or the
    // bonus mark.
    const CardInfos copy = card.GetCopy();
    EXPECT_EQ(std::tuple(copy.m_ID, copy.m_Obstacle, copy.m_Initialized), std::tuple(id, ObstacleKind::Cloud, true));
    EXPECT_FALSE(copy.m_Card || copy.m_IsBonusCard);
    CardInfos next(Symbol::Spade, Seven, ObstacleKind::None, Special::None);
    next.InitAllInfos(true, false, false, false);
    // Neither the repeated initialising nor the copy has used up an id, so the next record gets
    // the very next number.
    EXPECT_EQ(next.m_ID, id + 1);
}

TEST_F(CardRecordTest, LevelsDoWithoutWhatNothingIsCalled) {
    std::vector<std::string> problems;
    LevelCardInfos layout = LevelCardInfos::Read(
        R"({"m_BoardCardsInfo": [
            {"m_Serialized_Symbol": "Heart", "m_Serialized_Type": "Seven", "m_Serialized_Special": "FlyBy", "m_Layer": 3},
            {"m_Serialized_Symbol": "Hart", "m_Serialized_Type": "Seven"},
            {"m_Serialized_Symbol": "Heart", "m_Serialized_Type": "7"},
            {"m_Serialized_Symbol": "Heart", "m_Serialized_Type": "Seven", "m_Layer": "high"},
            {"m_Serialized_Symbol": "Heart", "m_Serialized_Type": "Eight", "m_Serialized_Obstacle": "Fog"},
            {"m_Serialized_Symbol": "Heart", "m_Serialized_Type": "Nine", "m_Serialized_Obstacle": "Clock",
             "m_ObstacleDatas": "{"},
            {"m_Serialized_Symbol": "Heart", "m_Serialized_Type": "Ten", "m_Serialized_Obstacle": "Stamp",
             "m_ObstacleDatas": "{\"m_Serialized_StampColor\": \"Pink\"}"}],
            "m_PileCardsInfo": [{"m_Serialized_Symbol": "Random", "m_Serialized_Type": "Random"}]})",
        problems);
    // Seven board entries give four cards and six problems. That adds up when a bad suit, rank or
    // layer costs the whole card, and a bad obstacle costs only the obstacle.
    EXPECT_EQ(problems.size(), 6);
    ASSERT_EQ(layout.m_BoardCardsInfo.size(), 4);
    EXPECT_EQ(layout.m_PileCardsInfo.size(), 1);
    for (CardInfos& card : layout.m_BoardCardsInfo) {
        card.InitAllInfos(true, false, false, false);
        // The first entry names FlyBy, yet after initialising with these flags no special is left
        // on it.
        EXPECT_EQ(std::pair(card.m_Obstacle, card.m_Special), std::pair(ObstacleKind::None, Special::None));
    }
    EXPECT_EQ(layout.m_BoardCardsInfo.front().m_Layer, 3);

    // Emptied so that the count below belongs to the broken text alone.
    problems.clear();
    EXPECT_TRUE(LevelCardInfos::Read("{\"m_BoardCardsInfo\": [", problems).m_BoardCardsInfo.empty());
    EXPECT_EQ(problems.size(), 1);
}

TEST_F(CardRecordTest, LayoutOfABoardAsItStands) {
    Card& card = MakeCard();
    card.m_CardInfos.Reset(Symbol::Club, Random, ObstacleKind::Box, Special::None);
    card.m_CardInfos.m_Layer = 7;
    // Position and turn are set on the object only, so the saved values must come from there. The
    // depth of -0.07 is lost, as a layout keeps two coordinates.
    card.Object().SetPosition({-1.5f, 0.25f, -0.07f});
    card.Object().SetTurn({0, 0, -30});

    LevelCardInfos saved;
    saved.SetSave({&card}, {CardInfos(Symbol::Random, Ace, ObstacleKind::None, Special::None)});
    std::vector<std::string> problems;
    const LevelCardInfos read = LevelCardInfos::Read(saved.Write(), problems);
    ASSERT_TRUE(problems.empty()) << problems.front();
    const CardInfos& onBoard = read.m_BoardCardsInfo.at(0);
    EXPECT_EQ(onBoard.m_CardPos, Vector2(-1.5f, 0.25f));
    // A turn of -30 is read back as 360 - 30 = 330.
    EXPECT_FLOAT_EQ(onBoard.m_CardRotation, 330);
    EXPECT_EQ(std::tuple(onBoard.m_Layer, onBoard.m_Serialized_Symbol, onBoard.m_Serialized_Obstacle),
              std::tuple(7, "Club", "Box"));
    EXPECT_EQ(read.m_PileCardsInfo.at(0).m_Serialized_Type, "Ace");
}

}  // namespace
}  // namespace voyage
