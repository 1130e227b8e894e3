/*
 * Draws single letters with two named faces and checks the pixels: letters of several scripts
 * leave visible marks, and an accented capital ends at the same foot as the bare one.
 */
#include "engine/draw/face.h"

#include <algorithm>

#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

class FaceTest : public EngineTest {
protected:
    /// From the baseline up to the lowest row in which something is drawn.
    static int Foot(const Glyph& glyph) {
        const auto& [width, height, data] = glyph.m_Pixels;
        // Rows lie one after the other, so with a width of 10 a last drawn pixel at index 94 gives
        // 95 / 10 = 9 full rows above the lowest one.
        auto last = data.size();
        while (last > 0 && data[last - 1] == 0)
            --last;
        return glyph.m_Top - static_cast<int>(last) / width;
    }
};

TEST_F(FaceTest, LettersOfAllScriptsAreSeen) {
    constexpr std::u32string_view LETTERS = U"ŁŻЯΩשم";
    for (const char* name : {"Cabin-SemiBold", "LeagueSpartan-ExtraBold"})
        for (const char32_t letter : LETTERS) {
            Face& face = Face::Named(name);
            EXPECT_GT(face.Advance(letter), 0.1f) << name << ' ' << static_cast<int>(letter);
            const auto pixels = face.Draw(letter, 20, 0).m_Pixels.m_Data;
            EXPECT_GT(pixels.size() - std::ranges::count(pixels, 0u), 20) << name << ' ' << static_cast<int>(letter);
        }
}

TEST_F(FaceTest, AccentsStandAboveTheirCapitals) {
    Face& face = Face::Named("LeagueSpartan-ExtraBold");
    EXPECT_EQ(Foot(face.Draw(U'É', 40, 0)), Foot(face.Draw(U'E', 40, 0)));
}

}  // namespace
}  // namespace voyage
