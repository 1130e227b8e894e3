/*
 * Asks a question with two answers and runs the callback that belongs to the chosen one. A request
 * waits in a single shared slot until the new popup starts, takes it out and lets the requester
 * fill in texts and callbacks. Both buttons and the back key end in Answer, which lets one answer
 * through and then closes.
 */
#include "game/core/windows/confirmation_popup.h"

#include "engine/base/per_run.h"
#include "engine/engine.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/windows/window_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {
PerRun<ConfirmationPopup::LoadedCallback> ms_LoadedCallback;
}

void ConfirmationPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_MessageLabel", m_MessageLabel);
    members.Field("m_AcceptLabel", m_AcceptLabel);
    members.Field("m_CancelLabel", m_CancelLabel);
    members.Field("m_VideoIcon", m_VideoIcon);
    members.Method("OnClickAccept", &ConfirmationPopup::OnClickAccept);
    members.Method("OnClickCancel", &ConfirmationPopup::OnClickCancel);
}

bool ConfirmationPopup::LoadPopup(const LoadedCallback& i_Callback) {
    // The slot holds one request, so a second one before the popup has started is refused rather
    // than overwriting the first. A caller that gets false has to ask again.
    if (*ms_LoadedCallback || WindowManager::IsDestroyed())
        return false;
    ms_LoadedCallback = i_Callback;
    WindowManager::Instance()->AddWindow(WindowID::ConfirmationPopup);
    return true;
}

void ConfirmationPopup::AskToQuit() {
    LoadPopup({WindowManager::Instance().Get(), [](ConfirmationPopup* popup) {
                   // No callback is given for the other answer, so refusing merely closes the
                   // popup.
                   const Callback<> quit(popup, [] { Engine::Get().Quit(); });
                   popup->SetInfoPopup(LocID::id_Quit_Title, LocID::id_Quit_Text, LocID::id_Quit_Yes, LocID::id_Quit_No,
                                       quit, {});
               }});
}

void ConfirmationPopup::Started() {
    // The slot is emptied before the call, so the callback may itself request another
    // confirmation.
    std::exchange(*ms_LoadedCallback, {})(this);
}

void ConfirmationPopup::SetInfoPopup(LocID i_TitleLocId, LocID i_MessageLocId, LocID i_AcceptLocId, LocID i_CancelLocId,
                                     const Callback<>& i_Accept, const Callback<>& i_Cancel) {
    // The text version sets title, message and callbacks but no buttons, which is why their labels
    // follow here.
    SetInfoPopup(TextOf(i_TitleLocId), TextOf(i_MessageLocId), i_Accept, i_Cancel);
    m_AcceptLabel->SetText(TextOf(i_AcceptLocId));
    m_CancelLabel->SetText(TextOf(i_CancelLocId));
}

void ConfirmationPopup::SetInfoPopup(const std::string& i_Title, const std::string& i_Message,
                                     const Callback<>& i_Accept, const Callback<>& i_Cancel) {
    m_TitleLabel->SetText(i_Title);
    m_MessageLabel->SetText(i_Message);
    m_AcceptCallback = i_Accept;
    m_CancelCallback = i_Cancel;
}

void ConfirmationPopup::Answer(Callback<>& answer) {
    if (IsClosing())  // the back key reaches a popup on its way out, too
        return;
    // The callback is taken out before it runs and runs before Close, so the popup is still open
    // while the answer is carried out.
    std::exchange(answer, {})();
    Close();
}

void ConfirmationPopup::ShowVideoIcon(bool i_IsShown) {
    m_VideoIcon->SetActive(i_IsShown);
}

void ConfirmationPopup::OnClickAccept() {
    Answer(m_AcceptCallback);
}
void ConfirmationPopup::OnClickCancel() {
    Answer(m_CancelCallback);
}

bool ConfirmationPopup::OnBackButton() {
    OnClickCancel();
    return true;
}

}  // namespace voyage
