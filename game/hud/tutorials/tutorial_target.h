#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// What a step of a tutorial can point at.
enum class TutorialTarget {
#define TARGET(name) name,
#include "game/hud/tutorials/tutorial_target.inc"
#undef TARGET
};
const std::vector<EnumerationWord>& WordsOf(const TutorialTarget*);

}  // namespace voyage
