#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// Keeps words from outside from being read as tags.
namespace Markup {

/// For a page, also inside an attribute.
std::string EscapeHtml(std::string_view text);
/// For the game's own texts: it is read there as it was written, and no "<" in it begins a tag.
std::string Quote(std::string_view text);
/// A game's text as the player reads it, without what `Quote` has put in.
std::string Unquote(std::string_view text);
/// For names, which go into all kinds of texts: without the brackets of tags and gaps, and only as much as anybody
/// reads.
std::string Strip(std::string_view text);

constexpr char QUOTE = '\x1B';  ///< the letter after it is no tag's begin

}  // namespace Markup
}  // namespace voyage
