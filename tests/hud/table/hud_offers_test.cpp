/*
 * Tries what the HUD gives for stock or coins, the power-ups and the extra cards, and checks what
 * is taken and when an offer can be clicked. Most tests call the buttons directly, while the last
 * one taps through Input at the place of the pile. DrawAll empties the pile, after which the extra
 * cards and the way to end the game come into sight. Coins are set to a known amount first, so the
 * rest shows whether something was paid.
 */
#include "engine/input/input.h"
#include "engine/ui/canvas_group.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/in_game_hud_power_up_btn.h"
#include "game/hud/table/in_game_hud_power_up_view.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "platform/liveops/live_operations.h"
#include "tests/hud/hud_fixture.h"

namespace voyage {
namespace {

using PowerUp = PowerUpData::PowerUpType;

class HudOffersTest : public HudTest {
protected:
    HudOffersTest() {
        m_Data.m_WorldProgression = 2;
        World(2).SetLevelProgression(11);
    }
    void Press(PowerUp type) {
        m_Hud->GetPowerUpView()->GetPowerUpBtn(type)->Get<InGameHUDPowerUpBtn>()->OnClickUnlockedPowerUp();
    }
    void DrawAll() {
        // The loop ends only if the clicks keep taking cards from the queue, and 0.6 seconds
        // separate them.
        while (!m_Board->m_CardPile->m_CardQueue.empty()) {
            m_Board->m_CardPile->OnClickCard();
            Seconds(0.6f);
        }
    }
    static bool IsShopOpen() { return WindowManager::Instance()->GetWindow(WindowID::ShopPopup); }
    TuningCost Cost() const { return LeanplumManager::Instance()->GetTuningCost(m_Levels->GetSelectedLevel()->m_Tier); }

    PowerUpData& m_Stock = SavedGame().m_PowerUpData;
};

TEST_F(HudOffersTest, PowerUpsComeFromTheStockFirst) {
    m_Stock.SetPowerUpNumber(PowerUp::Joker, 2);
    m_Player.SetCoinsValue(5000);
    Press(PowerUp::Joker);
    EXPECT_EQ(m_Stock.GetPowerUpNumber(PowerUp::Joker), 1);
    EXPECT_EQ(TextOf("PowerUpBtn-Joker/m_AmountLabel"), "1");
    // The joker is still on its way, so this press does nothing: the joker lands on the stack and
    // the 5000 coins stay.
    Press(PowerUp::FlyBy);
    Seconds(1);
    EXPECT_EQ(m_Board->m_CardsStack->GetTopCard()->m_Type, CardInfos::Type::Joker);
    m_Hud->GetPowerUpView()->ForceSpecialCard(PowerUp::Defuse);
    Seconds(1);
    // After Defuse was forced, a press takes neither a joker from the stock nor coins.
    Press(PowerUp::Joker);
    EXPECT_EQ(m_Stock.GetPowerUpNumber(PowerUp::Joker), 1);
    EXPECT_EQ(m_Player.Coins(), 5000);
}

TEST_F(HudOffersTest, PowerUpsThatAreOutCostCoins) {
    // m_Thunderbolt is the price at which Defuse is sold.
    const int price = Cost().m_Thunderbolt;
    m_Player.SetCoinsValue(price - 1);
    Press(PowerUp::Defuse);
    Frames(1);
    EXPECT_TRUE(IsShopOpen());
    EXPECT_EQ(m_Board->PwrUpUsed, 0);

    m_Player.SetCoinsValue(price);
    Press(PowerUp::Defuse);
    EXPECT_EQ(m_Player.Coins(), 0);
    EXPECT_EQ(GameplayEventManager::Instance()->GetTotalCoinsSpent(), price);
    Seconds(1);
    EXPECT_EQ(m_Board->m_CardsStack->GetTopCard()->m_Special, CardInfos::Special::Defuse);
}

TEST_F(HudOffersTest, EachPurchaseOfCardsCostsMoreUpToACap) {
    LiveOperations::Get().Change("Economy.Undo And Extra Manager.Extra 5 Moves Cap", 1);
    m_Hud->ResetExtraCardPrice();
    auto& button = *Part("m_ExtraCardView").GetBelow<EventButton>(true);
    const TuningCost cost = Cost();
    ASSERT_GT(cost.m_ExtraCardIncrement, 0);
    // With a cap of 1 the price goes up once and then stays: base, base + increment, base +
    // increment.
    for (const int increments : {0, 1, 1}) {
        const int price = cost.m_ExtraCard + increments * cost.m_ExtraCardIncrement;
        m_Hud->ShowExtraCards(true);
        Seconds(2.5f);
        m_Player.SetCoinsValue(price - 1);
        button.ApplyClick();
        EXPECT_EQ(m_Player.Coins(), price - 1);

        m_Player.SetCoinsValue(price);
        button.ApplyClick();
        // A second click must not buy again. The coins are at 0 by then, so it is the final count
        // of 3 that would give it away.
        button.ApplyClick();
        EXPECT_EQ(m_Player.Coins(), 0);
        EXPECT_TRUE(TimeManager::Instance()->IsPaused());
        WindowManager::Instance()->RemoveWindow(WindowID::ShopPopup);
        Seconds(1);
        m_Board->RezuFeedNewCards();
        Seconds(3);
    }
    EXPECT_EQ(m_Board->ExtraMoveUsed, 3);
}

TEST_F(HudOffersTest, SellsNoCardsWhileAnObstacleGoesThatMayBeTheLast) {
    m_Board->m_CardPile->OnClickCard();
    Seconds(1);
    Card& card = FreeCard(Above(Top()));
    card.ActivateObstacle(ObstacleKind::Storm);
    Seconds(1);
    // Gives the card a value that goes on the current top, for the click that follows.
    card.SetNewInfos(Above(Top()), CardInfos::Symbol::Heart);
    m_Hud->ShowExtraCards(true);
    m_Player.SetCoinsValue(5000);
    card.OnClickCard();
    Seconds(0.2f);
    // Only 0.2 seconds after that click the obstacle is still going, and nothing may be sold
    // meanwhile.
    Part("m_ExtraCardView").GetBelow<EventButton>(true)->ApplyClick();
    EXPECT_EQ(m_Player.Coins(), 5000);
}

TEST_F(HudOffersTest, OffersNoCardsBeforeTheLastOneHasClearedTheTable) {
    CardInfos& last = m_Board->m_CardPile->m_CardQueue.back()->m_CardInfos;
    last.m_Initialized = true;
    last.m_Special = CardInfos::Special::ColorClearRed;
    DrawAll();
    const auto& offer = Part("m_ExtraCardView/m_Button");
    Seconds(2);
    // The special card drawn last still holds the offer back after two seconds. It can be clicked
    // once ClearCards has run and six more have passed.
    EXPECT_FALSE(IsInteractable(offer));
    m_Board->ClearCards();
    Seconds(6);
    EXPECT_TRUE(IsInteractable(offer));
}

TEST_F(HudOffersTest, OffersAreThereWhileTheHousePileIsEmpty) {
    auto& offer = Part("m_ExtraCardView/m_Button");
    auto& way = Part("m_EndGameView/m_Button");
    // Being in sight and taking clicks are two things: the opacity is read from the parent, and a
    // visible button may still refuse clicks.
    const auto inSight = [&](const SceneObject& object) { return object.Parent()->GetMotion().m_Opacity > 0; };
    EXPECT_FALSE(inSight(offer) || inSight(way));
    DrawAll();
    EXPECT_TRUE(inSight(offer) && inSight(way));
    m_Player.SetCoinsValue(5000);
    const auto tap = [&] {
        Input::Get().Press({-90, -196});
        Input::Get().Release({-90, -196});
    };
    for (const float rhythm : {0.25f, 0.25f, 0.75f}) {  // still meant for the pile
        tap();
        Seconds(rhythm);
        // Even after the longest pause, 0.75 seconds, the offer refuses clicks. A full second
        // after the fourth tap it takes them.
        EXPECT_FALSE(IsInteractable(offer));
    }
    tap();
    EXPECT_EQ(m_Player.Coins(), 5000);
    Seconds(1);  // however often he has tapped
    EXPECT_TRUE(IsInteractable(offer) && IsInteractable(way));
    // New cards in the pile take both offers out of sight again.
    m_Board->AddCardsToFeed(2);
    Seconds(2);
    EXPECT_FALSE(inSight(offer) || inSight(way));
}

}  // namespace
}  // namespace voyage
