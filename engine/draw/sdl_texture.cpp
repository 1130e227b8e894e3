#include "engine/draw/sdl_texture.h"

#include <stdexcept>
#include <string>

#include <SDL_opengl.h>

namespace voyage {
namespace {

/// Mesa's software driver fills rectangles three times as quickly when a texture has its colours in the order of the
/// screen. SDL leaves the order to OpenGL, which then takes another, so the texture gets its room anew.
void UseOrderOfScreen(SDL_Renderer& renderer, SDL_Texture* texture, int width, int height) {
    SDL_RendererInfo info;
    if (SDL_GetRendererInfo(&renderer, &info) != 0 || info.name != std::string_view("opengl") ||
        SDL_GL_BindTexture(texture, nullptr, nullptr) != 0)
        return;
    const auto makeRoom = reinterpret_cast<decltype(&glTexImage2D)>(SDL_GL_GetProcAddress("glTexImage2D"));
    makeRoom(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
    SDL_GL_UnbindTexture(texture);
}

}  // namespace

SDL_Texture* MakeTexture(SDL_Renderer& renderer, SDL_TextureAccess access, int width, int height) {
    SDL_Texture* texture = SDL_CreateTexture(&renderer, SDL_PIXELFORMAT_ARGB8888, access, width, height);
    if (!texture)
        throw std::runtime_error(std::string("no texture: ") + SDL_GetError());
    UseOrderOfScreen(renderer, texture, width, height);
    return texture;
}

}  // namespace voyage
