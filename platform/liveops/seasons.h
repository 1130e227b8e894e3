#pragma once

#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

/// The values of the season that runs now, as an object. `seasons` is the content of liveops/seasons.json; the first
/// season began at midnight of `firstDay`.
Json GetSeasonValues(const Json& seasons, DateTime firstDay, DateTime now);

}  // namespace voyage
