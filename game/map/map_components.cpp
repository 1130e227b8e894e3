/*
 * Gathers the component types of the map in one place and adds them to the registry that the
 * caller passes in. They come from the bar, the city, the landmark, the level preview and the
 * world selector, and this is why the headers of all these folders meet here. The function keeps
 * no state of its own; it does nothing but make one Add call per type.
 */
#include "game/map/map_components.h"

#include "engine/scene/component_types.h"
#include "engine/scene/scene_object.h"
#include "game/map/bar/event_icons.h"
#include "game/map/bar/hud_manager.h"
#include "game/map/bar/hud_window.h"
#include "game/map/city/background_looper.h"
#include "game/map/city/bridges.h"
#include "game/map/city/city_node.h"
#include "game/map/city/city_scenery.h"
#include "game/map/city/coast.h"
#include "game/map/city/completed_voyage_popup.h"
#include "game/map/city/cycle_manager.h"
#include "game/map/city/level_selector_cam.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/city/player_avatar.h"
#include "game/map/city/road_spline.h"
#include "game/map/city/scaling_image.h"
#include "game/map/city/voyage_window.h"
#include "game/map/landmark/airport_node.h"
#include "game/map/landmark/airport_reward.h"
#include "game/map/landmark/airport_row.h"
#include "game/map/landmark/airport_window.h"
#include "game/map/landmark/level_selector_airport.h"
#include "game/map/landmark/stars_panel.h"
#include "game/map/preview/booster_btn.h"
#include "game/map/preview/level_preview_booster_panel.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/map/preview/level_preview_progression_panel.h"
#include "game/map/preview/star_panel.h"
#include "game/map/selector/coming_soon_popup.h"
#include "game/map/selector/voyage_panel.h"
#include "game/map/selector/world_map.h"
#include "game/map/selector/world_selector_window.h"

namespace voyage {

// A new map component needs its header above and a line here. The types are named one by one, so a
// base class or a neighbour in the same header doesn't bring another type along.
void RegisterMapComponents(ComponentTypes& types) {
    types.Add<AirportNode>();
    types.Add<AirportReward>();
    types.Add<AirportRow>();
    types.Add<AirportWindow>();
    types.Add<ButtonDailyChallenge>();
    types.Add<ButtonEvent>();
    types.Add<ButtonEvent2>();
    types.Add<ButtonEvent3>();
    types.Add<BackgroundLooper>();
    types.Add<BoosterBtn>();
    types.Add<Bridges>();
    types.Add<CityNode>();
    types.Add<CityScenery>();
    types.Add<Coast>();
    types.Add<ComingSoonPopup>();
    types.Add<CompletedVoyagePopup>();
    types.Add<CycleManager>();
    types.Add<HUDManager>();
    types.Add<HUDWindow>();
    types.Add<LevelPreviewBoosterPanel>();
    types.Add<LevelPreviewPopup>();
    types.Add<LevelPreviewProgressionPanel>();
    types.Add<LevelSelectorAirport>();
    types.Add<LevelSelectorCam>();
    types.Add<LevelSelectorCity>();
    types.Add<PlayerAvatar>();
    types.Add<Ribbon>();
    types.Add<RoadSpline>();
    types.Add<ScalingImage>();
    // StarPanel and StarsPanel differ by one letter but are separate types: the preview of a level
    // uses the first, the landmark's star count is the second.
    types.Add<StarPanel>();
    types.Add<StarsPanel>();
    // Listed apart from BoosterBtn, which refers to it as a component of its own.
    types.Add<ToggleButton>();
    types.Add<VoyagePanel>();
    types.Add<VoyageWindow>();
    types.Add<WorldMap>();
    types.Add<WorldSelectorWindow>();
}

}  // namespace voyage
