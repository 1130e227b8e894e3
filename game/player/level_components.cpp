/*
 * Adds the managers of the saved game, the level data, the levels and the progression to the
 * component types that it is given.
 */
#include "game/player/level_components.h"

#include "engine/scene/component_types.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_data_manager.h"
#include "game/player/level_manager.h"
#include "game/player/progression_manager.h"

namespace voyage {

void RegisterLevelComponents(ComponentTypes& types) {
    types.Add<GameDataManager>();
    types.Add<LevelDataManager>();
    types.Add<LevelManager>();
    types.Add<ProgressionManager>();
}

}  // namespace voyage
