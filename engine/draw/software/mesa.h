#pragma once

#include <SDL.h>

namespace voyage {

/// What Mesa's software driver does quicker when it is asked directly, beside SDL's renderer.
namespace Mesa {
/// Whether it is what draws here, instead of a graphics card.
bool IsDrawing(SDL_Renderer& renderer);
/// The same before there is any renderer: no graphics card can be seen.
bool IsExpected();
/// Gives an empty texture the order of colours that the screen has: the driver then fills rectangles three times as
/// quickly. SDL leaves the order to OpenGL, which takes another.
void UseOrderOfScreen(SDL_Texture* texture, int width, int height);
/// Before the end of a texture that was drawn into. SDL has something for each size that would hold on to its memory.
void ReturnMemory(SDL_Texture* texture);
/// Copies a part of the texture to the same place of what is drawn into, which has the same size. That takes a
/// twentieth of the time that drawing it takes.
void Copy(SDL_Renderer& renderer, SDL_Texture* texture, const SDL_Rect& part);
/// The same, into a picture outside of OpenGL whose colours are in the order of the screen.
void Read(SDL_Renderer& renderer, const SDL_Rect& part, SDL_Surface& to);
/// Waits until all is drawn. Without a window nothing else holds the game back, and the driver would keep dozens of
/// unfinished frames in memory.
void Finish(SDL_Renderer& renderer);
}  // namespace Mesa

}  // namespace voyage
