#pragma once

#include <SDL_video.h>

namespace voyage {

/// What SDL leaves out for a window under X11. On other desktops these do nothing.
namespace X11Window {
/// Fetches it from another virtual desktop or the task bar, before all other windows.
void Fetch(SDL_Window& window);
/// Where the mouse is let go outside, nobody tells SDL, which would then hold back the next press.
void LetGoOfMouse(SDL_Window& window);
/// Whether it is on another virtual desktop. Window managers that hide only the frame around it don't tell SDL.
bool IsAway(SDL_Window& window);
}  // namespace X11Window

}  // namespace voyage
