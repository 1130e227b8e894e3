#include "engine/draw/triangle_list.h"

#include <algorithm>

namespace voyage {
namespace {

bool IsSame(const SDL_Vertex& a, const SDL_Vertex& b) {
    return a.position.x == b.position.x && a.position.y == b.position.y && a.tex_coord.x == b.tex_coord.x &&
           a.tex_coord.y == b.tex_coord.y && a.color.r == b.color.r && a.color.g == b.color.g &&
           a.color.b == b.color.b && a.color.a == b.color.a;
}

/// Unlike everything else this counts at once, also for what SDL has not yet drawn.
void SetScaling(SDL_Renderer& renderer, SDL_Texture* texture, SDL_ScaleMode mode) {
    SDL_ScaleMode current;
    SDL_GetTextureScaleMode(texture, &current);
    if (current == mode)
        return;
    SDL_RenderFlush(&renderer);
    SDL_SetTextureScaleMode(texture, mode);
}

}  // namespace

void TriangleList::Add(const Brush& brush, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
                       std::span<const int> indices) {
    if (m_Batches.empty() || m_Batches.back().m_Brush != brush || !SDL_RectEquals(&m_Batches.back().m_Clip, &clip))
        m_Batches.push_back({brush, clip, m_Vertices.size(), m_Indices.size(), 0, 0});
    Batch& batch = m_Batches.back();
    for (const int index : indices)
        m_Indices.push_back(batch.m_VertexCount + index);
    m_Vertices.insert(m_Vertices.end(), vertices.begin(), vertices.end());
    batch.m_VertexCount += static_cast<int>(vertices.size());
    batch.m_IndexCount += static_cast<int>(indices.size());
}

std::size_t TriangleList::CountSame(const TriangleList& other) const {
    for (std::size_t i = 0; i < std::min(m_Batches.size(), other.m_Batches.size()); ++i) {
        const Batch &batch = m_Batches[i], &another = other.m_Batches[i];
        if (batch.m_Brush != another.m_Brush || !SDL_RectEquals(&batch.m_Clip, &another.m_Clip))
            return batch.m_FirstIndex;
        for (int k = 0; k < batch.m_IndexCount; ++k)
            if (k == another.m_IndexCount || !IsSame(Corner(batch, k), other.Corner(another, k)))
                return batch.m_FirstIndex + k / 3 * 3;
    }
    return std::min(Count(), other.Count());
}

void TriangleList::Show(SDL_Renderer& renderer, std::size_t from, std::size_t to) const {
    for (const Batch& batch : m_Batches) {
        const std::size_t first = std::max(from, batch.m_FirstIndex);
        const std::size_t last = std::min(to, batch.m_FirstIndex + batch.m_IndexCount);
        if (first >= last)
            continue;
        SDL_Texture* texture = batch.m_Brush.m_Texture;
        SDL_BlendMode blending = SDL_BLENDMODE_NONE;
        if (texture) {
            SetScaling(renderer, texture, batch.m_Brush.m_IsExact ? SDL_ScaleModeNearest : SDL_ScaleModeLinear);
            SDL_GetTextureBlendMode(texture, &blending);
            if (batch.m_Brush.m_IsSolid)
                SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
        } else {
            SDL_GetRenderDrawBlendMode(&renderer, &blending);
            if (batch.m_Brush.m_IsSolid)
                SDL_SetRenderDrawBlendMode(&renderer, SDL_BLENDMODE_NONE);
        }
        SDL_RenderSetClipRect(&renderer, &batch.m_Clip);
        SDL_RenderGeometry(&renderer, texture, &m_Vertices[batch.m_FirstVertex], batch.m_VertexCount, &m_Indices[first],
                           static_cast<int>(last - first));
        if (texture)
            SDL_SetTextureBlendMode(texture, blending);
        else
            SDL_SetRenderDrawBlendMode(&renderer, blending);
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::Clear() {
    m_Batches.clear();
    m_Vertices.clear();
    m_Indices.clear();
}

}  // namespace voyage
