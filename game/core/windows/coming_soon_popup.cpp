/*
 * Shows a fixed message with one button and holds the board while it stands. The pause begins when
 * the entrance ends and is lifted as soon as the player resumes, before the exit has played.
 */
#include "game/core/windows/coming_soon_popup.h"

#include "engine/ui/text.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void ComingSoonPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_MessageLabel", m_MessageLabel);
    members.Field("m_MessageBottomLabel", m_MessageBottomLabel);
    members.Field("m_ResumeBtnLabel", m_ResumeBtnLabel);
    members.Method("OnClickResume", &ComingSoonPopup::OnClickResume);
}

bool ComingSoonPopup::LoadPopup() {
    if (WindowManager::IsDestroyed())
        return false;
    WindowManager::Instance()->AddWindow(WindowID::ComingSoonPopup);
    return true;
}

void ComingSoonPopup::Started() {
    m_TitleLabel->SetText(TextOf(LocID::id_ContentCompleted_Title));
    m_MessageLabel->SetText(TextOf(LocID::id_ContentCompleted_Text));
    m_MessageBottomLabel->SetText(TextOf(LocID::id_ContentCompleted_TextBottom));
    m_ResumeBtnLabel->SetText(TextOf(LocID::id_Tutorial_NoLives_Accept));
}

// The entrance also ends when the popup is closed during it. End has run by then, so a Begin here
// would stop the board with nobody left to release it.
void ComingSoonPopup::StateIntro_Exit() {
    if (!IsClosing())
        BoardPause::Begin();
}

void ComingSoonPopup::OnClickResume() {
    if (IsClosing())
        return;
    // Close comes first because End skips closing windows; the other way round this popup would
    // still count as pausing.
    Close();
    BoardPause::End();
}

bool ComingSoonPopup::OnBackButton() {
    OnClickResume();
    return true;
}

}  // namespace voyage
