/*
 * Chooses a renderer, replaces a makeshift one later, and brings finished frames to the window.
 * That goes one of two ways: without `m_Behind` the renderer presents by itself; with it, frames
 * are drawn into `m_Picture`, and the changed places are copied from there to the window's
 * surface. After `Settle` has brought a new renderer there is no picture yet, so a driver has to
 * be made and `SetSize` called before the next frame.
 */
#include "engine/draw/easel.h"

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include <X11/Xlib.h>

#include "engine/draw/software/mesa.h"

namespace voyage {

Easel::Easel(SDL_Window& window, bool isSeen) : m_Window(window), m_IsSeen(isSeen) {
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // without one, Mesa's software driver passes over what is hidden
    m_IsMakeshift = isSeen && SDL_GetCurrentVideoDriver() == std::string_view("x11") &&
                    SDL_GetWindowPixelFormat(&window) == SDL_PIXELFORMAT_XRGB8888 && Mesa::IsExpected() &&
                    !SDL_GetHint(SDL_HINT_RENDER_DRIVER);
    if (m_IsMakeshift) {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");  // or SDL's own renderer would ask for OpenGL, too
        m_Renderer = SDL_CreateRenderer(&window, -1, SDL_RENDERER_SOFTWARE);
    } else {
        const Uint32 inStep = isSeen ? SDL_RENDERER_PRESENTVSYNC : 0;
        m_Renderer = SDL_CreateRenderer(&window, -1, SDL_RENDERER_TARGETTEXTURE | inStep);
    }
    if (!m_Renderer)
        throw std::runtime_error(std::string("nothing to draw with: ") + SDL_GetError());
}

// A texture belongs to its renderer and a renderer to its window, so they go in this order.
Easel::~Easel() {
    SDL_DestroyTexture(m_Picture);
    SDL_DestroyRenderer(m_Renderer);
    if (m_Behind)
        SDL_DestroyWindow(m_Behind);
}

std::unique_ptr<Driver> Easel::MakeDriver() const {
    return m_IsMakeshift ? std::make_unique<Driver>(*m_Renderer) : Driver::For(*m_Renderer);
}

void Easel::Settle() {
    m_IsMakeshift = false;
    const auto usual = XSetErrorHandler([](Display*, XErrorEvent*) { return 0; });  // the usual one ends the game
    SDL_Window* behind = SDL_CreateWindow("", 0, 0, 1, 1, SDL_WINDOW_HIDDEN | SDL_WINDOW_OPENGL);
    SDL_Renderer* renderer =
        behind ? SDL_CreateRenderer(behind, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE) : nullptr;
    XSetErrorHandler(usual);
    // The old renderer goes only once the new one exists; where OpenGL fails, it stays and draws
    // the further frames.
    if (renderer) {
        SDL_DestroyRenderer(m_Renderer);
        m_Renderer = renderer;
        m_Behind = behind;
    } else if (behind) {
        SDL_DestroyWindow(behind);
    }
}

void Easel::SetSize(Driver& driver, int width, int height) {
    // Here the renderer draws straight into the window, so no picture is needed.
    if (m_IsSeen && !m_Behind)
        return;
    Mesa::ReturnMemory(m_Picture);
    SDL_DestroyTexture(m_Picture);
    m_Picture = driver.MakeTexture(SDL_TEXTUREACCESS_TARGET, width, height);
    SDL_SetRenderTarget(m_Renderer, m_Picture);
}

void Easel::Show(std::span<const SDL_Rect> places) {
    if (places.empty())
        return;
    if (!m_Behind)
        return SDL_RenderPresent(m_Renderer);
    SDL_Surface* surface = SDL_GetWindowSurface(&m_Window);  // another one after each change of its size
    if (!surface)
        return;
    const SDL_Rect whole{0, 0, surface->w, surface->h};  // its clip is still that of the makeshift's last piece
    std::vector<SDL_Rect> parts;
    for (const SDL_Rect& place : places) {
        SDL_Rect part;
        // In a window that is now 600 wide, a place from 500 to 700 is cut to 500 to 600, and one
        // that begins at 650 is passed over.
        if (!SDL_IntersectRect(&place, &whole, &part))
            continue;  // the window has become smaller
        Mesa::Read(*m_Renderer, part, *surface);
        parts.push_back(part);
    }
    SDL_UpdateWindowSurfaceRects(&m_Window, parts.data(), static_cast<int>(parts.size()));
}

}  // namespace voyage
