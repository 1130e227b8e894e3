/*
 * Sorts the squares of a picture by their alpha and gathers them into rectangles. Each row of
 * squares is cut into runs of one look. A run that isn't empty lengthens the part that ends right
 * above it, if that has the same sides and solidity, and otherwise begins a new part.
 */
#include "engine/draw/software/picture_parts.h"

#include <algorithm>
#include <functional>

#include "engine/draw/picture_drawing.h"

namespace voyage {
namespace {

constexpr int TILE = 32;

enum class Look { EMPTY, MIXED, SOLID };

/// One pixel around counts, too, because smooth drawing mixes neighbours.
Look LookOf(const Pixels& pixels, int left, int top) {
    // Pixels can only clear these two, so the search ends as soon as neither holds. The square
    // from 32 to 63 looks at 31 to 64, where there are so many.
    bool isEmpty = true, isSolid = true;
    for (int y = std::max(0, top - 1); y < std::min(top + TILE + 1, pixels.m_Height); ++y)
        for (int x = std::max(0, left - 1); x < std::min(left + TILE + 1, pixels.m_Width); ++x) {
            const std::uint32_t alpha = pixels.m_Data[static_cast<std::size_t>(y) * pixels.m_Width + x] >> 24;
            isEmpty &= alpha == 0;
            isSolid &= alpha == 255;
            if (!isEmpty && !isSolid)
                return Look::MIXED;
        }
    return isEmpty ? Look::EMPTY : Look::SOLID;
}

}  // namespace

std::vector<PicturePart> FindParts(const Pixels& pixels) {
    std::vector<PicturePart> parts;
    for (int top = 0; top < pixels.m_Height; top += TILE) {
        const int height = std::min(TILE, pixels.m_Height - top);
        for (int left = 0; left < pixels.m_Width;) {
            const Look look = LookOf(pixels, left, top);
            int right = left + TILE;
            while (right < pixels.m_Width && LookOf(pixels, right, top) == look)
                right += TILE;
            // The last square may reach beyond the picture: at a width of 100, a run from 96 to
            // 128 is cut to 4.
            const int width = std::min(right, pixels.m_Width) - left;
            const bool isSolid = look == Look::SOLID;
            const auto above = std::ranges::find_if(parts, [&](const PicturePart& part) {
                return part.m_Left == left && part.m_Width == width && part.m_Top + part.m_Height == top &&
                       part.m_IsSolid == isSolid;
            });
            if (look != Look::EMPTY && above != parts.end())
                above->m_Height += height;
            else if (look != Look::EMPTY)
                parts.push_back({left, top, width, height, isSolid});
            left = right;
        }
    }
    // Stable, so that both groups stay ordered by their top edges.
    std::stable_partition(parts.begin(), parts.end(), std::mem_fn(&PicturePart::m_IsSolid));
    return parts;
}

}  // namespace voyage
