#pragma once

#include <cstddef>
#include <string>
#include <vector>

#include "engine/draw/text_block.h"

namespace voyage {

class Face;

/// A text that is being written, in lines that keep each of its blanks, and where the caret stands in them. Places are
/// counted in letters; points count from the left edge of the text's room and from its middle up.
class TypedLines {
public:
    struct Line {
        std::size_t m_Begin = 0, m_End = 0;
        std::vector<float> m_Carets;  ///< before each of its letters, and after the last
    };

    TypedLines() = default;
    /// The letters from `blueBegin` to `blueEnd` are blue.
    TypedLines(std::u32string letters, std::size_t blueBegin, std::size_t blueEnd, const TextOrder& order);

    const TextBlock& Block() const { return m_Block; }
    const std::vector<Line>& Lines() const { return m_Lines; }
    float LineHeight() const { return m_LineHeight; }

    std::size_t LineOf(std::size_t place) const;
    /// The last place in a line: after its last letter the caret already stands in the next one.
    std::size_t LastIn(std::size_t line) const { return m_Lines[line].m_End - (line + 1 < m_Lines.size() ? 1 : 0); }
    /// The middle of the caret there.
    Vector2 PointOf(std::size_t place) const;
    std::size_t PlaceAt(Vector2 point) const;

private:
    float MiddleOf(std::size_t line) const;

    TextBlock m_Block;
    std::vector<Line> m_Lines;
    float m_LineHeight = 0;
};

}  // namespace voyage
