#include "engine/draw/compared_driver.h"

#include <algorithm>
#include <cstdlib>
#include <string>
#include <utility>

#include "engine/base/log.h"
#include "engine/scene/changes.h"

namespace voyage {
namespace {

/// Drivers round otherwise when they draw only a part.
constexpr int MOST_ROUNDED = 16;

bool LooksSame(Uint32 one, Uint32 other) {
    for (int shift = 0; shift < 24; shift += 8)
        if (std::abs(static_cast<int>(one >> shift & 255) - static_cast<int>(other >> shift & 255)) > MOST_ROUNDED)
            return false;
    return true;
}

std::size_t CountDifferent(const std::vector<Uint32>& one, const std::vector<Uint32>& other) {
    std::size_t count = one.size() == other.size() ? 0 : one.size();
    for (std::size_t i = 0; i < std::min(one.size(), other.size()); ++i)
        count += !LooksSame(one[i], other[i]);
    return count;
}

}  // namespace

std::vector<Uint32> ComparedDriver::Look() const {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&Renderer(), &width, &height);
    std::vector<Uint32> points(static_cast<std::size_t>(width) * height);
    SDL_RenderReadPixels(&Renderer(), nullptr, SDL_PIXELFORMAT_ARGB8888, points.data(), width * 4);
    return points;
}

std::vector<Uint32> ComparedDriver::LookWhole(const TriangleList& frame) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&Renderer(), &width, &height);
    SDL_Texture* screen = SDL_GetRenderTarget(&Renderer());
    SDL_Texture* whole = MakeTexture(SDL_TEXTUREACCESS_TARGET, width, height);
    SDL_SetRenderTarget(&Renderer(), whole);
    Driver::Show(frame);
    std::vector<Uint32> points = Look();
    SDL_SetRenderTarget(&Renderer(), screen);
    SDL_DestroyTexture(whole);
    return points;
}

bool ComparedDriver::Show(const TriangleList& frame) {
    if (!m_Driver->Show(frame))
        return false;
    const bool isMarked = std::exchange(m_Changes, Changes::Count()) != Changes::Count();
    const std::vector<Uint32> before = std::exchange(m_Shown, Look());
    if (const std::size_t points = CountDifferent(m_Shown, LookWhole(frame)))
        Errors::Report("a frame differs in " + std::to_string(points) + " points from the same frame drawn anew");
    if (const std::size_t points = isMarked ? 0 : CountDifferent(m_Shown, before))
        Errors::Report(std::to_string(points) + " points have changed, but no change was marked");
    return true;
}

}  // namespace voyage
