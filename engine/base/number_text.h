#pragma once

#include <optional>
#include <string_view>
#include <vector>

namespace voyage {

/// The whole text as a number, or nothing.
std::optional<float> ReadNumber(std::string_view text);
/// The parts between the separators, without the blanks around them.
std::vector<std::string_view> Split(std::string_view text, char separator);

}  // namespace voyage
