#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// By how kindly their cards are dealt, from the players who need most help to those who need none.
enum class PlayerGroup { Group1, Group2, Group3, Group4, Group5, Group6, Group7, Group8, Group9, Group10, count };
const std::vector<EnumerationWord>& WordsOf(const PlayerGroup*);

}  // namespace voyage
