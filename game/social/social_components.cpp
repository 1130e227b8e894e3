/*
 * Adds the component types of the social part to a `ComponentTypes` that the caller passes in by
 * reference: panels, popups, avatars, lines of a leaderboard and managers alike. It keeps no state
 * and gives no result. The types are template arguments of `Add`, so the headers that define them
 * are included here, and other code needs only the one function.
 */
#include "game/social/social_components.h"

#include "engine/scene/component_types.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/facebook_message.h"
#include "game/social/friends/framed_portrait.h"
#include "game/social/friends/friend_avatars.h"
#include "game/social/friends/leaderboard_line.h"
#include "game/social/friends/voyage_leaderboard_popup.h"
#include "game/social/leaderboard_manager.h"
#include "game/social/network/facebook_metric_linker.h"
#include "game/social/network/social_sheet_windows.h"
#include "game/social/pass_friends_popup.h"
#include "game/social/profile/travel_journal_player_profile_panel.h"
#include "game/social/prompts/connect_to_facebook_popup.h"
#include "game/social/prompts/facebook_panel.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {

// A new component needs its own `Add` line here, and its header above unless one of those included
// defines it already: there are more types than headers, because some headers hold several.
void RegisterSocialComponents(ComponentTypes& types) {
    types.Add<ConnectToFacebookPopup>();
    types.Add<FBFriendAvatar>();
    types.Add<FacebookAchievementManager>();
    types.Add<FacebookManager>();
    types.Add<FacebookMessage>();
    types.Add<FacebookMetricLinker>();
    types.Add<FacebookPanel>();
    types.Add<FramedPortrait>();
    types.Add<FriendAvatarUI>();
    types.Add<FriendStatsPanel>();
    types.Add<InviteSheet>();
    types.Add<LeaderboardManager>();
    types.Add<PassFriendsPopup>();
    types.Add<PlayerAchievementPanel>();
    types.Add<PlayerFriendsInfoPanel>();
    types.Add<PlayerProgressPanel>();
    types.Add<PlayerQuestsStatsPanel>();
    types.Add<PlayerStatsPanel>();
    types.Add<LeaderboardLine>();
    types.Add<ProfileLine>();
    types.Add<PublishSheet>();
    types.Add<SignInSheet>();
    types.Add<ThankFriendManager>();
    types.Add<TravelJournalPlayerProfilePanel>();
    types.Add<VoyageLeaderboardPopup>();
}

}  // namespace voyage
