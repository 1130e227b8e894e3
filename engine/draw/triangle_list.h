#pragma once

#include <span>
#include <vector>

#include <SDL.h>

namespace voyage {

/// The triangles of a frame in the order in which they are drawn. Neighbours with the same texture go to the graphics
/// driver together, because each call costs more than many triangles.
class TriangleList {
public:
    /// `isSolid`: nothing of what lies behind shines through.
    void Add(SDL_Texture* texture, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
             std::span<const int> indices, bool isSolid = false);
    void Show(SDL_Renderer& renderer) const;
    void Clear();

private:
    struct Batch {
        SDL_Texture* m_Texture;
        SDL_Rect m_Clip;
        bool m_IsSolid;
        std::size_t m_FirstVertex, m_FirstIndex;
        int m_VertexCount, m_IndexCount;
    };

    std::vector<Batch> m_Batches;
    std::vector<SDL_Vertex> m_Vertices;
    std::vector<int> m_Indices;
};

}  // namespace voyage
