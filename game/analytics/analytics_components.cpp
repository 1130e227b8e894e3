/*
 * Adds the four analytics components to the given ComponentTypes, so that a caller needs none of
 * their headers.
 */
#include "game/analytics/analytics_components.h"

#include "engine/scene/component_types.h"
#include "game/analytics/flurry.h"
#include "game/analytics/kochava_configuration.h"
#include "game/analytics/kochava_manager.h"
#include "game/analytics/metrics_manager.h"

namespace voyage {

void RegisterAnalyticsComponents(ComponentTypes& types) {
    types.Add<Flurry>();
    types.Add<KochavaConfiguration>();
    types.Add<KochavaManager>();
    types.Add<MetricsManager>();
}

}  // namespace voyage
