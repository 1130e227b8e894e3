#pragma once

#include <string>

namespace voyage {

/// The text in capitals of any alphabet; what stands in <...> stays.
std::string InCapitals(const std::string& text);

}  // namespace voyage
