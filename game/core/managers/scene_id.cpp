/*
 * Expands the one list of scenes twice, for a check at compile time and for the table of words, so
 * both follow the list.
 */
#include "game/core/managers/scene_id.h"

#include "engine/scene/members.h"

namespace voyage {
namespace {

/// Two with the same number don't compile.
[[maybe_unused]] constexpr bool HasItsOwnNumber(SceneID id) {
    // Equal numbers would give equal case labels, which the language forbids.
    switch (id) {
#define SCENE(name, number) case SceneID::name:
#include "game/core/managers/scene_ids.inc"
#undef SCENE
        return true;
    }
    return false;
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const SceneID*) {
    static const std::vector<EnumerationWord> words{
#define SCENE(name, number) {#name, SceneID::name},
#include "game/core/managers/scene_ids.inc"
#undef SCENE
    };
    return words;
}

}  // namespace voyage
