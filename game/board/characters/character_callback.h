#pragma once

#include "game/board/characters/characters_manager.h"

namespace voyage {

/// Hears from a puppet's animations that it has left the screen. Sits on the puppet's root.
class CharacterCallback : public Component {
public:
    void RegisterCharacter(CharactersManager::Character& i_Character) { m_RegisteredCharacter = &i_Character; }
    void Describe(Members& members) override;

private:
    void AnimOutDone();

    CharactersManager::Character* m_RegisteredCharacter = nullptr;  ///< lives longer than the puppet
};

}  // namespace voyage
