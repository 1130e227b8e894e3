/*
 * Turns a marked-up text into placed pieces. WordReader splits it into words of coloured parts and
 * pictures, and LineBreaker measures these once for letters of size 1. BreakText can therefore try
 * size after size by only dividing the width, until the text fits or the least size is reached.
 * Balance then evens out wrapped lines, and Arrange puts each finished line into its visible order
 * before the pieces get their places.
 */
#include "engine/draw/text_block.h"

#include <algorithm>
#include <utility>

#include "engine/data/markup.h"
#include "engine/data/utf.h"
#include "engine/draw/face.h"
#include "engine/draw/letter_order.h"
#include "engine/draw/style_sheet.h"

namespace voyage {
namespace {

constexpr float NARROW_STEP = 4, LEAST_WIDTH = 20;
constexpr float PICTURE_HEIGHT = 1.15f, PICTURE_ROOM = 1.25f;  // of the letters' size
constexpr Color GREEN{0x44 / 255.f, 0xC0 / 255.f, 0x52 / 255.f};

/// Letters of one colour or a picture, without a blank in it.
struct Part {
    // Empty for a picture: an empty text is what tells the two apart later, even when the sprite
    // is empty too.
    std::string m_Text;
    Sprite m_Picture;
    Color m_Color;
};
using Word = std::vector<Part>;

/// Reads the tags of a text. A line feed is a word of its own without parts.
class WordReader {
public:
    WordReader(std::string_view text, Color color) : m_Text(text), m_Plain(color), m_Color(color) {}

    std::vector<Word> Read() {
        while (!m_Text.empty()) {
            if (m_Text.front() == '\n') {
                EndWord();
                // The empty word stands for the line feed. LineBreaker relies on EndWord never
                // storing an empty word for any other reason.
                m_Words.emplace_back();
                m_Text.remove_prefix(1);
            } else if (m_Text.front() == ' ') {
                // Blanks are not kept, and several in a row count as one, because EndWord ignores
                // an empty word.
                EndWord();
                m_Text.remove_prefix(1);
            } else if (m_Text.front() == Markup::QUOTE) {
                m_Text.remove_prefix(1);
                // The mark itself vanishes, and what follows it is text even if it is a blank or
                // '<', since TakePlain doesn't examine the first character.
                TakePlain();
            } else if (m_Text.front() != '<' || !TakeTag()) {
                TakePlain();
            }
        }
        EndWord();
        // Moves the result out, so a reader serves for one call.
        return std::move(m_Words);
    }

private:
    void EndWord() {
        if (!m_Word.empty())
            m_Words.push_back(std::exchange(m_Word, {}));
    }
    void TakePlain() {
        constexpr char ENDS[] = {' ', '\n', '<', Markup::QUOTE};
        // The search starts at the second character, so that a '<' which opens no known tag is
        // taken as text and the loop in Read moves on.
        const auto end = std::min(m_Text.find_first_of(ENDS, 1, std::size(ENDS)), m_Text.size());
        if (m_Word.empty() || m_Word.back().m_Picture || m_Word.back().m_Color != m_Color)
            m_Word.push_back({{}, {}, m_Color});
        m_Word.back().m_Text += m_Text.substr(0, end);
        m_Text.remove_prefix(end);
    }
    /// False when it is no tag of ours, but text.
    bool TakeTag() {
        const auto end = m_Text.find('>');
        if (end == m_Text.npos)
            return false;
        const std::string_view tag = m_Text.substr(1, end - 1);
        const std::string_view name = tag.substr(0, tag.find('='));
        // A tag without '=' has a name as long as itself; the minimum keeps substr within bounds
        // and gives an empty value.
        const std::string_view value = tag.substr(std::min(name.size() + 1, tag.size()));
        if (name == "/color" || name == "/b1" || name == "/b2") {
            // Colours don't nest: after "<b1>a<b2>b</b2>c" the c has the plain colour, not that of
            // b1.
            m_Color = m_Plain;
        } else if (name == "b1") {
            m_Color = TextBlock::BLUE;
        } else if (name == "b2") {
            m_Color = GREEN;
        } else if (name == "color") {
            // A malformed colour leaves the current one, but the tag is still swallowed.
            ReadColor(value, m_Color);
        } else if (name == "sprite") {
            const auto& pictures = StyleSheet::Get().m_Pictures;
            const auto found = pictures.find(value);
            // An unknown picture still becomes a part and takes up a picture's room in the line.
            m_Word.push_back({{}, found == pictures.end() ? Sprite() : found->second, {}});
        } else {
            return false;
        }
        m_Text.remove_prefix(end + 1);
        return true;
    }

    // Only a view: the text must outlive Read. The parts copy what they need.
    std::string_view m_Text;
    Color m_Plain, m_Color;
    Word m_Word;
    std::vector<Word> m_Words;
};

/// A line's words as they stand from left to right, whichever way they are read.
std::vector<Word> Arrange(std::vector<Word> line) {
    // Stands for a picture while letters are ordered, so that it moves with the text as a single
    // letter.
    constexpr char32_t PICTURE = 0xFFFC;
    std::u32string letters;
    std::vector<const Part*> parts;  // of each letter; null between words
    const auto add = [&](char32_t letter, const Part* part) {
        letters += letter;
        parts.push_back(part);
    };
    for (const Word& word : line) {
        if (!letters.empty())
            add(U' ', nullptr);
        for (const Part& part : word) {
            if (part.m_Text.empty())
                add(PICTURE, &part);
            for (std::string_view rest = part.m_Text; !rest.empty();)
                add(Utf::Next(rest), &part);
        }
    }
    const std::vector<int> places = LetterOrder::Arrange(letters);
    // No places means that the order stays as it is, and the parts needn't be rebuilt.
    if (places.empty())
        return line;
    std::vector<Word> arranged(1);
    const Part* last = nullptr;
    for (const int place : places) {
        const Part* part = parts[place];
        // A blank opens the next word. It also resets `last`, so that the following letter begins
        // a part there.
        if (!part)
            arranged.emplace_back();
        else if (part != last)
            arranged.back().push_back({{}, part->m_Picture, part->m_Color});
        if (part && letters[place] != PICTURE)
            Utf::Append(arranged.back().back().m_Text, letters[place]);
        last = part;
    }
    return arranged;
}

/// Puts words into lines, for letters of size 1.
class LineBreaker {
public:
    struct Line {
        std::vector<std::size_t> m_Words;
        float m_Width = 0;
    };

    LineBreaker(Face& face, std::vector<Word> words)
        : m_Face(face), m_Space(face.Advance(' ')), m_Words(std::move(words)) {
        for (const Word& word : m_Words) {
            float width = 0;
            for (const Part& part : word)
                width += Width(part);
            m_Widths.push_back(width);
        }
    }

    /// A width of 0 breaks only at line feeds.
    std::vector<Line> Break(float width) const {
        // There is always at least one line, even for an empty text; Widest depends on that.
        std::vector<Line> lines(1);
        for (std::size_t i = 0; i < m_Words.size(); ++i) {
            if (m_Words[i].empty()) {
                lines.emplace_back();
                continue;
            }
            float together = lines.back().m_Width + m_Space + m_Widths[i];
            // The first word of a line goes in whatever its width, so an overlong word stands
            // alone and sticks out rather than being split. With width 10 and a space of 0.25,
            // words of 4 and 5 share a line of 9.25.
            if (lines.back().m_Words.empty() || (width > 0 && together > width)) {
                if (!lines.back().m_Words.empty())
                    lines.emplace_back();
                together = m_Widths[i];
            }
            lines.back().m_Words.push_back(i);
            lines.back().m_Width = together;
        }
        return lines;
    }

    float Width(const Part& part) const { return part.m_Text.empty() ? PICTURE_ROOM : m_Face.Width(part.m_Text); }
    float Space() const { return m_Space; }
    std::vector<Word> Of(const Line& line) const {
        std::vector<Word> words;
        for (const std::size_t index : line.m_Words)
            words.push_back(m_Words[index]);
        return words;
    }

private:
    Face& m_Face;
    float m_Space;
    std::vector<Word> m_Words;
    std::vector<float> m_Widths;
};

float Widest(const std::vector<LineBreaker::Line>& lines) {
    return std::ranges::max_element(lines, {}, &LineBreaker::Line::m_Width)->m_Width;
}

/// The same number of lines, but equally long ones.
std::vector<LineBreaker::Line> Balance(const LineBreaker& words, std::vector<LineBreaker::Line> lines, float width,
                                       float fontSize) {
    while (lines.size() > 1 && width > LEAST_WIDTH) {
        width -= NARROW_STEP;
        auto narrower = words.Break(width / fontSize);
        // Narrowing has gone too far when it costs another line or a single word no longer fits.
        // The last good lines are kept.
        if (narrower.size() > lines.size() || Widest(narrower) * fontSize > width)
            break;
        lines = std::move(narrower);
    }
    return lines;
}

}  // namespace

Rect TextBlock::PicturePlace(const Piece& piece, Vector2 pen) const {
    const Vector2 size = piece.m_Picture.Size();
    // The longer side becomes 1.15 of the letters' size: at size 20 a picture of 40 by 20 is shown
    // as 23 by 11.5. Its room is 25 wide, which leaves 1 on either side.
    const Vector2 shown = size * (PICTURE_HEIGHT * m_FontSize / std::max(size.x, size.y));
    return {pen.x + (piece.m_Width - shown.x) / 2, pen.y + HALF_CAPITAL * m_FontSize - shown.y / 2, shown.x, shown.y};
}

TextBlock BreakText(const TextOrder& order) {
    TextBlock block;
    // Static, because the returned block keeps a pointer to it.
    static const TextStyle plain;
    block.m_Style = order.m_Style ? order.m_Style : &plain;
    const TextStyle& style = *block.m_Style;
    const LineBreaker words(Face::Named(style.m_Face),
                            WordReader(LetterOrder::Join(order.m_Text), order.m_Color).Read());

    float size = order.m_FontSize > 0 ? order.m_FontSize : style.m_Size;
    const float least = size * style.m_Least;
    const float place = order.m_Place.x;
    const float spacing = order.m_Leading > 0 ? order.m_Leading : style.m_Leading;
    std::vector<LineBreaker::Line> lines;
    while (true) {
        // Words are measured at size 1, so the width is divided by the size. Smaller letters may
        // need fewer lines, hence the new break at each size.
        lines = words.Break(order.m_Wrap ? place / size : 0);
        const float height = size * spacing * static_cast<float>(lines.size());
        // Half a unit of tolerance keeps a text from shrinking over a tiny excess.
        const bool isTooHigh = order.m_Wrap && order.m_Place.y > 0 && height > order.m_Place.y + .5f;
        block.m_Fits = place <= 0 || (Widest(lines) * size <= place + .5f && !isTooHigh);
        if (block.m_Fits || size <= least)
            break;
        // From 17 with a least share of 0.7 it tries 16.5, 16 and so on to 12, then exactly 11.9,
        // where the test above ends the loop, fitting or not.
        size = TextBlock::Shrink(size, least);
    }
    // Only after the size is settled: balancing never adds a line, so the height found above still
    // holds.
    if (order.m_Wrap && place > 0)
        lines = Balance(words, std::move(lines), place, size);

    block.m_FontSize = size;
    const float leading = size * spacing;
    block.m_Size = {Widest(lines) * size, leading * static_cast<float>(lines.size())};
    const float share = order.m_Align == TextAlign::LEFT ? 0 : order.m_Align == TextAlign::RIGHT ? 1 : .5f;
    for (std::size_t i = 0; i < lines.size(); ++i) {
        TextBlock::Line& line = block.m_Lines.emplace_back();
        line.m_Width = lines[i].m_Width * size;
        // Centres capitals, not the whole letters, on the line's middle. Two lines at size 20 and
        // leading 24 have their middles at 12 and -12; the upper baseline is at 12 - 6.7 = 5.3.
        line.m_Baseline = TextBlock::MiddleOf(i, lines.size(), leading) - TextBlock::HALF_CAPITAL * size;
        // In a place of 100, a line of 60 starts at 0, 20 or 40 for left, center and right.
        // Without a width, a centred line lies around 0.
        float x = (place - line.m_Width) * share;
        for (const Word& word : Arrange(words.Of(lines[i]))) {
            for (const Part& part : word) {
                // Measured anew, since Arrange may have split or reordered the parts.
                const float width = words.Width(part) * size;
                line.m_Pieces.push_back({part.m_Text, part.m_Picture, part.m_Color, x, width});
                x += width;
            }
            x += words.Space() * size;
        }
    }
    return block;
}

}  // namespace voyage
