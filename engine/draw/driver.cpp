/*
 * Draws a frame the plain way: clears the target, draws all triangles and answers with one
 * rectangle for the whole of it. `For` chooses between this and `SoftwareDriver`.
 */
#include "engine/draw/driver.h"

#include <stdexcept>
#include <string>

#include "engine/draw/picture_drawing.h"
#include "engine/draw/software/software_driver.h"
#include "engine/draw/triangle_list.h"

namespace voyage {

std::unique_ptr<Driver> Driver::For(SDL_Renderer& renderer) {
    if (SoftwareDriver::Suits(renderer))
        return std::make_unique<SoftwareDriver>(renderer);
    return std::make_unique<Driver>(renderer);
}

SDL_Texture* Driver::MakeTexture(SDL_TextureAccess access, int width, int height) {
    if (SDL_Texture* texture = SDL_CreateTexture(&m_Renderer, SDL_PIXELFORMAT_ARGB8888, access, width, height))
        return texture;
    throw std::runtime_error(std::string("no texture: ") + SDL_GetError());
}

// One part for the whole drawing. It is not called solid, since the pixels are not searched for
// transparent ones.
std::vector<PicturePart> Driver::PartsOf(const Pixels& pixels) const {
    return {{0, 0, pixels.m_Width, pixels.m_Height, false}};
}

std::vector<SDL_Rect> Driver::Show(const TriangleList& frame) {
    SDL_SetRenderDrawColor(&m_Renderer, 0, 0, 0, 255);
    SDL_RenderClear(&m_Renderer);
    frame.Show(m_Renderer, 0, frame.Count());
    // Nothing is compared here, so the same triangles shown twice are drawn and reported twice.
    SDL_Rect whole{};
    SDL_GetRendererOutputSize(&m_Renderer, &whole.w, &whole.h);
    return {whole};
}

}  // namespace voyage
