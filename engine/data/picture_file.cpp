/*
 * Reads a picture's kind and size from its leading bytes or its root tag, and judges from them
 * whether it can be drawn quickly. KindOf decides where Measure looks for the size, and IsQuick
 * uses it to part bitmaps from the rest. A bitmap then only has to be small, while a drawing must
 * pass IsPlainDrawing, where the words and values of its text are held against narrow limits.
 * Nothing is kept between calls.
 */
#include "engine/data/picture_file.h"

#include <algorithm>
#include <cctype>
#include <cstdint>
#include <cstdio>
#include <cstdlib>

namespace voyage {
namespace {

constexpr float LARGEST_SIDE = 4096;

// The lower bound holds for drawings alone; a bitmap may have a side of 1.
constexpr float LARGEST_QUICK_SIDE = 1024, LEAST_QUICK_SIDE = 16;
constexpr std::size_t MOST_QUICK_BYTES = 4 << 10;  // of an SVG
// Counted by "<", so an element with a closing tag costs two.
constexpr int MOST_QUICK_TAGS = 64;
constexpr int MOST_DIGITS = 4;  // before the point

/// Dashes, joins and transformations are missing: a few letters of them can ask for millions of lines.
constexpr std::string_view PLAIN_WORDS =
    " svg xmlns width height viewBox defs linearGradient radialGradient gradientUnits stop offset id path circle "
    "rect ellipse polygon points d x y x1 y1 x2 y2 cx cy r rx ry opacity fill g fill-opacity stop-color "
    "stop-opacity stroke stroke-width stroke-linecap stroke-opacity ";

std::string RootAttribute(const std::string& svg, const char* name) {
    const auto root = svg.find("<svg");
    // The blank in front keeps "width" from matching the end of "stroke-width".
    const std::string start = std::string(" ") + name + "=\"";
    const auto at = svg.find(start, root);
    // Also true when the tag or the attribute is missing, since npos is less than no position. An
    // attribute behind the ">" belongs to another element.
    if (at >= svg.find('>', root))
        return {};
    const auto value = at + start.size();
    return svg.substr(value, svg.find('"', value) - value);
}

/// The high byte first; 0 behind the end.
std::uint32_t ReadNumber(std::string_view bytes, std::size_t start, std::size_t size) {
    std::uint32_t number = 0;
    for (std::size_t i = start; i < start + size; ++i)
        number = number << 8 | (i < bytes.size() ? static_cast<unsigned char>(bytes[i]) : 0);
    return number;
}

// Walks from segment to segment, starting behind the two bytes of the start marker. A segment's
// length counts its own two bytes but not the marker's: from FF E0 00 10 the next marker is 2 + 16
// = 18 bytes on.
Vector2 MeasureJpeg(std::string_view bytes) {
    std::size_t size;
    for (std::size_t at = 2; at < bytes.size(); at += size) {
        const std::uint32_t marker = ReadNumber(bytes, at, 2);
        const bool isFrame =
            marker >= 0xFFC0 && marker <= 0xFFCF && marker != 0xFFC4 && marker != 0xFFC8 && marker != 0xFFCC;
        // Behind marker and length stands one byte of precision, then the height, and only then
        // the width.
        if (isFrame)
            return Vector2(ReadNumber(bytes, at + 7, 2), ReadNumber(bytes, at + 5, 2));
        // A fill byte is passed singly. Each step is at least 1, so the walk ends even when a
        // length reads as 0.
        size = marker == 0xFFFF ? 1 : 2 + ReadNumber(bytes, at + 2, 2);
    }
    return {0, 0};
}

bool IsWordPart(unsigned char letter) {
    return std::isalnum(letter) || letter == '-';
}

/// What stands between the values: tags and the names of attributes.
bool AreWordsPlain(std::string_view text) {
    while (!text.empty()) {
        const std::size_t size = std::ranges::find_if_not(text, IsWordPart) - text.begin();
        // Blanks on both sides let only whole words match: "lip" is not found in "ellipse".
        const std::string word = " " + std::string(text.substr(0, size)) + " ";
        const bool isKnown =
            size > 0 ? PLAIN_WORDS.find(word) != text.npos : std::string_view("<>/= \r\n\t").find(text[0]) != text.npos;
        if (!isKnown)
            return false;
        // A mark such as "<" has a word size of 0; without the 1 the loop would never end.
        text.remove_prefix(std::max<std::size_t>(size, 1));
    }
    return true;
}

bool IsValuePlain(std::string_view value) {
    if (value.find_first_of("<>'") != value.npos)
        return false;
    for (std::size_t i = 0; i < value.size(); ++i) {
        // Moves the index of the outer loop, so that a run of digits is judged as one number.
        const auto skip = [&](int (*kind)(int)) {
            const std::size_t start = i;
            while (i < value.size() && kind(static_cast<unsigned char>(value[i])))
                ++i;
            return i - start;
        };
        // Taken whole, since "#1e5f00" would otherwise be refused as a number with an exponent.
        if (value[i] == '#') {  // a colour, or an id
            ++i;
            skip(std::isalnum);
        }
        if (skip(std::isdigit) > MOST_DIGITS)
            return false;
        if (i < value.size() && value[i] == '.') {
            ++i;
            skip(std::isdigit);
        }
        // An exponent would make the limit on digits useless: "1e9" has only one before the point.
        // The bit 0x20 turns "E" into "e".
        if (i > 0 && i < value.size() && (value[i] | 0x20) == 'e' &&
            (std::isdigit(value[i - 1]) || value[i - 1] == '.'))
            return false;
    }
    return true;
}

bool IsWithin(Vector2 size, float least, float most) {
    return std::min(size.x, size.y) >= least && std::max(size.x, size.y) <= most;
}

}  // namespace

PictureFile::Kind PictureFile::KindOf(std::string_view bytes) {
    if (bytes.starts_with("\x89PNG\r\n\x1A\n"))
        return Kind::PNG;
    if (bytes.starts_with("\xFF\xD8\xFF"))
        return Kind::JPEG;
    return bytes.substr(0, 300).find("<svg") != bytes.npos ? Kind::SVG : Kind::NONE;
}

std::array<float, 4> PictureFile::ViewBox(const std::string& svg) {
    std::array<float, 4> box{};
    if (std::sscanf(RootAttribute(svg, "viewBox").c_str(), "%f %f %f %f", &box[0], &box[1], &box[2], &box[3]) == 4)
        return box;
    // The box then starts at the origin, and a missing width or height reads as 0.
    return {0, 0, std::strtof(RootAttribute(svg, "width").c_str(), nullptr),
            std::strtof(RootAttribute(svg, "height").c_str(), nullptr)};
}

Vector2 PictureFile::Measure(std::string_view bytes) {
    Vector2 size{0, 0};
    // In a PNG, 8 bytes of signature, 4 of length and 4 of chunk name stand before the width,
    // hence 16.
    if (const Kind kind = KindOf(bytes); kind == Kind::PNG)
        size = Vector2(ReadNumber(bytes, 16, 4), ReadNumber(bytes, 20, 4));
    else if (kind == Kind::JPEG)
        size = MeasureJpeg(bytes);
    else if (kind == Kind::SVG && bytes.find('>', bytes.find("<svg")) != bytes.npos) {
        const auto [left, top, width, height] = ViewBox(std::string(bytes));
        size = {width, height};
    }
    // A size field that lies wholly behind the end reads as 0 and is turned down here.
    return IsWithin(size, 1, LARGEST_SIDE) ? size : Vector2(0, 0);
}

bool PictureFile::IsPlainDrawing(std::string_view bytes) {
    if (!bytes.starts_with("<svg") || bytes.size() > MOST_QUICK_BYTES ||
        std::ranges::count(bytes, '<') > MOST_QUICK_TAGS ||
        !IsWithin(Measure(bytes), LEAST_QUICK_SIDE, LARGEST_QUICK_SIDE))
        return false;
    bool isValue = false;
    // Quotes split the text, so words and values take turns: <svg width="64"> gives the words <svg
    // width= and then the value 64 and the word part >. A part may be empty, as behind a quote
    // that ends the text.
    for (std::size_t start = 0; start <= bytes.size(); isValue = !isValue) {
        const std::string_view part = bytes.substr(start, bytes.find('"', start) - start);
        if (!(isValue ? IsValuePlain(part) : AreWordsPlain(part)))
            return false;
        start += part.size() + 1;
    }
    // The flag has flipped once more after the last part. With an unclosed quote that part was a
    // value, and the answer is false.
    return isValue;  // the last part was none
}

bool PictureFile::IsQuick(std::string_view bytes) {
    const bool isBitmap = KindOf(bytes) == Kind::PNG || KindOf(bytes) == Kind::JPEG;
    return isBitmap ? IsWithin(Measure(bytes), 1, LARGEST_QUICK_SIDE) : IsPlainDrawing(bytes);
}

}  // namespace voyage
