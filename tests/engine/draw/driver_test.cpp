/*
 * Draws the same scenes with two drivers and compares the pixels they leave. Quads become a
 * TriangleList, a driver shows it on a screen texture of its own, and the pixels are read back and
 * compared with a small tolerance. The fixture holds the SDL window, renderer, screens and
 * textures, along with a seeded random generator. The screens keep their contents from one frame
 * to the next, so an error in what a driver leaves standing can show up later.
 */
#include "engine/draw/driver.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <optional>
#include <random>

#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/draw/sdl_canvas.h"
#include "engine/draw/software/software_driver.h"
#include "engine/draw/triangle_list.h"

namespace voyage {
namespace {

constexpr int WIDTH = 400, HEIGHT = 300;

struct Quad {
    SDL_Rect m_Place;
    SDL_Color m_Color;
    std::size_t m_Texture;  ///< the last one is plain colour
    bool m_IsClipped;
};

class DriverTest : public testing::Test {
protected:
    DriverTest() {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_InitSubSystem(SDL_INIT_VIDEO);
        m_Window = SDL_CreateWindow("", 0, 0, WIDTH, HEIGHT, SDL_WINDOW_HIDDEN);
        m_Renderer = SDL_CreateRenderer(m_Window, -1, SDL_RENDERER_TARGETTEXTURE);
        SDL_SetRenderDrawBlendMode(m_Renderer, SDL_BLENDMODE_BLEND);
        m_Plain.emplace(*m_Renderer);
        for (SDL_Texture*& screen : m_Screens)
            screen = m_Plain->MakeTexture(SDL_TEXTUREACCESS_TARGET, WIDTH, HEIGHT);
        // Stops one short, so the last entry stays null and stands for plain colour.
        for (std::size_t i = 0; i + 1 < m_Textures.size(); ++i) {
            m_Textures[i] = m_Plain->MakeTexture(SDL_TEXTUREACCESS_STATIC, 1, 1);
            // A single pixel of four bytes, hence the pitch of 4. Texture 0 is tinted and texture
            // 1 is white.
            const std::uint32_t color = i ? 0xFFFFFFFF : 0xFF80FFC0;
            SDL_UpdateTexture(m_Textures[i], nullptr, &color, 4);
        }
    }
    ~DriverTest() override {
        for (SDL_Texture* screen : m_Screens)
            SDL_DestroyTexture(screen);  // as the renderer's target it would leave a few bytes behind
        SDL_DestroyRenderer(m_Renderer);
        SDL_DestroyWindow(m_Window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        std::filesystem::remove_all(m_Drawings);
    }

    int Pick(int least, int most) { return std::uniform_int_distribution(least, most)(m_Random); }
    Quad AnyQuad() {
        const auto shade = [this] { return static_cast<Uint8>(Pick(0, 255)); };
        const int size = Pick(0, 5) ? 50 : 250;
        // A braced list is evaluated from left to right, so the same seed gives the same quads. A
        // place may hang over the right or lower edge, such as x = 390 with a width of 50.
        return {{Pick(0, WIDTH), Pick(0, HEIGHT), Pick(5, size), Pick(5, size)},
                {shade(), shade(), shade(), static_cast<Uint8>(Pick(0, 1) ? 255 : 128)},
                static_cast<std::size_t>(Pick(0, 2)),
                Pick(0, 6) == 0};
    }
    /// What happens from one frame to the next: things come, go, move, change their colour or their order.
    void Change(std::vector<Quad>& quads) {
        // Needs at least one quad. The test starts with five or more, and the two cases that
        // remove quads leave one standing.
        const auto any = [&] { return quads.begin() + Pick(0, static_cast<int>(quads.size()) - 1); };
        switch (Pick(0, 7)) {
            case 0:
                // With 5 quads and 8 to remove the difference is -3, which max lifts to 1.
                quads.resize(std::max(1, static_cast<int>(quads.size()) - Pick(1, 8)));
                return;
            case 1:
                std::generate_n(std::back_inserter(quads), Pick(1, 20), [this] { return AnyQuad(); });
                return;
            case 2:
                any()->m_Place.x += Pick(-5, 5);
                return;
            case 3:
                any()->m_Color = AnyQuad().m_Color;
                return;
            case 4:
                if (quads.size() > 1)
                    quads.erase(any());
                return;
            case 5:
                quads.insert(any(), AnyQuad());
                return;
            case 6:
                return std::iter_swap(any(), any());
            default:
                return;
        }
    }
    TriangleList Triangles(const std::vector<Quad>& quads) const {
        constexpr int CORNERS[] = {0, 1, 2, 2, 1, 3};
        TriangleList list;
        for (const Quad& quad : quads) {
            SDL_Vertex vertices[4];
            // i % 2 picks the right side and i / 2 the lower one: corner 2 lies at (x, y + h) with
            // the texture place (0, 1).
            for (int i = 0; i < 4; ++i)
                vertices[i] = {{static_cast<float>(quad.m_Place.x + i % 2 * quad.m_Place.w),
                                static_cast<float>(quad.m_Place.y + i / 2 * quad.m_Place.h)},
                               quad.m_Color,
                               {static_cast<float>(i % 2), static_cast<float>(i / 2)}};
            const SDL_Rect clip = quad.m_IsClipped ? SDL_Rect{50, 50, 200, 150} : SDL_Rect{0, 0, WIDTH, HEIGHT};
            list.Add({m_Textures[quad.m_Texture], quad.m_Color.a == 255, false}, clip, vertices, CORNERS);
        }
        return list;
    }
    /// What a driver makes of its screen, which already shows something.
    std::vector<std::uint8_t> Look(Driver& driver, const std::function<void()>& draw) const {
        // The comparison gives 1 for m_Plain and 0 for any other driver. On a shared screen a
        // driver would find the other's picture beneath its own.
        SDL_SetRenderTarget(m_Renderer, m_Screens[&driver == &*m_Plain]);
        draw();
        std::vector<std::uint8_t> colours(WIDTH * HEIGHT * 4);
        SDL_RenderReadPixels(m_Renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, colours.data(), WIDTH * 4);
        return colours;
    }

    /// They round otherwise when they draw only a part.
    static bool LooksSame(const std::vector<std::uint8_t>& one, const std::vector<std::uint8_t>& other) {
        // Compares channel by channel: 10 and 13 count as equal, 10 and 14 do not. As int the
        // difference can go below zero without wrapping.
        return std::ranges::equal(one, other, [](int a, int b) { return std::abs(a - b) <= 3; });
    }

    const std::filesystem::path m_Drawings =
        std::filesystem::temp_directory_path() / ("voyage_drawings_" + std::to_string(getpid()));
    SDL_Window* m_Window;
    SDL_Renderer* m_Renderer;
    std::array<SDL_Texture*, 2> m_Screens{};
    std::optional<Driver> m_Plain;
    std::array<SDL_Texture*, 3> m_Textures{};
    // A fixed seed, so a failing sequence comes again in the next run.
    std::mt19937 m_Random{1};
};

/// Things come and go, in a still picture as well as in one that is never at rest.
TEST_F(DriverTest, ProcessorAndGraphicsCardShowTheSame) {
    for (int sequence = 0; sequence < 60; ++sequence) {
        // Lives through all 25 frames of a sequence, so whatever it keeps between frames is tested
        // too.
        SoftwareDriver software(*m_Renderer);
        std::vector<Quad> quads;
        std::generate_n(std::back_inserter(quads), Pick(5, 60), [this] { return AnyQuad(); });
        for (int frame = 0; frame < 25; ++frame) {
            if (frame < 10)  // what lies behind becomes a picture of its own
                quads.back().m_Place.x += 1;
            else
                Change(quads);
            const TriangleList list = Triangles(quads);
            const auto draw = [&](Driver& driver) { return Look(driver, [&] { driver.Show(list); }); };
            // The two calls may run in either order, since each sets its own target. The first
            // difference ends the test.
            ASSERT_TRUE(LooksSame(draw(*m_Plain), draw(software))) << "sequence " << sequence << ", frame " << frame;
        }
    }
}

/// Large pictures reach the processor in parts, without what is transparent.
TEST_F(DriverTest, LargePicturesLookTheSameInParts) {
    const Sprite sprite = Sprite::FromBytes(
        R"(<svg width="1600" height="1400" viewBox="0 0 1600 1400"><circle cx="700" cy="800" r="330" fill="#E2533B"/>)"
        R"(<path d="M0 760h1600v90H0z" fill="#FFF" opacity=".5"/></svg>)");
    SoftwareDriver software(*m_Renderer);
    for (const float scale : {1.0f, 0.83f, 1.2f}) {
        const auto draw = [&](Driver& driver) {
            return Look(driver, [&] {
                SdlCanvas canvas(driver, m_Drawings);
                for (int frame = 0; frame < 2; ++frame) {  // the first waits for the drawing
                    canvas.Begin(Viewport(WIDTH, HEIGHT));
                    // Covers the whole view with an opaque colour, so nothing of the frame before
                    // shines through.
                    canvas.Fill({-512, -384, 1024, 768}, {}, {.2f, .6f, .4f, 1});
                    // At each of the three scales the sprite reaches beyond the view: at 0.83 it
                    // still spans x from -578 to 750, while the view ends at -512 and 512.
                    canvas.Draw(sprite, {-700, -600, 1600, 1400}, {scale, 0, 0, scale, 3, 5}, {Color()}, 1, false);
                    canvas.Finish();
                }
            });
        };
        EXPECT_TRUE(LooksSame(draw(*m_Plain), draw(software))) << "scale " << scale;
    }
}

/// SDL's own renderer draws a window's first picture, and nobody must see when OpenGL takes over.
TEST_F(DriverTest, TheFirstPictureStaysWhenOpenGLTakesOver) {
    const Sprite sprite = Sprite::FromBytes(
        R"(<svg width="1600" height="243" viewBox="0 0 1600 243"><path d="M0 0h1600v200L0 243z" fill="#E2533B"/>)"
        R"(<path d="M0 9h1600v3H0zM300 0h3v150h-3z" fill="#FFE08A"/></svg>)");
    const auto draw = [&](Driver& driver) {
        SdlCanvas canvas(driver, m_Drawings);
        const Viewport viewport(WIDTH, HEIGHT);
        // Tells the pictures the scale before the single frame begins. Unlike in the test above,
        // no second frame follows in which a late drawing could appear.
        canvas.Pictures().SetUsualSharpness(viewport.Scale());
        canvas.Begin(viewport);
        canvas.Draw(sprite, {-600, 141, 1600, 243}, {}, {Color()}, 1, false);
        canvas.Finish();
    };
    std::vector<std::uint8_t> first(WIDTH * HEIGHT * 4);
    // The surface draws into the memory of first without a copy, so first must outlive it and
    // holds the picture directly.
    SDL_Surface* window =
        SDL_CreateRGBSurfaceWithFormatFrom(first.data(), WIDTH, HEIGHT, 32, WIDTH * 4, SDL_PIXELFORMAT_ARGB8888);
    SDL_Renderer* renderer = SDL_CreateSoftwareRenderer(window);
    Driver makeshift(*renderer);
    draw(makeshift);
    // SDL gathers its draw calls; without the flush first could be compared before they are
    // carried out.
    SDL_RenderFlush(renderer);
    EXPECT_TRUE(LooksSame(first, Look(*m_Plain, [&] { draw(*m_Plain); })));
    SDL_DestroyRenderer(renderer);
    SDL_FreeSurface(window);
}

}  // namespace
}  // namespace voyage
