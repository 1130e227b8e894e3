/*
 * Lets a test draw with a function of its own and read the colours that come out, with no window
 * open. Paint puts a Painter into the scene, which calls the function whenever its layer is drawn.
 * Picture saves the screen as a PNG and returns its bytes, Look decodes them into m_Pixels, and At
 * reads a single pixel from there. So Look must run again after each change before At can show it.
 */
#pragma once

#include <functional>

#include "engine/data/files.h"
#include "engine/draw/canvas.h"
#include "engine/draw/picture_drawing.h"
#include "engine/draw/screen.h"
#include "engine/draw/screen_layer.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {

/// A layer that draws what a test tells it.
class Painter : public Component, public ScreenLayer {
public:
    float Depth() const override { return m_Depth; }
    void Draw(Canvas& canvas) override { m_Paint(canvas); }

    float m_Depth = 0;
    std::function<void(Canvas&)> m_Paint;
};

/// Draws without a window, one pixel a unit, and reads the colours.
class DrawingTest : public EngineTest {
protected:
    DrawingTest()
        : EngineTest(
              {.m_Display = Engine::Display::OFFSCREEN, .m_Width = 1024, .m_Height = 576, .m_Content = "content"}) {}

    // The painter stays in the scene and keeps the function, so whatever that takes by reference
    // must live as long as drawing goes on.
    static void Paint(std::function<void(Canvas&)> paint, float depth = 0) {
        auto& painter = SceneObject::Make("Painter").AddComponent<Painter>();
        painter.m_Paint = std::move(paint);
        painter.m_Depth = depth;
    }
    std::string Picture() const {
        const auto file = m_Engine->GetOptions().m_Data / "picture.png";
        Screen::Get().Save(file);
        return Files::Read(file).value();
    }
    void Look() { m_Pixels = DrawSource(Picture(), 1024, 576); }
    /// #RRGGBB at a place of the view.
    std::string At(float x, float y) const {
        // The view has its origin in the middle and y upwards, the pixels start at the top left:
        // (-450, 50) is column 62, row 238. Places must lie inside the view, as an x of 512 would
        // already read from the next row.
        const auto column = static_cast<std::size_t>(x + 512), row = static_cast<std::size_t>(288 - y);
        const std::uint32_t pixel = m_Pixels.m_Data.at(row * 1024 + column);
        // Room for the #, six digits and the closing zero; the mask below drops the alpha, which
        // would need two more.
        char text[8];
        std::snprintf(text, sizeof text, "#%06X", pixel & 0xFFFFFF);
        return text;
    }

    Pixels m_Pixels;
};

constexpr Rect VIEW{-512, -288, 1024, 576};
constexpr Color WHITE{1, 1, 1, 1}, BLACK{0, 0, 0, 1}, RED{1, 0, 0, 1}, BLUE{0, 0, 1, 1};

}  // namespace voyage
