/*
 * Keeps at most one error message on screen and decides what happens to errors that come
 * meanwhile. PushError stores the words, and Fill hands them to the popup once it is delivered, or
 * at once if it already stands. PopupClosed resets the state, shows an error that waited, and then
 * runs the callback of the one that ended.
 */
#include "game/core/windows/error_handler_manager.h"

#include "game/core/windows/message_popup.h"
#include "game/storage/localization_manager.h"

namespace voyage {
void ErrorHandlerManager::Describe(Members& members) {
    members.State("m_Id", m_Id);
    members.State("m_IsErrorMessageShowing", m_IsErrorMessageShowing);
}

bool ErrorHandlerManager::IsErrorMessageShowing() const {
    // A closing popup counts as free until an error waits in m_Next; after that, only forced ones
    // get in, replacing the waiting one.
    return m_IsErrorMessageShowing && (!IsPopupClosing() || m_Next);
}

bool ErrorHandlerManager::IsPopupClosing() const {
    return m_Popup && m_Popup->IsClosing();
}

bool ErrorHandlerManager::PushError(LocID i_ErrorLocId, LocID i_DescLocID, const std::string& i_Id,
                                    const Callback<>& i_EndCallback, bool i_Force, LocID i_ButtonLoc) {
    if (IsErrorMessageShowing() && !i_Force)
        return false;
    if (IsPopupClosing()) {
        m_Next = {this, [=, this] { PushError(i_ErrorLocId, i_DescLocID, i_Id, i_EndCallback, i_Force, i_ButtonLoc); }};
        return true;
    }
    m_ButtonLoc = i_ButtonLoc;
    m_Id = i_Id;
    m_EndCallback = i_EndCallback;
    m_ErrorTitle = TextOf(i_ErrorLocId);
    m_ErrorDesc = TextOf(i_DescLocID);
    // If a popup is requested but not yet delivered, neither branch runs: Fill will read the newer
    // words from the members.
    if (!m_IsErrorMessageShowing)
        MessagePopup::LoadPopup({this, &ErrorHandlerManager::Fill});
    else if (m_Popup)
        Fill(m_Popup.Get());
    m_IsErrorMessageShowing = true;
    return true;
}

void ErrorHandlerManager::Withdraw(const std::string& i_Id) {
    if (m_Popup && m_Id == i_Id)
        m_Popup->OnClickResume();
}

void ErrorHandlerManager::Fill(MessagePopup* popup) {
    m_Popup = popup;
    const LocID button = m_ButtonLoc == LocID::NONE ? LocID::id_Tutorial_NoLives_Accept : m_ButtonLoc;
    // A code of E7 turns "No connection" into "No connection (E7)".
    popup->SetInfoPopup(m_ErrorTitle, m_Id.empty() ? m_ErrorDesc : m_ErrorDesc + " (" + m_Id + ")",
                        {this, &ErrorHandlerManager::PopupClosed}, MessagePopup::ERROR_LAYER, TextOf(button));
}

void ErrorHandlerManager::PopupClosed() {
    m_IsErrorMessageShowing = false;
    m_Popup = nullptr;
    // Taken out before m_Next runs, because the waiting error stores its own callback in the same
    // member.
    const Callback<> ended = std::exchange(m_EndCallback, {});
    std::exchange(m_Next, {})();
    ended();
}

}  // namespace voyage
