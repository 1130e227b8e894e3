/*
 * Enters the component classes of the level's end in the registry that the caller hands in, one
 * Add for each type. Nothing is created or shown here; the calls only tell the registry which
 * classes there are.
 */
#include "game/hud/level_end_components.h"

#include "engine/scene/component_types.h"
#include "game/hud/difficulty_meter.h"
#include "game/hud/fx_claim_btn_idle.h"
#include "game/hud/fx_stamp.h"
#include "game/hud/fx_sticker.h"
#include "game/hud/fx_trail_coins.h"
#include "game/hud/game_bonus_calculator.h"
#include "game/hud/game_lose_popup.h"
#include "game/hud/game_win_popup.h"
#include "game/hud/star_fx_callback.h"

namespace voyage {

void RegisterLevelEndComponents(ComponentTypes& types) {
    types.Add<DifficultyMeter>();
    types.Add<FXClaimBtnIdle>();
    types.Add<FxStamp>();
    types.Add<FXSticker>();
    types.Add<FxTrailCoins>();
    types.Add<GameBonusCalculator>();
    types.Add<GameLosePopup>();
    types.Add<GameWinPopup>();
    types.Add<StarFxCallback>();
}

}  // namespace voyage
