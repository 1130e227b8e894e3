#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// Languages by their two letters; `N` is none.
enum class LanguageCode {
#define CODE(name) name,
#include "game/storage/language_codes.inc"
#undef CODE
};
const std::vector<EnumerationWord>& WordsOf(const LanguageCode*);

}  // namespace voyage
