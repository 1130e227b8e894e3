#include "game/board/obstacles/obstacle.h"

#include "game/board/obstacles/fx_obstacle.h"
#include "game/board/obstacles/obstacle_data.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/core/pools/pool_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using Kind = CardInfos::Obstacle;
using Removal = Obstacle::REMOVE_TYPE;

/// Asks to be removed when the card is tapped.
template <Removal TYPE>
class Fog : public Obstacle {
public:
    Removal GetRemoveType() const override { return TYPE; }
    std::string GetFXName() const override { return "FX_ObstacleFrozen"; }
    bool OnClick() override {
        m_Hide = true;
        m_DelayHide = 0.5f;
        return true;
    }
};

class ObstacleTest : public BoardTest {
protected:
    template <Removal TYPE>
    Card& FoggyCard() {
        (*Obstacle::ms_Kinds)[Kind::Cloud] = []() -> std::unique_ptr<Obstacle> {
            return std::make_unique<Fog<TYPE>>();
        };
        Card& card = *m_Board->GetClickableOnBoard();
        card.ActivateObstacle(Kind::Cloud);
        Frames(2);
        return card;
    }
    int Score() {
        Seconds(1);
        return ScoreManager::Instance()->GetCurrentScore();
    }
};

TEST_F(ObstacleTest, GoesAndLeavesTheCard) {
    Card& card = FoggyCard<Removal::ClearObstacle>();
    const Ref<FXObstacle> effect = card.GetObstacle()->m_ObstacleFX;
    EXPECT_EQ(effect->Object().Parent(), &card.AnimationContainer());
    m_Board->m_CardPile->OnClickCard();
    Seconds(1);

    card.OnClickCard();
    Frames(2);
    EXPECT_TRUE(card.GetObstacle()->m_IsActive);  // until the time is over
    EXPECT_EQ(Score(), 100);
    EXPECT_FALSE(card.GetObstacle());
    EXPECT_TRUE(m_Board->IsCardOnBoard(card));
    EXPECT_FALSE(effect->Object().IsActive());
    const auto top = Top();
    UndoManager::Instance()->Undo(true);
    EXPECT_EQ(Top(), top);  // nothing to take back
}

TEST_F(ObstacleTest, TakesTheCardWithIt) {
    Card& card = FoggyCard<Removal::ClearCard>();
    const auto top = Top();
    const int id = card.m_CardInfos.m_ID;
    card.OnClickCard();
    EXPECT_EQ(Score(), 100);
    EXPECT_EQ(Top(), top);
    for (const Ref<Card>& other : m_Board->m_CardsOnBoard)
        EXPECT_NE(other->m_CardInfos.m_ID, id);
}

TEST_F(ObstacleTest, LetsTheCardGoToTheStack) {
    Card& card = FoggyCard<Removal::CardMoveToStack>();
    const auto rank = card.m_CardInfos.m_Type;
    card.OnClickCard();
    Seconds(2);
    EXPECT_EQ(Top(), rank);
}

TEST_F(ObstacleTest, ThatOutlastsAColourClearLosesTheFlash) {
    Card& card = FoggyCard<Removal::ClearObstacle>();
    card.ClearFlash();
    card.Clear(CardInfos::Special::ColorClearRed);
    EXPECT_TRUE(m_Board->IsCardOnBoard(card));
    EXPECT_EQ(PoolManager::Instance()->GetUsePoolObjectsCount("fxCardClear_FlybyFlash"), 0);
}

TEST_F(ObstacleTest, OfAnUnknownKindIsLeftOut) {
    Card& card = *m_Board->GetClickableOnBoard();
    card.ActivateObstacle(Kind::Storm);
    Frames(2);
    EXPECT_FALSE(card.HasObstacle());
    card.SetNewInfos(Above(Top()), CardInfos::Symbol::Heart);
    card.OnClickCard();
    EXPECT_EQ(Score(), 25);
}

TEST(ObstacleDataTest, KeepsWhatTheTextLeavesOut) {
    ObstacleSuitData data;
    ReadObstacleData(R"({"m_TopLeftSymbolActive": false, "m_SerializedBotLeftSymbol": "Club"})", data);
    EXPECT_FALSE(data.m_TopLeftSymbolActive);
    EXPECT_EQ(data.m_BotLeftSymbol, CardInfos::Symbol::Club);
    EXPECT_EQ(data.m_TopRightSymbol, CardInfos::Symbol::Heart);
    EXPECT_EQ(GetObstacleData(Kind::Clock), R"({"m_NumTurn":5})");
    EXPECT_EQ(GetObstacleData(Kind::Cloud), "");
}

}  // namespace
}  // namespace voyage
