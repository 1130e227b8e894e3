#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace voyage {

/// Turns the text ids of content into words. The game sets it as soon as it has its string table; until then ids stand
/// as they are.
namespace TextSource {
/// Nothing for what is no text id.
using Lookup = std::function<std::optional<std::string>(std::string_view id)>;

void Set(Lookup lookup);
/// "id_General_GetCoins|500" as the player reads it: looked up, what follows "|" put into {0}, {1}.
std::string Read(const std::string& text);
}  // namespace TextSource

}  // namespace voyage
