/*
 * Opens a sheet at once and holds the level for the sheet's whole life, from Created until its
 * exit is over, when Ended is called.
 */
#include "game/core/windows/service_sheet.h"

#include <stdexcept>

#include "engine/scene/time.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

Window& ServiceSheet::OpenWindow(WindowID id) {
    const auto windows = WindowManager::Instance();
    windows->AddWindow(id, {}, true);
    if (Window* sheet = windows->GetWindow(id))
        return *sheet;
    throw std::runtime_error("a service's sheet has no layout");
}

void ServiceSheet::Created() {
    Window::Created();
    // Remembered, so that a sheet opened while time already stood still doesn't release a pause it
    // never began.
    m_HasPausedLevel = Time::Scale() > 0;
    if (m_HasPausedLevel)
        BoardPause::Begin();
}

void ServiceSheet::StateOutro_Exit() {
    Window::StateOutro_Exit();
    if (m_HasPausedLevel)
        BoardPause::End();
    Ended();
}

}  // namespace voyage
