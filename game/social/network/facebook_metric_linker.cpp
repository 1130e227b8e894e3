/*
 * Subscribes to m_OnRequestFinish when it starts and reports failed and cancelled requests alike
 * as errors, with the active scene; a cancelled one carries an empty error text.
 */
#include "game/social/network/facebook_metric_linker.h"

#include "engine/scene/scenes.h"
#include "game/analytics/metrics_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {

void FacebookMetricLinker::Started() {
    FacebookManager::Instance()->m_OnRequestFinish.Add({this, &FacebookMetricLinker::OnRequestFinish});
}

void FacebookMetricLinker::OnRequestFinish(ResultData i_Result) {
    if (!i_Result.IsSuccess())
        MetricsManager::Instance()->TrackError("Facebook", i_Result.m_Error, false, Scenes::ActiveName(), 0);
}

}  // namespace voyage
