#pragma once

#include <string>

#include "engine/data/json.h"

namespace voyage {

/// What whoever answers should know of the player. It goes along with each of his letters, and never without one.
namespace SupportMetadata {
Json Collect();
/// Each with a comma behind it.
std::string GetHSTags();
}  // namespace SupportMetadata

}  // namespace voyage
