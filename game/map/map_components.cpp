#include "game/map/map_components.h"

#include "engine/scene/component_types.h"
#include "game/map/city_node.h"
#include "game/map/city_scenery.h"
#include "game/map/cycle_manager.h"
#include "game/map/level_selector_airport.h"
#include "game/map/level_selector_cam.h"
#include "game/map/level_selector_city.h"
#include "game/map/player_avatar.h"
#include "game/map/road_spline.h"

namespace voyage {

void RegisterMapComponents(ComponentTypes& types) {
    types.Add<CityNode>();
    types.Add<CityScenery>();
    types.Add<CycleManager>();
    types.Add<LevelSelectorCam>();
    types.Add<LevelSelectorCity>();
    types.Add<PlayerAvatar>();
    types.Add<RoadSpline>();
    types.AddPlaceholder<LevelSelectorAirport>();
}

}  // namespace voyage
