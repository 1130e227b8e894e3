/*
 * Records each plain move with what is needed to reverse it, and on Undo pops the newest record,
 * reverses it by its kind and then charges for it. Init reads the tuning values and must come
 * before StartGame, which takes the first price from them. The cards themselves are moved by
 * CardStack and the bank slot. Taking back a board card goes on after Undo returns: touches stay
 * locked until CardArrivedToVoyage ends the flight.
 */
#include "game/board/piles/undo_manager.h"

#include <algorithm>
#include <limits>

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/application/application_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {

void UndoManager::Describe(Members& members) {
    members.Field("m_IsFree", m_IsFree);
    members.State("m_UndoPrice", m_UndoPrice);
    members.State("m_NumUndo", m_NumUndo);
}

void UndoManager::Init() {
    const auto levels = LevelManager::Instance();
    // In airport mode the cap is read from "Economy.Undo And Extra Manager.Landmark Undo Cap",
    // otherwise from the same key without "Landmark ".
    const std::string key =
        std::string("Economy.Undo And Extra Manager.") + (levels->IsAirportMode() ? "Landmark " : "") + "Undo ";
    m_UndoMoves.clear();
    m_RealCardOnBoard = nullptr;
    m_UndoCap = Remote<int>(key + "Cap");
    m_UndoMultiplier = Remote<int>(key + "Multiplier");
    const LevelInfos* level = levels->GetSelectedLevel();
    // Without a selected level the price is 0, and multiplying keeps it there.
    m_UndoBasePrice = level ? LeanplumManager::Instance()->GetTuningCost(level->m_Tier).m_Undo : 0;
}

void UndoManager::StartGame() {
    m_NumUndo = 0;
    m_UndoPrice = m_UndoBasePrice;
    UpdateUndoBtn();
}

// Must be called while the score still holds the combo and quest state to go back to, as
// UndoPileToStack restores just these values.
void UndoManager::AddPileCardUndo() {
    const auto score = ScoreManager::Instance();
    Add({.m_ActionType = Action_Type::PileToStack,
         .m_Combo = score->GetCombo(),
         .m_CanUpdateQuest = score->CanUpdateQuest()});
}

// UndoBoardToStack reads these infos without a check, so a BoardToStack move must not be added
// without them.
void UndoManager::AddBoardCardUndo(const CardInfos& i_CardInfos) {
    Add({.m_ActionType = Action_Type::BoardToStack, .m_BoardCardInfos = i_CardInfos});
}

void UndoManager::Add(UndoMove move) {
    move.m_AllWindyCardID = GameBoardManager::Instance()->GetAllWindyCardsID();
    m_UndoMoves.push_back(std::move(move));
    UpdateUndoBtn();
}

void UndoManager::ClearAllUndos() {
    m_UndoMoves.clear();
    UpdateUndoBtn();
}

void UndoManager::Undo(bool i_Free) {
    const int amount = GetPrice();
    if (!i_Free && Player().Coins() < amount)
        return ShopPopup::LoadPopup("undo");
    if (m_UndoMoves.empty())
        return;
    // Taken out of the list before anything is reversed: uncovering a wild card makes CardStack
    // call ClearAllUndos, which would destroy a record still lying there.
    const UndoMove move = std::move(m_UndoMoves.back());
    m_UndoMoves.pop_back();

    const auto board = GameBoardManager::Instance();
    switch (move.m_ActionType) {
        case Action_Type::PileToStack:
            UndoPileToStack(move);
            break;
        case Action_Type::BoardToStack:
            UndoBoardToStack(move);
            break;
        case Action_Type::StackToBank:
            // The house card that followed goes back first, so that the banked card returns to the
            // stack it left.
            if (move.m_HasDrawn)
                ReturnDrawnCard();
            if (board->m_BankSlot)
                board->m_BankSlot->BankToStack();
            break;
        case Action_Type::BankToStack:
            if (board->m_BankSlot)
                board->m_BankSlot->StackToBank();
            break;
    }
    board->UndoWindyObstacles(move.m_AllWindyCardID);
    board->UndoObstacles(move.m_ActionType);
    // The amount was read before the price rises, so the player pays what the button showed. With
    // m_IsFree set it is 0, but the undo still counts and raises m_UndoPrice.
    if (!i_Free) {
        Pay(amount);
        ++m_NumUndo;
        RefreshUndoPrice();
    }
    UpdateUndoBtn();
}

void UndoManager::Pay(int amount) {
    if (GameplayEventManager::Exists())
        GameplayEventManager::Instance()->AddCoinsSpent(amount);
    const auto data = GameDataManager::Instance();
    data->PlayerData().RefreshCoinsValue(-amount, "hud", "Undo");
    data->PlayerData().AddCoinsChangeInfo("UNDO", -amount);
    data->PromiseSaveGame();
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(false, amount, "PowerUps", "undo");
}

void UndoManager::RefreshUndoPrice() {
    // With a first price of 100, multiplier 2 and cap 3, the paid undos raise it to 200, 400 and
    // 800. After the fourth, 3 < 4 holds and it stays at 800.
    if (m_UndoCap != 0 && m_UndoCap < m_NumUndo)
        return;
    // Multiplied in 64 bits, as 2,000,000,000 times 2 would overflow an int. The result is then
    // held at the largest int.
    const std::int64_t price = static_cast<std::int64_t>(m_UndoPrice) * m_UndoMultiplier;
    m_UndoPrice = static_cast<int>(std::min<std::int64_t>(price, std::numeric_limits<int>::max()));
}

void UndoManager::UndoPileToStack(const UndoMove& move) {
    UndoPileToStackCallback.Raise();
    ScoreManager::Instance()->SetCombo(move.m_Combo, move.m_CanUpdateQuest);
    ReturnDrawnCard();
}

// Serves both a plain draw and the draw that followed a banked card. In a challenge level it also
// takes back one counted action.
void UndoManager::ReturnDrawnCard() {
    GameBoardManager::Instance()->m_CardsStack->ReturnTopCard();
    if (LevelManager::Instance()->IsChallengeLevel())
        ChallengeModeManager::Instance()->UndoUserAction();
}

void UndoManager::UndoBoardToStack(const UndoMove& move) {
    const auto board = GameBoardManager::Instance();
    const CardInfos& infos = *move.m_BoardCardInfos;
    // Released by CardArrivedToVoyage, so the flying card has to report its arrival or touches
    // stay locked.
    TouchManager::Instance()->Lock(TouchManager::LockLocation::Undo);
    UndoBoardToStackCallback.Raise();

    Card& card = PutOnBoard(infos);
    // A negative index means that the card belongs to no column. One beyond the last column makes
    // at() throw.
    if (LevelManager::Instance()->IsChallengeLevel() && infos.m_ColumnIndex >= 0) {
        card.m_ColumnIndex = infos.m_ColumnIndex;
        ChallengeModeManager::Instance()->GetColumns().at(infos.m_ColumnIndex).AddCard(card);
    }
    board->AddCardToBoard(card);
    m_RealCardOnBoard = &card;

    // A copy, because infos must keep the position and rotation on the board, which are the target
    // of the flight.
    CardInfos start = infos.GetCopy();
    start.m_CardPos = board->m_CardsStack->Object().WorldPosition();
    start.m_CardRotation = 0;
    Card& flyer = PutOnBoard(start);
    flyer.MoveToTarget({infos.m_CardPos, 0}, infos.m_CardRotation, Card::BOARD_MOVE_TYPE::MoveToBoard);
    flyer.SetMovingToBoard();
    // The flying card now stands in for the top one, which therefore goes without a copy.
    board->m_CardsStack->DestroyTopCard();

    const auto score = ScoreManager::Instance();
    score->AddScore(flyer.Object().WorldPosition(), -score->m_CardScoreValue, nullptr, "fxScore", "", true, true);
    score->RemoveCombo();
    QuestManager::Instance()->TakeBackCard(infos);
    if (LevelManager::Instance()->IsChallengeLevel())
        ChallengeModeManager::Instance()->UndoUserAction();
}

Card& UndoManager::PutOnBoard(const CardInfos& infos) {
    Card& card = GameBoardManager::Instance()->TakeCard(infos);
    card.InitCard(false, false, false, false);
    card.m_HasBeenSeen = card.m_HidesNothing = true;
    return card;
}

void UndoManager::CardArrivedToVoyage() {
    // The lock is released even when no card is waiting.
    if (m_RealCardOnBoard)
        m_RealCardOnBoard->UndoFinished();
    m_RealCardOnBoard = nullptr;
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::Undo);
}

void UndoManager::UpdateUndoBtn() {
    const auto hud = GameBoardManager::Instance()->Hud();
    if (!hud)
        return;
    const bool isPlaying = ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Play;
    hud->GetUndoView()->UndoBtnChange(isPlaying && !m_UndoMoves.empty(), GetPrice());
}

}  // namespace voyage
