/*
 * Carries out what an obstacle's rule has decided for the rest of the table. `Do` turns each deed
 * into a call on the card, the board or the snowmen. The snowmen are shared through
 * `ObstacleOil::ms_Snowmen`, which picks the card to freeze and later names the cards to thaw.
 * They deal in card ids, and each id is looked up on the board again before use, so a card that
 * has left is passed over.
 */
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/obstacles/kinds/obstacle_oil.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/obstacles/views/fx_snowball.h"
#include "game/board/rules/obstacles/rank_rules.h"
#include "game/board/rules/picking.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {
namespace {

/// Null when it has left the board.
Card* FindCard(std::optional<int> id) {
    // An empty id equals no card's id, so the loop then runs through and the result is null.
    for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
        if (card->m_CardInfos.m_ID == id)
            return card.Get();
    return nullptr;
}

void Rain() {
    for (const Ref<Card>& card :
         PickSome(GameBoardManager::Instance()->GetAllPossibleCardsForStorm(), StormRule::MaxAmountOfCardToAddCloud))
        card->AddCloudObstacle();
}

}  // namespace

void Obstacle::Do(Outcome::Deed deed) {
    const auto board = GameBoardManager::Instance();
    switch (deed) {
        using enum Outcome::Deed;
        case NONE:
            break;
        case DEAL_FACE:
            m_MyCard->m_CardInfos.InitSymbolANDType(true, false, false, false);
            break;
        case RAIN:
            Rain();
            break;
        case BLOW_ON:
            board->AddWindyCardToRemove(*m_MyCard);
            break;
        case THROW_SNOW:
            ThrowSnow();
            break;
        case THAW:
            for (const int frozen : ObstacleOil::ms_Snowmen->Thaw())
                Thaw(frozen);
            break;
        case USE_KEY:
            // Only the flower key goes to `RemoveOneFlower`; with any other, the board is told the
            // key, so that it can tell which passports are meant.
            if (m_Rule->KeyHeld() == ObstacleKey::FLOWER)
                board->RemoveOneFlower();
            else
                board->RemoveAllPassports(m_Rule->KeyHeld());
            break;
        case EXPLODE:
            Explode();
            break;
    }
}

void Obstacle::Thaw(std::optional<int> id) {
    if (Card* card = FindCard(id))
        card->RemoveOil();
}

void Obstacle::ThrowSnow() {
    // Only cards that can take ice now are offered, so the snowmen need not know the board.
    std::vector<int> targets;
    for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
        if (card->CanHaveOil())
            targets.push_back(card->m_CardInfos.m_ID);
    Card* hit = FindCard(ObstacleOil::ms_Snowmen->Throw(targets));
    if (!hit)
        return;
    // The card freezes at once, while the ball flies for a second just for show. The freeze
    // therefore holds even when the pool has no ball to give.
    hit->ActiveOil();
    if (m_ObstacleFX)
        m_ObstacleFX->SetTrigger("Throw");
    if (const auto ball = PoolManager::Instance()->GetObjectForType("fxSnowball"))
        ball->Get<FXSnowball>()->Throw(m_MyCard->Object().WorldPosition(), hit->Object().WorldPosition());
}

void Obstacle::Explode() {
    // With the undo history gone and touch locked, the player can neither take back the last draw
    // nor go on playing while the bomb goes off.
    UndoManager::Instance()->ClearAllUndos();
    TouchManager::Instance()->Lock(TouchManager::LockLocation::Clock);
    ObstacleClock::m_BombWillExplode = true;
    Play(AudioID_Global::ob_clock_end);
    // Without the effect nothing would end the level later, so the loss is then declared here.
    if (!m_MyCard->ShowAtPlace("fxObstacleClock_GameOver"))  // whose end loses the level
        GameBoardManager::Instance()->LoseGame(GameBoardManager::LoseGameType::bomb);
}

}  // namespace voyage
