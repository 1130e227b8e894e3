/*
 * Prepares the sprites listed for one action at the scale of this object, before they are shown.
 */
#include "game/board/ace_textures_load.h"

#include "engine/draw/screen.h"
#include "engine/scene/scene_object.h"

namespace voyage {

void AceTexturesLoad::TexturesToLoad::Describe(Members& members) {
    members.Field("m_AceAction", m_AceAction);
    members.Field("m_IndexToLoad", m_IndexToLoad);
}

void AceTexturesLoad::Describe(Members& members) {
    members.Field("m_AllAceAnimTextures", m_AllAceAnimTextures);
    members.Field("m_TexturesToLoad", m_TexturesToLoad);
}

void AceTexturesLoad::LoadAssets(CharactersManager::CHARACTERS_ACTIONS i_AceAction) const {
    // Several entries may name the same action, and each is used. An action without an entry
    // prepares nothing.
    for (const TexturesToLoad& textures : m_TexturesToLoad)
        if (textures.m_AceAction == i_AceAction)
            for (const int frame : textures.m_IndexToLoad)
                Screen::Get().Prepare(m_AllAceAnimTextures.at(frame), Object().Scale().x);
}

}  // namespace voyage
