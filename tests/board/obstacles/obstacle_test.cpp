/*
 * Plays short games on a small sample board to pin down how obstacles react to taps, special
 * cards, draws and undo. A test lays its obstacles with Start, moves with Draw, Buy, Tap and Undo,
 * which wait until the table rests, and then looks at the board, the top card or the obstacle's
 * rule. Where the timing itself is tested, cards are clicked directly and only a few frames pass
 * before the next action. Cards 0 to 5 lie open at the start, and those from 6 on lie below them.
 */
#include <functional>

#include "engine/content/record_json.h"
#include "game/board/obstacles/obstacle_data.h"
#include "game/board/rules/obstacles/cover_rules.h"
#include "game/board/rules/obstacles/draw_rules.h"
#include "game/board/rules/obstacles/lock_rules.h"
#include "game/board/scoring/score_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/hud/table/in_game_hud_power_up_view.h"
#include "tests/board/obstacles/obstacle_fixture.h"

namespace voyage {
namespace {

using enum ObstacleKind;
using Special = CardInfos::Special;

TEST_F(ObstacleTest, EachKindAnswersATapAndTheSpecialCards) {
    enum Fate { STAYS, BARE, PLAYED, GONE };
    const std::string heart = R"({"m_SerializedTopSymbol": "Heart", "m_BotSymbolActive": false})";
    const struct {
        Laid m_Laid;
        Fate m_AfterTap, m_AfterRedClear;
    } cases[] = {{{0, Cloud}, BARE, BARE},
                 {{0, Windy}, BARE, BARE},
                 {{0, Box}, BARE, STAYS},
                 {{0, Storm}, PLAYED, PLAYED},
                 {{0, Spotlight}, PLAYED, PLAYED},
                 {{0, Oil}, PLAYED, PLAYED},
                 {{0, Flower}, PLAYED, PLAYED},
                 {{0, Stamp}, PLAYED, PLAYED},
                 {{0, Cycling}, PLAYED, PLAYED},
                 {{0, Calendar}, PLAYED, GONE},
                 {{0, Clock}, PLAYED, GONE},
                 {{0, Flipping}, PLAYED, GONE},
                 {{0, Flipping, R"({"m_StartingBackSided": true})"}, STAYS, STAYS},
                 {{0, Color}, STAYS, STAYS},
                 {{0, Suit, R"({"m_TopLeftSymbolActive": false, "m_BotRightSymbolActive": false})"}, STAYS, GONE},
                 {{0, ChangingSuit, heart}, GONE, GONE},
                 {{0, Baggage, R"({"m_NumBaggage": 9})"}, STAYS, STAYS},
                 {{0, Vine}, STAYS, STAYS},
                 {{0, Passport}, STAYS, STAYS}};
    // Each board is played four times: with a plain tap, a red clearing card, a fly-by and a
    // defuse. The last two must take the card whatever its obstacle, so the table lists only the
    // first two fates.
    for (const auto& [laid, afterTap, afterRedClear] : cases)
        for (const auto& [special, expected] : {std::pair(Special::None, afterTap),
                                                {Special::ColorClearRed, afterRedClear},
                                                {Special::FlyBy, GONE},
                                                {Special::Defuse, GONE}}) {
            SCOPED_TRACE(EnumUtils::GetName(laid.m_Kind) + " " + EnumUtils::GetName(special));
            Start({laid});
            ASSERT_TRUE(m_Cards[0]->GetObstacle()->m_ObstacleFX);
            m_Cards[0]->SetNewInfos(Type::Five, Symbol::Heart);  // whatever page a calendar shows
            // A six of hearts fits the five by rank and also brings a heart, so both plain matches
            // and heart locks can answer the tap.
            m_Board->CreateBoughtCard({Symbol::Heart, Type::Six, None, Special::None});
            Rest();
            if (special != Special::None)
                Buy(special);
            // The clearing card and the fly-by act by themselves, while a defuse needs a tap to
            // choose its card.
            if (special == Special::None || special == Special::Defuse)
                Tap(0);
            // A card that has left the board was played if a five lies on top of the stack;
            // otherwise it was removed without getting there.
            EXPECT_EQ(IsOnBoard(0)          ? (m_Cards[0]->HasObstacle() ? STAYS : BARE)
                      : Top() == Type::Five ? PLAYED
                                            : GONE,
                      expected);
            EXPECT_FALSE(m_Board->SpotlightActive());
            ExpectOrder();
        }
}

TEST_F(ObstacleTest, AnUndoneDrawIsTakenBackAndTheNextOneRepeatsIt) {
    Start({{0, Calendar}, {1, Cycling}, {2, Clock}, {3, Flipping}, {4, ChangingSuit}});
    const auto look = [this] {
        return std::tuple(m_Cards[0]->m_CardInfos.m_Type, m_Cards[0]->m_CardInfos.m_Symbol,
                          m_Cards[1]->m_CardInfos.m_Type, m_Cards[2]->GetClockTimer(),
                          RuleOf<FlippingRule>(3).BackSided());
    };
    const auto before = look();
    const auto locks = RuleOf<LockRule>(4).Closed();
    Draw();
    const auto after = look();
    // The calendar's new face is left open by comparing it with itself. Fixed are the cycling
    // card's step from five to four, the clock at 4 and the flipped back.
    EXPECT_EQ(after, std::tuple(std::get<0>(after), std::get<1>(after), Type::Four, 4, true));
    EXPECT_TRUE(m_Cards[3]->GetObstacle()->m_ObstacleFX->Object().Find("spriteBack")->IsActive());
    Undo();
    EXPECT_EQ(look(), before);
    EXPECT_EQ(RuleOf<LockRule>(4).Closed(), locks);
    Draw();
    EXPECT_EQ(look(), after);
}

TEST_F(ObstacleTest, AnUndoneDrawTurnsOnlyTheCardsThatItTurned) {
    Start({{6, Flipping}});
    Draw();
    Tap(0);
    Undo();
    Undo();
    // Card 6 was still covered when the house card was drawn, so that draw did not flip it, and
    // taking the draw back must not flip it either.
    EXPECT_FALSE(m_Cards[6]->IsCardFaceUp());
    EXPECT_FALSE(RuleOf<FlippingRule>(6).BackSided());
}

TEST_F(ObstacleTest, SnowmenTakeTurnsAndAllIceGoesWithOne) {
    // The boxes leave 4 and 5 as the only open cards without an obstacle. The first draw freezes
    // one of them, the second the other, and the third finds none.
    Start({{0, Oil}, {1, Oil}, {2, Box}, {3, Box}});
    const auto frozen = [this] { return std::pair(m_Cards[4]->OilActive(), m_Cards[5]->OilActive()); };
    Draw();
    const auto first = frozen();
    EXPECT_NE(first.first, first.second);
    Undo();
    EXPECT_EQ(frozen(), std::pair(false, false));
    Draw();
    EXPECT_EQ(frozen(), first);
    Draw();
    Draw();  // nothing is left to throw at
    Undo();
    EXPECT_EQ(frozen(), std::pair(true, true));
    Tap(4);
    EXPECT_TRUE(IsOnBoard(4));
    Tap(1);
    EXPECT_EQ(frozen(), std::pair(false, false));
}

TEST_F(ObstacleTest, BaggageFallsOnlyToAnUnbrokenRun) {
    Start({{0, Baggage}, {1, Baggage, R"({"m_NumBaggage": 3})"}});
    Draw();
    Tap(2);
    Draw();
    // Playing card 2 took one of the two bags, and the draw then broke the run and brought it
    // back.
    EXPECT_EQ(RuleOf<BaggageRule>(0).Bags(), 2);
    Undo();
    EXPECT_EQ(RuleOf<BaggageRule>(0).Bags(), 1);
    Undo();
    EXPECT_EQ(RuleOf<BaggageRule>(0).Bags(), 2);
    Tap(2);
    m_Cards[3]->SetNewInfos(Type::Four, Symbol::Club);
    // The five and the four in one run bring the bags from 2 to 0 on card 0 and from 3 to 1 on
    // card 1.
    Tap(3);
    EXPECT_FALSE(IsOnBoard(0) || IsOnBoard(1));  // the first one's going took the other's last bag
}

TEST_F(ObstacleTest, ExtraCardsAreOfferedWhileTheyCanHelpAgainstBaggage) {
    Start({{0, Baggage, R"({"m_NumBaggage": 10})"}});
    // One card stays for the Draw below, which needs a front card. After that the pile is empty
    // and the offer can appear.
    while (m_Board->m_CardPile->m_CardQueue.size() > 1)
        PoolManager::Instance()->PoolObject(&m_Board->m_CardPile->TakeFrontCard().Object());
    const auto isOffered = [this] {
        Seconds(1);
        return m_Board->Hud()->Object().Find("m_ExtraCardView")->GetMotion().m_Opacity > 0;
    };
    Draw(Type::Six);
    EXPECT_TRUE(isOffered());
    Tap(1);
    EXPECT_FALSE(isOffered());
    Undo();
    EXPECT_TRUE(isOffered());
    Tap(1);
    Buy(Special::Defuse);
    Tap(0);
    EXPECT_TRUE(isOffered());
}

TEST_F(ObstacleTest, StampsAndFlowersWorkAlsoWhenLightningTakesThem) {
    Start({{0, Stamp},
           {1, Passport},
           {2, Passport, R"({"m_Serialized_StampColor": "Green"})"},
           {3, Vine},
           {4, Flower},
           {5, Flower}});
    Draw();
    Tap(0);
    EXPECT_FALSE(IsOnBoard(1));
    EXPECT_TRUE(IsOnBoard(2));
    // The passport that leaves with the stamp is no move of its own, so the combo counts the stamp
    // alone.
    EXPECT_EQ(ScoreManager::Instance()->GetCombo(), 1);
    Draw();
    Tap(4);
    EXPECT_TRUE(IsOnBoard(3));
    Buy(Special::Defuse);
    Tap(5);
    EXPECT_FALSE(IsOnBoard(3));
}

TEST_F(ObstacleTest, AStampMeetsAPassportAsSoonAsItIsUncovered) {
    // The lambdas look m_Cards up at each call, since Start fills it anew for each round.
    const std::function<bool()> moments[] = {[this] { return m_Board->CardWillTurn(*m_Cards[6]); },
                                             [this] { return m_Cards[6]->IsCardFaceUp(); }};
    for (const auto& moment : moments) {
        Start({{1, Stamp}, {6, Passport}});
        m_Cards[1]->SetNewInfos(Type::Four, Symbol::Heart);
        Draw();
        // Clicked without a rest, so that the stamp is tapped while the passport under card 0 is
        // about to turn or has just turned.
        m_Cards[0]->OnClickCard();
        Wait(moment);
        Tap(1);
        EXPECT_FALSE(IsOnBoard(6));
    }
}

TEST_F(ObstacleTest, ALockTakesNoJokerAndLeavesTheOneThatComesUp) {
    Start({{0, Suit}});
    Buy(Special::None, Type::Joker);
    Tap(0);
    Draw(Type::Nine, Symbol::Club);
    Tap(0);
    // The nine of clubs opened one part of the lock and was used up, which brings the joker to the
    // top again. It must not open the part that is still closed.
    EXPECT_EQ(Top(), Type::Joker);
    EXPECT_EQ(RuleOf<LockRule>(0).Closed().back(), 0);
    EXPECT_NE(RuleOf<LockRule>(0).Closed().front(), 0);
}

TEST_F(ObstacleTest, ALockForTheCardInTheBankSlotIsAMoveLeftButNoMatchNow) {
    Start({{0, ChangingSuit, R"({"m_SerializedTopSymbol": "Spade", "m_BotSymbolActive": false})"}});
    m_Board->CreateBoughtCard({Symbol::Heart, Type::Nine, None, Special::None});
    m_Board->CreateBoughtCard({Symbol::Spade, Type::Nine, None, Special::None});
    Rest();
    // A nine does not fit a five, so the lock that wants a spade is the only move. Once the nine
    // of spades is in the bank slot, the nine of hearts on top opens nothing.
    EXPECT_TRUE(m_Board->IsAnyPossibleMatchOnBoard());
    m_Board->m_BankSlot->BankSlotPurchased(false);
    m_Board->m_BankSlot->OnClickCard(false);
    Rest();
    EXPECT_FALSE(m_Board->IsAnyPossibleMatchOnBoard());
    EXPECT_TRUE(m_Board->IsAnyPossibleBankMatchOnBoard());
}

TEST_F(ObstacleTest, AThunderboltWaitsUntilTheStormHasPassed) {
    Equip();
    SavedGame().m_PowerUpData.SetPowerUpNumber(PowerUpData::PowerUpType::Defuse, 1);
    Start({{0, Storm}});
    Seconds(1);  // until helpers can be used
    Draw(Type::Six);
    m_Cards[0]->OnClickCard();
    Frames(5);
    const auto button = m_Board->Hud()->GetPowerUpView()->GetPowerUpBtn(PowerUpData::PowerUpType::Defuse);
    // Pressed while the storm is still under way: the defuse must reach the stack afterwards and
    // not get lost.
    button->Get<InGameHUDPowerUpBtn>()->OnClickUnlockedPowerUp();
    Seconds(2);
    EXPECT_TRUE(m_Board->m_CardsStack->HasDefuse());
}

TEST_F(ObstacleTest, ACardTappedDuringAStormWaitsForTheStormsCard) {
    Start({{0, Storm}});
    m_Cards[1]->SetNewInfos(Type::Seven, Symbol::Heart);
    m_Cards[2]->SetNewInfos(Type::Four, Symbol::Heart);
    Draw(Type::Six);
    // A six is on top when the taps begin. The seven would fit it, but the storm's five lands
    // first; the four fits the five, and the seven no longer does.
    for (const int card : {0, 1, 2}) {
        m_Cards[card]->OnClickCard();
        Frames(5);
    }
    Rest();
    EXPECT_EQ(Top(), Type::Four);
    EXPECT_TRUE(IsOnBoard(1));
}

TEST_F(ObstacleTest, NoHouseCardIsDrawnUnderAStormsCard) {
    Start({{0, Storm}});
    Draw(Type::Six);
    const auto cards = m_Board->m_CardPile->m_CardQueue.size();
    m_Cards[0]->OnClickCard();
    Frames(5);
    // Draw makes the front card a nine, so a five on top and a pile of the same size show that the
    // click drew nothing.
    Draw(Type::Nine);
    EXPECT_EQ(Top(), Type::Five);
    EXPECT_EQ(m_Board->m_CardPile->m_CardQueue.size(), cards);
}

TEST_F(ObstacleTest, ABigBoxCoversItsNeighboursUntilItOpens) {
    Start({{0, Box, R"({"m_IsBigBox": true})"}});
    Draw();
    Tap(1);
    // Card 1 is gone by now, so it is the big box on card 0 that still covers card 7.
    EXPECT_FALSE(m_Cards[7]->IsPlayable());
    Tap(0);
    EXPECT_TRUE(m_Cards[7]->IsPlayable());
}

TEST_F(ObstacleTest, AClockThatRunsDownLosesTheLevel) {
    Start({{0, Clock, R"({"m_NumTurn": 1})"}});
    Draw();
    EXPECT_EQ(m_Board->TheLoseGameType(), GameBoardManager::LoseGameType::bomb);
    Wait([] { return WindowManager::Instance()->GetWindow(WindowID::GameLosePopup) != nullptr; });
}

TEST_F(ObstacleTest, ALevelDoesWithoutAnEffectThatIsMissing) {
    // The type is spelled out because Start({}) would fit both overloads.
    Start(std::vector<Laid>());
    Errors::Expect("FX_Nothing");
    PoolManager::Instance()->AddPrefabToPool("FX/Obstacle", "FX_Nothing", 3);
    EXPECT_FALSE(PoolManager::Instance()->GetObjectForType("FX_Nothing"));
}

TEST_F(ObstacleTest, NoMixtureLeavesTheTableStuck) {
    constexpr int DEPTH = 3, BOARDS = 12;
    Equip();
    for (int board = 0; board < BOARDS && !HasFailure(); ++board) {
        SCOPED_TRACE(board);
        std::vector<Laid> obstacles;
        for (int card = 0; card < 6 * DEPTH; ++card) {
            const ObstacleKind kind{Random::Looks().Int(1, static_cast<int>(Count))};
            if (Random::Looks().Int(0, 3) > 0)
                obstacles.push_back({card, kind, kind == Clock ? R"({"m_NumTurn": 12})" : ""});
        }
        Start(SampleBoard(DEPTH, obstacles));
        PlayInAHurry();
        // Winning and losing are both fine. A board on which neither popup comes is stuck.
        Wait([] {
            const auto windows = WindowManager::Instance();
            return windows->GetWindow(WindowID::GameWinPopup) || windows->GetWindow(WindowID::GameLosePopup);
        });
    }
}

TEST(ObstacleDataTest, KeepsWhatTheTextLeavesOut) {
    ObstacleSuitData data;
    ReadObstacleData(R"({"m_TopLeftSymbolActive": false, "m_SerializedBotLeftSymbol": "Club"})", data);
    EXPECT_FALSE(data.m_TopLeftSymbolActive);
    EXPECT_EQ(data.m_BotLeftSymbol, CardInfos::Symbol::Club);
    EXPECT_EQ(data.m_TopRightSymbol, CardInfos::Symbol::Heart);
    // A lock needs a definite suit, so Random is refused on reading.
    EXPECT_THROW(ObstacleRule::Read(Suit, R"({"m_SerializedBotLeftSymbol": "Random"})"), RecordError);
}

}  // namespace
}  // namespace voyage
