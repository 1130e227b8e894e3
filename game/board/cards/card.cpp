/*
 * Carries a card through one use, from its pool and back. Created registers the states;
 * PoolOnStart then resets the fields for a new use, InitCard places the card by its record, and
 * PoolOnDestroy undoes what the use has left behind. Overlap events keep m_TouchingCards, from
 * which CheckColliders works out whether the card is free, and when a neighbour leaves,
 * RemoveTouchingCard may hand the card to the board to be turned. The pictures follow m_CardInfos
 * and m_VisualState only when RefreshCardVisual runs, so it has to come after a change to either.
 */
#include "game/board/cards/card.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/world/overlap_box.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/cards/card_print.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {
namespace {

constexpr int TOP_LAYER = 100;
// Negative, so a higher layer gets a smaller z: layer 3 lies at -0.03 and the top layer at -1.
constexpr float DEPTH_OF_A_LAYER = -0.01f;

bool IsInPlay() {
    return ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Play;
}

}  // namespace

Card::Card() = default;
Card::~Card() = default;

void Card::Created() {
    m_CardAnimator = Object().Get<Animator>();
    m_Collider = Object().Get<OverlapBox>();
    m_BonusCards = BonusCards::Load();

    AddState(CARD_STATE::Base);
    AddState(CARD_STATE::WaitForInitialize);
    AddState(CARD_STATE::InitializePile);
    AddState(CARD_STATE::InitializeBoard, &Card::StepDeal, &Card::EndDeal);
    AddState(CARD_STATE::Turn);
    AddState(CARD_STATE::Idle);
    AddState(CARD_STATE::MoveToTarget, &Card::StepMoveToTarget, &Card::EndFlight);
    AddState(CARD_STATE::MoveToStack, &Card::StepMoveToStack, &Card::ExitMoveToStack);
    AddState(CARD_STATE::DropToDestroy, &Card::StepDrop);
    AddState(CARD_STATE::FallToDestroy, &Card::StepDrop);
    m_Card_SM.AddCallback(static_cast<int>(CARD_STATE::FallToDestroy), StateMachine::ENTER, {this, &Card::EnterFall});
}

// A state without steps, such as Idle, is registered all the same, since SetState passes on
// nothing but its number.
void Card::AddState(CARD_STATE state, Step update, Step exit) {
    const int number = static_cast<int>(state);
    m_Card_SM.AddState(number);
    if (update)
        m_Card_SM.AddCallback(number, StateMachine::UPDATE, {this, update});
    if (exit)
        m_Card_SM.AddCallback(number, StateMachine::EXIT, {this, exit});
}

void Card::SetState(CARD_STATE i_State, bool i_Force) {
    if (i_Force)
        m_Card_SM.ForceSetState(static_cast<int>(i_State));
    else
        m_Card_SM.SetState(static_cast<int>(i_State));
}

Card& Card::Take(SceneObject& i_Parent) {
    const auto object = PoolManager::Instance()->GetObjectForType("Card");
    object->SetParent(&i_Parent);
    return *object->Get<Card>();
}

void Card::PoolOnStart() {
    using Infos = CardInfos;
    m_CardInfos.Reset(Infos::Symbol::Random, Infos::Type::Random, ObstacleKind::None, Infos::Special::None);
    m_CardInfos.m_Card = this;
    m_ColumnIndex = -1;
    m_VisualState = VISUAL_STATE::FaceDown;
    m_Collider->SetEnabled(true);
    // Noted at the start of the use and put back in PoolOnDestroy, so a size set in between does
    // not reach the next use.
    m_InitialColliderSize = m_Collider->Size();
    m_Clickable = true;
    m_CheckObstacle = m_Selected = m_TurnBack = m_IsExtra = m_IsHouseCard = m_DropAfterMove = false;
    Object().SetScale(Vector3(1));
    Show(true);
    m_Pictures->Object().SetActive(true);
    m_Pictures->SetLifted(false);
}

void Card::PoolOnDestroy() {
    LeaveLists();
    // The running state ends now, else it would end when the object is used again.
    SetState(CARD_STATE::Base, true);
    m_Card_SM.OnUpdate();
    // Comes after the running state has ended, so that a call put off by its exit step is dropped
    // as well.
    CancelCalls();
    m_TouchingCards.clear();
    ForgetObstacle();
    UnloadMarks();
    m_Collider->SetSize(m_InitialColliderSize);
    GameBoardManager::Light(Object(), false);
}

void Card::LeaveLists() {
    if (!GameBoardManager::Exists())
        return;
    const auto board = GameBoardManager::Instance();
    board->ForgetCard(*this);
    board->m_CardsStack->RemoveMovingCard(*this);
    board->m_CardPile->RemoveMovingcard(*this);
    board->m_BankSlot->RemoveMovingCard(*this);
}

void Card::ReturnToPool() {
    PoolManager::Instance()->PoolObject(&Object());
}

void Card::FrameStep() {
    // The states go first, so the obstacle and the marker work with what this frame has made of
    // the card.
    m_Card_SM.OnUpdate();
    StepObstacle();
    StepTimedMarker();
}

void Card::InitCard(bool i_IsLevelCard, bool i_IsHouseCard, bool i_IsExtraCard, bool i_IsLastCard) {
    // Place, turn and layer must be in the record by now. The z of 0 does not last:
    // InitializeSortingOrder sets it from the layer, and so has to come after this line.
    Object().SetPosition({m_CardInfos.m_CardPos, 0});
    Object().SetTurn({0, 0, m_CardInfos.m_CardRotation});
    InitializeSortingOrder();
    m_CardInfos.InitAllInfos(i_IsLevelCard, i_IsHouseCard, i_IsExtraCard, i_IsLastCard);
    // The record is open to callers and may have been replaced since PoolOnStart, so it is pointed
    // at this card again.
    m_CardInfos.m_Card = this;
    m_HasBeenSeen = m_HidesNothing = false;
    // In play the card waits face down and hidden until CardOnStage shows it. In any other mode
    // there is no deal to wait for, so it is open, visible and idle at once.
    if (IsInPlay()) {
        m_VisualState = VISUAL_STATE::FaceDown;
        SetState(CARD_STATE::WaitForInitialize);
        Show(false);
        if (m_CardInfos.m_IsGoldCard)
            CreateFXGoldCard();
        else if (m_CardInfos.m_IsBonusCard)
            CreateFXSilverCard();
    } else {
        SetFaceUp();
        SetState(CARD_STATE::Idle);
        Show(true);
        CheckBoxObstacle();
    }
    RefreshCardVisual(m_CardInfos);
}

SceneObject& Card::AnimationContainer() const {
    return *m_AnimationContainer;
}

// Switches the container and not the card's own object, so the box and the states carry on while
// the card is hidden.
void Card::Show(bool i_Show) {
    m_AnimationContainer->SetActive(i_Show);
}

void Card::ShowFront() {
    SetFaceUp();
    Show(true);
    RefreshCardVisual(m_CardInfos);
}

// A layer out of range is moved to the nearest end: 120 becomes 100 and -1 becomes 0. The obstacle
// gets the layer after that correction, so both stay together.
void Card::SetLayer(int i_Layer) {
    m_CardInfos.m_Layer = std::clamp(i_Layer, 0, TOP_LAYER);
    InitializeSortingOrder();
    if (m_Obstacle)
        m_Obstacle->SetLayer(m_CardInfos.m_Layer);
}

// Depth and drawing order both follow from the layer and must change together. Layer 3 gives z
// -0.03 and order 300, which leaves the orders up to 399 for what is drawn on this card before the
// next layer begins at 400.
void Card::InitializeSortingOrder() {
    Vector3 place = Object().Position();
    place.z = DEPTH_OF_A_LAYER * static_cast<float>(m_CardInfos.m_Layer);
    Object().SetPosition(place);
    m_SortingOrder = SORT_STEP * m_CardInfos.m_Layer;
    for (WorldRenderer* renderer : m_AnimationContainer->GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingOrder(m_SortingOrder);
}

void Card::RefreshCardVisual(const CardInfos& i_CardInfos) {
    m_Pictures->Refresh(*this, i_CardInfos);
    if (m_Obstacle)
        m_Obstacle->FitColumn();
    CardPrint::StandOn(Object(), Object().Turn().z);
    // A card that is face down stops here, so no trail is added that would give away a joker.
    if (m_VisualState == VISUAL_STATE::FaceDown)
        return;
    if (i_CardInfos.IsWild())
        AddJokerTrail();
    else
        UnloadJokerTrail();  // the cards that show the stack change their faces
}

void Card::SetNewInfos(CardInfos::Type i_Type, CardInfos::Symbol i_Symbol) {
    m_CardInfos.m_Type = i_Type;
    m_CardInfos.m_Symbol = i_Symbol;
    SetFaceUp();
    RefreshCardVisual(m_CardInfos);
}

void Card::SetSelected(bool isSelected) {
    m_Selected = isSelected;
    RefreshCardVisual(m_CardInfos);
    CheckBoxObstacle();
}

void Card::OverlapBegan(SceneObject& other) {
    Card* card = other.Get<Card>();
    if (!card || !m_Collider->IsRunning())
        return;
    m_TouchingCards.emplace_back(card);
    CheckColliders(false);
}

void Card::OverlapEnded(SceneObject& other) {
    if (Card* card = other.Get<Card>())
        RemoveTouchingCard(*card);
}

// A card that has left the table is not clickable either, but LeaveTable has switched off its box,
// which tells the two cases apart.
bool Card::IsCovered() const {
    return !m_Clickable && m_Collider->IsEnabled();
}

// The card is free when no touching card has a higher layer. On layer 3, neighbours on 2 and 3
// leave it free, as equal layers do not cover each other, while one on 4 covers it. Without
// neighbours it is free.
void Card::CheckColliders(bool i_OthersCheckThemselves) {
    bool isClickable = true, hasNewcomer = m_CardInfos.m_IsChallengeNewCard;
    for (const Ref<Card>& card : m_TouchingCards) {
        isClickable &= m_CardInfos.m_Layer >= card->m_CardInfos.m_Layer;
        hasNewcomer |= card->m_CardInfos.m_IsChallengeNewCard;
        // Passing false ends the round after the direct neighbours; with true, two touching cards
        // would call each other without end.
        if (i_OthersCheckThemselves)
            card->CheckColliders(false);
    }
    // m_Clickable still holds the old answer here, so this test has to stand before the exchange
    // below. It picks out a card that was free and is covered again by an undo, which then turns
    // face down unless its record locks it face up or a new challenge card is involved.
    const bool isCoveredByUndo =
        m_Clickable && !isClickable && IsInPlay() && UndoManager::Instance()->m_RealCardOnBoard;
    if (isCoveredByUndo && !m_CardInfos.m_LockFaceUp && !hasNewcomer)
        TurnCard(true);
    // Stores the new answer and compares it with the old one in one step, so the pictures are
    // refreshed only when the answer differs.
    const bool hasChanged = std::exchange(m_Clickable, isClickable) != isClickable;
    // Set even when the answer is the same, because a neighbour may have come or gone without
    // changing it.
    if (m_Obstacle)
        m_CheckObstacle = true;
    if (hasChanged)
        RefreshCardVisual(m_CardInfos);
}

void Card::RemoveTouchingCard(Card& i_Card) {
    if (!m_Collider->IsRunning())
        return;  // the news comes late: this card has left as well
    const auto place = std::ranges::find(m_TouchingCards, Ref(&i_Card));
    const bool hasTouched = place != m_TouchingCards.end();
    if (hasTouched)
        m_TouchingCards.erase(place);
    // Runs even if the other card was not in the list, and before CheckTurn, so that the question
    // is put to a card whose m_Clickable is up to date.
    CheckColliders(false);
    // One that is still on its way turns when it has landed. Its clip must get there, for it ends a sister's lock.
    const bool isComing = m_Card_SM.NextState() == static_cast<int>(CARD_STATE::InitializeBoard);
    if (!hasTouched || isComing || !CheckTurn() || !GameBoardManager::Exists())
        return;
    // The card does not turn itself here; the board takes it in and decides when.
    GameBoardManager::Instance()->AddCardToTurn(*this);
    // Flowers and stamps that match before the card has turned count too.
    if (m_CardInfos.m_Obstacle == ObstacleKind::Vine || m_CardInfos.m_Obstacle == ObstacleKind::Passport)
        InitObstacle();
}

void Card::LeaveTable() {
    m_Collider->SetEnabled(false);
    m_Clickable = false;
}

// Clips and delayed calls find the methods by these texts, so renaming a method must leave its
// text alone. OnClickCard leads to OnTap, which drops the result, and CardTurnEndCallback is
// listed under two names, one of them for the delayed call.
void Card::Describe(Members& members) {
    members.Field("m_AnimationContainer", m_AnimationContainer);
    members.Field("m_Pictures", m_Pictures);
    members.Field("m_Offset", m_Offset);
    members.State("m_CardInfos", m_CardInfos);
    members.State("m_Clickable", m_Clickable);
    members.Method("PoolOnStart", &Card::PoolOnStart);
    members.Method("PoolOnDestroy", &Card::PoolOnDestroy);
    members.Method("OnClickCard", &Card::OnTap);
    members.Method("CardTurnEndCallbackDelayed", &Card::CardTurnEndCallback);
    members.Method("ActiveOilDelayed", &Card::ActiveOilDelayed);
    members.ClipMethod("CardOnStage", &Card::CardOnStage);
    members.ClipMethod("PlayCardSound", &Card::PlayCardSound);
    members.ClipMethod("CardTurnCallback", &Card::CardTurnCallback);
    members.ClipMethod("CardTurnEndCallback", &Card::CardTurnEndCallback);
    members.ClipMethod("InGameFeedAnimationEnd", &Card::InGameFeedAnimationEnd);
    members.ClipMethod("AnimationBoughtINEnd", &Card::AnimationBoughtINEnd);
    members.ClipMethod("InitializeChallengeSisterNewCardDone", &Card::InitializeChallengeSisterNewCardDone);
    members.ClipMethod("OnChallengeSisterAnimOver", &Card::OnChallengeSisterAnimOver);
    members.ClipMethod("ShellyStealAnimationEnd", &Card::ShellyStealAnimationEnd);
}

}  // namespace voyage
