/*
 * Adds the component types of live operations to the registry it is given, all in one call. A new
 * component in this area needs its own Add line here as well as its header above.
 */
#include "game/liveops/liveops_components.h"

#include "engine/scene/component_types.h"
#include "game/liveops/inbox/customer_support_message.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/inbox/option_inbox_panel.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/messages/iam_item_sale_element.h"
#include "game/liveops/messages/iam_item_sale_popup.h"
#include "game/liveops/messages/leanplum_message_popup.h"
#include "game/liveops/messages/thank_you_update_popup.h"

namespace voyage {

void RegisterLiveOperationsComponents(ComponentTypes& types) {
    types.Add<CustomerSupportMessage>();
    types.Add<IAMItemSaleElement>();
    types.Add<IAMItemSalePopup>();
    types.Add<InboxManager>();
    // Has no header of its own name above; its declaration comes in through one of the others.
    types.Add<InformationMessage>();
    types.Add<LeanplumManager>();
    types.Add<LeanplumMessagePopup>();
    types.Add<OptionInboxPanel>();
    types.Add<ThankYouUpdatePopup>();
}

}  // namespace voyage
