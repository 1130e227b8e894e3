#include "engine/draw/sdl_texture.h"

#include <stdexcept>
#include <string>

#include <SDL_opengl.h>

#include "engine/draw/heap.h"

namespace voyage {
namespace {

bool HasOpenGL(SDL_Renderer& renderer) {
    SDL_RendererInfo info;
    return SDL_GetRendererInfo(&renderer, &info) == 0 && info.name == std::string_view("opengl");
}

template <class Function>
Function Find(const char* name) {
    return reinterpret_cast<Function>(SDL_GL_GetProcAddress(name));
}

/// Mesa's software driver fills rectangles three times as quickly when a texture has its colours in the order of the
/// screen. SDL leaves the order to OpenGL, which then takes another, so the texture gets its room anew.
void UseOrderOfScreen(SDL_Renderer& renderer, SDL_Texture* texture, int width, int height) {
    if (!HasOpenGL(renderer) || SDL_GL_BindTexture(texture, nullptr, nullptr) != 0)
        return;
    Find<decltype(&glTexImage2D)>("glTexImage2D")(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_BGRA,
                                                  GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
    SDL_GL_UnbindTexture(texture);
}

GLint Ask(GLenum what) {
    GLint value = 0;
    Find<decltype(&glGetIntegerv)>("glGetIntegerv")(what, &value);
    return value;
}

/// Copies the bound texture. Mesa's software driver does so twenty times as quickly as it draws the same rectangle.
void Blit(SDL_Renderer& renderer, SDL_Texture* texture) {
    const auto bind = Find<PFNGLBINDFRAMEBUFFERPROC>("glBindFramebuffer");
    const auto name = static_cast<GLuint>(Ask(GL_TEXTURE_BINDING_2D));
    SDL_GL_UnbindTexture(texture);
    SDL_RenderFlush(&renderer);
    int width = 0, height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    const bool isWindow = !SDL_GetRenderTarget(&renderer);  // its lowest row comes first

    const auto target = static_cast<GLuint>(Ask(GL_DRAW_FRAMEBUFFER_BINDING));
    const bool isClipped = Ask(GL_SCISSOR_TEST);
    if (isClipped)
        Find<decltype(&glDisable)>("glDisable")(GL_SCISSOR_TEST);
    GLuint source = 0;
    Find<PFNGLGENFRAMEBUFFERSPROC>("glGenFramebuffers")(1, &source);
    bind(GL_READ_FRAMEBUFFER, source);
    Find<PFNGLFRAMEBUFFERTEXTURE2DPROC>("glFramebufferTexture2D")(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0,
                                                                  GL_TEXTURE_2D, name, 0);
    Find<PFNGLBLITFRAMEBUFFERPROC>("glBlitFramebuffer")(0, 0, width, height, 0, isWindow ? height : 0, width,
                                                        isWindow ? 0 : height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    bind(GL_READ_FRAMEBUFFER, target);
    Find<PFNGLDELETEFRAMEBUFFERSPROC>("glDeleteFramebuffers")(1, &source);
    if (isClipped)
        Find<decltype(&glEnable)>("glEnable")(GL_SCISSOR_TEST);
}

}  // namespace

SDL_Texture* MakeTexture(SDL_Renderer& renderer, SDL_TextureAccess access, int width, int height) {
    Heap::KeepLargeBlocks();  // the room is made twice
    SDL_Texture* texture = SDL_CreateTexture(&renderer, SDL_PIXELFORMAT_ARGB8888, access, width, height);
    if (!texture)
        throw std::runtime_error(std::string("no texture: ") + SDL_GetError());
    UseOrderOfScreen(renderer, texture, width, height);
    Heap::ReturnLargeBlocks();
    return texture;
}

void CopyToTarget(SDL_Renderer& renderer, SDL_Texture* texture) {
    const bool canBlit = HasOpenGL(renderer) && SDL_GL_ExtensionSupported("GL_ARB_framebuffer_object");
    if (canBlit && SDL_GL_BindTexture(texture, nullptr, nullptr) == 0)
        return Blit(renderer, texture);
    SDL_RenderCopy(&renderer, texture, nullptr, nullptr);
}

}  // namespace voyage
