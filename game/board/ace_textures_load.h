#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "game/board/characters_manager.h"

namespace voyage {

/// Has the mouths that the Ace needs for an action drawn while she comes in, so that she does not stutter when she
/// speaks. Sits on her puppet, whose animations choose the mouth.
class AceTexturesLoad : public Component {
public:
    void LoadAssets(CharactersManager::CHARACTERS_ACTIONS i_AceAction) const;
    void Describe(Members& members) override;

private:
    struct TexturesToLoad : Record {
        CharactersManager::CHARACTERS_ACTIONS m_AceAction = CharactersManager::CHARACTERS_ACTIONS::None;
        std::vector<int> m_IndexToLoad;

        void Describe(Members& members) override;
    };

    std::vector<Sprite> m_AllAceAnimTextures;
    std::vector<TexturesToLoad> m_TexturesToLoad;
};

}  // namespace voyage
