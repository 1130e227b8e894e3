/*
 * Keeps one table that gives for each kind of obstacle the function that makes it and the effect
 * templates it needs. `Create` and `EffectsOf` both go through `Find`, so one row serves both.
 * `RegisterComponents` stands apart from the table: a new kind that brings its own view class
 * needs a row and also a line there.
 */
#include "game/board/obstacles/obstacle_kinds.h"

#include <algorithm>

#include "engine/scene/component_types.h"
#include "game/board/obstacles/kinds/cover_obstacles.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/obstacles/kinds/lock_obstacles.h"
#include "game/board/obstacles/kinds/obstacle_oil.h"
#include "game/board/obstacles/kinds/weather_obstacles.h"
#include "game/board/obstacles/views/cover_views.h"
#include "game/board/obstacles/views/draw_views.h"
#include "game/board/obstacles/views/fx_snowball.h"
#include "game/board/obstacles/views/lock_views.h"

namespace voyage {
namespace {

// Gives every class the same signature, so that a plain function pointer fits in the table. `T`
// must derive from `Obstacle` and have a default constructor.
template <class T>
std::unique_ptr<Obstacle> Make() {
    return std::make_unique<T>();
}

// The rows fill this by position, so the order of the fields must match theirs.
struct Entry {
    ObstacleKind m_Kind;
    std::unique_ptr<Obstacle> (*m_Make)();
    std::vector<std::string> m_Effects;
};

// The table is built on the first call and does not change afterwards, so the pointer returned
// stays valid.
const Entry* Find(ObstacleKind kind) {
    // A row names also what its kind sets off elsewhere. A storm puts clouds on other cards, so it
    // lists `FX_ObstacleCloud`; the snowman throws `fxSnowball`; the clock ends with
    // `fxObstacleClock_GameOver`. Left out here, such a template would be missing from what
    // `EffectsOf` reports for the level's pools.
    static const std::vector<Entry> entries{
        {ObstacleKind::Cloud, Make<ObstacleCloud>, {"FX_ObstacleCloud"}},
        {ObstacleKind::Windy, Make<ObstacleWindy>, {"FX_ObstacleWindy"}},
        {ObstacleKind::Storm, Make<ObstacleStorm>, {"FX_ObstacleStorm", "FX_ObstacleCloud"}},
        {ObstacleKind::Spotlight, Make<ObstacleSpotlight>, {"FX_ObstacleSpotlight"}},
        {ObstacleKind::Oil, Make<ObstacleOil>, {"FX_ObstacleOil", "fxSnowball"}},
        {ObstacleKind::Calendar, Make<ObstacleCalendar>, {"FX_ObstacleCalendar"}},
        {ObstacleKind::Cycling, Make<ObstacleCycling>, {"FX_ObstacleCycling"}},
        {ObstacleKind::Flipping, Make<ObstacleFlipping>, {"FX_ObstacleFlipping"}},
        {ObstacleKind::Clock,
         Make<ObstacleClock>,
         {"FX_ObstacleClock", "fxObstacleClock_GameOver", "fxObstacleClock_Decrease"}},
        {ObstacleKind::Color, Make<ObstacleColor>, {"FX_ObstacleColor", "FX_ColorDrop"}},
        {ObstacleKind::Suit, Make<ObstacleSuit>, {"FX_ObstacleSuit", "fxObstacleSuit_Clear"}},
        {ObstacleKind::ChangingSuit, Make<ObstacleChangingSuit>, {"FX_ObstacleChangingSuit"}},
        {ObstacleKind::Box, Make<ObstacleBox>, {"FX_ObstacleBigBox", "FX_ObstacleSmallBox"}},
        {ObstacleKind::Baggage,
         Make<ObstacleBaggage>,
         {"FX_ObstacleBaggage", "FX_BaggageDrop", "fxObstacleBaggage_Clear"}},
        {ObstacleKind::Vine, Make<ObstacleVine>, {"FX_ObstacleVine", "FX_VineDrop", "fxObstacleVine_Clear"}},
        {ObstacleKind::Flower, Make<ObstacleFlower>, {"FX_ObstacleFlower"}},
        {ObstacleKind::Passport, Make<ObstaclePassport>, {"FX_ObstaclePassport"}},
        {ObstacleKind::Stamp, Make<ObstacleStamp>, {"FX_ObstacleStamp"}}};
    // Compares only `m_Kind`; if a kind stood in two rows, the first would win.
    const auto entry = std::ranges::find(entries, kind, &Entry::m_Kind);
    return entry == entries.end() ? nullptr : &*entry;
}

}  // namespace

// Each call makes a new object, which belongs to the caller.
std::unique_ptr<Obstacle> ObstacleKinds::Create(ObstacleKind kind) {
    const Entry* entry = Find(kind);
    return entry ? entry->m_Make() : nullptr;
}

// Returns a copy, and an empty list for a kind without a row, so a caller can loop over it without
// a check.
std::vector<std::string> ObstacleKinds::EffectsOf(ObstacleKind kind) {
    const Entry* entry = Find(kind);
    return entry ? entry->m_Effects : std::vector<std::string>();
}

// Goes by class and not by kind: `Cloud` and `Windy`, for example, have no controller of their own
// in this list.
void ObstacleKinds::RegisterComponents(ComponentTypes& types) {
    types.Add<FXObstacle>();
    types.Add<FXSnowball>();
    types.Add<ObstacleBaggageVisualController>();
    types.Add<ObstacleCalendarVisualController>();
    types.Add<ObstacleChangingSuitVisualController>();
    types.Add<ObstacleClockVisualController>();
    types.Add<ObstacleColorVisualController>();
    types.Add<ObstaclePassportVisualController>();
    types.Add<ObstacleStampVisualController>();
    types.Add<ObstacleSuitVisualController>();
    types.Add<ObstacleVineVisualController>();
}

}  // namespace voyage
