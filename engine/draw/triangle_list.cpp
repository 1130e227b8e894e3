/*
 * Gathers triangles in runs that share brush and clip, and hands them to SDL. A batch names a
 * stretch of the flat arrays of vertices and indices, and its indices count from its own first
 * vertex, so it can move to another list without their being rewritten. Positions in the index
 * array are the common measure: while indices come in threes, the mark at place n belongs to
 * corners 3n to 3n + 2, which is also how Show and ShowInside count.
 */
#include "engine/draw/triangle_list.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace voyage {
namespace {

// The order of the values counts. A product carries bits upwards only, so the shift brings the
// upper half back into the lower.
std::uint64_t Mix(std::uint64_t sum, std::uint64_t value) {
    sum = (sum ^ value) * 0x9E3779B97F4A7C15u;
    return sum ^ sum >> 32;
}

std::uint64_t Mix(std::uint64_t sum, const SDL_Vertex& corner) {
    return Mix(
        Mix(Mix(sum, std::bit_cast<std::uint64_t>(corner.position)), std::bit_cast<std::uint64_t>(corner.tex_coord)),
        std::bit_cast<std::uint32_t>(corner.color));
}

/// Unlike everything else this counts at once, also for what SDL has not yet drawn.
void SetScaling(SDL_Renderer& renderer, SDL_Texture* texture, SDL_ScaleMode mode) {
    SDL_ScaleMode current;
    SDL_GetTextureScaleMode(texture, &current);
    if (current == mode)
        return;
    // What was queued with the old mode has to be drawn first. Equal modes return above, as a
    // flush breaks up SDL's own batching.
    SDL_RenderFlush(&renderer);
    SDL_SetTextureScaleMode(texture, mode);
}

}  // namespace

void TriangleList::Add(const Brush& brush, const SDL_Rect& clip, std::span<const SDL_Vertex> vertices,
                       std::span<const int> indices) {
    // Only the last batch may grow, or the drawing order would change.
    if (m_Batches.empty() || m_Batches.back().m_Brush != brush || !SDL_RectEquals(&m_Batches.back().m_Clip, &clip))
        m_Batches.push_back({brush, clip, m_Vertices.size(), m_Indices.size(), 0, 0});
    Batch& batch = m_Batches.back();
    // Has to come before m_VertexCount grows: with 4 vertices in the batch, the indices 0, 1, 2
    // become 4, 5, 6.
    for (const int index : indices)
        m_Indices.push_back(batch.m_VertexCount + index);
    m_Vertices.insert(m_Vertices.end(), vertices.begin(), vertices.end());
    batch.m_VertexCount += static_cast<int>(vertices.size());
    batch.m_IndexCount += indices.size();
}

void TriangleList::Add(const TriangleList& others) {
    // The offsets move by the sizes before the append below: with 10 vertices here, a batch that
    // began at 0 begins at 10. Batches aren't merged, even where brush and clip agree at the seam.
    for (Batch batch : others.m_Batches) {
        batch.m_FirstVertex += m_Vertices.size();
        batch.m_FirstIndex += m_Indices.size();
        m_Batches.push_back(batch);
    }
    m_Vertices.insert(m_Vertices.end(), others.m_Vertices.begin(), others.m_Vertices.end());
    m_Indices.insert(m_Indices.end(), others.m_Indices.begin(), others.m_Indices.end());
}

std::set<SDL_Texture*> TriangleList::Textures() const {
    std::set<SDL_Texture*> textures;
    for (const Batch& batch : m_Batches)
        textures.insert(batch.m_Brush.m_Texture);
    return textures;
}

std::vector<TriangleMark> TriangleList::Marks() const {
    std::vector<TriangleMark> marks;
    marks.reserve(m_Indices.size() / 3);
    for (const Batch& batch : m_Batches) {
        const auto [texture, isSolid, isExact] = batch.m_Brush;
        std::uint64_t start = Mix(reinterpret_cast<std::uintptr_t>(texture), isSolid * 2 + isExact);
        for (const int side : {batch.m_Clip.x, batch.m_Clip.y, batch.m_Clip.w, batch.m_Clip.h})
            start = Mix(start, side);
        // The look covers brush, clip and corners but not the place in the list, so a triangle
        // keeps its mark when others are put before it.
        for (std::size_t k = 0; k < batch.m_IndexCount; k += 3) {
            std::uint64_t look = start;
            for (std::size_t corner = k; corner < k + 3; ++corner)
                look = Mix(look, Corner(batch, corner));
            marks.push_back({Bounds(batch, k), look});
        }
    }
    return marks;
}

SDL_Rect TriangleList::Bounds(const Batch& batch, std::size_t index) const {
    const SDL_FPoint a = Corner(batch, index).position, b = Corner(batch, index + 1).position,
                     c = Corner(batch, index + 2).position;
    const auto [left, right] = std::minmax({a.x, b.x, c.x});
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
    // One pixel of margin on each side: from 10.2 to 14.5 gives x = 9 and a width of 15 + 1 - 9 =
    // 7.
    const int x = static_cast<int>(std::floor(left)) - 1, y = static_cast<int>(std::floor(top)) - 1;
    const SDL_Rect whole{x, y, static_cast<int>(std::ceil(right)) + 1 - x, static_cast<int>(std::ceil(bottom)) + 1 - y};
    SDL_Rect seen;
    // A triangle outside the clip gets an empty rectangle, which intersects nothing, so ShowInside
    // leaves it out.
    return SDL_IntersectRect(&whole, &batch.m_Clip, &seen) ? seen : SDL_Rect{0, 0, 0, 0};
}

void TriangleList::Show(SDL_Renderer& renderer, std::size_t from, std::size_t to) const {
    for (const Batch& batch : m_Batches) {
        // The asked range cut to this batch: of 9 to 20, a batch from 6 to 12 draws 9 to 12.
        const std::size_t first = std::max(from, batch.m_FirstIndex);
        const std::size_t last = std::min(to, batch.m_FirstIndex + batch.m_IndexCount);
        if (first < last)
            Show(renderer, batch, batch.m_Clip, std::span(m_Indices).subspan(first, last - first));
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::ShowInside(SDL_Renderer& renderer, const SDL_Rect& place, std::size_t from, std::size_t to) const {
    std::vector<int> indices;
    for (const Batch& batch : m_Batches) {
        SDL_Rect clip;
        if (!SDL_IntersectRect(&batch.m_Clip, &place, &clip))
            continue;
        indices.clear();
        const std::size_t first = std::max(from, batch.m_FirstIndex);
        const std::size_t last = std::min(to, batch.m_FirstIndex + batch.m_IndexCount);
        // Steps in triangles, so the range has to begin at the first corner of one. Bounds counts
        // from the start of the batch, hence the subtraction.
        for (std::size_t i = first; i < last; i += 3)
            if (const SDL_Rect bounds = Bounds(batch, i - batch.m_FirstIndex); SDL_HasIntersection(&bounds, &place))
                indices.insert(indices.end(), &m_Indices[i], &m_Indices[i] + 3);
        if (!indices.empty())
            Show(renderer, batch, clip, indices);
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
}

void TriangleList::Show(SDL_Renderer& renderer, const Batch& batch, const SDL_Rect& clip,
                        std::span<const int> indices) const {
    SDL_Texture* texture = batch.m_Brush.m_Texture;
    // The blend mode belongs to the texture, or to the renderer for plain colour, so it is put
    // back below for whoever draws next. SDL notes it with the queued call, which therefore keeps
    // the mode set here.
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
