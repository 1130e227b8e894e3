/*
 * Carries events from the game to an obstacle's rule, and the outcome back to the card. Init reads
 * the rule and signs up for draws and combos, which UnRegister must take back. Clicks, keys, draws
 * and combos ask the rule for an Outcome, which Apply carries out and passes to the subclass in
 * OnChanged. m_Visible says that the obstacle is shown, m_Hide that it is done, and m_ObstacleFX
 * may be null at any time.
 */
#include "game/board/obstacles/obstacle.h"

#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_print.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/values/enum_utils.h"

namespace voyage {

constexpr int ABOVE_ALL_CARDS = 10000;

// The board, its pile and the score manager must exist by now. The callbacks point to this
// obstacle, so each needs its Remove in UnRegister.
void Obstacle::Init(Card& i_MyCard) {
    m_IsActive = true;
    m_MyCard = &i_MyCard;
    m_Rule = ObstacleRule::Read(i_MyCard.m_CardInfos.m_Obstacle, i_MyCard.m_CardInfos.m_ObstacleDatas)();
    GameBoardManager::Instance()->m_CardPile->m_NewCardCallback.Add({this, &Obstacle::OnNewCard});
    ScoreManager::Instance()->m_ComboAdd.Add({this, &Obstacle::OnComboAdd});
    ScoreManager::Instance()->m_ComboRemove.Add({this, &Obstacle::OnComboRemove});
}

void Obstacle::UnRegister() {
    m_IsActive = false;
    if (GameBoardManager::Exists() && GameBoardManager::Instance()->m_CardPile)
        GameBoardManager::Instance()->m_CardPile->m_NewCardCallback.Remove({this, &Obstacle::OnNewCard});
    if (!ScoreManager::Exists())
        return;
    ScoreManager::Instance()->m_ComboAdd.Remove({this, &Obstacle::OnComboAdd});
    ScoreManager::Instance()->m_ComboRemove.Remove({this, &Obstacle::OnComboRemove});
}

std::string Obstacle::GetFXName() const {
    return "FX_Obstacle" + EnumUtils::GetName(m_Rule->Kind());
}

void Obstacle::Play(AudioID_Global sound) {
    AudioManager::Instance()->Play(sound);
}

// What its rule says.

CardFace Obstacle::Face() const {
    return CardFace::Of(m_MyCard->m_CardInfos);
}

void Obstacle::SetFace(const CardFace& face) {
    if (face != Face())
        m_MyCard->SetNewInfos(face.m_Type, face.m_Symbol);
}

bool Obstacle::IsListening() const {
    return m_IsActive && m_Visible && !m_Hide && m_MyCard->IsPlayable();
}

bool Obstacle::IsMatchPossible(const CardInfos& i_StackCard) const {
    return m_Rule->Takes(Face(), CardFace::Of(i_StackCard));
}

bool Obstacle::TakesTopCard() const {
    const CardInfos* top = GameBoardManager::Instance()->m_CardsStack->GetTopCard();
    return top && IsMatchPossible(*top);
}

bool Obstacle::IsColorClearable(CardInfos::Special i_Special) const {
    return m_Rule->IsColorClearable(Face(), CardSets::ClearedBy(i_Special));
}

// What happens to it.

void Obstacle::Apply(Cause cause, const Outcome& outcome) {
    if (!outcome.m_HasChanged)
        return;
    // Marked as done before the deed, so that what this sets off can't tap, clear or key it a
    // second time. The delay is asked now because some obstacles look at the stack, whose top card
    // may leave below.
    if (outcome.m_IsDone) {
        m_Hide = true;
        m_DelayHide = DelayOfRemoval(cause);
    }
    Do(outcome.m_Deed);
    if (outcome.m_TakesTopCard)
        GameBoardManager::Instance()->m_CardsStack->RemoveTopCard();
    OnChanged(cause, outcome);
    // Undo takes back what a draw did to the rule, but not taps or endings, so no earlier step may
    // be undone past them.
    if (outcome.m_IsDone || cause == Cause::TAP || cause == Cause::COLOR_CLEAR)
        UndoManager::Instance()->ClearAllUndos();
    if (outcome.m_DropsCard)
        m_MyCard->ClearObstacle();
}

bool Obstacle::OnClick() {
    if (m_Hide || !m_Visible)
        return false;
    if (!TakesTopCard()) {
        m_MyCard->Shake();
        return false;
    }
    const Outcome outcome = m_Rule->Tap(CardFace::Of(*GameBoardManager::Instance()->m_CardsStack->GetTopCard()));
    Apply(Cause::TAP, outcome);
    return outcome.m_IsPlay;
}

void Obstacle::ColorClear(CardInfos::Special i_Special) {
    if (!m_Hide && IsColorClearable(i_Special))
        Apply(Cause::COLOR_CLEAR, m_Rule->ColorClear(CardSets::ClearedBy(i_Special)));
}

void Obstacle::TakeKey() {
    if (!m_IsActive || m_Hide)
        return;
    const Outcome outcome = m_Rule->TakeKey();
    if (m_Visible)  // else it comes out when it is shown
        Apply(Cause::KEY, outcome);
}

// Inactive before the deed, so that it takes no more keys and hears no more combos. An obstacle
// already done does no second deed.
void Obstacle::OnBlasted() {
    m_IsActive = false;
    if (!m_Hide)
        Do(m_Rule->Blast());
}

void Obstacle::OnFlyBy() {
    m_IsActive = false;
    Do(m_Rule->FlyBy());
}

void Obstacle::OnNewCard() {
    CardFace face = Face();
    const Outcome outcome = AnswersDraw() ? m_Rule->Draw(face) : Outcome();
    // One entry for each draw, also for those it didn't answer, so that Undo finds the matching
    // one: after false, true, false only the second undo reaches UndoDraw.
    m_HasChangedByDraw.push_back(outcome.m_HasChanged);
    // Before Apply, as OnChanged reads the new rank from the card.
    SetFace(face);
    Apply(Cause::DRAW, outcome);
}

void Obstacle::OnComboAdd(int) {
    if (IsListening())
        Apply(Cause::COMBO, m_Rule->AddCombo());
}

void Obstacle::OnComboRemove(int) {
    if (IsListening())
        Apply(Cause::COMBO, m_Rule->RemoveCombo());
}

void Obstacle::Undo(UndoManager::Action_Type i_UndoActionType) {
    if (i_UndoActionType != UndoManager::Action_Type::PileToStack || m_HasChangedByDraw.empty())
        return;
    const bool hasChanged = m_HasChangedByDraw.back();
    // Popped even if the obstacle is done, or the entries would fall out of step with the draws.
    m_HasChangedByDraw.pop_back();
    if (!hasChanged || m_Hide)
        return;
    CardFace face = Face();
    m_Rule->UndoDraw(face);
    SetFace(face);
    OnChanged(Cause::UNDO, {.m_HasChanged = true});
}

// What shows it.

void Obstacle::ShowObstacle(bool i_Show) {
    m_Visible = i_Show;
    if (!i_Show)
        return SendOut();
    // The effect must be there before Apply, for OnChanged sets up its view.
    BringIn();
    CardFace face = Face();
    Outcome outcome = m_Rule->Show(face);
    // Forced, because Apply drops an outcome without a change, and OnChanged would then miss the
    // show.
    outcome.m_HasChanged = true;
    SetFace(face);
    Apply(Cause::SHOW, outcome);
    GameBoardManager::Instance()->m_CheckForetelling = true;
}

// Only switches the effect on and off. m_Hide and m_Visible stay as they are, so the rule goes on
// answering.
void Obstacle::HideObstacle(bool i_Hide) {
    if (m_ObstacleFX)
        m_ObstacleFX->Object().SetActive(!i_Hide);
}

void Obstacle::BringIn() {
    const auto object = PoolManager::Instance()->GetObjectForType(GetFXName());
    // Without an effect from the pool the obstacle still works, only unseen.
    if (!object)
        return;
    object->SetParent(&m_MyCard->AnimationContainer());
    CardPrint::StandOn(*object, m_MyCard->Object().Turn().z);
    m_ObstacleFX = object->Get<FXObstacle>();
    m_ObstacleFX->InitSortingOrder(m_MyCard->SortingOrder(), m_Rule->Kind());
    m_ObstacleFX->SetTrigger("IN");
    FitColumn();
}

void Obstacle::FitColumn() {
    if (m_ObstacleFX && m_MyCard->m_ColumnIndex >= 0)
        m_ObstacleFX->FitColumn(m_MyCard->ShowsOnlyEdge() && m_Rule->KeepsRank());
}

void Obstacle::SendOut() {
    if (!m_ObstacleFX)
        return;
    // Raised above the cards while it leaves, and then forgotten: its clip ends by giving it back
    // to the pool, from where another card may get it.
    m_ObstacleFX->InitSortingOrder(ABOVE_ALL_CARDS, m_Rule->Kind());
    m_ObstacleFX->GoOut();
    m_ObstacleFX = nullptr;
}

// Lets go of the effect at once, without the "OUT" clip that SendOut plays.
void Obstacle::UnLoad() {
    if (m_ObstacleFX)
        m_ObstacleFX->Unload();
    m_ObstacleFX = nullptr;
}

void Obstacle::SetLayer(int i_Layer) {
    if (m_ObstacleFX)
        m_ObstacleFX->InitSortingOrder(i_Layer * Card::SORT_STEP, m_Rule->Kind());
}

}  // namespace voyage
