/*
 * Lists the targets with their names, built from the same list as the enumeration, so the two stay
 * in step.
 */
#include "game/hud/tutorials/tutorial_target.h"

#include "engine/scene/members.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const TutorialTarget*) {
    static const std::vector<EnumerationWord> words{
#define TARGET(name) {#name, TutorialTarget::name},
#include "game/hud/tutorials/tutorial_target.inc"
#undef TARGET
    };
    return words;
}

}  // namespace voyage
