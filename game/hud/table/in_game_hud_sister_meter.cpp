/*
 * Switches its own scene object off as soon as it starts.
 */
#include "game/hud/table/in_game_hud_sister_meter.h"

#include "engine/scene/scene_object.h"

namespace voyage {

void InGameHUDSisterMeter::Started() {
    Object().SetActive(false);
}

}  // namespace voyage
