/*
 * Lays the sea along the line of SideAt, with Outwards as a sign of 1 or -1 so that the same sums
 * serve both sides.
 */
#include "game/map/city/coast.h"

namespace voyage {
namespace {

constexpr int COLUMNS = 8, ROWS = 8;
constexpr float LENGTH_OF_PICTURE = .25f;  // of its width
constexpr float OFF_SHORE = 17;

}  // namespace

bool Coast::Covers(float x, float z, float halfWidth) const {
    // With the shore at 10, a thing at x 8 of half width 3 gives -2 + 3 = 1 and is covered; at x 6
    // it gives -1.
    return (x - SideAt(z)) * Outwards() + halfWidth > 0;
}

float Coast::WaterAt(float z) const {
    return SideAt(z) + Outwards() * OFF_SHORE;
}

Surface Coast::MakeSurface() const {
    Surface surface;
    const float step = Width() * LENGTH_OF_PICTURE;
    for (float near = 0; near < Length(); near += step)
        surface.AddPicture(COLUMNS, ROWS, [&](int column, int row) {
            const float z = near + step * static_cast<float>(ROWS - row) / ROWS;
            return Vector3(SideAt(z) + Outwards() * Width() * static_cast<float>(column) / COLUMNS, 0, z);
        });
    return surface;
}

}  // namespace voyage
