/*
 * Turns the opening and closing of windows into one signal, sent to the table of a level if one is
 * set and otherwise to the people on a map. Begin sends true at once, while End first asks the
 * active windows whether another one still holds the board.
 */
#include "game/core/windows/board_pause.h"

#include <algorithm>

#include "engine/base/per_run.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas_group.h"
#include "game/core/windows/window_manager.h"

namespace voyage {
namespace {

PerRun<Callback<bool>> table;
PerRun<Callback<bool>> people;

// A closing window no longer counts, so a popup has to call Close before End, or it would find
// itself here.
bool IsPausedByAWindow() {
    const auto windows = WindowManager::Instance();
    return std::ranges::any_of(windows->GetActiveWindowIDs(), [&](WindowID id) {
        return std::ranges::any_of(windows->GetWindows(id),
                                   [](const Window* window) { return window->PausesBoard() && !window->IsClosing(); });
    });
}

}  // namespace

void BoardPause::SetTable(Callback<bool> pause) {
    *table = std::move(pause);
}

void BoardPause::SetPeople(Callback<bool> stepBehind) {
    *people = std::move(stepBehind);
}

bool BoardPause::IsTableCovered() {
    const auto windows = WindowManager::Instance();
    return std::ranges::any_of(windows->GetActiveWindowIDs(), [&](WindowID id) {
        const auto* group = windows->GetWindow(id)->Object().Get<CanvasGroup>();
        return group && group->IsModal();
    });
}

void BoardPause::Begin() {
    (*table ? *table : *people)(true);
}

void BoardPause::End() {
    const bool isPaused = IsPausedByAWindow();
    // With two popups open and one closing, the table is told true again, while people would hear
    // nothing until the last one goes.
    if (*table)
        (*table)(isPaused);
    else if (!isPaused)
        (*people)(false);
}

void BoardPause::BeginAtTable() {
    if (*table)
        Begin();
}

void BoardPause::EndAtTable() {
    if (*table)
        End();
}

}  // namespace voyage
