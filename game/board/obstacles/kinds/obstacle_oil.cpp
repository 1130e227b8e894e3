/*
 * Lets the snowmen of a level throw in turn: each joins the shared Snowmen once its card is
 * clickable, answers only the draws that fall to it, and leaves when it unregisters.
 */
#include "game/board/obstacles/kinds/obstacle_oil.h"

#include "game/board/cards/card.h"

namespace voyage {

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
        // Undo gets here only for a snowman whose own draw changed something, so the others don't
        // take back the same throw again.
        Thaw(ms_Snowmen->UndoThrow());
        Play(AudioID_Global::ob_clock_progress);
    }
}

}  // namespace voyage
