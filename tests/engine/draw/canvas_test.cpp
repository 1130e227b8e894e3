/*
 * Paints with a Canvas, takes the finished picture and compares its pixels. Most tests hand Paint
 * a function that draws, call Look to fetch the pixels and ask At for the colour at a place of the
 * view. Places are in view units with the origin in the middle and y upwards, one unit a pixel at
 * the fixture's size. Tests that change the screen's size read the pixels themselves. The last two
 * cover what happens between frames: drawing only after a change, and a result that doesn't depend
 * on what was drawn before.
 */
#include <algorithm>
#include <cmath>

#include "engine/draw/text_style.h"
#include "engine/scene/changes.h"
#include "tests/engine/draw/drawing_fixture.h"

namespace voyage {
namespace {

Affine Turned(float angle, float scale) {
    return {std::cos(angle) * scale, std::sin(angle) * scale, -std::sin(angle) * scale, std::cos(angle) * scale};
}

/// The driver rounds otherwise when it draws only a part.
bool IsNearlySame(std::uint32_t a, std::uint32_t b) {
    // Goes byte by byte, because as whole numbers 0x00FF and 0x0100 differ by one although two
    // channels have changed, one of them completely.
    for (int shift = 0; shift < 32; shift += 8)
        if (std::abs(static_cast<int>(a >> shift & 255) - static_cast<int>(b >> shift & 255)) > 1)
            return false;
    return true;
}

class CanvasTest : public DrawingTest {
protected:
    /// A white picture from outside, as large as the view.
    Sprite WhitePicture() {
        Paint([](Canvas& canvas) { canvas.Fill(VIEW, {}, WHITE); });
        const Sprite white = Sprite::FromBytes(Picture());
        // Without this the white layer would stay in the scene and show in the pictures the test
        // takes afterwards.
        DestroyNow(*Scenes::Find("Painter"));
        return white;
    }
};

TEST_F(CanvasTest, MixesColoursExactly) {
    const Sprite white = WhitePicture();
    const Material grey{"", 1, {1, .5f, 1, 1}};
    Paint([&](Canvas& canvas) {
        canvas.Fill(VIEW, {}, {1, 1, 0, 1});
        canvas.Fill({-500, 0, 100, 100}, {}, {0, 0, 1, .4f});
        canvas.Draw(white, {-300, 0, 100, 100}, {}, {{0, .2f, 1, .4f}});
        canvas.Draw(white, {-100, 0, 100, 100}, {}, {WHITE, &grey});
    });
    Look();
    // Blue at .4 over yellow: red and green keep .6 of 1, which is 99, and blue gets .4, which is
    // 66. In the next picture green is .2 * .4 + .6 = .68, or AD. The last one is white times the
    // material's colour, so .5 gives 80.
    EXPECT_EQ(At(-450, 50), "#999966");
    EXPECT_EQ(At(-250, 50), "#99AD66");
    EXPECT_EQ(At(-50, 50), "#FF80FF");
    EXPECT_EQ(At(300, 50), "#FFFF00");
}

TEST_F(CanvasTest, TurnedEdgesAreSmoothAndNeverDark) {
    const Sprite white = WhitePicture();
    for (const Color background : {WHITE, BLACK}) {
        Paint([&](Canvas& canvas) {
            canvas.Fill(VIEW, {}, background);
            // A pixel at the edge is partly covered. White mixed with white must stay white, so
            // any darker pixel there shows that the edge took in colour from outside the picture.
            // On black the same edges must give greys, which proves they are smooth.
            canvas.Draw(white, VIEW, Turned(.3f, .5f), {});
            canvas.Draw(white, VIEW, {.01f, 0, 0, .01f, 400, 200}, {});
            canvas.Fill({300, -200, 50, 50}, Turned(.2f, 1), WHITE);
        });
        Look();
        const auto isWhite = [](std::uint32_t pixel) { return pixel == 0xFFFFFFFF; };
        const auto isBlack = [](std::uint32_t pixel) { return pixel == 0xFF000000; };
        const auto between =
            std::ranges::count_if(m_Pixels.m_Data, [&](std::uint32_t p) { return !isWhite(p) && !isBlack(p); });
        if (background == WHITE)
            EXPECT_TRUE(std::ranges::all_of(m_Pixels.m_Data, isWhite));
        else
            EXPECT_GT(between, 500);
    }
}

TEST_F(CanvasTest, LargeTurnedPicturesShowWhateverTheirSize) {
    Sprite red;
    // The function holds red by reference, so each turn of the loop below shows the picture just
    // made without a new painter.
    Paint([&](Canvas& canvas) { canvas.Draw(red, {-400, -250, 800, 500}, Turned(.1f, 1), {}); });
    for (int width = 300; width < 312; ++width) {  // for some, rounding puts the edge outside the texture
        red = Sprite::FromBytes("<svg viewBox=\"0 0 " + std::to_string(width) +
                                R"( 200"><rect width="400" height="200" fill="#F00"/></svg>)");
        Look();
        EXPECT_EQ(At(0, 0), "#FF0000") << width;
    }
}

TEST_F(CanvasTest, ShowsPartsOfAPicture) {
    const Sprite white = WhitePicture();
    Paint([&](Canvas& canvas) {
        // A quarter of 200 units from -400 ends at -350, between the places -355 and -345 tested
        // below.
        canvas.Draw(white, {-400, 0, 200, 100}, {}, {}, .25f);
        canvas.Draw(white, {0, 0, 100, 100}, {}, {}, 1, true);
        canvas.PushClip({200, 0, 100, 100}, {});
        // The second clip narrows the first: 200 to 300 and 250 to 350 leave 250 to 300 across,
        // and 50 to 100 upwards. So 225 lies only in the first and 325 only in the second.
        canvas.PushClip({250, 50, 100, 100}, {});
        canvas.Fill(VIEW, {}, RED);
        canvas.PopClip();
        canvas.PopClip();
    });
    Look();
    const struct {
        float x, y;
        const char* m_Color;
    } cases[] = {{-355, 50, "#FFFFFF"}, {-345, 50, "#000000"},                         // a quarter
                 {50, 50, "#FFFFFF"},   {5, 95, "#000000"},    {2, 50, "#FFFFFF"},     // round
                 {275, 75, "#FF0000"},  {225, 75, "#000000"},  {325, 75, "#000000"}};  // where both clips are
    for (const auto& [x, y, color] : cases)
        EXPECT_EQ(At(x, y), color) << x << ' ' << y;
}

TEST_F(CanvasTest, DrawsLayersByDepthAndKeepsToTheView) {
    // The layer with the greater depth is made first, so the order of making can't be why red ends
    // on top.
    Paint([](Canvas& canvas) { canvas.Fill({0, 0, 10, 10}, {}, RED); }, 2);
    Paint([](Canvas& canvas) { canvas.Fill({-1000, -1000, 2000, 2000}, {}, BLUE); }, 1);
    Look();
    EXPECT_EQ(At(5, 5), "#FF0000");
    EXPECT_EQ(At(50, 5), "#0000FF");

    Screen::Get().SetSize(2048, 576);  // wider than any view
    EXPECT_EQ(Screen::Get().ViewSize(), Vector2(1024, 576));
    // The view keeps its 1024 units in the middle of 2048 pixels, with 512 left over on each side.
    // Pixel 512 is therefore its left edge, and the two pixels checked below lie on either side of
    // it.
    EXPECT_EQ(Screen::Get().ToView({512, 0}), Vector2(-512, 288));
    m_Pixels = DrawSource(Picture(), 2048, 576);
    EXPECT_EQ(m_Pixels.m_Data[100 * 2048 + 511], 0xFF000000);
    EXPECT_EQ(m_Pixels.m_Data[100 * 2048 + 512], 0xFF0000FF);
    Screen::Get().SetSize(800, 800);  // higher than any view
    // The width sets the scale here, 800 / 1024, so the 768 units of height take 600 of the 800
    // pixels.
    EXPECT_EQ(Screen::Get().ViewSize(), Vector2(1024, 768));
}

TEST_F(CanvasTest, WhatFillsTheViewCoversItsOutermostPixelsToo) {
    Paint([](Canvas& canvas) {
        // Red lies under a blue that is exactly as large as the view. If blue covered an outermost
        // pixel only in part, red would show through and the pixel would be neither blue nor the
        // black beside the view.
        canvas.Fill({-1000, -1000, 2000, 2000}, {}, RED);
        const Vector2 view = canvas.ViewSize();
        canvas.Fill({-view.x / 2, -view.y / 2, view.x, view.y}, {}, BLUE);
    });
    for (const auto& [width, height] : {std::pair(1596, 880), {796, 880}, {1366, 768}}) {
        Screen::Get().SetSize(width, height);
        const Pixels picture = DrawSource(Picture(), width, height);
        for (const std::uint32_t pixel : picture.m_Data)
            ASSERT_TRUE(pixel == 0xFF0000FF || pixel == 0xFF000000) << width << 'x' << height;
    }
}

TEST_F(CanvasTest, WhatStandsStillLooksLikeDrawnAnew) {
    const Sprite white = WhitePicture();
    // Both are read by the function each time it draws. The lower picture lies between two groups
    // of still shapes and the upper one on top, and all but the upper are partly transparent, so a
    // shape drawn twice or left out would change the colours.
    float mover = 0, lowerMover = 0;
    Paint([&](Canvas& canvas) {
        for (float x = -500; x < 500; x += 20)
            canvas.Fill({x, -200, 15, 400}, Turned(.1f, 1), {.2f, .5f, 1, .8f});
        canvas.Draw(white, {lowerMover, -250, 100, 300}, {}, {{1, .5f, 0, .5f}});
        for (float y = -250; y < 250; y += 20)
            canvas.Draw(white, {-400, y, 800, 10}, {}, {{0, 1, 0, .3f}});
        canvas.Draw(white, {mover, 0, 100, 100}, Turned(mover / 100, 1), {RED});
    });
    const auto pictures = [&](bool isAnew) {
        std::vector<Pixels> taken;
        // At first the upper picture moves alone, then both, then the upper alone again, so
        // whatever is kept of the still shapes must be given up when the lower one moves and may
        // be used again later.
        for (const Vector2 places : {Vector2(10, 0), {20, 0}, {30, 0}, {40, 50}, {50, 50}, {60, 60}, {70, 60}}) {
            // The size stays the same; setting it is what makes the first run draw each picture
            // from the start.
            if (isAnew)
                Screen::Get().SetSize(1024, 576);
            mover = places.x;
            lowerMover = places.y;
            // The painter reads plain variables, so nothing else would tell the engine that the
            // picture has changed.
            Changes::Mark();
            Frames(1);
            Look();
            taken.push_back(m_Pixels);
        }
        return taken;
    };
    const auto looksAlike = [](const Pixels& a, const Pixels& b) {
        return std::ranges::equal(a.m_Data, b.m_Data, IsNearlySame);
    };
    // Both runs visit the same places, and the one drawn anew serves as the measure for the other.
    const auto anew = pictures(true);
    EXPECT_TRUE(std::ranges::equal(pictures(false), anew, looksAlike));
}

TEST_F(CanvasTest, DrawsOnlyWhatHasChanged) {
    int frames = 0;
    Paint([&](Canvas&) { ++frames; });
    Frames(3);
    // Three frames without a change need one drawing. The mark below adds one more, not three.
    EXPECT_EQ(frames, 1);
    Changes::Mark();
    Frames(3);
    EXPECT_EQ(frames, 2);
}

}  // namespace
}  // namespace voyage
