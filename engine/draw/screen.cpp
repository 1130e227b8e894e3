#include "engine/draw/screen.h"

#include <stdexcept>
#include <thread>

#include "engine/draw/sdl_screen.h"
#include "engine/draw/viewport.h"
#include "engine/engine.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

/// Stands in where nothing is drawn, so that layouts have their size.
class BlindScreen final : public Screen {
public:
    // Named with its class because virtual calls in a constructor don't reach further down anyway.
    BlindScreen(int width, int height) { BlindScreen::SetSize(width, height); }

    Vector2 ViewSize() const override { return m_Viewport.ViewSize(); }
    Vector2 ToView(Vector2 windowPoint) const override { return m_Viewport.ToView()(windowPoint); }
    Vector2 ToWindow(Vector2 viewPoint) const override { return m_Viewport.ToPixels()(viewPoint); }
    void SetSize(int width, int height) override {
        m_Viewport = Viewport(static_cast<float>(width), static_cast<float>(height));
        // The scenes need the new size, so the viewport is replaced first.
        Scenes::SetViewSize(m_Viewport.ViewSize());
    }
    void ComeForward() override {}
    void SetTypingPlace(const Rect&) override {}
    void Prepare(const Sprite&, float) override {}
    void Save(const std::filesystem::path&) override { throw std::logic_error("this engine runs without a display"); }
    void TakeEvents() override {}
    // No events come without a window, so it sleeps the whole time, which keeps a waiting loop
    // from spinning.
    void AwaitEvents(std::chrono::milliseconds longest) override { std::this_thread::sleep_for(longest); }
    void DrawIfChanged() override {}
    void ForgetPictures() override {}

private:
    Viewport m_Viewport{1, 1};
};

}  // namespace

std::unique_ptr<Screen> OpenScreen() {
    const Engine::Options& options = Engine::Get().GetOptions();
    if (options.m_Display == Engine::Display::NONE)
        return std::make_unique<BlindScreen>(options.m_Width, options.m_Height);
    return std::make_unique<SdlScreen>(options);
}

}  // namespace voyage
