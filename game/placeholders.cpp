#include "game/placeholders.h"

#include "engine/scene/component_types.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/leaderboard_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {

void RegisterPlaceholders(ComponentTypes& types) {
    types.AddPlaceholder<AdRelayManager>();
    types.AddPlaceholder<DailyRewardManager>();
    types.AddPlaceholder<GiftManager>();
    types.AddPlaceholder<PrizeGameManager>();
    types.AddPlaceholder<FacebookAchievementManager>();
    types.AddPlaceholder<FacebookManager>();
    types.AddPlaceholder<LeaderboardManager>();
    types.AddPlaceholder<ThankFriendManager>();
}

}  // namespace voyage
