#pragma once

#include <cstdint>
#include <set>
#include <span>
#include <vector>

#include <SDL.h>

namespace voyage {

/// What triangles are painted with.
struct Brush {
    SDL_Texture* m_Texture = nullptr;  ///< without one in plain colour
    bool m_IsSolid = false;            ///< nothing of what lies behind shines through
    bool m_IsExact = false;            ///< each pixel of the texture falls on one of the screen

    friend bool operator==(const Brush&, const Brush&) = default;
};

/// Where a triangle is seen, and a number that is the same only for one that looks the same.
struct TriangleMark {
    SDL_Rect m_Place;
    std::uint64_t m_Look;
};

/// The triangles of a frame in the order in which they are drawn. Neighbours with the same texture go to the graphics
/// driver together, because each call costs more than many triangles.
class TriangleList {
public:
    void Add(const Brush& brush, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
             std::span<const int> indices);
    /// Those of another list follow.
    void Add(const TriangleList& others);
    /// Draws a part of them, counted in corners.
    void Show(SDL_Renderer& renderer, std::size_t from, std::size_t to) const;
    /// The same, but only what lies in that place.
    void ShowInside(SDL_Renderer& renderer, const SDL_Rect& place, std::size_t from, std::size_t to) const;
    std::size_t Count() const { return m_Indices.size(); }
    /// One for each triangle.
    std::vector<TriangleMark> Marks() const;
    std::set<SDL_Texture*> Textures() const;
    void Clear();

private:
    struct Batch {
        Brush m_Brush;
        SDL_Rect m_Clip;
        std::size_t m_FirstVertex, m_FirstIndex, m_IndexCount;
        int m_VertexCount;
    };
    const SDL_Vertex& Corner(const Batch& batch, std::size_t index) const {
        return m_Vertices[batch.m_FirstVertex + m_Indices[batch.m_FirstIndex + index]];
    }
    /// Where the triangle is seen that begins with that corner, with the pixels that its edges touch.
    SDL_Rect Bounds(const Batch& batch, std::size_t index) const;
    void Show(SDL_Renderer& renderer, const Batch& batch, const SDL_Rect& clip, std::span<const int> indices) const;

    std::vector<Batch> m_Batches;
    std::vector<SDL_Vertex> m_Vertices;
    std::vector<int> m_Indices;
};

}  // namespace voyage
