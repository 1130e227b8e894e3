#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

/// What `MetricsManager` reports. Messages go by it, so the content check has to know the names.
namespace ReportedNames {
/// One that ends with a blank stands for all that begin so, such as "Load: " for "Load: Paris".
const std::vector<std::string>& Events();
bool HasEvent(std::string_view name);
/// What the service is told of the player, each with a value of its kind.
Json Attributes();
}  // namespace ReportedNames

}  // namespace voyage
