#include "engine/draw/triangle_list.h"

namespace voyage {

void TriangleList::Add(SDL_Texture* texture, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
                       std::span<const int> indices, bool isSolid) {
    const auto continues = [&](const Batch& batch) {
        return batch.m_Texture == texture && batch.m_IsSolid == isSolid && SDL_RectEquals(&batch.m_Clip, &clip);
    };
    if (m_Batches.empty() || !continues(m_Batches.back()))
        m_Batches.push_back({texture, clip, isSolid, m_Vertices.size(), m_Indices.size(), 0, 0});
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
        SDL_BlendMode blending = SDL_BLENDMODE_NONE;
        if (batch.m_IsSolid) {
            SDL_GetTextureBlendMode(batch.m_Texture, &blending);
            SDL_SetTextureBlendMode(batch.m_Texture, SDL_BLENDMODE_NONE);
        }
        SDL_RenderGeometry(&renderer, batch.m_Texture, &m_Vertices[batch.m_FirstVertex], batch.m_VertexCount,
                           &m_Indices[batch.m_FirstIndex], batch.m_IndexCount);
        if (batch.m_IsSolid)
            SDL_SetTextureBlendMode(batch.m_Texture, blending);
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::Clear() {
    m_Batches.clear();
    m_Vertices.clear();
    m_Indices.clear();
}

}  // namespace voyage
