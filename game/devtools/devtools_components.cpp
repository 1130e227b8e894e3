/*
 * Adds nine component classes of the developer tools to the given `ComponentTypes`, one call for
 * each class.
 */
#include "game/devtools/devtools_components.h"

#include "engine/scene/component_types.h"
#include "game/devtools/bot/stats_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/devtools/cheats/cheat_info_popup.h"
#include "game/devtools/cheats/cheat_popup.h"
#include "game/devtools/choice_list.h"
#include "game/devtools/editor/level_design_selector_window.h"
#include "game/devtools/editor/level_editor_window.h"
#include "game/devtools/sandbox.h"

namespace voyage {

// A new developer component needs its own `Add` here and the include of its header above.
void RegisterDeveloperComponents(ComponentTypes& types) {
    types.Add<BotManager>();
    types.Add<CheatInfoPopup>();
    types.Add<CheatPopup>();
    types.Add<ChoiceButton>();
    types.Add<ChoiceList>();
    types.Add<LevelDesignSelectorWindow>();
    types.Add<LevelEditorWindow>();
    types.Add<Sandbox>();
    types.Add<StatsManager>();
}

}  // namespace voyage
