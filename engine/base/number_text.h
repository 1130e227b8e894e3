#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// The whole text as a number, or nothing.
std::optional<float> ReadNumber(std::string_view text);
/// As short as it can be and still read back the same: "0.1", "5".
std::string WriteNumber(float number);
/// The parts between the separators, without the blanks around them.
std::vector<std::string_view> Split(std::string_view text, char separator);

}  // namespace voyage
