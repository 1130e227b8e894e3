#pragma once

#include <memory>
#include <vector>

#include <SDL.h>

namespace voyage {

class TriangleList;
struct Pixels;

/// A rectangle of a large drawing, in its pixels.
struct PicturePart {
    int m_Left, m_Top, m_Width, m_Height;
    bool m_IsSolid;  ///< hides all behind it
};

/// Makes textures and brings the triangles of a frame to the screen. This is the plain way, for graphics cards; where
/// the processor has to draw, `SoftwareDriver` takes its place and shows the same. Lives as long as the screen.
class Driver {
public:
    explicit Driver(SDL_Renderer& renderer) : m_Renderer(renderer) {}
    virtual ~Driver() = default;
    Driver(const Driver&) = delete;

    /// The one that suits this machine.
    static std::unique_ptr<Driver> For(SDL_Renderer& renderer);

    SDL_Renderer& Renderer() const { return m_Renderer; }
    /// An empty texture for pixels as `Pixels` has them; throws when there is no room. SDL_DestroyTexture ends it.
    virtual SDL_Texture* MakeTexture(SDL_TextureAccess access, int width, int height);
    /// After textures have been destroyed.
    virtual void ReturnMemory() {}
    /// The pieces in which a large drawing is best shown.
    virtual std::vector<PicturePart> PartsOf(const Pixels& pixels) const;
    /// Answers which places of the screen look otherwise now: none when it shows just these triangles already.
    virtual std::vector<SDL_Rect> Show(const TriangleList& frame);
    /// The screen or its textures are no longer what they were, so the next frame is drawn as a whole.
    virtual void Forget() {}

private:
    SDL_Renderer& m_Renderer;
};

}  // namespace voyage
