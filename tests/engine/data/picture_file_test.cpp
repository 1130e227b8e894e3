/*
 * Tells the size of a picture, and whether it decodes quickly, from its bytes alone. The cases are
 * PNG and JPEG headers with no image data behind them, so an answer can't come from decoding, and
 * small SVG texts whose size says little about the work they cause. Where the expected size is
 * zero, none could be told.
 */
#include "engine/data/picture_file.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

using namespace std::string_literals;

std::string Svg(const std::string& content, const std::string& box = "0 0 96 96") {
    return R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox=")" + box + R"(">)" + content + "</svg>";
}
std::string Repeated(const std::string& text, int count) {
    std::string result;
    while (count-- > 0)
        result += text;
    return result;
}

TEST(PictureFile, TellsWhatTakesLongWithoutDecodingIt) {
    // Ends just before the sizes, which the cases append with the high byte first: 0xC8 and 0x64
    // make 200 by 100. The s at the end keeps the zero bytes, where a plain literal would stop at
    // the first.
    const std::string png = "\x89PNG\r\n\x1A\n\0\0\0\rIHDR"s;
    // Here the height comes before the width, so the cases append 0x64 first.
    const std::string jpeg = "\xFF\xD8\xFF\xE0\0\4xx\xFF\xC0\0\x11\x08"s;
    const struct {
        std::string m_Bytes;
        Vector2 m_Size;
        bool m_IsQuick;
    } cases[] = {
        {Svg(R"(<path d="M10 96.5c0-36 76-36 76 0z" fill="#CF3E54" stroke-width="2"/>)"), {96, 96}, true},
        {png + "\0\0\0\xC8\0\0\0\x64"s, {200, 100}, true},
        {jpeg + "\0\x64\0\xC8\3"s, {200, 100}, true},
        {png + "\0\0\x0F\xFF\0\0\0\x64"s, {4095, 100}, false},
        {png + "\0\0\x4E\x1F\0\0\x4E\x1F"s, {0, 0}, false},
        {"qoif\0\0\0\1\0\0\0\1"s, {0, 0}, false},
        {Svg("", "0 0 4000 1"), {4000, 1}, false},
        {Svg(R"(<path d="M0 0L9 9" stroke-dasharray="0.00001"/>)"), {96, 96}, false},
        {Svg(R"(<path d="M0 0L9 9" stroke-dasharray "0.00001"/>)"), {96, 96}, false},
        {Svg(R"(<path id="><path stroke-dasharray='0.00001' d='M0 0L9 9'/>"/>)"), {96, 96}, false},
        {Svg(R"(<path d="M0 0L9 9" stroke-width="99999"/>)"), {96, 96}, false},
        {Svg(R"(<path d="M0 0L9 9" stroke-width="9e9"/>)"), {96, 96}, false},
        {Svg(Repeated(R"(<rect width="96" height="96"/>)", 100)), {96, 96}, false},
        {Svg(R"(<path d="M0 0)" + Repeated("L9 9", 2000) + R"("/>)"), {96, 96}, false},
    };
    // Markup that is malformed or hides a tag inside an attribute must count as slow, like the
    // tiny dashes it contains.
    for (const auto& [bytes, size, isQuick] : cases) {
        EXPECT_EQ(PictureFile::Measure(bytes), size) << bytes.substr(0, 200);
        EXPECT_EQ(PictureFile::IsQuick(bytes), isQuick) << bytes.substr(0, 200);
    }
}

}  // namespace
}  // namespace voyage
