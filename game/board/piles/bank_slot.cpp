/*
 * Runs the slot in which one card can be set aside. `Init` settles whether the slot is shown,
 * unlocked and perhaps open from the start, and has to run before taps are handled. A tap on a
 * closed slot pays from the stock or with coins, and both ways end in `BankSlotPurchased`. A tap
 * on an open one moves a card in or out, depending on whether one lies there. Cards in flight wait
 * in a list of their own until they arrive and become the banked card.
 */
#include "game/board/piles/bank_slot.h"

#include <algorithm>

#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/world/overlap_box.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr int LAYER_IN_SLOT = 2;
constexpr const char* SOURCE = "in_level";

PowerUpData& Stock() {
    return SavedGame().m_PowerUpData;
}

bool CanBeTapped() {
    return !TouchManager::Instance()->Locked() && GameBoardManager::Instance()->StartGameLockDelay() <= 0;
}

}  // namespace

void BankSlot::Created() {
    m_BoxCollider = Object().Get<OverlapBox>();
}
void BankSlot::Enabled() {
    Stock().m_PowerUpDataChanged.Add({this, &BankSlot::RefreshBankSlotVisual});
}
void BankSlot::Disabled() {
    // The saved game may be gone already when the slot is disabled, and then there is nothing to
    // unsubscribe from.
    if (GameDataManager::Exists())
        Stock().m_PowerUpDataChanged.Remove({this, &BankSlot::RefreshBankSlotVisual});
}

void BankSlot::Init() {
    const bool isInGame = Remote<bool>("Tuning.Bank Slot.Enabled");
    Object().SetActive(isInGame);
    if (!isInGame)
        return;
    m_IsActive = false;
    m_IsUnlocked = Stock().IsPowerUpUnlocked(POWER_UP_TYPE);
    m_StackToBankCount = 0;
    m_Price = 0;
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // Without a selected level, or when the slot is free, the price stays 0. The test at the end
    // then opens an unlocked slot at once, without touching the stock.
    if (level && !Remote<bool>("Tuning.Bank Slot.Free"))
        m_Price = LeanplumManager::Instance()->GetTuningCost(level->m_Tier).GetPowerUpPrice(POWER_UP_TYPE);
    RefreshBankSlotVisual();
    if (m_IsUnlocked && m_Price < 1)
        BankSlotPurchased(false);
}

void BankSlot::Clear() {
    const auto pools = PoolManager::Instance();
    // The loop walks a copy, so a card that leaves `m_CardsMovingToBank` while it is being pooled
    // cannot upset the iteration.
    for (const auto moving = m_CardsMovingToBank; const Ref<Card>& card : moving)
        pools->PoolObject(&card->Object());
    if (m_BankCard)
        pools->PoolObject(&m_BankCard->Object());
    m_BankCard = nullptr;
}

void BankSlot::RefreshBankSlotVisual() {
    m_Unlocked_GO->SetActive(m_IsUnlocked);
    m_Locked_GO->SetActive(!m_IsUnlocked);
    // The rest matters only for an unlocked slot. While it is closed, a stock of 0 shows the plus
    // and a stock of 3 the quantity; once it is open, neither is shown.
    if (!m_IsUnlocked)
        return;
    const int stock = Stock().GetPowerUpNumber(POWER_UP_TYPE);
    m_PlusGO->SetActive(!m_IsActive && stock == 0);
    m_QuantityGO->SetActive(!m_IsActive && stock > 0);
    m_BankSlot_Ammount->SetText(std::to_string(stock));
    m_BankSlotUnlockVisual->SetSprite(m_IsActive ? m_ActiveBankSlot : m_InactiveBankSlot);
    m_Front->SetActive(m_IsActive);
    if (const auto hud = GameBoardManager::Instance()->Hud(); hud && m_IsActive)
        hud->HideBankSlotPrice();
}

void BankSlot::OnClickCard(bool i_Force) {
    // An open slot passes the tap on to `UseSlot`, which has checks of its own. `i_Force` skips
    // the touch lock and the start delay, but it cannot open a slot that the journey has not
    // unlocked.
    if (m_IsActive)
        UseSlot();
    else if (m_IsUnlocked && (i_Force || CanBeTapped()))
        Open(i_Force);
    else if (!m_IsUnlocked && CanBeTapped() && !WindowManager::Instance()->GetWindow(WindowID::MessagePopup))
        MessagePopup::LoadPopup({this, &BankSlot::BankslotLockedMessageLoaded});
}

// To be opened.

void BankSlot::Open(bool isFree) {
    // The collider stays off until `BankSlotPurchased` or `BankSlotFailed` turns it on again. Each
    // path from here has to reach one of the two, or the slot would be left without it.
    m_BoxCollider->SetEnabled(false);
    if (!isFree && !Stock().HasPowerUp(POWER_UP_TYPE))
        return BuyBankSlot();
    if (!isFree)
        Stock().ChangePowerUpNumber(POWER_UP_TYPE, -1, SOURCE);
    BankSlotPurchased(false);
}

void BankSlot::BuyBankSlot() {
    PlayerData& player = Player();
    // Coins equal to the price are enough: at a price of 500, a player with 500 buys the slot,
    // while one with 499 is sent to the shop and the slot stays closed.
    if (player.Coins() < m_Price) {
        ShopPopup::LoadPopup("powerUpPurchase");
        return BankSlotFailed();
    }
    if (GameplayEventManager::Exists())
        GameplayEventManager::Instance()->AddCoinsSpent(m_Price);
    const std::string item = EnumUtils::GetName(POWER_UP_TYPE);
    player.RefreshCoinsValue(-m_Price, SOURCE, item);
    player.AddCoinsChangeInfo("BANK SLOT", -m_Price);
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(false, m_Price, "PowerUps", item);
    Stock().ChangePowerUpNumber(POWER_UP_TYPE, -1, SOURCE);  // counts as used
    BankSlotPurchased(true);
}

void BankSlot::BankSlotFailed() {
    m_BoxCollider->SetEnabled(true);
}

void BankSlot::BankSlotPurchased(bool i_ShowFX) {
    // Set before the refresh, which draws the open state from it and hides the price in the HUD.
    m_IsActive = true;
    RefreshBankSlotVisual();
    // The effect is null when it is not wanted or the pool has none to give; the slot opens all
    // the same.
    const auto effect = i_ShowFX ? PoolManager::Instance()->GetObjectForType("fxBooster_Activated_BankSlot") : nullptr;
    if (effect)
        effect->SetParent(&Object());
    AudioManager::Instance()->Play(AudioID_Global::ca_bankslot_booster);
    m_BoxCollider->SetEnabled(true);
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::BankSlot);
}

void BankSlot::BankslotLockedMessageLoaded(MessagePopup* i_Popup) {
    // Touch stays locked under the slot's own location while the message is up;
    // `BankslotLockedMessageEnded` releases it.
    TouchManager::Instance()->Lock(TouchManager::LockLocation::BankSlot);
    std::string text = TextOf(LocID::id_BankSlotLocked_Desc);
    text = StringExtension::Replace(text, "[X]", std::to_string(PowerUpData::BANK_UNLUCK_LEVEL));
    // If the world is not found, the "[Y]" mark stays in the text.
    if (const WorldInfos* world = LevelManager::Instance()->GetWorld(PowerUpData::BANK_UNLUCK_WORLD))
        text = StringExtension::Replace(text, "[Y]", world->GetName(false));
    i_Popup->SetInfoPopup(PowerUpData::GetTitle(POWER_UP_TYPE), text, {this, &BankSlot::BankslotLockedMessageEnded}, -1,
                          TextOf(LocID::id_Tutorial_NoLives_Accept));
}

void BankSlot::BankslotLockedMessageEnded() {
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::BankSlot);
}

// Open.

void BankSlot::UseSlot() {
    const auto board = GameBoardManager::Instance();
    // A refusal here leaves the clock alone, whereas one because of a clearing card comes after
    // the clock has started.
    if (!board->CanFeedNewPileCard())
        return;
    TimeManager::Instance()->StartGame();
    if (board->m_CardsStack->HasClearingCard())
        return;
    if (!m_BankCard && board->m_CardsStack->GetTopCard()) {
        StackToBank();
        // Asked after the banking, so it describes the stack that is left. If that has no top card
        // and the pile still has some, the next one is drawn to replace it. The undo step is told
        // of this draw before it happens.
        const bool isDrawing = !board->m_CardsStack->GetTopCard() && !board->m_CardPile->m_CardQueue.empty();
        UndoManager::Instance()->AddStackToBankUndo(isDrawing);
        if (isDrawing)
            board->m_CardPile->PickNextCard(false);
    } else if (m_BankCard && m_BankCard->IsIdle()) {
        BankToStack();
        UndoManager::Instance()->AddBankToStackUndo();
    }
    // Reached even when no card has moved, for example while the banked card is not idle.
    board->TableChanged();
}

void BankSlot::StackToBank() {
    GameBoardManager::Instance()->m_CardsStack->BankCard();
    // Counts only the way in. Taking the card back does not lower it, so `UsedBankSlot` stays true
    // until the next `Init`.
    ++m_StackToBankCount;
}

void BankSlot::BankToStack() {
    if (!m_BankCard)
        return;
    // The member is cleared last, since all three calls still go through it.
    m_BankCard->MoveToStack(Card::STACK_MOVE_TYPE::BankToStack);
    m_BankCard->SetLayer(LAYER_IN_SLOT);
    m_BankCard->UnloadFXReflectCard();
    m_BankCard = nullptr;
}

void BankSlot::AddMovingCard(Card& i_Card) {
    m_CardsMovingToBank.emplace_back(&i_Card);
    i_Card.SetLayer(LAYER_IN_SLOT);  // it slides in behind the front of the slot
}

void BankSlot::CardArrivedToBank(Card& i_Card) {
    // Here the card passes from the moving list to `m_BankCard`, so `IsInBank` holds for it both
    // before and after its arrival.
    RemoveMovingCard(i_Card);
    m_BankCard = &i_Card;
    i_Card.Object().SetParent(&Object(), true);
    i_Card.Object().SetPosition({0, 0, i_Card.Object().Position().z});  // the slot may have moved with the window
    if (i_Card.m_CardInfos.IsWild())
        i_Card.AddJokerReflect();
}

void BankSlot::RemoveMovingCard(Card& i_Card) {
    std::erase(m_CardsMovingToBank, &i_Card);
}

bool BankSlot::IsInBank(const Card& i_Card) const {
    // Compares the card objects, not their faces. A card counts as banked from `AddMovingCard` on,
    // while it is still in flight.
    return m_BankCard.Get() == &i_Card ||
           std::ranges::any_of(m_CardsMovingToBank, [&](const Ref<Card>& card) { return card.Get() == &i_Card; });
}

void BankSlot::Describe(Members& members) {
    members.Field("m_Unlocked_GO", m_Unlocked_GO);
    members.Field("m_Locked_GO", m_Locked_GO);
    members.Field("m_PlusGO", m_PlusGO);
    members.Field("m_QuantityGO", m_QuantityGO);
    members.Field("m_Front", m_Front);
    members.Field("m_BankSlot_Ammount", m_BankSlot_Ammount);
    members.Field("m_BankSlotUnlockVisual", m_BankSlotUnlockVisual);
    members.Field("m_InactiveBankSlot", m_InactiveBankSlot);
    members.Field("m_ActiveBankSlot", m_ActiveBankSlot);
    members.State("m_IsActive", m_IsActive);
    members.State("m_BankCard", m_BankCard);
    members.Method("OnClickCard", &BankSlot::OnClickCard);
}

}  // namespace voyage
