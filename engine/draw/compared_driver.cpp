#include "engine/draw/compared_driver.h"

#include <algorithm>
#include <cstdlib>
#include <string>
#include <utility>

#include "engine/base/log.h"
#include "engine/scene/changes.h"

namespace voyage {
namespace {

/// Drivers round otherwise when they draw only a part: by up to a tenth of a pixel, which on the edge between dark and
/// light is this much.
constexpr int MOST_ROUNDED = 24;
/// Few pixels lie on such edges: no more than one row of the screen may be off, be it by so little.
constexpr int LEAST_SEEN = 4;

int Difference(Uint32 one, Uint32 other) {
    int most = 0;
    for (int shift = 0; shift < 24; shift += 8)
        most = std::max(most, std::abs(static_cast<int>(one >> shift & 255) - static_cast<int>(other >> shift & 255)));
    return most;
}

/// Empty when there is none that can be seen.
std::string Differences(const std::vector<Uint32>& one, const std::vector<Uint32>& other, int width) {
    if (one.size() != other.size())
        return "in its size";
    int count = 0, most = 0, left = 0, top = 0;
    for (std::size_t i = 0; i < one.size(); ++i)
        if (const int difference = Difference(one[i], other[i]); difference >= LEAST_SEEN) {
            ++count;
            if (difference > most) {
                most = difference;
                left = static_cast<int>(i) % width;
                top = static_cast<int>(i) / width;
            }
        }
    if (most <= MOST_ROUNDED && count <= width)
        return "";
    return "in " + std::to_string(count) + " pixels, most at " + std::to_string(left) + " " + std::to_string(top) +
           " by " + std::to_string(most);
}

}  // namespace

std::vector<Uint32> ComparedDriver::Look() const {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&Renderer(), &width, &height);
    std::vector<Uint32> pixels(static_cast<std::size_t>(width) * height);
    SDL_RenderReadPixels(&Renderer(), nullptr, SDL_PIXELFORMAT_ARGB8888, pixels.data(), width * 4);
    return pixels;
}

std::vector<Uint32> ComparedDriver::LookWhole(const TriangleList& frame) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&Renderer(), &width, &height);
    SDL_Texture* screen = SDL_GetRenderTarget(&Renderer());
    SDL_Texture* whole = MakeTexture(SDL_TEXTUREACCESS_TARGET, width, height);
    SDL_SetRenderTarget(&Renderer(), whole);
    Driver::Show(frame);
    std::vector<Uint32> pixels = Look();
    SDL_SetRenderTarget(&Renderer(), screen);
    SDL_DestroyTexture(whole);
    return pixels;
}

std::vector<SDL_Rect> ComparedDriver::Show(const TriangleList& frame) {
    std::vector<SDL_Rect> changed = m_Driver->Show(frame);
    if (changed.empty())
        return changed;
    const bool isMarked = std::exchange(m_Changes, Changes::Count()) != Changes::Count();
    const std::vector<Uint32> before = std::exchange(m_Shown, Look());
    int width = 0;
    SDL_GetRendererOutputSize(&Renderer(), &width, nullptr);
    if (const auto found = Differences(m_Shown, LookWhole(frame), width); !found.empty())
        Errors::Report("a frame differs from the same drawn anew " + found);
    if (const auto found = isMarked ? "" : Differences(m_Shown, before, width); !found.empty())
        Errors::Report("the screen has changed, but no change was marked: " + found);
    return changed;
}

}  // namespace voyage
