#pragma once

#include <string>

#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

/// What texts may name of the season that runs now: its number "n", its "start" and "end", and those two by the clock
/// of the west coast, "pacific" and "pacificEnd". `seasons` is the content of liveops/seasons.json; the first season
/// began at midnight of `firstDay`.
Json GetSeasonFacts(const Json& seasons, DateTime firstDay, DateTime now);
/// The values of that season, as an object.
Json GetSeasonValues(const Json& seasons, DateTime firstDay, DateTime now);

/// Puts each fact in the place of its name in braces.
std::string FillIn(std::string text, const Json& facts);

}  // namespace voyage
