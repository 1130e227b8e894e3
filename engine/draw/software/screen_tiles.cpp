/*
 * Keeps one running sum for each square of the screen, fed by the looks of the triangles whose
 * rectangles touch it, in the order of drawing. Comparing two such sets gives the squares that
 * differ, which are gathered into runs along each row and joined until few rectangles are left.
 * They are counted in squares until the very end, when they become pixels.
 */
#include "engine/draw/software/screen_tiles.h"

#include <algorithm>
#include <limits>

namespace voyage {
namespace {

constexpr int TILE = 32;
constexpr std::size_t MOST_PLACES = 6;  // each costs another look through all triangles

int Area(const SDL_Rect& place) {
    return place.w * place.h;
}

SDL_Rect Union(const SDL_Rect& a, const SDL_Rect& b) {
    SDL_Rect both;
    SDL_UnionRect(&a, &b, &both);
    return both;
}

// The second index must be the larger one, or erasing it would shift the first.
void Join(std::vector<SDL_Rect>& places, std::size_t first, std::size_t second) {
    places[first] = Union(places[first], places[second]);
    places.erase(places.begin() + static_cast<std::ptrdiff_t>(second));
}

/// Answers whether there were any.
bool JoinOverlapping(std::vector<SDL_Rect>& places) {
    for (std::size_t i = 0; i < places.size(); ++i)
        for (std::size_t k = i + 1; k < places.size(); ++k)
            if (SDL_HasIntersection(&places[i], &places[k])) {
                // The larger rectangle may now reach one that was already passed, so the caller
                // has to start again.
                Join(places, i, k);
                return true;
            }
    return false;
}

// Picks the pair whose union adds the least area that neither covers; there must be at least two
// places. Squares at (0,0) and (2,0) add 3 - 1 - 1 = 1, those at (0,0) and (1,1) add 4 - 1 - 1 =
// 2, so the first pair is joined.
void JoinClosest(std::vector<SDL_Rect>& places) {
    std::size_t first = 0, second = 1;
    int least = std::numeric_limits<int>::max();
    for (std::size_t i = 0; i < places.size(); ++i)
        for (std::size_t k = i + 1; k < places.size(); ++k)
            if (const int added = Area(Union(places[i], places[k])) - Area(places[i]) - Area(places[k]);
                added < least) {
                least = added;
                first = i;
                second = k;
            }
    Join(places, first, second);
}

}  // namespace

// Rounds up, so that a remainder gets a square, too: 800 pixels make 25 columns, 810 make 26.
ScreenTiles::ScreenTiles(int width, int height)
    : m_Width(width),
      m_Height(height),
      m_Columns((width + TILE - 1) / TILE),
      m_Rows((height + TILE - 1) / TILE),
      m_Sums(static_cast<std::size_t>(m_Columns) * m_Rows) {}

void ScreenTiles::Add(std::span<const TriangleMark> triangles) {
    const SDL_Rect screen{0, 0, m_Width, m_Height};
    for (const TriangleMark& triangle : triangles) {
        SDL_Rect seen;
        if (!SDL_IntersectRect(&triangle.m_Place, &screen, &seen))
            continue;
        // The last pixel decides, not the edge behind it: a width of 32 from 0 stays in column 0.
        const int right = (seen.x + seen.w - 1) / TILE, bottom = (seen.y + seen.h - 1) / TILE;
        for (int row = seen.y / TILE; row <= bottom; ++row)
            for (int column = seen.x / TILE; column <= right; ++column) {
                std::uint64_t& sum = m_Sums[static_cast<std::size_t>(row) * m_Columns + column];
                // Multiplying between the looks makes their order count, since another order can
                // look different. The product may overflow, which is well defined for unsigned
                // numbers. The shift then brings high bits down, because a multiplication carries
                // only upwards.
                sum = (sum ^ triangle.m_Look) * 0x9E3779B97F4A7C15u;
                sum ^= sum >> 29;
            }
    }
}

std::vector<SDL_Rect> ScreenTiles::FindChanged(const ScreenTiles& other) const {
    // A default-made object has the size 0, so comparing with it also gives the whole screen.
    if (m_Width != other.m_Width || m_Height != other.m_Height)
        return {{0, 0, m_Width, m_Height}};
    std::vector<SDL_Rect> places;
    for (int row = 0; row < m_Rows; ++row)
        for (int column = 0; column < m_Columns; ++column) {
            // Checks the column first, because the loop below may run past the end of the row.
            const auto isChanged = [&] {
                const std::size_t tile = static_cast<std::size_t>(row) * m_Columns + column;
                return column < m_Columns && m_Sums[tile] != other.m_Sums[tile];
            };
            const int first = column;
            while (isChanged())
                ++column;
            if (column == first)
                continue;
            // One row taller, so that it also meets a place that ends directly above the run.
            const SDL_Rect run{first, row, column - first, 1}, withAbove{first, row - 1, column - first, 2};
            const auto near = std::ranges::find_if(
                places, [&](const SDL_Rect& place) { return SDL_HasIntersection(&place, &withAbove); });
            if (near != places.end())
                *near = Union(*near, run);
            else
                places.push_back(run);
        }
    // Joining may cause new overlaps, so both conditions are tested anew. Each round removes at
    // least one place, which brings the loop to an end.
    while (JoinOverlapping(places) || places.size() > MOST_PLACES)
        if (places.size() > MOST_PLACES)
            JoinClosest(places);
    std::ranges::transform(places, places.begin(), [this](const SDL_Rect& tiles) { return ToPixels(tiles); });
    return places;
}

SDL_Rect ScreenTiles::ToPixels(const SDL_Rect& tiles) const {
    const SDL_Rect pixels{tiles.x * TILE, tiles.y * TILE, tiles.w * TILE, tiles.h * TILE},
        screen{0, 0, m_Width, m_Height};
    // Squares at the right and lower edges may be cut: at a width of 810, column 25 begins at 800
    // and keeps 10 pixels.
    SDL_Rect seen;
    SDL_IntersectRect(&pixels, &screen, &seen);
    return seen;
}

}  // namespace voyage
