/*
 * Makes the component classes of the settings known to a ComponentTypes registry, with one Add for
 * each class. RegisterSettingsComponents is the way in: it calls the two helpers for their groups
 * and then adds the remaining classes itself. Each class is named as a template argument, so a new
 * component needs its header included above and one line in the fitting group.
 */
#include "game/settings/settings_components.h"

#include "engine/scene/component_types.h"
#include "game/settings/gdpr1.h"
#include "game/settings/help/about_popup.h"
#include "game/settings/help/help_popup.h"
#include "game/settings/help/help_section.h"
#include "game/settings/help/page_sheet.h"
#include "game/settings/helpshift_manager.h"
#include "game/settings/notices/notices_sheet.h"
#include "game/settings/notices/push_notification_registration_manager.h"
#include "game/settings/notification_manager.h"
#include "game/settings/notification_message.h"
#include "game/settings/option_popup.h"
#include "game/settings/option_settings_panel.h"
#include "game/settings/option_special_event_panel.h"
#include "game/settings/options_manager.h"
#include "game/settings/privacy/data_bindings.h"
#include "game/settings/privacy/gdpr_consent.h"
#include "game/settings/privacy/gdpr_data_screen.h"
#include "game/settings/privacy/privacy_requests.h"
#include "game/settings/privacy/simple_identity_interface.h"
#include "game/settings/rate_this_app.h"
#include "game/settings/special_event.h"
#include "game/settings/support/support_sheet.h"

namespace voyage {
namespace {

// The request classes are listed because they are components too, though they live only as long as
// one request. Their base PrivacyRequest has no line: its Take is pure virtual, so no object of it
// can be made.
void RegisterPrivacy(ComponentTypes& types) {
    types.Add<DataButton>();
    types.Add<DataInput>();
    types.Add<DataSwitch>();
    types.Add<DataText>();
    types.Add<gdpr1>();
    types.Add<GDPRCheckPortabilityStatus>();
    types.Add<GDPRConsent>();
    types.Add<gdprDataScreen>();
    types.Add<GDPRDeleteObjectIfNonGDPRRegion>();
    types.Add<GDPRRequestPortability>();
    types.Add<GDPRRTBF>();
    types.Add<SimpleIdentityInterface>();
}

// SupportLetter has no line here, since it is a namespace of functions and not a component.
void RegisterSupportAndNotices(ComponentTypes& types) {
    types.Add<HelpshiftManager>();
    types.Add<LetterView>();
    types.Add<NoticesSheet>();
    types.Add<NotificationManager>();
    types.Add<NotificationMessage>();
    types.Add<PushNotificationRegistrationManager>();
    types.Add<SupportSheet>();
}

}  // namespace

// The helpers are local to this file, so a class added to either of them is registered through
// this function without a further call.
void RegisterSettingsComponents(ComponentTypes& types) {
    RegisterPrivacy(types);
    RegisterSupportAndNotices(types);
    types.Add<AboutPopup>();
    types.Add<AboutElement>();
    types.Add<HelpPopup>();
    types.Add<HelpSection>();
    types.Add<HelpSectionButton>();
    types.Add<HelpSectionElement>();
    types.Add<PageSheet>();
    types.Add<PageView>();
    types.Add<OptionPopup>();
    types.Add<OptionSettingsPanel>();
    types.Add<OptionSpecialEventPanel>();
    types.Add<OptionsManager>();
    // The four popups of the rating dialogue; three of them are opened by window id from another
    // of the four.
    types.Add<RateThisAppAskLaterPopup>();
    types.Add<RateThisAppFeedbackPopup>();
    types.Add<RateThisAppThanksPopup>();
    types.Add<RateThisAppVotePopup>();
    types.Add<SpecialEvent>();
}

}  // namespace voyage
