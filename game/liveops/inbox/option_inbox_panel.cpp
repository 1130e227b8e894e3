/*
 * Fills the inbox page with rows for what waits and keeps it current while it is open. Started
 * subscribes to the film and customer support events, then CreateMessages walks m_DisplayOrder and
 * adds each kind in turn. Every row comes from CreateEventPanel, which copies a template and hands
 * it OnMessageDone as its callback. The room check, the search for duplicates and the empty
 * picture all go by m_Messages, so a row has to enter and leave that list together with its scene
 * object.
 */
#include "game/liveops/inbox/option_inbox_panel.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/managers/message_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/films/daily_video_message.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/gifts/gift_message.h"
#include "game/economy/store/annuity_manager.h"
#include "game/economy/store/annuity_message.h"
#include "game/liveops/inbox/customer_support_message.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/settings/notification_manager.h"
#include "game/settings/notification_message.h"
#include "game/settings/option_popup.h"
#include "game/social/facebook_message.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

constexpr int ROWS_ABOVE_LETTERS = 3;  // a fourth would lie over them and leave scraps to see

}  // namespace

// The pointer only picks the overload by its type and is not read. A new kind needs its word here
// as well as its case in AddMessages.
const std::vector<EnumerationWord>& WordsOf(const OptionInboxPanel::MessageType*) {
    using enum OptionInboxPanel::MessageType;
    static const std::vector<EnumerationWord> words{{"Information", Information},
                                                    {"DailyVideo", DailyVideo},
                                                    {"Facebook", Facebook},
                                                    {"Notification", Notification},
                                                    {"Gift", Gift},
                                                    {"Annuity", Annuity},
                                                    {"CustomerSupport", CustomerSupport}};
    return words;
}

// m_Messages is left out: it starts empty and is filled by CreateEventPanel.
void OptionInboxPanel::Describe(Members& members) {
    members.Field("m_InboxEventPanelTemplates", m_InboxEventPanelTemplates);
    members.Field("m_DisplayOrder", m_DisplayOrder);
    members.Field("m_MessagesParent", m_MessagesParent);
    members.Field("m_Letters", m_Letters);
    members.Field("m_NoMessagesLabel", m_NoMessagesLabel);
}

void OptionInboxPanel::Created() {
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Inbox);
}

void OptionInboxPanel::Started() {
    MessageManager::AddListener<>(AdRelayManager::COOLDOWN_MESSAGE, {this, &OptionInboxPanel::OnUpdateVideo});
    AdRelayManager::Instance()->m_OnReadyCallback.Add({this, &OptionInboxPanel::OnUpdateVideo});
    InboxManager::Instance()->OnServerEventsChanged.Add({this, &OptionInboxPanel::AddCustomerSupportMessages});
    CreateMessages();
}

void OptionInboxPanel::Destroyed() {
    // Asked first because the manager may already be gone when the panel is destroyed.
    if (MetricsManager::Exists())
        MetricsManager::Instance()->TrackCloseInbox();
}

void OptionInboxPanel::Unload() {
    // The rows are marked before UpdateNotif, so that the notices are refreshed with these rows
    // already seen.
    for (const Ref<BaseMessage>& message : m_Messages)
        message->UpdateSeen();
    UpdateNotif();
}

template <class Message>
Message& OptionInboxPanel::CreateEventPanel() {
    // The first template that is a Message, or derives from it, wins, so the order of the
    // templates matters if two of them fit. The copy has the class of its template, which is what
    // makes the static_cast below valid.
    for (const Ref<BaseMessage>& layout : m_InboxEventPanelTemplates)
        if (dynamic_cast<Message*>(layout.Get())) {
            BaseMessage& message = Instantiate(layout, m_MessagesParent.Get());
            message.SetCallback({this, &OptionInboxPanel::OnMessageDone});
            // Has to come before ShowWhetherEmpty, which counts the rows in this list.
            m_Messages.emplace_back(&message);
            ShowWhetherEmpty();
            return static_cast<Message&>(message);
        }
    // A kind that is asked for without a template is an error of the layout and is not passed over
    // in silence.
    throw std::logic_error(std::string("The inbox has no template for ") + ClassName(typeid(Message).name()));
}

template <class Message>
Message* OptionInboxPanel::Find() const {
    for (const Ref<BaseMessage>& message : m_Messages)
        if (auto* found = dynamic_cast<Message*>(message.Get()))
            return found;
    return nullptr;
}

bool OptionInboxPanel::HasRoom() const {
    // Read anew on each call, so a changed capacity counts from the next row on. A missing
    // variable reads as 0, which leaves no room at all.
    return std::ssize(m_Messages) < Remote<int>("Engagement.Inbox.Capacity");
}

// The display order is also the order of precedence. With a capacity of 5 and the order Gift,
// Facebook, six gifts fill all five rows and Facebook gets none.
void OptionInboxPanel::CreateMessages() {
    for (const MessageType type : m_DisplayOrder)
        if (HasRoom())
            AddMessages(type);
}

void OptionInboxPanel::AddMessages(MessageType type) {
    switch (type) {
        // May stand in the display order, but adds no row.
        case MessageType::Information:
            return;
        case MessageType::DailyVideo:
            return AddDailyVideoMessage();
        case MessageType::Facebook:
            return AddFacebookMessages();
        case MessageType::Notification:
            return AddNotificationMessage();
        case MessageType::Gift:
            return AddGiftMessages();
        case MessageType::Annuity:
            return AddAnnuityMessages();
        case MessageType::CustomerSupport:
            return AddCustomerSupportMessages();
    }
}

void OptionInboxPanel::AddDailyVideoMessage() {
    if (DailyVideoMessage::IsOffered())
        CreateEventPanel<DailyVideoMessage>();
}

void OptionInboxPanel::AddFacebookMessages() {
    // There is one row either way; only its offer depends on the login.
    auto& message = CreateEventPanel<FacebookMessage>();
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        message.SetAsShare();
    else
        message.SetAsLogin();
}

void OptionInboxPanel::AddNotificationMessage() {
    const auto notices = NotificationManager::Instance();
    // Both must hold: the setting is off, and the player has not been asked in this session.
    if (!notices->IsNotificationSettingEnabled() && !notices->RegisterPushNotifAskedThisSession)
        CreateEventPanel<NotificationMessage>();
}

void OptionInboxPanel::AddGiftMessages() {
    // CreateMessages asks for room only once per kind, so a kind with several rows asks again
    // before each. With a capacity of 10 and 8 rows there already, the first two gifts are shown.
    for (GiftBox* gift : GiftManager::Instance()->GetAllInboxGiftOfType(GiftBox::GiftType::Inbox))
        if (HasRoom())
            CreateEventPanel<GiftMessage>().SetGift(*gift);
}

void OptionInboxPanel::AddAnnuityMessages() {
    for (const AnnuityData& day : AnnuityManager::Instance()->GetAnnuities())
        if (HasRoom())
            CreateEventPanel<AnnuityMessage>().SetAnnuity(day);
}

/// Also those that arrive while the inbox is open.
void OptionInboxPanel::AddCustomerSupportMessages() {
    // Runs at the start and again whenever the events change, so it has to tolerate events that
    // already have a row. They are matched by _id, and as rows made in this loop count too, an id
    // that is listed twice still gives one row. Late arrivals go to the end, whatever the display
    // order says.
    for (const ServerEventV2& event : InboxManager::Instance()->GetMessages()) {
        const bool hasRow = std::ranges::any_of(m_Messages, [&](const Ref<BaseMessage>& message) {
            const auto* row = dynamic_cast<CustomerSupportMessage*>(message.Get());
            return row && row->GetServerEvent()._id == event._id;
        });
        if (!hasRow && HasRoom())
            CreateEventPanel<CustomerSupportMessage>().SetServerEvent(event);
    }
}

void OptionInboxPanel::OnUpdateVideo() {
    // Two signals lead here, the cooldown message and the ready callback. The search keeps the
    // second from adding another film row.
    if (!Find<DailyVideoMessage>() && AdRelayManager::Instance()->GetCooldownRemainingTime() <= TimeSpan())
        AddDailyVideoMessage();
}

void OptionInboxPanel::ShowWhetherEmpty() {
    // No rows: only the picture for an empty inbox. One to three rows: only the letters. Four or
    // more: neither.
    m_Letters->SetActive(!m_Messages.empty() && std::ssize(m_Messages) <= ROWS_ABOVE_LETTERS);
    m_NoMessagesLabel->SetActive(m_Messages.empty());
}

void OptionInboxPanel::OnMessageDone(BaseMessage* i_Message) {
    // Has to be found out before the row is destroyed, since the cast needs the living object.
    const bool wasFilm = dynamic_cast<DailyVideoMessage*>(i_Message) != nullptr;
    Destroy(i_Message->Object());
    std::erase_if(m_Messages, [&](const Ref<BaseMessage>& message) { return message.Get() == i_Message; });
    ShowWhetherEmpty();
    // Cleared before AddDailyVideoMessage below asks whether a film is offered again.
    if (wasFilm)
        ApplicationManager::Instance()->m_DailyVideoMessageSeenThisSession = false;
    UpdateNotif();
    if (!wasFilm)
        return;
    // The finished row has left the list by now, so Find can only return its successor. It is null
    // when no further film is offered.
    AddDailyVideoMessage();
    if (auto* next = Find<DailyVideoMessage>())
        next->OfferRewatch();
}

void OptionInboxPanel::UpdateNotif() {
    // The options window may be closed; the HUD is told in either case.
    if (auto* options = WindowManager::Instance()->GetWindow<OptionPopup>())
        options->UpdateNotif();
    HUDManager::Instance()->UpdateInboxNotif();
}

}  // namespace voyage
