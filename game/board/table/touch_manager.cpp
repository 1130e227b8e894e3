#include "game/board/table/touch_manager.h"

#include <algorithm>
#include <utility>

#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"

namespace voyage {

void TouchManager::Lock(LockLocation i_Location) {
    if (std::ranges::find(m_Locks, i_Location) == m_Locks.end())
        m_Locks.push_back(i_Location);
}

void TouchManager::Unlock(LockLocation i_Location) {
    std::erase(m_Locks, i_Location);
    if (Locked() || !GameBoardManager::Exists())
        return;
    const auto board = GameBoardManager::Instance();
    if (board->m_CardsStack && board->m_WindyCardToRemove.empty() && !*ObstacleClock::m_BombWillExplode)
        board->m_CardsStack->CheckClearCards();
}

void TouchManager::FrameStep() {
    const Input& input = Input::Get();
    m_HasLetGo |= !input.IsDown();
    if (Locked())
        return;
    if (std::exchange(m_HasLetGo, false)) {
        if (m_MouseDown)
            m_TouchEnd.Raise(input.Pointer(), false);
        m_MouseDown = false;
        m_DragCounter = DRAG_DELAY;
    }
    if (!input.IsDown())
        return;
    if (!m_MouseDown) {
        m_MouseDown = true;
        m_TouchBegin.Raise(input.Pointer(), false);
        return;
    }
    m_DragCounter = std::max(m_DragCounter - Time::Delta(), 0.0f);
    if (m_DragCounter == 0)
        m_TouchDrag.Raise(input.Pointer(), false);
}

void TouchManager::Describe(Members& members) {
    members.State("m_Locks", m_Locks);
}

const std::vector<EnumerationWord>& WordsOf(const TouchManager::LockLocation*) {
    static const std::vector<EnumerationWord> words{
        {"CardMoveToStack", 0},   {"AceNoMoreMove", 1}, {"BankSlot", 2}, {"CardBought", 3},
        {"CardMoveToPile", 4},    {"Clock", 5},         {"Pause", 6},    {"PowerUpLocked", 7},
        {"PowerUpPopup", 8},      {"Undo", 9},          {"Windy", 10},   {"ClearCard", 11},
        {"EndGame", 12},          {"Edit", 13},         {"Intro", 14},   {"SisterAction", 15},
        {"IAMItemsSalePopup", 16}};
    return words;
}

}  // namespace voyage
