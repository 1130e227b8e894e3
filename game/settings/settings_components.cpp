#include "game/settings/settings_components.h"

#include "engine/scene/component_types.h"
#include "game/settings/gdpr1.h"
#include "game/settings/help/about_popup.h"
#include "game/settings/help/help_popup.h"
#include "game/settings/help/help_section.h"
#include "game/settings/help/page_sheet.h"
#include "game/settings/option_popup.h"
#include "game/settings/option_settings_panel.h"
#include "game/settings/option_special_event_panel.h"
#include "game/settings/rate_this_app.h"
#include "game/settings/special_event.h"

namespace voyage {

void RegisterSettingsComponents(ComponentTypes& types) {
    types.Add<gdpr1>();
    types.Add<GDPRDeleteObjectIfNonGDPRRegion>();
    types.Add<AboutPopup>();
    types.Add<AboutElement>();
    types.Add<HelpPopup>();
    types.Add<HelpSection>();
    types.Add<HelpSectionButton>();
    types.Add<HelpSectionElement>();
    types.Add<PageSheet>();
    types.Add<OptionPopup>();
    types.Add<OptionSettingsPanel>();
    types.Add<OptionSpecialEventPanel>();
    types.Add<RateThisAppAskLaterPopup>();
    types.Add<RateThisAppFeedbackPopup>();
    types.Add<RateThisAppThanksPopup>();
    types.Add<RateThisAppVotePopup>();
    types.Add<SpecialEvent>();
}

}  // namespace voyage
