#include "game/placeholders.h"

#include "engine/scene/component_types.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/leaderboard_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {

void RegisterPlaceholders(ComponentTypes& types) {
    types.AddPlaceholder<FacebookAchievementManager>();
    types.AddPlaceholder<FacebookManager>();
    types.AddPlaceholder<LeaderboardManager>();
    types.AddPlaceholder<ThankFriendManager>();
}

}  // namespace voyage
