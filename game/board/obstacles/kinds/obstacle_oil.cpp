#include "game/board/obstacles/kinds/obstacle_oil.h"

#include "game/board/cards/card.h"
#include "game/board/obstacles/views/fx_snowball.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {
namespace {

/// Null when it has left the board.
Card* FindCard(std::optional<int> id) {
    for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
        if (card->m_CardInfos.m_ID == id)
            return card.Get();
    return nullptr;
}

void Thaw(std::optional<int> id) {
    if (Card* card = FindCard(id))
        card->RemoveOil();
}

}  // namespace

void ObstacleOil::OnCardChecked() {
    if (m_MyCard->IsClickable())
        ms_Snowmen->Join(m_MyCard->m_CardInfos.m_ID);
}

void ObstacleOil::UnRegister() {
    Obstacle::UnRegister();
    ms_Snowmen->Leave(m_MyCard->m_CardInfos.m_ID);
}

bool ObstacleOil::AnswersDraw() const {
    return IsListening() && ms_Snowmen->IsTurnOf(m_MyCard->m_CardInfos.m_ID);
}

void ObstacleOil::OnChanged(Cause cause, const Outcome&) {
    if (cause == Cause::SHOW)
        Play(AudioID_Global::ob_snowman_reveal);
    if (cause == Cause::UNDO) {
        Thaw(ms_Snowmen->UndoThrow());
        Play(AudioID_Global::ob_clock_progress);
    }
}

void ObstacleOil::Do(Outcome::Deed deed) {
    if (deed == Outcome::Deed::THROW_SNOW)
        return Throw();
    for (const int id : ms_Snowmen->Thaw())
        Thaw(id);
}

void ObstacleOil::Throw() {
    std::vector<int> targets;
    for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
        if (card->CanHaveOil())
            targets.push_back(card->m_CardInfos.m_ID);
    Card* hit = FindCard(ms_Snowmen->Throw(targets));
    if (!hit)
        return;
    hit->ActiveOil();
    if (m_ObstacleFX)
        m_ObstacleFX->SetTrigger("Throw");
    if (const auto ball = PoolManager::Instance()->GetObjectForType("fxSnowball"))
        ball->Get<FXSnowball>()->Throw(m_MyCard->Object().WorldPosition(), hit->Object().WorldPosition());
}

}  // namespace voyage
