#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/draw/text_style.h"

namespace voyage {

/// A text broken into lines that fit a place, ready to be drawn. Understands line feeds, `<color=#RRGGBB>`, `<b1>`,
/// `<b2>` with their end tags, and `<sprite=9>`.
struct TextBlock {
    static constexpr float HALF_CAPITAL = 0.335f;  ///< from the baseline to the middle of a capital, for size 1
    static constexpr Color BLUE{0x29 / 255.f, 0x8F / 255.f, 0xD0 / 255.f};

    struct Piece {
        std::string m_Text;
        Sprite m_Picture;
        Color m_Color;
        float m_X = 0;  ///< its left edge from the left edge of the place
        float m_Width = 0;
    };
    struct Line {
        std::vector<Piece> m_Pieces;
        float m_Baseline = 0;  ///< above the middle of the place
        float m_Width = 0;
    };
    const TextStyle* m_Style = nullptr;
    std::vector<Line> m_Lines;
    float m_FontSize = 0;
    Vector2 m_Size{0, 0};
    bool m_Fits = true;

    /// How far above the middle of all lines the middle of this one is.
    static float MiddleOf(std::size_t line, std::size_t count, float leading) {
        return (static_cast<float>(count - 1) / 2 - static_cast<float>(line)) * leading;
    }

    /// The next size to try for a text that doesn't fit.
    static float Shrink(float size, float least) { return std::max(size - 0.5f, least); }

    /// Where a piece's picture lies when its line's pen is there.
    Rect PicturePlace(const Piece& piece, Vector2 pen) const;
};

struct TextOrder {
    std::string m_Text;
    const TextStyle* m_Style = nullptr;
    float m_FontSize = 0;  ///< 0 takes the style's
    Color m_Color;
    TextAlign m_Align = TextAlign::CENTER;
    bool m_Wrap = false;
    Vector2 m_Place{0, 0};  ///< a width of 0 lets it grow
    float m_Leading = 0;    ///< 0 takes the style's

    friend bool operator==(const TextOrder&, const TextOrder&) = default;
};
TextBlock BreakText(const TextOrder& order);

}  // namespace voyage
