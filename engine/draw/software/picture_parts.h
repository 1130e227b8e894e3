#pragma once

#include <vector>

#include "engine/draw/driver.h"

namespace voyage {

/// Full-screen pictures cost a machine without a graphics card most of a frame, though much of them is transparent or
/// covers others: drawing only their parts, and the solid ones as such, halves it. What is transparent belongs to no
/// part; the solid ones come first.
std::vector<PicturePart> FindParts(const Pixels& pixels);

}  // namespace voyage
