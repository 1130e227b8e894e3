#include "engine/draw/picture_drawing.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <memory>

#include <SDL_image.h>

namespace voyage {
namespace {

struct FreeSurface {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

bool IsSvg(std::string_view source) {
    return source.substr(0, 300).find("<svg") != source.npos;
}

/// The same drawing with another size written into its root. The reader of SDL_image can only scale evenly to whole
/// points and would leave a gap at one side.
std::string Resize(const std::string& svg, int width, int height) {
    const auto begin = svg.find("<svg"), end = svg.find('>', begin);
    const auto attribute = [&](const char* name) {
        const std::string start = std::string(" ") + name + "=\"";
        const auto at = svg.find(start, begin);
        if (at >= end)
            return std::string();
        const auto value = at + start.size();
        return svg.substr(value, svg.find('"', value) - value);
    };
    std::string box = attribute("viewBox");
    if (box.empty())
        box = "0 0 " + attribute("width") + ' ' + attribute("height");
    // The little more than whole keeps rounding from taking a point away.
    char root[300];
    std::snprintf(root, sizeof root,
                  "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"%d.01\" height=\"%d.01\" viewBox=\"%s\" "
                  "preserveAspectRatio=\"none\"",
                  width, height, box.c_str());
    return root + svg.substr(end);
}

Surface ReadSurface(std::string_view source) {
    Surface surface(IMG_Load_RW(SDL_RWFromConstMem(source.data(), static_cast<int>(source.size())), 1));
    if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32)
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGBA32, 0));
    return surface;
}

std::uint32_t Multiply(const std::uint8_t* rgba) {
    const std::uint32_t alpha = rgba[3];
    std::uint32_t result = alpha << 24;
    for (int i = 0; i < 3; ++i)
        result |= (rgba[i] * alpha + 127) / 255 << 8 * i;
    return result;
}

/// Each new point is the mean of the old ones that it covers.
Pixels Shrink(const Pixels& from, int width, int height) {
    Pixels to{width, height, std::vector<std::uint32_t>(static_cast<std::size_t>(width) * height)};
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const int left = x * from.m_Width / width, right = std::max(left + 1, (x + 1) * from.m_Width / width);
            const int top = y * from.m_Height / height, bottom = std::max(top + 1, (y + 1) * from.m_Height / height);
            std::uint32_t sums[4] = {};
            for (int j = top; j < bottom; ++j)
                for (int i = left; i < right; ++i)
                    for (int k = 0; k < 4; ++k)
                        sums[k] += from.m_Data[static_cast<std::size_t>(j) * from.m_Width + i] >> 8 * k & 255;
            const std::uint32_t count = (right - left) * (bottom - top);
            for (int k = 0; k < 4; ++k)
                to.m_Data[static_cast<std::size_t>(y) * width + x] |= (sums[k] + count / 2) / count << 8 * k;
        }
    return to;
}

}  // namespace

Pixels DrawSource(const std::string& source, int width, int height) {
    const Surface surface = ReadSurface(IsSvg(source) ? Resize(source, width, height) : source);
    if (!surface)
        return {};
    Pixels pixels{surface->w, surface->h, {}};
    pixels.m_Data.reserve(static_cast<std::size_t>(surface->w) * surface->h);
    for (int y = 0; y < surface->h; ++y) {
        const auto* row =
            static_cast<const std::uint8_t*>(surface->pixels) + static_cast<std::ptrdiff_t>(y) * surface->pitch;
        for (int x = 0; x < surface->w; ++x)
            pixels.m_Data.push_back(Multiply(row + 4 * x));
    }
    if (pixels.m_Width == width && pixels.m_Height == height)
        return pixels;
    return Shrink(pixels, width, height);
}

void MakeGrey(Pixels& pixels, float grey) {
    for (std::uint32_t& pixel : pixels.m_Data) {
        const float light = .3f * (pixel & 255) + .59f * (pixel >> 8 & 255) + .11f * (pixel >> 16 & 255);
        std::uint32_t result = pixel & 0xFF000000;
        for (int i = 0; i < 3; ++i) {
            const float color = static_cast<float>(pixel >> 8 * i & 255);
            result |= static_cast<std::uint32_t>(std::lround(color + (light - color) * grey)) << 8 * i;
        }
        pixel = result;
    }
}

Vector2 MeasureBitmap(std::string_view bytes) {
    if (IsSvg(bytes))
        return {0, 0};
    const Surface surface = ReadSurface(bytes);
    return surface ? Vector2(surface->w, surface->h) : Vector2(0, 0);
}

}  // namespace voyage
