/*
 * Keeps the board's card lists in step as cards are added, dropped, turned and removed, and moves
 * renderers between layers for the spotlight. A card can stand in several lists at once, so each
 * list is searched and cleaned on its own. Removal from the board feeds the card count, the HUD,
 * the quests and the win check. Whether the spotlight is on is not stored as a flag: it is worked
 * out anew from the cards on the board.
 */
#include <algorithm>

#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/rules/order.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

// References that have gone empty are swept out along with the card, and so are repeated entries
// of it.
void Forget(std::vector<Ref<Card>>& cards, const Card& card) {
    std::erase_if(cards, [&](const Ref<Card>& other) { return !other || other.Get() == &card; });
}

bool Has(const std::vector<Ref<Card>>& cards, const Card& card) {
    return std::ranges::any_of(cards, [&](const Ref<Card>& other) { return other.Get() == &card; });
}

}  // namespace

Card& GameBoardManager::TakeCard(const CardInfos& i_CardInfos, SceneObject* i_Parent) {
    Card& card = Card::Take(i_Parent ? *i_Parent : *m_GameBoardRoot);
    card.m_CardInfos = i_CardInfos;
    return card;
}

void GameBoardManager::AddCardToBoard(Card& i_Card) {
    m_CardsOnBoard.emplace_back(&i_Card);
    ++m_NumCardsLeftOnBoard;
    if (const auto hud = Hud())
        hud->RefreshCardCount();
}

// Coins, quest and challenge are told even if the card is not in the board list. Only the count
// depends on the list, so removing the same card twice lowers it once.
void GameBoardManager::RemoveCardFromBoard(Card& i_Card) {
    const CardInfos& infos = i_Card.m_CardInfos;
    const bool isPlaying = ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Play;
    i_Card.ValidCollectGoldenCoins();
    QuestManager::Instance()->MatchCard(infos.m_Symbol, infos.m_Type, infos.m_IsGoldCard);
    if (Has(m_CardsOnBoard, i_Card)) {
        Forget(m_CardsOnBoard, i_Card);
        --m_NumCardsLeftOnBoard;
        if (const auto hud = Hud())
            hud->RefreshCardCount();
    }
    if (LevelManager::Instance()->IsChallengeLevel())
        ChallengeModeManager::Instance()->RemoveCardFromBoard(i_Card);
    // This comes last because the win check looks at the lists that have just changed. Outside
    // Play mode, as in the editor, emptying the board wins nothing.
    if (isPlaying)
        CheckWin(false, false);
}

// Takes the card out of the lists and nothing more: the count, the quests and the win check are
// left alone, unlike in RemoveCardFromBoard.
void GameBoardManager::ForgetCard(Card& i_Card) {
    for (auto* cards : {&m_CardsOnBoard, &m_CardsToDeal, &m_DroppingCards, &m_CardsToTurn, &m_TurningCards,
                        &m_CardsToClear, &m_WindyCardToRemove})
        Forget(*cards, i_Card);
}

void GameBoardManager::AddDropCard(Card& i_Card) {
    m_DroppingCards.emplace_back(&i_Card);
}

void GameBoardManager::RemoveDropCard(Card& i_Card) {
    Forget(m_DroppingCards, i_Card);
    UpdateSpotlight(false);
}

// A card already waiting is not queued twice. The list is sorted after each addition, so its order
// does not depend on when cards were added, except between cards with equal FromLeft values, which
// keep their order of arrival.
void GameBoardManager::AddCardToTurn(Card& i_Card) {
    if (Has(m_CardsToTurn, i_Card))
        return;
    m_CardsToTurn.emplace_back(&i_Card);
    SortFromLeft(m_CardsToTurn);
}

void GameBoardManager::SortFromLeft(std::vector<Ref<Card>>& cards) {
    std::ranges::stable_sort(cards, {}, [](const Ref<Card>& card) { return FromLeft(card->Object().WorldPosition()); });
}

void GameBoardManager::RemoveTurnCard(Card& i_Card) {
    Forget(m_TurningCards, i_Card);
}

bool GameBoardManager::CardWillTurn(const Card& i_Card) const {
    return Has(m_CardsToTurn, i_Card) || Has(m_TurningCards, i_Card);
}

bool GameBoardManager::IsInCardToClear(const Card& i_Card) const {
    return Has(m_CardsToClear, i_Card);
}

// Compares by m_ID and not by object, so another Card that carries the same id counts as being on
// the board.
bool GameBoardManager::IsCardOnBoard(const Card& i_Card) const {
    return std::ranges::any_of(
        m_CardsOnBoard, [&](const Ref<Card>& card) { return card->m_CardInfos.m_ID == i_Card.m_CardInfos.m_ID; });
}

// The card must be face up and its obstacle still active, so a face-down spotlight card gives no
// light.
bool GameBoardManager::IsInSpotlight(const Card& i_Card) {
    const Obstacle* obstacle = i_Card.GetObstacle();
    return i_Card.m_CardInfos.m_Obstacle == ObstacleKind::Spotlight && i_Card.IsCardFaceUp() && obstacle &&
           obstacle->m_IsActive;
}

bool GameBoardManager::SpotlightActive() const {
    return std::ranges::any_of(m_CardsOnBoard, [](const Ref<Card>& card) { return IsInSpotlight(*card); });
}

// The spotlight object is made the first time it is needed, and after that only switched on and
// off. A forced removal switches it off and stops there, leaving the sorting layers of cards and
// piles as they are.
void GameBoardManager::UpdateSpotlight(bool i_ForceRemove) {
    const bool isOn = !i_ForceRemove && SpotlightActive();
    if (isOn && !m_SpotlightGO)
        m_SpotlightGO = &Instantiate(*m_SpotlightPrefab);
    if (m_SpotlightGO)
        m_SpotlightGO->SetActive(isOn);
    if (i_ForceRemove)
        return;
    for (const Ref<Card>& card : m_CardsOnBoard)
        Light(card->Object(), IsInSpotlight(*card));
    // The piles are lit as soon as one spotlight is on, while a card on the board is lit only if
    // it is a spotlight card itself.
    for (Component* place : std::initializer_list<Component*>{m_CardPile.Get(), m_CardsStack.Get(), m_BankSlot.Get()})
        Light(place->Object(), isOn);
}

// Only renderers found on the opposite one of the two layers are moved. Those on other layers keep
// their place, and a second call with the same value changes nothing.
void GameBoardManager::Light(SceneObject& i_Object, bool i_IsLit) {
    const SortingLayer from = i_IsLit ? SortingLayer::CARD_LAYER : SortingLayer::SPOTLIGHT;
    const SortingLayer to = i_IsLit ? SortingLayer::SPOTLIGHT : SortingLayer::CARD_LAYER;
    for (WorldRenderer* renderer : i_Object.GetAllBelow<WorldRenderer>(true))
        if (renderer->GetSortingLayer() == from)
            renderer->SetSortingLayer(to);
}

}  // namespace voyage
