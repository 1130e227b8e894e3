#include "engine/draw/picture_drawing.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <memory>

#include <SDL_image.h>

#include "engine/data/picture_file.h"

namespace voyage {
namespace {

constexpr float MORE = 1.01f;  // a little over a whole pixel keeps rounding from taking it away

struct FreeSurface {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

/// The same drawing with another size written into its root, because the reader of SDL_image can only scale evenly. It
/// also half loses what touches the right and lower edge, so there is one pixel more than asked for on these sides.
std::string Resize(const std::string& svg, int width, int height) {
    const auto [left, top, wide, high] = PictureFile::ViewBox(svg);
    const float widthDrawn = static_cast<float>(width) + MORE, heightDrawn = static_cast<float>(height) + MORE;
    char root[300];
    std::snprintf(
        root, sizeof root,
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"%.2f\" height=\"%.2f\" viewBox=\"%g %g %.4f %.4f\" "
        "preserveAspectRatio=\"none\"",
        widthDrawn, heightDrawn, left, top, wide * widthDrawn / static_cast<float>(width),
        high * heightDrawn / static_cast<float>(height));
    return root + svg.substr(svg.find('>', svg.find("<svg")));
}

/// Never lets SDL_image guess the kind: it knows some that nobody needs, and by which a small file fills the memory.
Surface ReadSurface(std::string_view source) {
    const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> bytes(
        SDL_RWFromConstMem(source.data(), static_cast<int>(source.size())), SDL_RWclose);
    Surface surface;
    switch (PictureFile::KindOf(source)) {
        case PictureFile::Kind::SVG:
            surface.reset(IMG_LoadSVG_RW(bytes.get()));
            break;
        case PictureFile::Kind::PNG:
            surface.reset(IMG_LoadPNG_RW(bytes.get()));
            break;
        case PictureFile::Kind::JPEG:
            surface.reset(IMG_LoadJPG_RW(bytes.get()));
            break;
        case PictureFile::Kind::NONE:
            break;
    }
    if (surface && surface->format->format != SDL_PIXELFORMAT_ARGB8888)
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_ARGB8888, 0));
    return surface;
}

std::uint32_t Multiply(std::uint32_t pixel) {
    const std::uint32_t alpha = pixel >> 24;
    std::uint32_t result = alpha << 24;
    for (int i = 0; i < 3; ++i)
        result |= ((pixel >> 8 * i & 255) * alpha + 127) / 255 << 8 * i;
    return result;
}

Pixels Take(const SDL_Surface& surface, int width, int height) {
    Pixels pixels{width, height, {}};
    pixels.m_Data.reserve(static_cast<std::size_t>(width) * height);
    for (int y = 0; y < height; ++y) {
        const auto* row = reinterpret_cast<const std::uint32_t*>(static_cast<const char*>(surface.pixels) +
                                                                 static_cast<std::ptrdiff_t>(y) * surface.pitch);
        for (int x = 0; x < width; ++x)
            pixels.m_Data.push_back(Multiply(row[x]));
    }
    return pixels;
}

/// Each new pixel is the mean of the old ones that it covers.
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

/// Each pixel becomes the mean of its neighbours in its row. Rows and columns change places, ready for the next pass.
Pixels SmearRows(const Pixels& from, int radius) {
    Pixels to{from.m_Height, from.m_Width, std::vector<std::uint32_t>(from.m_Data.size())};
    const int count = 2 * radius + 1;
    for (int y = 0; y < from.m_Height; ++y) {
        const std::uint32_t* row = &from.m_Data[static_cast<std::size_t>(y) * from.m_Width];
        for (int shift = 0; shift < 32; shift += 8) {
            const auto at = [&](int x) {
                return static_cast<int>(row[std::clamp(x, 0, from.m_Width - 1)] >> shift & 255);
            };
            int sum = 0;
            for (int x = -radius; x <= radius; ++x)
                sum += at(x);
            for (int x = 0; x < from.m_Width; ++x) {
                to.m_Data[static_cast<std::size_t>(x) * to.m_Width + y] |=
                    static_cast<std::uint32_t>((sum + radius) / count) << shift;
                sum += at(x + radius + 1) - at(x - radius);
            }
        }
    }
    return to;
}

}  // namespace

Pixels DrawSource(const std::string& source, int width, int height) {
    const bool isSvg = PictureFile::KindOf(source) == PictureFile::Kind::SVG;
    if (isSvg && PictureFile::Measure(source).x == 0)
        return {};  // such as one that is cut off
    const Surface surface = ReadSurface(isSvg ? Resize(source, width, height) : source);
    if (!surface)
        return {};
    if (isSvg)
        return Take(*surface, std::min(width, surface->w), std::min(height, surface->h));
    return Shrink(Take(*surface, surface->w, surface->h), width, height);
}

void MakeGrey(Pixels& pixels, float grey) {
    for (std::uint32_t& pixel : pixels.m_Data) {
        const float light = .3f * (pixel >> 16 & 255) + .59f * (pixel >> 8 & 255) + .11f * (pixel & 255);
        std::uint32_t result = pixel & 0xFF000000;
        for (int i = 0; i < 3; ++i) {
            const float color = static_cast<float>(pixel >> 8 * i & 255);
            result |= static_cast<std::uint32_t>(std::lround(color + (light - color) * grey)) << 8 * i;
        }
        pixel = result;
    }
}

void Blur(Pixels& pixels, int radius) {
    // Twice each way, or pixels would spread into squares.
    for (int pass = 0; pass < 4; ++pass)
        pixels = SmearRows(pixels, radius);
}

}  // namespace voyage
