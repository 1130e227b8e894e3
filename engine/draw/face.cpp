/*
 * Measures and draws letters with SDL_ttf, and finds another font for those that a face lacks.
 * Each face opens its font twice: `m_Measures` stays at one large size, from which widths are
 * divided down to size 1, while `m_Letters` follows the size last drawn. `With` tells which face
 * serves a letter; `Advance` and `Draw` hand over to that one and scale. Measures are cached in
 * the face, drawn glyphs are not.
 */
#include "engine/draw/face.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <stdexcept>

#include <SDL_ttf.h>

#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/data/utf.h"
#include "engine/draw/font_file.h"

namespace voyage {
namespace {

constexpr double BOLD = 200;         // as fonts tell it
constexpr int MEASURED_SIZE = 2000;  // units that divide evenly into those of the faces: widths come out exact

PerRun<std::map<std::string, std::shared_ptr<Face>, std::less<>>> ms_Faces;

_TTF_Font* Open(const FontFile& file) {
    _TTF_Font* font = TTF_OpenFontIndex(file.m_Path.c_str(), MEASURED_SIZE, file.m_Index);
    if (!font)
        throw std::runtime_error("no font at " + file.m_Path + ": " + TTF_GetError());
    // Hinting would fit letters to the pixels of one size, but widths measured here must hold for
    // every size.
    TTF_SetFontHinting(font, TTF_HINTING_NONE);
    if (file.m_IsThickened)
        TTF_SetFontStyle(font, TTF_STYLE_BOLD);
    return font;
}

/// Null when no font has the letter, or when the system's choice cannot be used.
Face* FindStandIn(char32_t character, double weight) {
    const auto file = FontFile::FindWith(character, weight);
    if (!file)
        return nullptr;
    const std::string name = file->m_Path + ':' + std::to_string(file->m_Index) + (file->m_IsThickened ? " bold" : "");
    std::shared_ptr<Face>& face = (*ms_Faces)[name];
    try {
        if (!face)
            face = std::make_shared<Face>(*file);
    } catch (const std::runtime_error& fault) {
        // The entry stays null, and `With` then keeps to the face that lacks the letter.
        Log::Warning(fault.what());
    }
    return face.get();
}

}  // namespace

Face& Face::Named(std::string_view name) {
    const auto known = ms_Faces->find(name);
    if (known != ms_Faces->end())
        return *known->second;
    auto file = FontFile::Find(name);
    if (!file) {
        Errors::Report("the font " + std::string(name) + " is not installed");
        file = FontFile::FindWith(U'A', BOLD);
    }
    // Kept under the name that was asked for, even when it is another font, so that a missing one
    // is reported once. `value` throws when no substitute was found either.
    return *ms_Faces->emplace(name, std::make_shared<Face>(file.value())).first->second;
}

Face::Face(const FontFile& file) : m_Weight(file.m_Weight) {
    // SDL_ttf counts these calls: each face makes one, and its destructor takes it back after
    // closing the fonts.
    TTF_Init();
    m_Measures = Open(file);
    m_Letters = Open(file);
    int height = 0;
    TTF_GlyphMetrics32(m_Measures, 'H', nullptr, nullptr, nullptr, &height, nullptr);
    m_Capital = static_cast<float>(height) / MEASURED_SIZE;
}

Face::~Face() {
    TTF_CloseFont(m_Measures);
    TTF_CloseFont(m_Letters);
    TTF_Quit();
}

const Face::StandIn& Face::With(char32_t character) {
    if (TTF_GlyphIsProvided32(m_Measures, character))
        return m_Itself;
    // Entered as this face before the search, so that a letter which no font has is searched for
    // only once.
    const auto [known, isNew] = m_StandIns.try_emplace(character, m_Itself);
    // Capitals 0.7 high here and 0.5 high there give a scale of 1.4.
    if (Face* found = isNew ? FindStandIn(character, m_Weight) : nullptr)
        known->second = {found, found->m_Capital > 0 ? m_Capital / found->m_Capital : 1};
    return known->second;
}

float Face::Advance(char32_t character) {
    const auto known = m_Advances.find(character);
    if (known != m_Advances.end())
        return known->second;
    if (const auto [face, scale] = With(character); face != this)
        return m_Advances[character] = face->Advance(character) * scale;
    int advance = 0;
    TTF_GlyphMetrics32(m_Measures, character, nullptr, nullptr, nullptr, nullptr, &advance);
    return m_Advances[character] = static_cast<float>(advance) / MEASURED_SIZE;
}

float Face::Width(std::string_view text) {
    float width = 0;
    char32_t last = 0;
    while (!text.empty()) {
        const char32_t character = Utf::Next(text);
        width += Kerning(last, character) + Advance(character);
        last = character;
    }
    return width;
}

float Face::Kerning(char32_t left, char32_t right) {
    if (left == 0)
        return 0;
    // The left letter takes the upper 32 bits, so AV and VA are kept apart. A pair with a letter
    // from another font stays at 0.
    const auto [known, isNew] = m_Kernings.try_emplace(std::uint64_t{left} << 32 | right, 0.0f);
    if (isNew && With(left).m_Face == this && With(right).m_Face == this) {
        // The font library tells it only as the width of a text. The bars have no kerning themselves, and keep letters
        // that reach beyond their own width from counting.
        const Uint16 text[] = {'|', static_cast<Uint16>(left), static_cast<Uint16>(right), '|', 0};
        int together = 0;
        TTF_SizeUNICODE(m_Measures, text, &together, nullptr);
        // Two bars of 0.25 and letters of 0.6 and 0.7 add up to 1.8. If the text measures 3500
        // units, which is 1.75, the pair stands 0.05 closer.
        known->second =
            static_cast<float>(together) / MEASURED_SIZE - 2 * Advance('|') - Advance(left) - Advance(right);
    }
    return known->second;
}

Glyph Face::Draw(char32_t character, float pixelSize, int phase) {
    if (const auto [face, scale] = With(character); face != this)
        return face->Draw(character, pixelSize * scale, phase);
    // Drawn with PHASES columns a pixel, which are then put together from where the letter begins.
    if (m_LetterSize != pixelSize) {
        const auto height = static_cast<unsigned>(std::lround(pixelSize * 72));
        // One point at 72 dots per inch is one pixel, so size 20 needs 1440 dots down and 5760
        // across.
        TTF_SetFontSizeDPI(m_Letters, 1, height * PHASES, height);
        m_LetterSize = pixelSize;
    }
    int left = 0, top = 0;
    TTF_GlyphMetrics32(m_Letters, character, &left, nullptr, nullptr, &top, nullptr);
    SDL_Surface* fine = TTF_RenderGlyph32_Blended(m_Letters, character, {255, 255, 255, 255});
    if (!fine)
        return {};
    // The surface reaches from the pen, or further left where the letter does, and from the top of the face, or of a
    // letter that is higher.
    const int start = std::min(left, 0) + phase;
    Glyph glyph;
    // Rounded down below zero, too: a start of -2 gives pixel -1 and a shift of 2 columns into it.
    glyph.m_Left = static_cast<int>(std::floor(static_cast<float>(start) / PHASES));
    glyph.m_Top = std::max(TTF_FontAscent(m_Letters), top);
    const int shift = start - glyph.m_Left * PHASES;
    glyph.m_Pixels.m_Width = (fine->w + shift + PHASES - 1) / PHASES;
    glyph.m_Pixels.m_Height = fine->h;
    for (int y = 0; y < fine->h; ++y) {
        const auto* row =
            reinterpret_cast<const std::uint32_t*>(static_cast<const char*>(fine->pixels) + y * fine->pitch);
        for (int x = 0; x < glyph.m_Pixels.m_Width; ++x) {
            std::uint32_t sum = 0;
            // With a shift of 2, pixel 0 gets only columns 0 and 1. Both at 255 give 510 / 4 =
            // 127, which goes into all four bytes: white, with the alpha multiplied in.
            for (int i = std::max(0, x * PHASES - shift); i < std::min(fine->w, (x + 1) * PHASES - shift); ++i)
                sum += row[i] >> 24;
            glyph.m_Pixels.m_Data.push_back(sum / PHASES * 0x01010101u);
        }
    }
    SDL_FreeSurface(fine);
    return glyph;
}

}  // namespace voyage
