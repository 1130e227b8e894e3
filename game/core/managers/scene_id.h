#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// The scenes of the game, each named as it is loaded.
enum class SceneID {
#define SCENE(name, number) name = number,
#include "game/core/managers/scene_ids.inc"
#undef SCENE
};
const std::vector<EnumerationWord>& WordsOf(const SceneID*);

}  // namespace voyage
