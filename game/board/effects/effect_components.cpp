/*
 * Registers the effect components with the engine's component types, one call per concrete class.
 * The list is alphabetical regardless of case, and a new effect needs both its header above and a
 * line here.
 */
#include "game/board/effects/effect_components.h"

#include "engine/scene/component_types.h"
#include "game/board/effects/card_clearing.h"
#include "game/board/effects/card_markers.h"
#include "game/board/effects/deciding_effects.h"
#include "game/board/effects/fx_combo_trail.h"
#include "game/board/effects/fx_cycling.h"
#include "game/board/effects/fx_falling_piece.h"
#include "game/board/effects/fx_joker_trail.h"
#include "game/board/effects/fx_score.h"

namespace voyage {

// CardEffect is left out, as it serves only as a base. Classes without code of their own, such as
// FXGoldCard, are still added, since each is a separate type.
void RegisterEffectComponents(ComponentTypes& types) {
    types.Add<Defuse>();
    types.Add<FlyBy>();
    types.Add<ForeTellingMarker>();
    types.Add<FXAddCard>();
    types.Add<FXBaggageDrop>();
    types.Add<FXClockCardGameOver>();
    types.Add<FXClockDecrease>();
    types.Add<FXColorDrop>();
    types.Add<FXComboTrail>();
    types.Add<FXCycling>();
    types.Add<FXGoldCard>();
    types.Add<FXJokerTrail>();
    types.Add<FXReflectCard>();
    types.Add<FXScore>();
    types.Add<FXShellyStealCard>();
    types.Add<FXStealRedCardFlash>();
    types.Add<FXVineDrop>();
    types.Add<TimedMarker>();
}

}  // namespace voyage
