#include "game/settings/settings_components.h"

#include "engine/scene/component_types.h"
#include "game/settings/gdpr1.h"
#include "game/settings/option_popup.h"
#include "game/settings/option_settings_panel.h"
#include "game/settings/option_special_event_panel.h"
#include "game/settings/special_event.h"
#include "game/settings/rate_this_app.h"

namespace voyage {

void RegisterSettingsComponents(ComponentTypes& types) {
    types.Add<gdpr1>();
    types.Add<GDPRDeleteObjectIfNonGDPRRegion>();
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
