#pragma once

#include <optional>

#include <SDL.h>

#include "engine/draw/easel.h"
#include "engine/draw/screen.h"
#include "engine/draw/sdl_canvas.h"
#include "engine/engine.h"

namespace voyage {

/// The screen over SDL: a window, or a texture of the same size when nobody is to see it. Lives as long as the engine.
class SdlScreen final : public Screen {
public:
    explicit SdlScreen(const Engine::Options& options);
    ~SdlScreen();

    Vector2 ViewSize() const override { return m_Viewport.ViewSize(); }
    Vector2 ToView(Vector2 windowPoint) const override;
    Vector2 ToWindow(Vector2 viewPoint) const override;
    void SetSize(int width, int height) override;
    void ComeForward() override;
    void SetTypingPlace(const Rect& place) override;
    void Prepare(const Sprite& sprite, float scale) override;
    void Save(const std::filesystem::path& file) override;
    void TakeEvents() override;
    void AwaitEvents(std::chrono::milliseconds longest) override;
    void DrawIfChanged() override;
    void ForgetPictures() override { m_Canvas->ForgetPictures(); }

private:
    void Open(const Engine::Options& options);
    void StartDrawing();
    /// Until there is something to show it is hidden.
    void ShowWindow();
    void SetIcon(const Sprite& icon);
    void Take(const SDL_Event& event);
    void TakeWindowEvent(Uint8 event);
    void Resize();
    void MakePicturesSharp();
    /// Answers which places look otherwise now.
    std::vector<SDL_Rect> Draw();
    void PutTogether();

    bool m_IsWindow;
    bool m_DrawsFrames;  ///< else only pictures to save
    bool m_IsCompared;
    Sprite m_Surround;
    SDL_Window* m_Window = nullptr;
    std::optional<Easel> m_Easel;
    std::unique_ptr<Driver> m_Driver;
    std::optional<SdlCanvas> m_Canvas;
    Viewport m_Viewport{1, 1};   ///< in pixels
    float m_PixelsPerPoint = 1;  ///< points are the window's own units, larger than pixels on a scaled desktop
    float m_Sharpness = 0;       ///< the viewport's scale for which pictures are drawn
    Uint64 m_LastResize = 0;
    std::uint64_t m_DrawnChanges = ~std::uint64_t{0};
    bool m_IsShown = false;   ///< the window, from the first picture on
    bool m_IsHidden = false;  ///< minimised, or on another desktop
};

}  // namespace voyage
