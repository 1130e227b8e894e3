/*
 * Holds the run's one RunSettings; callers get a reference and may change it.
 */
#include "game/core/run/run_settings.h"

#include "engine/base/per_run.h"

namespace voyage {
namespace {
PerRun<RunSettings> settings;
}

RunSettings& GetRunSettings() {
    return *settings;
}

}  // namespace voyage
