/*
 * Finds how many corners from the start of the list are the same as in the last frame, and from
 * that decides how much of the kept picture still serves. `Show` lets `Mend` repair or drop the
 * picture when a change reaches into it, then lets `Add` extend it, and draws the remaining
 * corners over it. `Mend` needs the old triangles, so the swap with `m_Last` comes at the end.
 */
#include "engine/draw/backdrop.h"

#include <utility>

#include "engine/draw/sdl_texture.h"

namespace voyage {
namespace {

constexpr float MOST_MENDED = 0.1f;        // of the screen: what is larger may move on
constexpr std::size_t MOST_LEFT_OUT = 60;  // corners: what lies close behind a change may be the next to change

void Clear(SDL_Renderer& renderer) {
    SDL_SetRenderDrawColor(&renderer, 0, 0, 0, 255);
    SDL_RenderClear(&renderer);
}

}  // namespace

bool Backdrop::Show(TriangleList& frame) {
    const std::size_t same = frame.CountSame(m_Last);
    // An empty frame after `Forget` shares 0 of 0 corners with the last one, yet the screen has to
    // be cleared, so 0 does not count as the same.
    if (same > 0 && same == frame.Count() && same == m_Last.Count())
        return false;
    if (same < m_Count)
        Mend(frame);
    // With 300 corners in the picture, 360 unchanged ones leave it alone, and 361 extend it to
    // 361.
    if (same > m_Count + MOST_LEFT_OUT)
        Add(frame, same);
    if (m_Count > 0)
        CopyToTarget(m_Renderer, m_Picture);
    else
        Clear(m_Renderer);
    frame.Show(m_Renderer, m_Count, frame.Count());
    std::swap(frame, m_Last);
    return true;
}

void Backdrop::Mend(const TriangleList& frame) {
    if (frame.Count() < m_Count) {
        m_Count = 0;
        return;
    }
    const auto changed = frame.FindChanged(m_Last, m_Count);
    // On a screen of 1000 by 500, a change of more than 50000 pixels gives the picture up; `Show`
    // may then begin a new one.
    if (!changed || changed->w * changed->h > m_Width * m_Height * MOST_MENDED) {
        m_Count = 0;
        return;
    }
    SDL_Texture* screen = SDL_GetRenderTarget(&m_Renderer);
    SDL_SetRenderTarget(&m_Renderer, m_Picture);
    SDL_SetRenderDrawColor(&m_Renderer, 0, 0, 0, 255);
    SDL_RenderFillRect(&m_Renderer, &*changed);
    frame.ShowInside(m_Renderer, *changed, m_Count);
    SDL_SetRenderTarget(&m_Renderer, screen);
}

void Backdrop::Add(const TriangleList& frame, std::size_t count) {
    SDL_Texture* screen = SDL_GetRenderTarget(&m_Renderer);
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&m_Renderer, &width, &height);
    if (width != m_Width || height != m_Height) {
        m_Width = width;
        m_Height = height;
        SDL_DestroyTexture(m_Picture);
        m_Picture = MakeTexture(m_Renderer, SDL_TEXTUREACCESS_TARGET, width, height);
        SDL_SetTextureBlendMode(m_Picture, SDL_BLENDMODE_NONE);
        SDL_SetTextureScaleMode(m_Picture, SDL_ScaleModeNearest);
    }
    SDL_SetRenderTarget(&m_Renderer, m_Picture);
    if (m_Count == 0)
        Clear(m_Renderer);
    frame.Show(m_Renderer, m_Count, count);
    SDL_SetRenderTarget(&m_Renderer, screen);
    m_Count = count;
}

void Backdrop::Forget() {
    m_Count = 0;
    m_Last.Clear();
}

}  // namespace voyage
