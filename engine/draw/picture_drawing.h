#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace voyage {

/// A drawn picture, its pixels as 0xOORRGGBB, OO being the opacity. The colours are multiplied with it, so that neither
/// scaling nor blending leaves a dark edge.
struct Pixels {
    int m_Width = 0, m_Height = 0;
    std::vector<std::uint32_t> m_Data;
};

/// Draws an SVG, PNG or JPEG at that size in pixels. Without one when it cannot be read.
Pixels DrawSource(const std::string& source, int width, int height);
/// From 0 to 1, how much of the colour goes.
void MakeGrey(Pixels& pixels, float grey);
/// Lets each pixel run into those about `radius` pixels around it. The edges keep their opacity.
void Blur(Pixels& pixels, int radius);

}  // namespace voyage
