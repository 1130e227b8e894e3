/*
 * Keeps callbacks sorted by turn and, at the end of a frame, calls the first ones for as long as
 * CanOpen agrees. CanOpen looks at the running routines, the tutorial, the rewards and the
 * windows.
 */
#include "game/core/application/popup_queue.h"

#include <algorithm>

#include "game/board/table/game_board_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/hud/level_end/level_end_popup.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/arrival_window.h"

namespace voyage {

void PopupQueue::Add(Turn turn, const Callback<>& open) {
    // Only the callback is compared, so adding it again under another turn leaves it at its first
    // place. upper_bound puts a newcomer behind those of the same turn, which keeps the order of
    // asking.
    if (std::ranges::find(m_Waiting, open, &Entry::m_Open) == m_Waiting.end())
        m_Waiting.insert(std::ranges::upper_bound(m_Waiting, turn, {}, &Entry::m_Turn), {turn, open});
}

/// At the frame's end: whoever has closed a popup may have opened what belongs behind it.
void PopupQueue::LateStep() {
    std::erase_if(m_Waiting, [](const Entry& entry) { return !entry.m_Open; });  // their owners are gone
    std::erase_if(m_Showing, [](const RoutineHandle& showing) { return !showing.IsRunning(); });
    while (!m_Waiting.empty() && CanOpen(m_Waiting.front().m_Turn)) {
        // Copied and taken out before the call, because the callback may itself add to the queue
        // or clear it.
        const Callback<> open = m_Waiting.front().m_Open;
        m_Waiting.erase(m_Waiting.begin());
        open();
    }
}

bool PopupQueue::CanOpen(Turn turn) const {
    const auto windows = WindowManager::Instance();
    if (std::ranges::any_of(m_Showing, &RoutineHandle::IsRunning) || TutorialManager::Instance()->m_IsInTuto ||
        RewardManager::Instance()->IsShowing() || windows->GetWindow(WindowID::TransitionWindow))
        return false;
    if (GameBoardManager::Exists())  // where a win must not be lost before its sheet stands
        return turn == Turn::Link && (!GameBoardManager::Instance()->IsEnding() || windows->GetWindow<LevelEndPopup>());
    return windows->GetWindow<ArrivalWindow>() && windows->GetTopPopup() == WindowID::None &&
           !LeanplumManager::Instance()->IsReloadDue();
}

bool PopupQueue::IsIdle() const {
    // Message stands for the turns that need a map. While a board exists CanOpen refuses it, so
    // the queue isn't idle there.
    return m_Waiting.empty() && CanOpen(Turn::Message);
}

void PopupQueue::Forget() {
    // m_Showing is kept: a routine that still runs goes on blocking the next turn.
    m_Waiting.clear();
}

}  // namespace voyage
