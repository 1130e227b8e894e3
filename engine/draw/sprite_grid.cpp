/*
 * Works out the lines that tie places on an object to places in its picture. A sliced picture gets
 * up to four lines each way, so that its corners keep their size; any other gets two and stretches
 * evenly. Rows run from above, so their places fall while their picture values rise. AddBorder
 * later moves only the outermost lines.
 */
#include "engine/draw/sprite_grid.h"

#include <algorithm>

namespace voyage {
namespace {

constexpr float LEAST = 0.01f;

/// Three parts of which the outer ones keep their size, and shrink only where there is no room.
void AddSliced(SpriteGrid::Lines& lines, float start, float length, float picture, float first, float last,
               float direction) {
    // Length 30 with outer parts of 40 and 20 gives 0.5: they become 20 and 10, and nothing is
    // left for the middle.
    const float shrink = std::min(1.0f, length / std::max(first + last, LEAST));
    lines.Add(start, 0);
    if (first > 0)
        lines.Add(start + direction * first * shrink, first);
    if (last > 0)
        lines.Add(start + direction * (length - last * shrink), picture - last);
    lines.Add(start + direction * length, picture);
}

void Extend(SpriteGrid::Line& end, const SpriteGrid::Line& next, float border) {
    // Going outwards at the rate of the neighbouring stretch keeps the picture undistorted. An end
    // at place 0, picture 0 beside a line at 20, 10 has rate 2, so a border of 1 moves it to -2,
    // -1. The two picture values must differ.
    const float rate = (end.m_Place - next.m_Place) / (end.m_Picture - next.m_Picture);
    const float by = end.m_Picture < next.m_Picture ? -border : border;
    end = {end.m_Place + by * rate, end.m_Picture + by};
}

}  // namespace

SpriteGrid::SpriteGrid(const Sprite& sprite, const Rect& place, float fill) {
    const Sprite::Borders pad = sprite.Pad(), slice = sprite.Slice();
    const Vector2 size = sprite.Size();
    const Vector2 whole = size + Vector2(pad.m_Left + pad.m_Right, pad.m_Top + pad.m_Bottom);
    const float top = place.y + place.height;
    if (sprite.IsSliced()) {
        AddSliced(m_Columns, place.x - pad.m_Left, place.width * fill + pad.m_Left + pad.m_Right, whole.x, slice.m_Left,
                  slice.m_Right, 1);
        AddSliced(m_Rows, top + pad.m_Top, place.height + pad.m_Top + pad.m_Bottom, whole.y, slice.m_Top,
                  slice.m_Bottom, -1);
        return;
    }
    const Vector2 stretch{place.width / std::max(size.x, LEAST), place.height / std::max(size.y, LEAST)};
    m_IsCut = fill < 1;
    if (m_IsCut) {
        // The shadow room is left out on all sides here. With padding 5, width 40 and a fill of
        // 0.25, the columns show the picture from 5 to 15.
        m_Columns.Add(place.x, pad.m_Left);
        m_Columns.Add(place.x + place.width * fill, pad.m_Left + size.x * fill);
        m_Rows.Add(top, pad.m_Top);
        m_Rows.Add(place.y, pad.m_Top + size.y);
    } else {
        m_Columns.Add(place.x - pad.m_Left * stretch.x, 0);
        m_Columns.Add(place.x + place.width + pad.m_Right * stretch.x, whole.x);
        m_Rows.Add(top + pad.m_Top * stretch.y, 0);
        m_Rows.Add(place.y - pad.m_Bottom * stretch.y, whole.y);
    }
}

Vector2 SpriteGrid::InPicture(Vector2 place) const {
    const auto find = [](const Lines& lines, float at) {
        const Line &a = lines[0], &b = lines.Last();
        return a.m_Picture + (b.m_Picture - a.m_Picture) * (at - a.m_Place) / (b.m_Place - a.m_Place);
    };
    return {find(m_Columns, place.x), find(m_Rows, place.y)};
}

void SpriteGrid::AddBorder(Vector2 border) {
    const auto extendBoth = [](Lines& lines, float length) {
        const int last = lines.Count() - 1;
        Extend(lines[0], lines[1], length);
        Extend(lines[last], lines[last - 1], length);
    };
    extendBoth(m_Columns, border.x);
    extendBoth(m_Rows, border.y);
}

}  // namespace voyage
