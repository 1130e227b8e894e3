#pragma once

#include <vector>

#include "game/settings/option_popup_tab.h"

namespace voyage {

class BaseMessage;

/// The inbox, first page of the options: a row for everything that waits, as far as there is room.
///
/// A kind of row is a `BaseMessage` with a layout of its name. It is shown once windows/InboxPage.xml names that
/// layout among the templates and its kind in the display order.
class OptionInboxPanel : public OptionPopupTab {
public:
    enum class MessageType { Information, DailyVideo, Facebook, Notification, Gift, Annuity, CustomerSupport };

    void Unload() override;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void Destroyed() override;

private:
    void CreateMessages();
    void AddMessages(MessageType type);
    void AddDailyVideoMessage();
    void AddFacebookMessages();
    void AddNotificationMessage();
    void AddGiftMessages();
    void AddAnnuityMessages();
    void AddCustomerSupportMessages();

    /// A new last row of that class.
    template <class Message>
    Message& CreateEventPanel();
    /// The first row of that class, or null.
    template <class Message>
    Message* Find() const;
    bool HasRoom() const;

    void OnUpdateVideo();
    void ShowWhetherEmpty();
    void OnMessageDone(BaseMessage* i_Message);
    void UpdateNotif();

    std::vector<Ref<BaseMessage>> m_InboxEventPanelTemplates;
    std::vector<MessageType> m_DisplayOrder;
    Ref<SceneObject> m_MessagesParent;
    Ref<SceneObject> m_Letters;          ///< behind the rows, for days with little post
    Ref<SceneObject> m_NoMessagesLabel;  ///< a picture: the empty inbox has no words
    std::vector<Ref<BaseMessage>> m_Messages;
};
const std::vector<EnumerationWord>& WordsOf(const OptionInboxPanel::MessageType*);

}  // namespace voyage
