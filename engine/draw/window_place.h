#pragma once

#include <SDL_rect.h>

namespace voyage {

/// Where a window opens that takes so many points on an unscaled desktop: in the middle of the room beside the panels.
/// It is larger where the desktop enlarges its programs, and smaller, in the same shape, where that would not fit.
SDL_Rect FindWindowPlace(int width, int height);

}  // namespace voyage
