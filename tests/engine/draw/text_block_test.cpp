/*
 * Breaks short texts into lines of pieces and checks where the pieces stand, how large the letters
 * become and which colour they take. Break fills an order from a named style, and Words turns the
 * resulting block back into a string, reading gaps between pieces as blanks, so that a whole
 * layout can be compared at once.
 */
#include "engine/draw/text_block.h"

#include "engine/data/markup.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

class TextBlockTest : public EngineTest {
protected:
    TextBlockTest() : EngineTest({.m_Content = "content"}) {}

    static TextBlock Break(const std::string& text, const char* style, Vector2 place,
                           TextAlign align = TextAlign::CENTER) {
        TextOrder order;
        order.m_Text = text;
        order.m_Style = FindTextStyle(style);
        order.m_Wrap = order.m_Style->m_Wrap;
        order.m_Align = align;
        order.m_Place = place;
        return BreakText(order);
    }
    /// Blanks between words, "|" between lines, "#" for a picture.
    static std::string Words(const TextBlock& block) {
        std::string words;
        for (const TextBlock::Line& line : block.m_Lines) {
            // No bar is set while words is still empty, so empty lines at the start leave no
            // trace.
            words += words.empty() ? "" : "|";
            for (std::size_t i = 0; i < line.m_Pieces.size(); ++i) {
                const TextBlock::Piece& piece = line.m_Pieces[i];
                // A gap of more than .01 counts as a blank; less is taken for rounding. Two blanks
                // in the text still give one here.
                if (i > 0 && piece.m_X > line.m_Pieces[i - 1].m_X + line.m_Pieces[i - 1].m_Width + .01f)
                    words += ' ';
                words += piece.m_Picture ? "#" : piece.m_Text;
            }
        }
        return words;
    }
};

TEST_F(TextBlockTest, BreaksBalancesAndShrinks) {
    // A place with width 0 sets no limit. What does not fit even with smaller letters is still
    // laid out, with m_Fits false.
    const struct {
        std::string m_Text;
        const char* m_Style;
        Vector2 m_Place;
        const char* m_Words;
        float m_FontSize;
        bool m_Fits;
    } cases[] = {
        {"The porter is holding them for you.", "speech", {0, 90}, "The porter is holding them for you.", 21, true},
        {"Every city, every level. The captain takes off her cap to you.",
         "text",
         {320, 90},
         "Every city, every level. The|captain takes off her cap to you.",
         20,
         true},
        {"Take <sprite=9> 500, or <b1>wait</b1>!", "text", {300, 60}, "Take # 500, or wait!", 20, true},
        {"One\nmore  line", "text", {300, 90}, "One|more line", 20, true},
        {"Play on and on", "button", {120, 40}, "Play on and on", 18, true},
        {"Much longer than any button", "button", {60, 40}, "Much longer than any button", 16.1f, false},
        {"1 < 2 <i>", "text", {0, 0}, "1 < 2 <i>", 20, true},
        {Markup::Quote("a <b1>b</b1>\nc <sprite=9>"), "text", {0, 0}, "a <b1>b</b1>|c <sprite=9>", 20, true},
        {"", "text", {100, 30}, "", 20, true},
    };
    for (const auto& [text, style, place, words, fontSize, fits] : cases) {
        const TextBlock block = Break(text, style, place);
        EXPECT_EQ(Words(block), words);
        EXPECT_FLOAT_EQ(block.m_FontSize, fontSize) << text;
        EXPECT_EQ(block.m_Fits, fits) << text;
    }
}

TEST_F(TextBlockTest, ScriptsFromRightToLeftStandAsTheyAreRead) {
    // The right side lists the letters as they stand from left to right: Hebrew runs backwards,
    // 2026 keeps its digits in order, and brackets still enclose their word. Tags inside a word do
    // not break up its order.
    const std::pair<const char*, const char*> cases[] = {
        {"שלום (דוד)!", "!(דוד) םולש"}, {"דוד won <sprite=9> 50, (שלום)!", "דוד won # 50, (םולש)!"},
        {"סמ 2026", "2026 מס"},         {"<b1>אב</b1>גד", "דגבא"},
        {"سلام", "\uFEE1\uFEFC\uFEB3"},  // joined, and two of them in one
        {"2026 / 3", "2026 / 3"},
    };
    for (const auto& [text, drawn] : cases)
        EXPECT_EQ(Words(Break(text, "text", {0, 0})), drawn) << text;
}

TEST_F(TextBlockTest, LinesStandAboutTheMiddleAtTheirSide) {
    const TextBlock left = Break("One\nand more", "text", {300, 90}, TextAlign::LEFT);
    const TextBlock right = Break("One\nand more", "text", {300, 90}, TextAlign::RIGHT);
    EXPECT_EQ(left.m_Lines[0].m_Pieces[0].m_X, 0);
    EXPECT_FLOAT_EQ(right.m_Lines[0].m_Pieces[0].m_X + right.m_Lines[0].m_Width, 300);
    // Capitals of 20 are 13.4 high; lines are 27 apart.
    EXPECT_FLOAT_EQ(left.m_Lines[0].m_Baseline, 13.5f - 6.7f);
    // The middles of the lines lie 27 / 2 = 13.5 above and below the centre, and each baseline
    // half a capital, 13.4 / 2 = 6.7, lower: 6.8 and -20.2.
    EXPECT_FLOAT_EQ(left.m_Lines[1].m_Baseline, -13.5f - 6.7f);
    // Without a width it grows to both sides of its place.
    const TextBlock growing = Break("Grow", "text", {0, 0});
    EXPECT_FLOAT_EQ(growing.m_Lines[0].m_Pieces[0].m_X, -growing.m_Size.x / 2);
}

TEST_F(TextBlockTest, TagsColourUntilTheyEnd) {
    const TextBlock block = Break("a<color=#FF0000>b</color>c", "text", {0, 0});
    // Stops here on a wrong count, as the lines below index up to piece 2.
    ASSERT_EQ(block.m_Lines[0].m_Pieces.size(), 3u);
    EXPECT_EQ(block.m_Lines[0].m_Pieces[1].m_Color, (Color{1, 0, 0, 1}));
    // The end tag brings back the colour from before the tag.
    EXPECT_EQ(block.m_Lines[0].m_Pieces[2].m_Color, block.m_Lines[0].m_Pieces[0].m_Color);
}

}  // namespace
}  // namespace voyage
