#pragma once

#include <optional>
#include <span>
#include <vector>

#include <SDL.h>

namespace voyage {

/// What triangles are painted with.
struct Brush {
    SDL_Texture* m_Texture = nullptr;  ///< without one in plain colour
    bool m_IsSolid = false;            ///< nothing of what lies behind shines through
    bool m_IsExact = false;            ///< each point of the texture falls on one of the screen

    friend bool operator==(const Brush&, const Brush&) = default;
};

/// The triangles of a frame in the order in which they are drawn. Neighbours with the same texture go to the graphics
/// driver together, because each call costs more than many triangles.
class TriangleList {
public:
    void Add(const Brush& brush, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
             std::span<const int> indices);
    /// Draws a part of them, counted in corners.
    void Show(SDL_Renderer& renderer, std::size_t from, std::size_t to) const;
    /// Draws those before `to`, but only what lies in that place.
    void ShowInside(SDL_Renderer& renderer, const SDL_Rect& place, std::size_t to) const;
    std::size_t Count() const { return m_Indices.size(); }
    /// How many corners, from the back, are in both lists.
    std::size_t CountSame(const TriangleList& other) const;
    /// The place of all that differs before `to`. Nothing when the lists are too different to tell.
    std::optional<SDL_Rect> FindChanged(const TriangleList& other, std::size_t to) const;
    void Clear();

private:
    struct Batch {
        Brush m_Brush;
        SDL_Rect m_Clip;
        std::size_t m_FirstVertex, m_FirstIndex;
        int m_VertexCount, m_IndexCount;
    };
    const SDL_Vertex& Corner(const Batch& batch, int index) const {
        return m_Vertices[batch.m_FirstVertex + m_Indices[batch.m_FirstIndex + index]];
    }
    /// Of the triangle that begins with that corner, with the points that its edges touch.
    SDL_Rect Bounds(const Batch& batch, int index) const;
    void Show(SDL_Renderer& renderer, const Batch& batch, const SDL_Rect& clip, std::span<const int> indices) const;

    std::vector<Batch> m_Batches;
    std::vector<SDL_Vertex> m_Vertices;
    std::vector<int> m_Indices;
};

}  // namespace voyage
