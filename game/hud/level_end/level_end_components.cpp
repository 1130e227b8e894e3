/*
 * Adds the component types of the level-end popups and their effects to the register it is given.
 * LevelEndPopup itself is left out, as it only serves as a base.
 */
#include "game/hud/level_end/level_end_components.h"

#include "engine/scene/component_types.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "game/hud/level_end/fx_claim_btn_idle.h"
#include "game/hud/level_end/fx_stamp.h"
#include "game/hud/level_end/fx_sticker.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/hud/level_end/game_bonus_calculator.h"
#include "game/hud/level_end/game_lose_popup.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/hud/level_end/game_win_popup.h"
#include "game/hud/level_end/star_fx_callback.h"

namespace voyage {

// Each type is a template argument, so a new component needs its header included above as well as
// its own line here.
void RegisterLevelEndComponents(ComponentTypes& types) {
    types.Add<FXClaimBtnIdle>();
    types.Add<FxStamp>();
    types.Add<FXSticker>();
    types.Add<FxTrailCoins>();
    types.Add<GameBonusCalculator>();
    types.Add<GameLosePopup>();
    types.Add<GameQuitConfirmationPopup>();
    types.Add<GameWinPopup>();
    types.Add<StarFxCallback>();
}

}  // namespace voyage
