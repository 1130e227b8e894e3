/*
 * Passes the end of a puppet's exit animation on to the registered character; with none
 * registered, nothing happens.
 */
#include "game/board/characters/character_callback.h"

#include "game/board/characters/character.h"

namespace voyage {

void CharacterCallback::Describe(Members& members) {
    members.Method("AnimOutDone", &CharacterCallback::AnimOutDone);
}

void CharacterCallback::AnimOutDone() {
    if (m_RegisteredCharacter)
        m_RegisteredCharacter->OutAnimationFinished();
}

}  // namespace voyage
