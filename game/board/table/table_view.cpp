/*
 * Copies the list of cards on the board when it is made, and builds from the same list a plan of
 * how they cover each other. One index therefore has to mean the same card in `m_Cards`,
 * `m_Plan.m_Cards` and `m_Obstacles`. Faces, openness and matches are asked of the cards at each
 * call, but the covering stays as it was at the start, so a view is good for one position and a
 * new one is needed after a move.
 */
#include "game/board/table/table_view.h"

#include <algorithm>

#include "game/board/cards/card.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"

namespace voyage {
namespace {

/// As it lies there now.
LevelCardInfos Layout() {
    LevelCardInfos layout;
    for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
        layout.m_BoardCardsInfo.push_back(card->m_CardInfos);
    return layout;
}

}  // namespace

TableView::TableView() : m_Cards(GameBoardManager::Instance()->m_CardsOnBoard), m_Plan(Layout()) {
    // Cards without an obstacle get a null entry too, or the later ones would shift away from
    // their index.
    for (const LevelPlan::Card& card : m_Plan.m_Cards)
        m_Obstacles.push_back(card.m_MakeObstacle ? card.m_MakeObstacle() : nullptr);
}

bool TableView::IsReady() {
    // `Exists` has to be asked first: the calls after it rely on the managers of a running board.
    if (!GameBoardManager::Exists() || TouchManager::Instance()->Locked() || TimeManager::Instance()->IsPaused())
        return false;
    const auto board = GameBoardManager::Instance();
    return board->IsPlaying() && board->NoMoreCardMovement() && !board->m_CardsStack->HasClearingCard();
}

Ref<Component> TableView::PlaceOf(int card) const {
    // `DRAW` stands for the house pile and is no index, so it must not reach `m_Cards`.
    if (card != DRAW)
        return m_Cards[card];
    return HouseCards() > 0 ? Ref<Component>(GameBoardManager::Instance()->m_CardPile) : Ref<Component>();
}

CardFace TableView::FaceOf(int card) const {
    return CardFace::Of(m_Cards[card]->m_CardInfos);
}
bool TableView::IsOpen(int card) const {
    return m_Cards[card]->IsPlayable();
}
bool TableView::IsMarked(int card) const {
    return m_Cards[card]->IsTimedMarker();
}

bool TableView::CanPlay(int card) const {
    const CardInfos* top = GameBoardManager::Instance()->m_CardsStack->GetTopCard();
    // With no top card there is nothing to match, and the answer is no before the card is asked.
    return top && IsOpen(card) && m_Cards[card]->CheckPossibleMatch(*top);
}

const ObstacleRule* TableView::ObstacleOf(int card) const {
    const Obstacle* obstacle = m_Cards[card]->GetObstacle();
    // An obstacle that the card has now goes before the planned one. The rule still belongs to
    // that obstacle or to this view, so the pointer must not outlive them.
    return obstacle ? &obstacle->Rule() : m_Obstacles[card].get();
}

int TableView::CountFreed(int card) const {
    // A card below comes free only if this one alone lies on it. Where the cards under it have 1,
    // 2 and 1 above them, two are counted.
    return static_cast<int>(std::ranges::count_if(m_Plan.m_Cards[card].m_Under,
                                                  [&](int under) { return m_Plan.m_Cards[under].m_CountAbove == 1; }));
}

int TableView::HouseCards() const {
    return static_cast<int>(GameBoardManager::Instance()->m_CardPile->m_CardQueue.size());
}

const LevelChallengeBase* TableView::Objective() const {
    return LevelChallengeManager::Instance()->CurrentChallenge();
}

}  // namespace voyage
