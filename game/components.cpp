/*
 * Fills one registry with the components of the whole game by handing it to the function of each
 * group in turn. The classes themselves are named in the groups, so this code depends only on the
 * small headers that declare those functions. A new class goes into its group, while a new group
 * needs both an include and a call here.
 */
#include "game/components.h"

#include "game/analytics/analytics_components.h"
#include "game/audio/audio_components.h"
#include "game/board/board_components.h"
#include "game/board/effects/effect_components.h"
#include "game/core/application/application_components.h"
#include "game/core/core_components.h"
#include "game/core/helpers/helper_components.h"
#include "game/core/windows/window_components.h"
#include "game/devtools/devtools_components.h"
#include "game/economy/economy_components.h"
#include "game/hud/level_end/level_end_components.h"
#include "game/hud/table/hud_components.h"
#include "game/journal/journal_components.h"
#include "game/liveops/liveops_components.h"
#include "game/map/map_components.h"
#include "game/player/level_components.h"
#include "game/quests/quest_components.h"
#include "game/server/server_components.h"
#include "game/settings/settings_components.h"
#include "game/social/social_components.h"

namespace voyage {

// The registry belongs to the caller and nothing of it is kept here. Each group adds to the same
// object, and no result is looked at between the calls.
void RegisterGameComponents(ComponentTypes& types) {
    RegisterAnalyticsComponents(types);
    RegisterApplicationComponents(types);
    RegisterAudioComponents(types);
    RegisterBoardComponents(types);
    RegisterEffectComponents(types);
    RegisterCoreComponents(types);
    RegisterHelperComponents(types);
    RegisterDeveloperComponents(types);
    RegisterEconomyComponents(types);
    RegisterHudComponents(types);
    RegisterJournalComponents(types);
    RegisterMapComponents(types);
    RegisterLevelEndComponents(types);
    RegisterQuestComponents(types);
    RegisterServerComponents(types);
    RegisterSettingsComponents(types);
    RegisterSocialComponents(types);
    RegisterWindowComponents(types);
    RegisterLevelComponents(types);
    RegisterLiveOperationsComponents(types);
}

}  // namespace voyage
