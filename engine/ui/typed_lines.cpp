/*
 * Breaks written text into lines, shrinks it until it fits, and records for each line where the
 * caret can stand. The constructor does all of this once; the other methods only look up places
 * and points in its result. Lines are measured at size 1, then LetterRow lays out each one at the
 * final size, giving both the pieces to draw and the carets. Pieces and carets are moved together
 * for the alignment, so a press meets the letter that is seen.
 */
#include "engine/ui/typed_lines.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

#include "engine/data/utf.h"
#include "engine/draw/face.h"
#include "engine/draw/letter_order.h"

namespace voyage {
namespace {

/// For letters of size 1. Lines end where the player ends them, after a blank, or anywhere in a word that is longer
/// than a line.
std::vector<TypedLines::Line> Break(Face& face, const std::u32string& letters, float width) {
    // Even an empty text has one line, for the caret to stand in.
    std::vector<TypedLines::Line> lines(1);
    std::size_t wordBegin = 0;
    float length = 0;
    for (std::size_t i = 0; i < letters.size(); ++i) {
        TypedLines::Line& line = lines.back();
        if (letters[i] == U'\n') {
            // The line break belongs to the line it ends, so one at the very end opens an empty
            // last line.
            wordBegin = line.m_End = i + 1;
            length = 0;
            lines.push_back({line.m_End, 0, {}});
            continue;
        }
        length += i > line.m_Begin ? face.Kerning(letters[i - 1], letters[i]) : 0;
        length += face.Advance(letters[i]);
        if (letters[i] == U' ') {
            wordBegin = i + 1;
        } else if (length > width && i > line.m_Begin) {
            // With letters 1 wide and a width of 4, "ab cde" overruns at "d". The word began at 3,
            // so the lines are 0 to 3 and 3 to 6. A word that began with the line is cut at i
            // instead.
            line.m_End = wordBegin > line.m_Begin ? wordBegin : i;
            // The loop's own step then leads to the first letter of the new line, which is
            // measured again from 0.
            i = line.m_End - 1;
            length = 0;
            lines.push_back({line.m_End, 0, {}});
        }
    }
    lines.back().m_End = letters.size();
    return lines;
}

/// Puts a line's letters side by side, and tells where the caret stands between them.
class LetterRow {
public:
    LetterRow(Face& face, float size, TextBlock::Line& shown) : m_Face(face), m_Size(size), m_Shown(shown) {}

    std::vector<float> Put(std::u32string letters, const std::vector<Color>& colors) {
        std::vector<int> places = LetterOrder::Arrange(letters);
        // No order given means that the letters stand as they are written.
        if (places.empty()) {
            places.resize(letters.size());
            std::iota(places.begin(), places.end(), 0);
        }
        const std::vector<bool> areFromRight = LetterOrder::AreFromRight(letters);
        std::vector<float> carets(letters.size() + 1);
        for (const int place : places) {
            const auto [left, right] = Add(letters[place], colors[place]);
            const bool isFromRight = areFromRight[place];
            // The caret before a letter read from the right stands at its right edge. Two such
            // letters, each 1 wide, give carets at 2, 1 and 0.
            carets[place] = isFromRight ? right : left;
            if (place + 1 == std::ssize(letters))
                carets.back() = isFromRight ? left : right;
        }
        return carets;
    }

private:
    std::pair<float, float> Add(char32_t letter, Color color) {
        // Such a letter takes no width but still gets its caret, so places keep counting every
        // letter.
        if (letter == LetterOrder::GONE || letter == U'\n')
            return {m_Shown.m_Width, m_Shown.m_Width};
        // Each piece has one colour and its own start; with m_Last back at 0, no kerning pair
        // reaches across two pieces.
        if (m_Shown.m_Pieces.empty() || m_Shown.m_Pieces.back().m_Color != color) {
            m_Shown.m_Pieces.push_back({{}, {}, color, m_Shown.m_Width, 0});
            m_Last = 0;
        }
        const float left = m_Shown.m_Width + m_Face.Kerning(std::exchange(m_Last, letter), letter) * m_Size;
        m_Shown.m_Width = left + m_Face.Advance(letter) * m_Size;
        Utf::Append(m_Shown.m_Pieces.back().m_Text, letter);
        return {left, m_Shown.m_Width};
    }

    Face& m_Face;
    float m_Size;
    TextBlock::Line& m_Shown;
    char32_t m_Last = 0;
};

}  // namespace

TypedLines::TypedLines(std::u32string letters, std::size_t blueBegin, std::size_t blueEnd, const TextOrder& order) {
    const TextStyle& style = *order.m_Style;
    Face& face = Face::Named(style.m_Face);
    LetterOrder::Join(letters);
    const float leading = order.m_Leading > 0 ? order.m_Leading : style.m_Leading;
    const float width = order.m_Place.x;
    const float least = order.m_FontSize * style.m_Least;
    float size = order.m_FontSize;
    while (true) {
        // Break measures at size 1, so the width is scaled instead: 300 at size 30 is 10.
        m_Lines = Break(face, letters, width / size);
        const bool fits =
            order.m_Wrap ? size * leading * static_cast<float>(m_Lines.size()) <= order.m_Place.y : m_Lines.size() == 1;
        if (fits || size <= least)
            break;
        size = TextBlock::Shrink(size, least);
    }
    // Without wrapping the lines only served to test the fit. What is still too wide at the least
    // size runs on in one line.
    if (!order.m_Wrap)
        m_Lines = {{0, letters.size(), {}}};

    // MiddleOf needs this and the final count of lines, so both are settled before the loop below.
    m_LineHeight = size * leading;
    m_Block.m_Style = &style;
    m_Block.m_FontSize = size;
    const float share = order.m_Align == TextAlign::LEFT ? 0 : order.m_Align == TextAlign::RIGHT ? 1 : .5f;
    for (Line& line : m_Lines) {
        std::vector<Color> colors(line.m_End - line.m_Begin, order.m_Color);
        // Only the overlap turns blue: in a line from 5 to 10, blue from 8 to 12 colours letters 8
        // and 9, which are 3 and 4 in the line.
        for (std::size_t i = std::max(blueBegin, line.m_Begin); i < std::min(blueEnd, line.m_End); ++i)
            colors[i - line.m_Begin] = TextBlock::BLUE;
        TextBlock::Line& shown = m_Block.m_Lines.emplace_back();
        line.m_Carets =
            LetterRow(face, size, shown).Put(letters.substr(line.m_Begin, line.m_End - line.m_Begin), colors);
        shown.m_Baseline = MiddleOf(m_Block.m_Lines.size() - 1) - TextBlock::HALF_CAPITAL * size;
        // In a width of 100 a centred line of 60 starts at 20. One of 120 starts at 0, so that its
        // beginning stays in view.
        const float start = std::max(0.0f, (width - shown.m_Width) * share);
        for (TextBlock::Piece& piece : shown.m_Pieces)
            piece.m_X += start;
        for (float& caret : line.m_Carets)
            caret += start;
    }
}

std::size_t TypedLines::LineOf(std::size_t place) const {
    // The first line that begins behind the place, less one: with lines from 0 and 3, place 3 is
    // in the second. It needs at least one line, which a default-constructed object lacks.
    const auto after = std::ranges::upper_bound(m_Lines, place, {}, &Line::m_Begin);
    return static_cast<std::size_t>(after - m_Lines.begin()) - 1;
}

float TypedLines::MiddleOf(std::size_t line) const {
    return TextBlock::MiddleOf(line, m_Lines.size(), m_LineHeight);
}

Vector2 TypedLines::PointOf(std::size_t place) const {
    const std::size_t line = LineOf(place);
    return {m_Lines[line].m_Carets[place - m_Lines[line].m_Begin], MiddleOf(line)};
}

std::size_t TypedLines::PlaceAt(Vector2 point) const {
    const float number = std::round((MiddleOf(0) - point.y) / m_LineHeight);
    const std::size_t index = std::clamp(static_cast<int>(number), 0, static_cast<int>(m_Lines.size()) - 1);
    const Line& line = m_Lines[index];
    // Leaves out the caret after the last letter of any line but the last, since that place
    // already belongs to the next line.
    const auto end = line.m_Carets.begin() + static_cast<std::ptrdiff_t>(LastIn(index) + 1 - line.m_Begin);
    const auto nearest = std::min_element(line.m_Carets.begin(), end, [&](float one, float other) {
        return std::abs(one - point.x) < std::abs(other - point.x);
    });
    return line.m_Begin + static_cast<std::size_t>(nearest - line.m_Carets.begin());
}

}  // namespace voyage
