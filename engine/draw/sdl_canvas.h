#pragma once

#include <filesystem>
#include <optional>
#include <set>
#include <unordered_map>

#include "engine/draw/canvas.h"
#include "engine/draw/driver.h"
#include "engine/draw/letter_supply.h"
#include "engine/draw/picture_supply.h"
#include "engine/draw/sprite_grid.h"
#include "engine/draw/text_block.h"
#include "engine/draw/triangle_list.h"
#include "engine/draw/viewport.h"

namespace voyage {

class ScreenLayer;

/// Collects what a frame shows as triangles, and hands them to SDL when the frame is complete. Lives as long as the
/// screen, together with the textures.
class SdlCanvas final : public Canvas {
public:
    SdlCanvas(Driver& driver, std::filesystem::path drawingsFolder);

    void Begin(const Viewport& viewport);
    /// Hangs the picture, side by side and as high as the window, wherever the view leaves room.
    void DrawAround(const Sprite& cloth);
    /// What has not changed since it was last drawn isn't put together anew.
    void Draw(ScreenLayer& layer);
    /// All is put together anew.
    void ForgetLayers() { m_Kept.clear(); }
    /// Answers which places of the screen look otherwise now.
    std::vector<SDL_Rect> Finish();
    /// Small pictures and letters are drawn anew when they are shown again.
    void ForgetPictures();
    PictureSupply& Pictures() { return m_Pictures; }

    Vector2 ViewSize() const override { return m_Viewport.ViewSize(); }
    void Draw(const Sprite& sprite, const Rect& place, const Affine& at, const Tint& tint, float fill,
              bool round) override;
    void Draw(const TextBlock& text, const Rect& place, const Affine& at, const Tint& tint) override;
    void Fill(const Rect& place, const Affine& at, Color color) override;
    void Draw(const Sprite& texture, std::span<const Vertex> vertices, std::span<const int> indices) override;
    void PushClip(const Rect& place, const Affine& at) override;
    void PopClip() override;

private:
    struct Corner {
        Vector2 m_Point;
        Vector2 m_Texture;
    };
    /// A picture on its way to the screen.
    struct Shown {
        const Patch& m_Patch;
        Vector2 m_Sharpness;  ///< pixels of the drawing for each unit of the picture
        Affine m_ToPixels;
        SDL_Color m_Color;
    };
    struct KeptLayer {
        std::uint64_t m_ChangedAt = 0;
        std::optional<TriangleList> m_Triangles;  ///< once it has stood still for a frame
        std::set<SDL_Texture*> m_Textures;
    };

    SDL_Color ToVertexColor(Color color) const;
    bool IsVisible(const SDL_Rect& bounds) const { return SDL_HasIntersection(&bounds, &m_Clips.back()); }
    void AddGrid(const Shown& shown, const SpriteGrid& grid);
    void AddParts(const Shown& shown, const SpriteGrid& grid);
    void AddEllipse(const Shown& shown, const SpriteGrid& grid, const Rect& place);
    void AddTriangle(const Sprite& texture, const Corner (&corners)[3], const SDL_Color (&colors)[3]);
    /// Four corners in reading order.
    void AddQuad(const Brush& brush, const Corner (&corners)[4], SDL_Color color);
    void AddQuarters(const Brush& brush, const Corner (&corners)[4], SDL_Color color);
    /// The edges fade over one pixel.
    void AddSmooth(const Brush& brush, std::span<const Corner> outline, SDL_Color color);
    void AddLetters(const TextBlock& text, const TextBlock::Piece& piece, Vector2 pen, const Affine& toPixels,
                    SDL_Color color);

    Driver& m_Driver;
    TextureStore m_Textures;
    PictureSupply m_Pictures;
    LetterSupply m_Letters;
    TriangleList m_Triangles;
    std::unordered_map<const ScreenLayer*, KeptLayer> m_Kept;
    Viewport m_Viewport{1, 1};
    std::vector<SDL_Rect> m_Clips;
};

}  // namespace voyage
