#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// In any alphabet; what stands in <...> stays.
std::string InCapitals(std::string_view text);

}  // namespace voyage
