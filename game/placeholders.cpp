/*
 * Registers four managers as placeholders among the component types. Each is known to the registry
 * by its template argument alone, so another takes one include and one line.
 */
#include "game/placeholders.h"

#include "engine/scene/component_types.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/gifts/gift_manager.h"

namespace voyage {

void RegisterPlaceholders(ComponentTypes& types) {
    types.AddPlaceholder<AdRelayManager>();
    types.AddPlaceholder<DailyRewardManager>();
    types.AddPlaceholder<GiftManager>();
    types.AddPlaceholder<PrizeGameManager>();
}

}  // namespace voyage
