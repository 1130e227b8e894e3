#include "game/map/map_components.h"

#include "engine/scene/component_types.h"
#include "game/map/background_looper.h"
#include "game/map/bridges.h"
#include "game/map/city_node.h"
#include "game/map/city_scenery.h"
#include "game/map/cycle_manager.h"
#include "game/map/level_preview_booster_panel.h"
#include "game/map/level_preview_popup.h"
#include "game/map/level_preview_progression_panel.h"
#include "game/map/level_selector_airport.h"
#include "game/map/level_selector_cam.h"
#include "game/map/level_selector_city.h"
#include "game/map/player_avatar.h"
#include "game/map/road_spline.h"
#include "game/map/star_panel.h"
#include "game/map/stars_panel.h"
#include "game/map/voyage_panel.h"
#include "game/map/voyage_window.h"
#include "game/map/world_map.h"
#include "game/map/world_selector_window.h"

namespace voyage {

void RegisterMapComponents(ComponentTypes& types) {
    types.Add<BackgroundLooper>();
    types.Add<Bridges>();
    types.Add<CityNode>();
    types.Add<CityScenery>();
    types.Add<CycleManager>();
    types.Add<LevelPreviewPopup>();
    types.Add<LevelPreviewProgressionPanel>();
    types.Add<LevelSelectorCam>();
    types.Add<LevelSelectorCity>();
    types.Add<PlayerAvatar>();
    types.Add<Ribbon>();
    types.Add<RoadSpline>();
    types.Add<StarPanel>();
    types.Add<StarsPanel>();
    types.Add<VoyagePanel>();
    types.Add<VoyageWindow>();
    types.Add<WorldMap>();
    types.Add<WorldSelectorWindow>();
    types.AddPlaceholder<LevelPreviewBoosterPanel>();
    types.AddPlaceholder<LevelSelectorAirport>();
}

}  // namespace voyage
