/*
 * Enters the component classes of the running level's HUD in the registry that the caller hands
 * in, the window itself as well as its parts, the pause popup and the tutorials. It keeps no state
 * and creates no component.
 */
#include "game/hud/table/hud_components.h"

#include "engine/scene/component_types.h"
#include "game/hud/table/airport_challenge_panel.h"
#include "game/hud/table/challenge_view.h"
#include "game/hud/table/combo_view.h"
#include "game/hud/table/difficulty_meter.h"
#include "game/hud/table/fx_booster_callbacks.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_challenge_element.h"
#include "game/hud/table/in_game_hud_end_game.h"
#include "game/hud/table/in_game_hud_extra_card.h"
#include "game/hud/table/in_game_hud_power_up_btn.h"
#include "game/hud/table/in_game_hud_power_up_view.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_sister_meter.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/table/pause_popup.h"
#include "game/hud/table/star_fx_hud_callback.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/hud/tutorials/tutorial_popup.h"

namespace voyage {

// Add takes the class as its template argument, which is why the header of each one is included
// above; a new entry needs both its include and its line here.
void RegisterHudComponents(ComponentTypes& types) {
    types.Add<AirportChallengePanel>();
    types.Add<ChallengeView>();
    types.Add<ComboView>();
    types.Add<DifficultyMeter>();
    types.Add<FXBoosterCallbacks>();
    types.Add<HudUndoView>();
    types.Add<InGameChallengeElement>();
    types.Add<InGameHUDEndGame>();
    types.Add<InGameHUDExtraCard>();
    types.Add<InGameHUDPowerUpBtn>();
    types.Add<InGameHUDPowerUpView>();
    types.Add<InGameHUDProgressionView>();
    types.Add<InGameHUDSisterMeter>();
    types.Add<InGameHUDWindow>();
    types.Add<PausePopup>();
    types.Add<StarFxHUDCallback>();
    // The tutorial classes have a folder of their own but are entered together with the HUD.
    types.Add<TutorialManager>();
    types.Add<TutorialPopup>();
}

}  // namespace voyage
