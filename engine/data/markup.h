#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// Keeps words from outside from being read as tags.
namespace Markup {

/// For a page, also inside an attribute.
std::string EscapeHtml(std::string_view text);
/// For the game's own texts, which have no way to escape: without the brackets of tags and gaps.
std::string Strip(std::string_view text);

}  // namespace Markup
}  // namespace voyage
