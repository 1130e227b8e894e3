#include "game/core/managers/scene_id.h"

#include "engine/scene/members.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const SceneID*) {
    static const std::vector<EnumerationWord> words{
#define SCENE(name, number) {#name, number},
#include "game/core/managers/scene_ids.inc"
#undef SCENE
    };
    return words;
}

}  // namespace voyage
