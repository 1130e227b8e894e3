#pragma once

#include <vector>

namespace voyage {

struct Pixels;

/// A rectangle of a large drawing, in its points. What is transparent belongs to no part.
struct PicturePart {
    int m_Left, m_Top, m_Width, m_Height;
    bool m_IsSolid;  ///< hides all behind it
};

/// Full-screen pictures cost a machine without a graphics card most of a frame, though much of them is transparent or
/// covers others: drawing only their parts, and the solid ones as such, halves it.
/// The solid ones come first.
std::vector<PicturePart> FindParts(const Pixels& pixels);

}  // namespace voyage
