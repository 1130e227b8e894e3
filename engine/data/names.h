#pragma once

#include <string_view>

namespace voyage {

/// Whether people take two names for the same: they differ only in capitals, in how many blanks stand between two
/// words, in signs that nobody sees, or in letters that are drawn alike and belong to no one alphabet. A name of which
/// nothing can be seen looks like an empty one.
bool LookAlike(std::string_view name, std::string_view other);

}  // namespace voyage
