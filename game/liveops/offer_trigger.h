#pragma once

#include <string>

namespace voyage {

/// Where the starter pack may open by itself, as its remote value names the place, in any case.
namespace OfferTrigger {
constexpr const char* WORLD_SELECTOR = "APP_LAUNCH";
constexpr const char* MAP = "MAP";

bool IsTrigger(const std::string& text);
}  // namespace OfferTrigger

}  // namespace voyage
