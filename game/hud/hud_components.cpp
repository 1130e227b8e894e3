/*
 * Hands the HUD's component classes to the type table it is given, one AddPlaceholder call for
 * each class. Many of their methods do nothing or return empty references, so callers must test
 * what a getter such as GetComboView returns before they use it.
 */
#include "game/hud/hud_components.h"

#include "engine/scene/component_types.h"
#include "game/hud/combo_view.h"
#include "game/hud/game_lose_popup.h"
#include "game/hud/hud_undo_view.h"
#include "game/hud/in_game_challenge_element.h"
#include "game/hud/in_game_hud_power_up_view.h"
#include "game/hud/in_game_hud_progression_view.h"
#include "game/hud/in_game_hud_window.h"
#include "game/hud/tutorial_manager.h"
#include "game/hud/tutorial_popup.h"

namespace voyage {

void RegisterHudComponents(ComponentTypes& types) {
    types.AddPlaceholder<ComboView>();
    types.AddPlaceholder<GameLosePopup>();
    types.AddPlaceholder<HudUndoView>();
    types.AddPlaceholder<InGameChallengeElement>();
    types.AddPlaceholder<InGameHUDPowerUpView>();
    types.AddPlaceholder<InGameHUDProgressionView>();
    types.AddPlaceholder<InGameHUDWindow>();
    types.AddPlaceholder<TutorialManager>();
    types.AddPlaceholder<TutorialPopup>();
}

}  // namespace voyage
