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

using Kind = CardInfos::Obstacle;

template <class T>
std::unique_ptr<Obstacle> Make() {
    return std::make_unique<T>();
}

struct Entry {
    Kind m_Kind;
    std::unique_ptr<Obstacle> (*m_Make)();
    std::vector<std::string> m_Effects;
};

const Entry* Find(Kind kind) {
    static const std::vector<Entry> entries{
        {Kind::Cloud, Make<ObstacleCloud>, {"FX_ObstacleCloud"}},
        {Kind::Windy, Make<ObstacleWindy>, {"FX_ObstacleWindy"}},
        {Kind::Storm, Make<ObstacleStorm>, {"FX_ObstacleStorm", "FX_ObstacleCloud"}},
        {Kind::Spotlight, Make<ObstacleSpotlight>, {"FX_ObstacleSpotlight"}},
        {Kind::Oil, Make<ObstacleOil>, {"FX_ObstacleOil", "fxSnowball"}},
        {Kind::Calendar, Make<ObstacleCalendar>, {"FX_ObstacleCalendar"}},
        {Kind::Cycling, Make<ObstacleCycling>, {"FX_ObstacleCycling"}},
        {Kind::Flipping, Make<ObstacleFlipping>, {"FX_ObstacleFlipping"}},
        {Kind::Clock,
         Make<ObstacleClock>,
         {"FX_ObstacleClock", "fxObstacleClock_GameOver", "fxObstacleClock_Decrease"}},
        {Kind::Color, Make<ObstacleColor>, {"FX_ObstacleColor", "FX_ColorDrop"}},
        {Kind::Suit, Make<ObstacleSuit>, {"FX_ObstacleSuit", "fxObstacleSuit_Clear"}},
        {Kind::ChangingSuit, Make<ObstacleChangingSuit>, {"FX_ObstacleChangingSuit"}},
        {Kind::Box, Make<ObstacleBox>, {"FX_ObstacleBigBox", "FX_ObstacleSmallBox"}},
        {Kind::Baggage, Make<ObstacleBaggage>, {"FX_ObstacleBaggage", "FX_BaggageDrop", "fxObstacleBaggage_Clear"}},
        {Kind::Vine, Make<ObstacleVine>, {"FX_ObstacleVine", "FX_VineDrop", "fxObstacleVine_Clear"}},
        {Kind::Flower, Make<ObstacleFlower>, {"FX_ObstacleFlower"}},
        {Kind::Passport, Make<ObstaclePassport>, {"FX_ObstaclePassport"}},
        {Kind::Stamp, Make<ObstacleStamp>, {"FX_ObstacleStamp"}}};
    const auto entry = std::ranges::find(entries, kind, &Entry::m_Kind);
    return entry == entries.end() ? nullptr : &*entry;
}

}  // namespace

std::unique_ptr<Obstacle> ObstacleKinds::Create(Kind kind) {
    const Entry* entry = Find(kind);
    return entry ? entry->m_Make() : nullptr;
}

std::vector<std::string> ObstacleKinds::EffectsOf(Kind kind) {
    const Entry* entry = Find(kind);
    return entry ? entry->m_Effects : std::vector<std::string>();
}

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
