#pragma once

#include <memory>
#include <span>

#include <SDL.h>

#include "engine/draw/driver.h"

namespace voyage {

/// Where frames are drawn: in the window, or in a picture of its size. Loading OpenGL takes longer than all else before
/// the first frame. So where there is no graphics card, SDL's own renderer draws that one alone, and OpenGL takes over
/// behind the window, which would have to be opened anew for it. Lives as long as the screen.
class Easel {
public:
    /// `isSeen` is false when frames are only drawn, but not shown.
    Easel(SDL_Window& window, bool isSeen);
    ~Easel();
    Easel(const Easel&) = delete;

    SDL_Renderer& Renderer() const { return *m_Renderer; }
    std::unique_ptr<Driver> MakeDriver() const;

    /// Only for the first frame. All drivers and textures must be gone before `Settle` ends that.
    bool IsMakeshift() const { return m_IsMakeshift; }
    void Settle();

    /// How large frames are drawn from now on, in pixels. Those in the window are as large as the window.
    void SetSize(Driver& driver, int width, int height);
    /// Brings to the window what has changed in these places.
    void Show(std::span<const SDL_Rect> places);

private:
    SDL_Window& m_Window;
    bool m_IsSeen;
    bool m_IsMakeshift = false;
    SDL_Window* m_Behind = nullptr;  ///< never seen
    SDL_Renderer* m_Renderer = nullptr;
    SDL_Texture* m_Picture = nullptr;  ///< drawn into instead of the window
};

}  // namespace voyage
