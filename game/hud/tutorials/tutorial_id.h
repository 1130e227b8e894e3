#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// The tutorials of the game.
enum class TutorialId {
#define TUTORIAL(name, number) name = number,
#include "game/hud/tutorials/tutorial_ids.inc"
#undef TUTORIAL
};
const std::vector<EnumerationWord>& WordsOf(const TutorialId*);

}  // namespace voyage
