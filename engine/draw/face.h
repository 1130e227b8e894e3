#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/draw/picture_drawing.h"

struct _TTF_Font;

namespace voyage {

struct FontFile;

/// A drawn letter: a white shape with its place beside the pen.
struct Glyph {
    Pixels m_Pixels;
    int m_Left = 0;  ///< from the pen to the left edge, in pixels
    int m_Top = 0;   ///< from the baseline up to the upper edge
};

/// One of the game's typefaces, from the fonts of the system. A letter that it lacks comes from another font, as heavy
/// as this one. Measures do not depend on the screen, so that lines break in the same places everywhere. Lives as long
/// as the engine.
class Face {
public:
    static constexpr int PHASES = 4;  ///< letters begin at quarters of a pixel

    /// "Cabin-SemiBold". A face that is not installed is an error, and another takes its place.
    static Face& Named(std::string_view name);

    explicit Face(const FontFile& file);
    ~Face();
    Face(const Face&) = delete;

    /// Of a line, for letters of size 1.
    float Width(std::string_view text);
    float Advance(char32_t character);
    /// How much closer, or further apart, two neighbours stand.
    float Kerning(char32_t left, char32_t right);
    /// `phase` quarters of a pixel to the right of a whole one.
    Glyph Draw(char32_t character, float pixelSize, int phase);

private:
    struct StandIn {
        Face* m_Face;
        float m_Scale;  ///< for capitals as high as here
    };
    /// This face itself where it has the letter, and also where no font has it.
    const StandIn& With(char32_t character);

    _TTF_Font* m_Measures;
    _TTF_Font* m_Letters;
    float m_LetterSize = 0;
    double m_Weight;
    float m_Capital;  ///< height, for letters of size 1
    StandIn m_Itself{this, 1};
    std::unordered_map<char32_t, StandIn> m_StandIns;  ///< by the letters that are missing here
    std::unordered_map<char32_t, float> m_Advances;
    std::unordered_map<std::uint64_t, float> m_Kernings;  ///< by both characters
};

}  // namespace voyage
