#pragma once

#include "game/map/city/level_selector_base.h"

namespace voyage {

/// The controller of the landmark map. It doesn't exist yet.
class LevelSelectorAirport : public LevelSelectorBase {};

}  // namespace voyage
