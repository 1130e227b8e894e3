/*
 * Turns the state of the pointer into begin, drag and end events, frame by frame, while `m_Locks`
 * is empty. A press raises the begin at once, drags follow after a delay, and an end comes only
 * for a touch that has begun. Letting go is noted even under a lock, so that a touch can be
 * finished afterwards. Releasing locks also gives the discard stack its chance to act.
 */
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
    // Locks are not counted: two calls for the same location are undone by a single `Unlock`.
    if (std::ranges::find(m_Locks, i_Location) == m_Locks.end())
        m_Locks.push_back(i_Location);
}

void TouchManager::Unlock(LockLocation i_Location) {
    std::erase(m_Locks, i_Location);
    if (Locked() || !GameBoardManager::Exists())
        return;
    const auto board = GameBoardManager::Instance();
    // The stack has to wait while windy cards are still to be removed or a bomb is about to
    // explode.
    if (board->m_CardsStack && board->m_WindyCardToRemove.empty() && !*ObstacleClock::m_BombWillExplode)
        board->m_CardsStack->CheckClearCards();
}

void TouchManager::FrameStep() {
    const Input& input = Input::Get();
    // This comes before the test for locks. If the pointer is released and pressed again under a
    // lock, the first free frame still ends the old touch and then begins a new one.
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
    // The press itself takes one frame and returns. With frames of 0.1 seconds the counter then
    // goes 0.15, 0.05, 0, and the third raises the first drag; later ones follow in each frame
    // until the pointer is let go. `max` stops it at exactly 0, which the comparison below needs.
    m_DragCounter = std::max(m_DragCounter - Time::Delta(), 0.0f);
    if (m_DragCounter == 0)
        m_TouchDrag.Raise(input.Pointer(), false);
}

void TouchManager::Describe(Members& members) {
    members.State("m_Locks", m_Locks);
}

// The pointer is never read; its type alone picks the overload. The list is built at the first
// call and stays for the rest of the program, so the reference remains good. A new location needs
// its pair here as well.
const std::vector<EnumerationWord>& WordsOf(const TouchManager::LockLocation*) {
    using enum TouchManager::LockLocation;
    static const std::vector<EnumerationWord> words{{"CardMoveToStack", CardMoveToStack},
                                                    {"AceNoMoreMove", AceNoMoreMove},
                                                    {"BankSlot", BankSlot},
                                                    {"CardBought", CardBought},
                                                    {"CardMoveToPile", CardMoveToPile},
                                                    {"Clock", Clock},
                                                    {"Pause", Pause},
                                                    {"PowerUpLocked", PowerUpLocked},
                                                    {"PowerUpPopup", PowerUpPopup},
                                                    {"Undo", Undo},
                                                    {"Windy", Windy},
                                                    {"ClearCard", ClearCard},
                                                    {"EndGame", EndGame},
                                                    {"Edit", Edit},
                                                    {"Intro", Intro},
                                                    {"SisterAction", SisterAction},
                                                    {"IAMItemsSalePopup", IAMItemsSalePopup}};
    return words;
}

}  // namespace voyage
