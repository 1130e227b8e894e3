#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

struct EnumerationWord;

/// The words of enumerations, in both directions. A value without a word is written as its number.
namespace EnumUtils {
std::string GetName(const std::vector<EnumerationWord>& words, std::int64_t value);
std::optional<std::int64_t> Parse(const std::vector<EnumerationWord>& words, std::string_view text);
/// Blanks, and whether letters are capitals, make no difference here. Words between commas combine their bits.
std::optional<std::int64_t> ParseLoosely(const std::vector<EnumerationWord>& words, std::string_view text);

template <class T>
std::string GetName(T value) {
    return GetName(WordsOf(&value), static_cast<std::int64_t>(value));
}

template <class T>
T GetValueOrDefault(std::string_view i_Value, T i_Default) {
    const auto value = ParseLoosely(WordsOf(&i_Default), i_Value);
    return value ? static_cast<T>(*value) : i_Default;
}
}  // namespace EnumUtils

}  // namespace voyage
