#pragma once

#include "engine/draw/triangle_list.h"

namespace voyage {

/// Brings the triangles of a frame to the screen. Those at the back that were the same in the last frame it keeps as
/// one picture, so that a machine without a graphics card draws little more than what moves. Lives as long as the
/// screen.
class Backdrop {
public:
    explicit Backdrop(SDL_Renderer& renderer) : m_Renderer(renderer) {}
    ~Backdrop() { SDL_DestroyTexture(m_Picture); }
    Backdrop(const Backdrop&) = delete;

    /// Leaves the triangles of the last frame in their place. False when they are the same, so that nothing was drawn.
    bool Show(TriangleList& frame);
    /// The screen or its textures are no longer what they were, so nothing is the same.
    void Forget();

private:
    /// Draws anew where the picture has changed, or gives it up when that is much.
    void Mend(const TriangleList& frame);
    void Add(const TriangleList& frame, std::size_t count);

    SDL_Renderer& m_Renderer;
    SDL_Texture* m_Picture = nullptr;
    int m_Width = 0, m_Height = 0;
    std::size_t m_Count = 0;  ///< of the corners that the picture shows, from the back
    TriangleList m_Last;
};

}  // namespace voyage
