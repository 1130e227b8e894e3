/*
 * Calls OpenGL beneath SDL's renderer, through functions looked up by name at run time. SDL
 * collects its drawing before it passes it on, so what copies, reads or waits flushes first to
 * keep the order. The framebuffer and the clipping that a copy changes are put back, because SDL
 * goes on drawing with them. Except for the look at device files before there is a renderer, all
 * of it needs SDL's OpenGL context to be current.
 */
#include "engine/draw/software/mesa.h"

#include <filesystem>
#include <string_view>

#include <SDL_opengl.h>

namespace voyage {
namespace {

template <class Function>
Function Find(const char* name) {
    return reinterpret_cast<Function>(SDL_GL_GetProcAddress(name));
}

GLint Ask(GLenum what) {
    GLint value = 0;
    Find<decltype(&glGetIntegerv)>("glGetIntegerv")(what, &value);
    return value;
}

}  // namespace

bool Mesa::IsDrawing(SDL_Renderer& renderer) {
    SDL_RendererInfo info;
    if (SDL_GetRendererInfo(&renderer, &info) != 0 || info.name != std::string_view("opengl") ||
        !SDL_GL_ExtensionSupported("GL_ARB_framebuffer_object"))
        return false;
    const auto* name = reinterpret_cast<const char*>(Find<decltype(&glGetString)>("glGetString")(GL_RENDERER));
    // A null name counts as an empty one, in which neither driver is found.
    const std::string_view device = name ? name : "";
    return device.find("llvmpipe") != device.npos || device.find("softpipe") != device.npos;
}

bool Mesa::IsExpected() {
    std::error_code error;
    if (std::filesystem::exists("/dev/nvidiactl", error))
        return false;
    // On an error the loop has no rounds, so a missing /dev/dri means that no card is seen. An
    // entry like renderD128 answers false, while card0 alone still leads to true.
    for (const auto& device : std::filesystem::directory_iterator("/dev/dri", error))
        if (device.path().filename().string().starts_with("renderD"))
            return false;
    return true;
}

void Mesa::UseOrderOfScreen(SDL_Texture* texture, int width, int height) {
    if (SDL_GL_BindTexture(texture, nullptr, nullptr) != 0)
        return;
    // Null gives the texture new room with undefined content, so whatever it held is lost.
    Find<decltype(&glTexImage2D)>("glTexImage2D")(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_BGRA,
                                                  GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
    SDL_GL_UnbindTexture(texture);
}

void Mesa::ReturnMemory(SDL_Texture* texture) {
    // SDL still believes in the old size afterwards, so the texture must not be drawn any more.
    UseOrderOfScreen(texture, 1, 1);
}

void Mesa::Copy(SDL_Renderer& renderer, SDL_Texture* texture, const SDL_Rect& part) {
    SDL_RenderFlush(&renderer);
    SDL_GL_BindTexture(texture, nullptr, nullptr);
    // OpenGL's own name of the texture is needed below, and can be asked for only while it is
    // bound.
    const auto name = static_cast<GLuint>(Ask(GL_TEXTURE_BINDING_2D));
    SDL_GL_UnbindTexture(texture);
    int height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, nullptr, &height);
    const bool isWindow = !SDL_GetRenderTarget(&renderer);  // its lowest row comes first
    const int right = part.x + part.w, top = part.y, bottom = part.y + part.h;

    const auto bind = Find<PFNGLBINDFRAMEBUFFERPROC>("glBindFramebuffer");
    const auto target = static_cast<GLuint>(Ask(GL_DRAW_FRAMEBUFFER_BINDING));
    // A blit obeys the clipping rectangle, which could cut off some of the part.
    const bool isClipped = Ask(GL_SCISSOR_TEST);
    if (isClipped)
        Find<decltype(&glDisable)>("glDisable")(GL_SCISSOR_TEST);
    GLuint source = 0;
    Find<PFNGLGENFRAMEBUFFERSPROC>("glGenFramebuffers")(1, &source);
    bind(GL_READ_FRAMEBUFFER, source);
    Find<PFNGLFRAMEBUFFERTEXTURE2DPROC>("glFramebufferTexture2D")(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0,
                                                                  GL_TEXTURE_2D, name, 0);
    // For a window the ends are swapped, which turns the rows over: at height 600, rows 100 to 150
    // go to 500 down to 450.
    Find<PFNGLBLITFRAMEBUFFERPROC>("glBlitFramebuffer")(
        part.x, top, right, bottom, part.x, isWindow ? height - top : top, right, isWindow ? height - bottom : bottom,
        GL_COLOR_BUFFER_BIT, GL_NEAREST);
    bind(GL_READ_FRAMEBUFFER, target);
    Find<PFNGLDELETEFRAMEBUFFERSPROC>("glDeleteFramebuffers")(1, &source);
    if (isClipped)
        Find<decltype(&glEnable)>("glEnable")(GL_SCISSOR_TEST);
}

void Mesa::Read(SDL_Renderer& renderer, const SDL_Rect& part, SDL_Surface& to) {
    SDL_RenderFlush(&renderer);
    // OpenGL counts the row length in pixels: a pitch of 3200 bytes with 4 per pixel makes 800.
    // Without it the rows of a narrower part would be packed together. The 0 at the end is
    // OpenGL's default again.
    const auto set = Find<decltype(&glPixelStorei)>("glPixelStorei");
    set(GL_PACK_ROW_LENGTH, to.pitch / to.format->BytesPerPixel);
    auto* row = static_cast<Uint8*>(to.pixels) + static_cast<std::ptrdiff_t>(part.y) * to.pitch;
    Find<decltype(&glReadPixels)>("glReadPixels")(
        part.x, part.y, part.w, part.h, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV,
        row + static_cast<std::ptrdiff_t>(part.x) * to.format->BytesPerPixel);
    set(GL_PACK_ROW_LENGTH, 0);
}

void Mesa::Finish(SDL_Renderer& renderer) {
    SDL_RenderFlush(&renderer);
    Find<decltype(&glFinish)>("glFinish")();
}

}  // namespace voyage
