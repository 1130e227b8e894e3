#include "engine/draw/triangle_list.h"

#include <algorithm>
#include <cmath>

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
        if (batch.m_IndexCount < another.m_IndexCount)
            return batch.m_FirstIndex + batch.m_IndexCount;
    }
    return std::min(Count(), other.Count());
}

std::optional<SDL_Rect> TriangleList::FindChanged(const TriangleList& other, std::size_t to) const {
    SDL_Rect changed{0, 0, 0, 0};
    for (std::size_t i = 0; i < m_Batches.size() && m_Batches[i].m_FirstIndex < to; ++i) {
        const Batch& batch = m_Batches[i];
        if (i == other.m_Batches.size())
            return {};
        const Batch& another = other.m_Batches[i];
        const int count = std::min(batch.m_IndexCount, static_cast<int>(to - batch.m_FirstIndex));
        if (batch.m_Brush != another.m_Brush || !SDL_RectEquals(&batch.m_Clip, &another.m_Clip) ||
            batch.m_FirstIndex != another.m_FirstIndex || another.m_IndexCount < count)
            return {};
        for (int k = 0; k < count; k += 3)
            for (int corner = k; corner < k + 3; ++corner)
                if (!IsSame(Corner(batch, corner), other.Corner(another, corner))) {
                    const SDL_Rect now = Bounds(batch, k), before = other.Bounds(another, k);
                    SDL_UnionRect(&changed, &now, &changed);
                    SDL_UnionRect(&changed, &before, &changed);
                    break;
                }
    }
    return changed;
}

SDL_Rect TriangleList::Bounds(const Batch& batch, int index) const {
    const SDL_FPoint a = Corner(batch, index).position, b = Corner(batch, index + 1).position,
                     c = Corner(batch, index + 2).position;
    const auto [left, right] = std::minmax({a.x, b.x, c.x});
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
    const int x = static_cast<int>(std::floor(left)) - 1, y = static_cast<int>(std::floor(top)) - 1;
    return {x, y, static_cast<int>(std::ceil(right)) + 1 - x, static_cast<int>(std::ceil(bottom)) + 1 - y};
}

void TriangleList::Show(SDL_Renderer& renderer, std::size_t from, std::size_t to) const {
    for (const Batch& batch : m_Batches) {
        const std::size_t first = std::max(from, batch.m_FirstIndex);
        const std::size_t last = std::min(to, batch.m_FirstIndex + batch.m_IndexCount);
        if (first < last)
            Show(renderer, batch, batch.m_Clip, std::span(m_Indices).subspan(first, last - first));
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::ShowInside(SDL_Renderer& renderer, const SDL_Rect& place, std::size_t to) const {
    std::vector<int> indices;
    for (const Batch& batch : m_Batches) {
        SDL_Rect clip;
        if (batch.m_FirstIndex >= to || !SDL_IntersectRect(&batch.m_Clip, &place, &clip))
            continue;
        indices.clear();
        for (int k = 0; k < batch.m_IndexCount && batch.m_FirstIndex + k < to; k += 3)
            if (const SDL_Rect bounds = Bounds(batch, k); SDL_HasIntersection(&bounds, &clip))
                indices.insert(indices.end(), &m_Indices[batch.m_FirstIndex + k],
                               &m_Indices[batch.m_FirstIndex + k] + 3);
        if (!indices.empty())
            Show(renderer, batch, clip, indices);
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::Show(SDL_Renderer& renderer, const Batch& batch, const SDL_Rect& clip,
                        std::span<const int> indices) const {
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
    SDL_RenderSetClipRect(&renderer, &clip);
    SDL_RenderGeometry(&renderer, texture, &m_Vertices[batch.m_FirstVertex], batch.m_VertexCount, indices.data(),
                       static_cast<int>(indices.size()));
    if (texture)
        SDL_SetTextureBlendMode(texture, blending);
    else
        SDL_SetRenderDrawBlendMode(&renderer, blending);
}

void TriangleList::Clear() {
    m_Batches.clear();
    m_Vertices.clear();
    m_Indices.clear();
}

}  // namespace voyage
