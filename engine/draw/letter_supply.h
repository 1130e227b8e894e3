#pragma once

#include <unordered_map>

#include "engine/draw/texture_store.h"

namespace voyage {

class Face;

/// Gives the letters of texts, each drawn for the size at which it is shown. Lives as long as the screen.
class LetterSupply {
public:
    struct Letter {
        Patch m_Patch;              ///< without a page when nothing is to be seen
        int m_Left = 0, m_Top = 0;  ///< from the pen, in pixels; the upper edge upwards
    };

    explicit LetterSupply(TextureStore& textures) : m_Textures(textures) {}

    /// `phase`: how far right of a whole pixel the pen stands, in parts of `Face::PHASES`.
    const Letter& Get(Face& face, char32_t character, float pixelSize, int phase);

private:
    TextureStore& m_Textures;
    std::unordered_map<PatchKey, Letter, PatchKeyHash> m_Letters;
};

}  // namespace voyage
