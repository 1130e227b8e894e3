/*
 * Hands out letters as patches of a texture, drawing one when it is new or when the texture store
 * no longer has its patch.
 */
#include "engine/draw/letter_supply.h"

#include <cmath>

#include "engine/draw/face.h"

namespace voyage {
namespace {

constexpr float SIZES_PER_PIXEL = 4;

}  // namespace

const LetterSupply::Letter& LetterSupply::Get(Face& face, char32_t character, float pixelSize, int phase) {
    // Rounded to quarter pixels, so that near sizes share a drawing: 13.1 gives 52 and is drawn at
    // 13.
    const auto size = static_cast<std::uint64_t>(std::max(1L, std::lround(pixelSize * SIZES_PER_PIXEL)));
    // The character takes the lowest 24 bits, the phase those from 24, the size those from 32.
    const PatchKey key{&face, size << 32 | static_cast<std::uint64_t>(phase) << 24 | character};
    const auto known = m_Letters.find(key);
    // A letter without a page, such as a blank, has nothing in the store to look for and stays
    // known.
    if (known != m_Letters.end() && (!known->second.m_Patch.m_Page || m_Textures.Find(key)))
        return known->second;
    const Glyph glyph = face.Draw(character, static_cast<float>(size) / SIZES_PER_PIXEL, phase);
    Letter& letter = m_Letters[key];
    letter = {{}, glyph.m_Left, glyph.m_Top};
    if (!glyph.m_Pixels.m_Data.empty()) {
        letter.m_Patch = m_Textures.Add(key, glyph.m_Pixels.m_Width, glyph.m_Pixels.m_Height, nullptr);
        m_Textures.Fill(letter.m_Patch, glyph.m_Pixels);
    }
    return letter;
}

}  // namespace voyage
