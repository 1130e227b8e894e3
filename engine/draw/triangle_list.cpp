#include "engine/draw/triangle_list.h"

namespace voyage {

void TriangleList::Add(SDL_Texture* texture, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
                       std::span<const int> indices) {
    if (m_Batches.empty() || m_Batches.back().m_Texture != texture || !SDL_RectEquals(&m_Batches.back().m_Clip, &clip))
        m_Batches.push_back({texture, clip, m_Vertices.size(), m_Indices.size(), 0, 0});
    Batch& batch = m_Batches.back();
    for (const int index : indices)
        m_Indices.push_back(batch.m_VertexCount + index);
    m_Vertices.insert(m_Vertices.end(), vertices.begin(), vertices.end());
    batch.m_VertexCount += static_cast<int>(vertices.size());
    batch.m_IndexCount += static_cast<int>(indices.size());
}

void TriangleList::Show(SDL_Renderer& renderer) const {
    for (const Batch& batch : m_Batches) {
        SDL_RenderSetClipRect(&renderer, &batch.m_Clip);
        SDL_RenderGeometry(&renderer, batch.m_Texture, &m_Vertices[batch.m_FirstVertex], batch.m_VertexCount,
                           &m_Indices[batch.m_FirstIndex], batch.m_IndexCount);
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::Clear() {
    m_Batches.clear();
    m_Vertices.clear();
    m_Indices.clear();
}

}  // namespace voyage
