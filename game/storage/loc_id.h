#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// The texts of the game, each named by its key in the language tables.
enum class LocID {
    NONE,
#define TEXT(name) name,
#include "game/storage/loc_ids.inc"
#undef TEXT
};
const std::vector<EnumerationWord>& WordsOf(const LocID*);

}  // namespace voyage
