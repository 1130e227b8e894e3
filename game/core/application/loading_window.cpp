#include "game/core/application/loading_window.h"

#include "engine/scene/scene_object.h"

namespace voyage {

void LoadingWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_AceHolder", m_AceHolder);
}

void LoadingWindow::FrameStep() {
    Window::FrameStep();
    m_AceHolder->SetTurn(m_AceHolder->Turn() - Vector3(0, 0, 2));
}

}  // namespace voyage
