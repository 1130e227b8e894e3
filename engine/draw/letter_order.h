#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// What Arabic, Hebrew and their like need before they can be drawn letter by letter from left to right.
namespace LetterOrder {
/// With each Arabic letter in the form in which it joins its neighbours.
std::string Join(std::string_view text);
/// The same, one for one: where two letters became one, `GONE` stands for the other.
void Join(std::u32string& text);
constexpr char32_t GONE = 0xFEFF;
/// The places of a line's letters as they stand from left to right; nothing when they all follow each other. Brackets
/// that are read from right to left are turned round.
std::vector<int> Arrange(std::u32string& line);
/// Which of a line's letters are read from right to left.
std::vector<bool> AreFromRight(std::u32string_view line);
}  // namespace LetterOrder

}  // namespace voyage
