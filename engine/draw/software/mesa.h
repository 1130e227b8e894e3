#pragma once

#include <SDL.h>

namespace voyage {

/// What Mesa's software driver does quicker when it is asked directly, beside SDL's renderer.
namespace Mesa {
/// Whether it is what draws here, instead of a graphics card.
bool IsDrawing(SDL_Renderer& renderer);
/// Gives an empty texture the order of colours that the screen has: the driver then fills rectangles three times as
/// quickly. SDL leaves the order to OpenGL, which takes another.
void UseOrderOfScreen(SDL_Texture* texture, int width, int height);
/// Copies a part of the texture to the same place of what is drawn into, which has the same size. That takes a
/// twentieth of the time that drawing it takes.
void Copy(SDL_Renderer& renderer, SDL_Texture* texture, const SDL_Rect& part);
/// Waits until all is drawn. Without a window nothing else holds the game back, and the driver would keep dozens of
/// unfinished frames in memory.
void Finish(SDL_Renderer& renderer);
}  // namespace Mesa

}  // namespace voyage
