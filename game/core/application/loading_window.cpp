/*
 * Takes 2 from the z turn of m_AceHolder in each frame in which this window is the top popup, so
 * the speed follows the frame rate.
 */
#include "game/core/application/loading_window.h"

#include "engine/scene/scene_object.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

void LoadingWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_AceHolder", m_AceHolder);
}

void LoadingWindow::FrameStep() {
    Window::FrameStep();
    if (WindowManager::Instance()->GetTopPopup() == WindowID::LoadingWindow)  // else a sheet hides the plane
        m_AceHolder->SetTurn(m_AceHolder->Turn() - Vector3(0, 0, 2));
}

}  // namespace voyage
