#pragma once

#include <span>
#include <vector>

#include "engine/draw/driver.h"
#include "engine/draw/software/screen_tiles.h"

namespace voyage {

/// Where the processor draws in place of a graphics card, every pixel counts. So this keeps the last frame, and draws
/// anew only where the next one differs. What has not moved for a while, from the back, it keeps as a picture of its
/// own: whatever moves before it costs no more than itself.
class SoftwareDriver final : public Driver {
public:
    explicit SoftwareDriver(SDL_Renderer& renderer);
    ~SoftwareDriver() override;

    static bool Suits(SDL_Renderer& renderer);

    SDL_Texture* MakeTexture(SDL_TextureAccess access, int width, int height) override;
    void ReturnMemory() override;
    std::vector<PicturePart> PartsOf(const Pixels& pixels) const override;
    std::vector<SDL_Rect> Show(const TriangleList& frame) override;
    void Forget() override;

private:
    /// A picture of the screen's size, and what it shows.
    struct Layer {
        SDL_Texture* m_Picture = nullptr;
        ScreenTiles m_Tiles;
    };

    void Resize();
    /// `same` is how many triangles, from the back, look as they did in the last frame.
    void KeepStill(const TriangleList& frame, std::size_t same);
    /// Gives it up when more than this part of the screen had to be drawn.
    void DrawStill(const TriangleList& frame, std::size_t count, float mostDrawn);
    /// Some of the triangles anew in these places of a picture, over black or what stands still.
    void Draw(SDL_Texture* picture, std::span<const SDL_Rect> places, const TriangleList& frame, std::size_t from,
              std::size_t to);
    void Copy(SDL_Texture* picture, const SDL_Rect& part);

    bool m_IsMesa;
    int m_Width = 0, m_Height = 0;
    std::vector<TriangleMark> m_Marks;  ///< of the last frame
    Layer m_Frame;
    Layer m_Still;
    std::size_t m_StillCount = 0;  ///< how many triangles it shows
    // In the frames since it was last decided how many it shall show:
    std::size_t m_LeastSame = 0;
    int m_Frames = 0, m_Mended = 0;
};

}  // namespace voyage
