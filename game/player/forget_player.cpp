/*
 * Clears flags on five long-lived managers and the events of the campaigns, so that what one
 * player has seen or done in this run doesn't decide what the next one is shown. It loads and
 * saves nothing.
 */
#include "game/player/forget_player.h"

#include "game/core/application/application_manager.h"
#include "game/player/level_manager.h"
#include "game/settings/helpshift_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {

void ForgetPlayer() {
    LoginManager::Instance()->m_IsFirstSession = false;
    LevelManager::Instance()->ForgetLastPlayed();
    FacebookManager::Instance()->CheckPassedFriends = false;
    ApplicationManager::Instance()->m_DailyVideoMessageSeenThisSession = false;
    HelpshiftManager::Instance()->SetNotificationIcon_CB(false);
    LiveOperations::Get().GetCampaigns().ForgetEvents();
}

}  // namespace voyage
