/*
 * Drives the bank slot on a real board: locked, paid for with coins or from stock, and then
 * holding a card. Unlock lifts the player's progress to the point where the slot may be used and
 * calls Init so that the slot takes notice. OnClickCard(true) then opens it, after which taps move
 * cards between stack and slot. Tap waits a second so that such a move can finish.
 */
#include "game/board/piles/bank_slot.h"

#include "engine/scene/time.h"
#include "game/board/scoring/time_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using Type = CardInfos::Type;
using Special = CardInfos::Special;

class BankSlotTest : public BoardTest {
protected:
    void Unlock() {
        m_Data.m_WorldProgression = PowerUpData::BANK_UNLUCK_WORLD;
        World(PowerUpData::BANK_UNLUCK_WORLD).SetLevelProgression(PowerUpData::BANK_UNLUCK_LEVEL);
        m_Slot->Init();
    }
    void Tap() {
        m_Slot->OnClickCard(false);
        Seconds(1);
    }
    void PutOnStack(Type rank, Special special) {
        m_Board->CreateBoughtCard({CardInfos::Symbol::Spade, rank, ObstacleKind::None, special});
        Seconds(0.6f);
    }

    Ref<BankSlot> m_Slot = m_Board->m_BankSlot;
};

TEST_F(BankSlotTest, TellsWhereItOpens) {
    Tap();
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::MessagePopup));
    EXPECT_FALSE(m_Slot->HasDisplayedPrice());
}

TEST_F(BankSlotTest, TheLevelGoesOnWhenItsMessageIsWavedAwayAtOnce) {
    m_Slot->OnClickCard(false);
    Frames(3);
    // The message is closed just three frames after the click, and the time scale and the pause
    // must still be undone.
    ASSERT_TRUE(WindowManager::Instance()->GetWindow(WindowID::MessagePopup)->OnBackButton());
    Seconds(1);
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_FALSE(TimeManager::Instance()->IsPaused());
}

TEST_F(BankSlotTest, CostsCoinsUnlessThePlayerHasOneInStock) {
    Unlock();
    ASSERT_GT(m_Slot->Price(), 0);
    // One coin short only brings up the price; with the exact price the slot is bought and 0 coins
    // remain.
    Player().SetCoinsValue(m_Slot->Price() - 1);
    Tap();
    EXPECT_TRUE(m_Slot->HasDisplayedPrice());
    Player().SetCoinsValue(m_Slot->Price());
    Tap();
    EXPECT_FALSE(m_Slot->HasDisplayedPrice());
    EXPECT_EQ(Player().Coins(), 0);

    // Init makes the slot need buying again. No coins are left, so only the one in stock can open
    // it.
    m_Slot->Init();
    PowerUpData& stock = SavedGame().m_PowerUpData;
    stock.SetPowerUpNumber(BankSlot::POWER_UP_TYPE, 1);
    Tap();
    EXPECT_FALSE(m_Slot->HasDisplayedPrice());
    EXPECT_EQ(stock.GetPowerUpNumber(BankSlot::POWER_UP_TYPE), 0);
}

TEST_F(BankSlotTest, KeepsOneCardThatIsNoClearingCard) {
    Unlock();
    m_Slot->OnClickCard(true);
    const Type top = Top();
    PutOnStack(Type::Joker, Special::None);
    Tap();
    EXPECT_EQ(m_Slot->m_BankCard->m_CardInfos.m_Type, Type::Joker);
    // The joker lay on top, so with it in the slot the card from before shows again. The next tap
    // puts the joker back.
    EXPECT_EQ(Top(), top);
    Tap();
    EXPECT_FALSE(m_Slot->m_BankCard);
    EXPECT_EQ(Top(), Type::Joker);
    EXPECT_TRUE(m_Board->NoMoreCardMovement());
    // With either of these on top a tap must leave the slot empty.
    for (const Special special : {Special::FlyBy, Special::ColorClearBlack}) {
        PutOnStack(Type::None, special);
        Tap();
        EXPECT_FALSE(m_Slot->m_BankCard);
    }
}

TEST_F(BankSlotTest, CatchesACardThoughTheWindowChangesMeanwhile) {
    Unlock();
    m_Slot->OnClickCard(true);
    m_Slot->OnClickCard(false);
    // The slot moves while the card is on its way, so the card must end where the slot is now and
    // not where it was at the click.
    m_Slot->Object().SetWorldPosition(m_Slot->Object().WorldPosition() - Vector3(0, 1, 0));
    Seconds(1);
    EXPECT_EQ(Vector2(m_Slot->m_BankCard->Object().WorldPosition()), Vector2(m_Slot->Object().WorldPosition()));
}

TEST_F(BankSlotTest, AJokerThatLiesAloneCostsNoHouseCard) {
    Unlock();
    m_Slot->OnClickCard(true);
    const auto& pile = m_Board->m_CardPile->m_CardQueue;
    CardInfos& next = pile.front()->m_CardInfos;
    // Banking the only card of the stack makes the pile deal its next one, so the joker must be
    // prepared before the tap.
    next.m_Initialized = true;
    next.m_Type = Type::Joker;
    Tap();
    ASSERT_EQ(Top(), Type::Joker);
    const auto cards = pile.size();
    FreeCard(Type::Five).OnClickCard();
    Seconds(1);
    EXPECT_EQ(Top(), Type::Five);
    EXPECT_EQ(pile.size(), cards);
}

}  // namespace
}  // namespace voyage
