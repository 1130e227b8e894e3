#pragma once

#include <array>
#include <string>
#include <string_view>

#include "engine/base/vector.h"

namespace voyage {

/// What can be told of a picture file without decoding it. Decoding may take minutes, and all memory, when somebody who
/// means ill has made the file.
namespace PictureFile {
enum class Kind { NONE, SVG, PNG, JPEG };
Kind KindOf(std::string_view bytes);
/// What an SVG shows of its plane: left, top, width and height.
std::array<float, 4> ViewBox(const std::string& svg);
/// 0 when it is no picture, or larger than any that is needed.
Vector2 Measure(std::string_view bytes);

/// Whether it is an SVG of a few plain shapes, such as the game's own portraits.
bool IsPlainDrawing(std::string_view bytes);
/// Whether it takes only a moment to draw, whoever has made it: a plain drawing or a small bitmap.
bool IsQuick(std::string_view bytes);
}  // namespace PictureFile

}  // namespace voyage
