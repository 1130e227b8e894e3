#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/storage/loc_id.h"

namespace voyage {

class MessagePopup;

/// Tells the player what went wrong, in one popup above all others. While it shows, further errors are refused, unless
/// they are forced: then the popup changes its words and only the newer one's callback runs. One that comes while the
/// popup closes gets the next popup.
class ErrorHandlerManager : public Singleton<ErrorHandlerManager> {
public:
    /// The code is shown behind the description. `NONE` as the button stands for OK. False when the error was refused.
    bool PushError(LocID i_ErrorLocId, LocID i_DescLocID, const std::string& i_Id, const Callback<>& i_EndCallback,
                   bool i_Force, LocID i_ButtonLoc);
    /// Closes the message with that code: what it says is true no more.
    void Withdraw(const std::string& i_Id);
    bool IsErrorMessageShowing() const;
    /// What a message leads to, such as a new login, begins when it has gone.
    bool IsErrorMessageGone() const { return !m_IsErrorMessageShowing; }

    void Describe(Members& members) override;

private:
    void Fill(MessagePopup* popup);
    void PopupClosed();
    bool IsPopupClosing() const;

    std::string m_Id;
    std::string m_ErrorTitle;
    std::string m_ErrorDesc;
    LocID m_ButtonLoc = LocID::NONE;
    bool m_IsErrorMessageShowing = false;
    Callback<> m_EndCallback;
    Callback<> m_Next;  ///< shows the error that came while the popup closed
    Ref<MessagePopup> m_Popup;
};

}  // namespace voyage
