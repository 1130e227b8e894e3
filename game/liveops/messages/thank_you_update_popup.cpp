/*
 * Has the window manager add the popup by its id, then fills both labels with fixed text once the
 * window is created.
 */
#include "game/liveops/messages/thank_you_update_popup.h"

#include "engine/ui/text.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

void ThankYouUpdatePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_MessageLabel", m_MessageLabel);
    members.Field("m_CoinsRewardLabel", m_CoinsRewardLabel);
}

bool ThankYouUpdatePopup::LoadPopup() {
    if (WindowManager::IsDestroyed())
        return false;
    WindowManager::Instance()->AddWindow(WindowID::ThankYouUpdatePopup);
    return true;
}

void ThankYouUpdatePopup::Created() {
    Window::Created();
    // Both labels have to be bound by now, under the names given in Describe.
    m_MessageLabel->SetText("-Lorem\n-Consector\n-Ipsum");
    m_CoinsRewardLabel->SetText("0000000");
}

}  // namespace voyage
