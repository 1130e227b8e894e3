#pragma once

#include <string_view>

namespace voyage {

/// Whether people take two names for the same: they differ only in capitals, blanks, signs that nobody sees, or letters
/// that are drawn alike. A name of which nothing can be seen looks like an empty one.
bool LookAlike(std::string_view name, std::string_view other);

}  // namespace voyage
