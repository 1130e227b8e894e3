/*
 * Builds the table of words from the same list that defines the enum, so names and values stay in
 * step.
 */
#include "game/hud/tutorials/tutorial_id.h"

#include "engine/scene/members.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const TutorialId*) {
    static const std::vector<EnumerationWord> words{
#define TUTORIAL(name, number) {#name, TutorialId::name},
#include "game/hud/tutorials/tutorial_ids.inc"
#undef TUTORIAL
    };
    return words;
}

}  // namespace voyage
