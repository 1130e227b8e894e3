#pragma once

#include <SDL.h>

namespace voyage {

/// An empty texture for points as `Pixels` has them; throws when there is no room. SDL_DestroyTexture ends it.
SDL_Texture* MakeTexture(SDL_Renderer& renderer, SDL_TextureAccess access, int width, int height);
/// Fills the window, or what is drawn into, with a texture of the same size.
void CopyToTarget(SDL_Renderer& renderer, SDL_Texture* texture);

}  // namespace voyage
