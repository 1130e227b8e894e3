/*
 * Keeps the discard stack as two lists: records of landed cards, and card objects still in flight.
 * The card to match is a separate copy, set by SetCurrentCardInfos when a card sets out and chosen
 * anew by MatchCardBelow after the top one goes. RefreshVisual draws the landed records onto two
 * display cards, so Init must have run before cards land or leave, and again after Clear. A card
 * that flies or drops off the landed pile is a copy from TakeLeavingCard, and the next card to
 * match is looked up afterwards.
 */
#include "game/board/piles/card_stack.h"

#include <algorithm>
#include <array>

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/cards/card.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {
namespace {

constexpr int TOP_LAYER = 1, BOTTOM_LAYER = 0;
// The last angle differs from the first too, so neighbours stay unlike when NextTurn wraps around.
constexpr std::array TURNS{1.5f, -4.0f, 3.0f, -1.5f, 4.5f, -3.0f};

bool IsJoker(const CardInfos& infos) {
    return infos.m_Type == CardInfos::Type::Joker;
}
bool IsSpecial(const CardInfos& infos) {
    return infos.m_Special != CardInfos::Special::None;
}

void TrackFriendCard() {
    if (!ThankFriendManager::Instance()->m_Friend)
        return;
    const auto levels = LevelManager::Instance();
    MetricsManager::Instance()->TrackFriendCardUsed(
        levels->IsChallengeLevel() ? "challenge" : "normal", levels->Replayed(),
        ThankFriendManager::Instance()->m_Friend->m_FacebookID, LeanplumManager::Instance()->GetLevelVersion());
}

}  // namespace

void CardStack::Init() {
    m_TopCard = TakeDisplayCard("TopCard", TOP_LAYER);
    m_BotCard = TakeDisplayCard("BotCard", BOTTOM_LAYER);
}

Ref<Card> CardStack::TakeDisplayCard(const char* name, int layer) {
    Card& card = Card::Take(Object());
    card.Object().SetName(name);  // so that nothing returns it to the pool before its time
    card.SetStackCard(layer);
    return &card;
}

void CardStack::Clear() {
    const auto pools = PoolManager::Instance();
    ResetCardInfos();
    for (const auto moving = m_CardMovingToStack; const Ref<Card>& card : moving)
        pools->PoolObject(&card->Object());
    for (const Ref<Card>& card : {m_TopCard, m_BotCard})
        if (card) {
            // Undoes the name from TakeDisplayCard, which kept the card out of the pool.
            card->Object().SetName("Card");
            pools->PoolObject(&card->Object());
        }
    m_TopCard = m_BotCard = nullptr;
    m_CardsInStack.clear();
    m_LowerCards->SetActive(false);
}

// The pointer leads into m_CardInfosToCheck, so don't keep it beyond the next change of the card
// to match. With both lists empty the answer is null even if a card is still stored.
const CardInfos* CardStack::GetTopCard() const {
    const bool isEmpty = m_CardsInStack.empty() && m_CardMovingToStack.empty();
    return m_CardInfosToCheck && !isEmpty ? &*m_CardInfosToCheck : nullptr;
}

// Cards in flight count too: with 5 landed and 2 moving, 7 % 6 is 1, which gives -4.
float CardStack::NextTurn() const {
    return TURNS[(m_CardsInStack.size() + m_CardMovingToStack.size()) % TURNS.size()];
}

// Cards come.

void CardStack::CardMoveToStack(Card& i_Card) {
    // Listed first, because the event raised below may lead a listener to GetTopCard, which
    // answers null while both lists are empty.
    m_CardMovingToStack.emplace_back(&i_Card);
    SetCurrentCardInfos(i_Card.m_CardInfos);
}

void CardStack::RemoveMovingCard(Card& i_Card) {
    std::erase(m_CardMovingToStack, &i_Card);
}

void CardStack::CardArrivedToStack(Card& i_Card) {
    RemoveMovingCard(i_Card);
    m_CardsInStack.push_back(i_Card.m_CardInfos.GetCopy());
    // Kept so that the display card, and later the leaving copy, lie as this one did.
    m_CardsInStack.back().m_CardRotation = i_Card.Object().Turn().z;
    RefreshVisual();
    // While touches are locked nothing starts, and m_ClearChecked stays as it is, so that a later
    // call can still do it.
    if (!TouchManager::Instance()->Locked())
        CheckClearCards();
    GameBoardManager::Instance()->TableChanged();
}

void CardStack::SetCurrentCardInfos(const CardInfos& i_CardInfos) {
    const auto board = GameBoardManager::Instance();
    const bool wasSpecial = m_CardInfosToCheck && IsSpecial(*m_CardInfosToCheck);
    m_ClearChecked = m_Used = false;
    m_CardInfosToCheck = i_CardInfos.GetCopy();
    m_CardInfosChanged.Raise(i_CardInfos);
    // The history ends when a wild card comes or a special one is replaced, so no undo reaches
    // back past it.
    if (wasSpecial || i_CardInfos.IsWild())
        UndoManager::Instance()->ClearAllUndos();
    board->m_CheckForetelling = true;
    board->AddBoardMarker();
    board->RemovePileMarker();
    board->CheckRemoveLoseView();
}

void CardStack::ResetCardInfos() {
    m_CardInfosToCheck.reset();
    m_Used = false;
}

// The top card goes.

Card& CardStack::TakeLeavingCard() {
    Card& card = Card::Take(Object());
    // The copy gets its face from the card to match, so callers must run MatchCardBelow only after
    // this method.
    if (m_CardInfosToCheck)
        card.m_CardInfos = m_CardInfosToCheck->GetCopy();
    card.ShowFront();
    if (!m_CardsInStack.empty()) {
        card.Object().SetTurn({0, 0, m_CardsInStack.back().m_CardRotation});
        m_CardsInStack.pop_back();
    }
    RefreshVisual();
    return card;
}

void CardStack::RemoveTopCard() {
    // The newest card in flight counts as the top. It has no record yet, so it is only told to
    // drop after its move, and the landed cards stay untouched.
    if (m_CardMovingToStack.empty())
        TakeLeavingCard().DropToDestroy();
    else {
        m_CardMovingToStack.back()->DropAfterMove();
        m_CardMovingToStack.pop_back();
    }
    MatchCardBelow();
    if (!m_CardInfosToCheck)
        GameBoardManager::Instance()->m_CardPile->PickNextCard(false);
}

void CardStack::ReturnTopCard() {
    TouchManager::Instance()->Lock(TouchManager::LockLocation::CardMoveToPile);
    TakeLeavingCard().MoveToStack(Card::STACK_MOVE_TYPE::StackToPile);
    MatchCardBelow();
}

void CardStack::BankCard() {
    TakeLeavingCard().MoveToStack(Card::STACK_MOVE_TYPE::StackToBank);
    MatchCardBelow();
}

// No copy leaves here, since UndoBoardToStack sends a flying card of its own from the stack's
// place.
void CardStack::DestroyTopCard() {
    if (!m_CardsInStack.empty())
        m_CardsInStack.pop_back();
    RefreshVisual();
    MatchCardBelow();
}

void CardStack::Fall() {
    for (const Ref<Card>& card : {m_TopCard, m_BotCard})
        if (card)
            card->SetState(Card::CARD_STATE::FallToDestroy);
    m_LowerCards->SetActive(false);
}

bool CardStack::CheckRemoveJoker() {
    if (!m_CardInfosToCheck || !IsJoker(*m_CardInfosToCheck))
        return false;
    RemoveJoker();
    // SetCurrentCardInfos looks at m_Special alone for the card that goes, so a joker without one
    // that uncovers a plain card would leave the history standing.
    UndoManager::Instance()->ClearAllUndos();
    return true;
}

// Needs a card to match, which CheckRemoveJoker has made sure of. The friend flag is read before
// MatchCardBelow replaces that card.
void CardStack::RemoveJoker() {
    if (m_CardInfosToCheck->m_IsFriendCard)
        TrackFriendCard();
    TakeLeavingCard().DropToDestroy();
    MatchCardBelow();
}

void CardStack::MatchCardBelow() {
    if (!m_CardMovingToStack.empty())
        SetCurrentCardInfos(m_CardMovingToStack.back()->m_CardInfos);
    else if (!m_CardsInStack.empty())
        SetCurrentCardInfos(m_CardsInStack.back());
    else
        ResetCardInfos();
}

void CardStack::RefreshVisual() {
    // Depth counts from the top: of 3 records, depth 0 shows index 2 and depth 1 shows index 1,
    // while m_LowerCards stands for the remaining one.
    const auto show = [this](Card& card, std::size_t depth, int layer) {
        card.Show(m_CardsInStack.size() > depth);
        if (m_CardsInStack.size() <= depth)
            return;
        card.m_CardInfos = m_CardsInStack[m_CardsInStack.size() - 1 - depth].GetCopy();
        card.SetLayer(layer);
        card.Object().SetTurn({0, 0, card.m_CardInfos.m_CardRotation});
        card.ShowFront();
    };
    show(*m_TopCard, 0, TOP_LAYER);
    show(*m_BotCard, 1, BOTTOM_LAYER);
    m_LowerCards->SetActive(m_CardsInStack.size() > 2);
    if (!m_CardsInStack.empty() && m_CardsInStack.back().IsWild())
        m_TopCard->AddJokerReflect();
    else
        m_TopCard->UnloadFXReflectCard();
}

// What lies on top.

void CardStack::CheckClearCards() {
    // The flag is set by the same test that reads it, so a second call for the same card stops
    // here. SetCurrentCardInfos clears it for the next card.
    if (std::exchange(m_ClearChecked, true) || !m_CardInfosToCheck || !CharactersManager::Exists() ||
        *ObstacleClock::m_BombWillExplode)
        return;
    using Action = CharactersManager::CHARACTERS_ACTIONS;
    const auto characters = CharactersManager::Instance();
    switch (m_CardInfosToCheck->m_Special) {
        case CardInfos::Special::FlyBy:
            characters->RemoveAceNoMoreMoves();
            characters->AddAction(CharactersManager::CHARACTER::Ace, Action::AcePower2);
            break;
        case CardInfos::Special::ColorClearRed:
        case CardInfos::Special::ColorClearBlack:
            characters->AddAction(CharactersManager::CHARACTER::Ace, Action::AcePower1);
            break;
        case CardInfos::Special::Defuse:
        case CardInfos::Special::None:
            break;
    }
}

bool CardStack::IsInStack(const Card& i_Card) const {
    // Only cards in flight can be found, as landed ones leave just a record and no object to
    // compare with.
    return std::ranges::any_of(m_CardMovingToStack, [&](const Ref<Card>& card) { return card.Get() == &i_Card; });
}

bool CardStack::HasSpecialCardOnTop() const {
    if (!m_CardInfosToCheck)
        return false;
    return IsSpecial(*m_CardInfosToCheck) ||
           (IsJoker(*m_CardInfosToCheck) && GameBoardManager::Instance()->IsAnyPossibleMatchOnBoard());
}

bool CardStack::HasDefuse() const {
    return m_CardInfosToCheck && m_CardInfosToCheck->m_Special == CardInfos::Special::Defuse;
}

bool CardStack::HasClearingCard() const {
    return m_CardInfosToCheck && IsSpecial(*m_CardInfosToCheck) && !HasDefuse();
}

void CardStack::Describe(Members& members) {
    members.Field("m_LowerCards", m_LowerCards);
    members.State("m_CardsInStack", m_CardsInStack);
    members.State("m_CardMovingToStack", m_CardMovingToStack);
    members.State("m_TopCard", m_TopCard);
}

}  // namespace voyage
