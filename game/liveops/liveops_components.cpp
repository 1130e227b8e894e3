#include "game/liveops/liveops_components.h"

#include "engine/scene/component_types.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/inbox/customer_support_message.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/inbox/option_inbox_panel.h"

namespace voyage {

void RegisterLiveOperationsComponents(ComponentTypes& types) {
    types.Add<CustomerSupportMessage>();
    types.Add<InboxManager>();
    types.Add<InformationMessage>();
    types.Add<LeanplumManager>();
    types.Add<OptionInboxPanel>();
}

}  // namespace voyage
