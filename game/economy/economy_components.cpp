#include "game/economy/economy_components.h"

#include "engine/scene/component_types.h"
#include "game/economy/rewards/new_item_popups.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/rewards/reward_received_popup.h"
#include "game/economy/rewards/reward_row.h"
#include "game/economy/rewards/reward_view.h"

namespace voyage {

void RegisterEconomyComponents(ComponentTypes& types) {
    types.Add<NewDeckEarnedPopup>();
    types.Add<NewFrameEarnedPopup>();
    types.Add<RewardManager>();
    types.Add<RewardReceivedPopup>();
    types.Add<RewardRow>();
    types.Add<RewardView>();
}

}  // namespace voyage
