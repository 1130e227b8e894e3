#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// Ids and names that the saved game keeps in one text, with a sign between them. Whoever runs the game makes them up,
/// so one that holds this sign, or nothing at all, stands in quotes: `spring,"May, 2026",""`.
namespace IdList {
std::string Write(const std::vector<std::string>& ids, char separator);
/// Without quotes, nothing between two signs is no id.
std::vector<std::string> Read(std::string_view text, char separator);
}  // namespace IdList

}  // namespace voyage
