/*
 * Pins down the byte form of the serializers by writing values to hex and reading them back.
 * Stored and Read do one direction each, and ExpectForm joins them for types whose default
 * serializer is enough. The remaining tests cover damaged input, dictionaries, records with a
 * class name and enumerations, where reading may refuse or depend on what the value already holds.
 */
#include <map>

#include <glm/mat4x4.hpp>
#include <gtest/gtest.h>

#include "engine/data/bytes.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/bit_field.h"
#include "game/storage/tvk_serializer_class.h"

namespace voyage {
namespace {

template <class Serializer, class T>
std::string Stored(const T& value) {
    BinaryWriter writer;
    Serializer::Write(writer, value);
    return ToHex(writer.Bytes());
}

// The value can be filled beforehand, which shows whether a serializer adds to it or replaces it.
template <class Serializer, class T>
T Read(std::string_view hex, T value = {}) {
    std::string bytes;
    // Two digits make one byte: "2c01" becomes 0x2c, 0x01.
    for (std::size_t i = 0; i < hex.size(); i += 2)
        bytes += static_cast<char>(std::stoi(std::string(hex.substr(i, 2)), nullptr, 16));
    BinaryReader reader(bytes);
    Serializer::Read(reader, value);
    return value;
}

template <class T>
void ExpectForm(const T& value, const std::string& hex) {
    // The inner parentheses keep the macro from splitting its arguments at the commas between
    // template arguments.
    EXPECT_EQ((Stored<TvkSerializer<T>>(value)), hex);
    EXPECT_EQ((Read<TvkSerializer<T>, T>(hex)), value) << hex;
}

using Ints = std::vector<std::int32_t>;
using Texts = std::map<std::string, std::string>;

TEST(TvkSerializer, FormsOfSingleValuesAndArrays) {
    // 300 is 0x012c, stored with the lowest byte first.
    ExpectForm<std::int32_t>(300, "2c010000");
    ExpectForm<std::int64_t>(-1, "ffffffffffffffff");
    ExpectForm(true, "01");
    ExpectForm(u'\u00e9', "c3a9");
    ExpectForm<std::string>("", "00");
    // The length counts UTF-8 bytes, not characters: one letter, two bytes.
    ExpectForm<std::string>("\u00e9", "02c3a9");
    // Lengths take seven bits per byte, the high bit meaning that more follows: 200 = 72 + 1 * 128
    // gives 0x48 | 0x80 = c8, then 01.
    ExpectForm(std::string(200, 'a'), "c801" + ToHex(std::string(200, 'a')));
    ExpectForm(Vector2(1, 0), "0000803f00000000");
    ExpectForm(Ints{1, 2}, "020000000100000002000000");
    // Each inner list has its own count: two lists, the first with one number, the second with
    // none.
    ExpectForm(std::vector<Ints>{{7}, {}}, "02000000010000000700000000000000");
    ExpectForm(std::vector<bool>{true, false}, "020000000100");

    glm::mat4 matrix(0);
    matrix[1][0] = 1;  // stored column by column
    // Column 1, row 0 is the fifth float, so 4 * 8 digits stand before it. 1.0 is "0000803f",
    // which puts "803f" another 4 digits on.
    EXPECT_EQ((Stored<TvkSerializer<glm::mat4>>(matrix)).find("803f"), 4 * 8 + 4u);
}

TEST(TvkSerializer, DamagedBytesEndTheReading) {
    EXPECT_THROW((Read<TvkSerializer<std::int32_t>, std::int32_t>("010203")), EndOfBytes);
    // The count says 2147483647, but one number follows.
    EXPECT_THROW((Read<TvkSerializer<Ints>, Ints>("ffffff7f01000000")), EndOfBytes);
    EXPECT_THROW((Read<TvkSerializer<Texts, std::string, std::string>, Texts>("ffffff7f0161")),
                 TvkSerializationException);
    // A byte that can't be UTF-8 is dropped, and the letters around it stay.
    EXPECT_EQ((Read<TvkSerializer<std::string>, std::string>("0361ff62")), "ab");
    using Bytes = std::vector<std::uint8_t>;
    // Lists of bytes are lenient, unlike the list of numbers above: ten are promised, and the four
    // present are returned.
    EXPECT_EQ((Read<TvkSerializer<Bytes>, Bytes>("0a00000001020304")), (Bytes{1, 2, 3, 4}));
}

TEST(TvkSerializer, DictionariesAddToWhatTheyHold) {
    using Serializer = TvkSerializer<Texts, std::string, std::string>;
    EXPECT_EQ(Stored<Serializer>(Texts{{"a", "b"}}), "0100000001610162");
    EXPECT_EQ((Read<Serializer, Texts>("0100000001610162", {{"c", "d"}})), (Texts{{"a", "b"}, {"c", "d"}}));
    // A key that is already held is refused, even though the bytes themselves are sound.
    EXPECT_THROW((Read<Serializer, Texts>("0100000001610162", {{"a", "d"}})), TvkSerializationException);
}

TEST(TvkSerializer, RecordsCarryTheNameOfTheirClass) {
    using Fields = std::vector<BitField>;
    using Serializer = TvkSerializerClass<Fields, BitField>;
    BitField field(10);
    field.Set(9, true);
    // One record: the count, the class name with its length, the bits as a list of two bytes, then
    // the 10 bits. Bit 9 is bit 1 of the second byte, hence 02.
    const std::string hex =
        "01000000"
        "084269744669656c64"
        "020000000002"
        "0a000000";
    EXPECT_EQ(Stored<Serializer>(Fields{field}), hex);
    // Starts with three fields and ends with one: a list is replaced, where a dictionary is added
    // to.
    const auto fields = Read<Serializer, Fields>(hex, Fields(3));
    ASSERT_EQ(fields.size(), 1u);
    EXPECT_TRUE(fields[0].Get(9));
    EXPECT_FALSE(fields[0].Get(8));
    EXPECT_THROW((Read<TvkSerializerClass<BitField>, BitField>("0141")), TvkSerializationException);
}

TEST(TvkSerializer, EnumerationsByTheirWords) {
    using Serializer = TvkSerializerEnum<SceneID>;
    EXPECT_EQ(Stored<Serializer>(SceneID::Menu), "044d656e75");
    EXPECT_EQ((Read<Serializer, SceneID>("044d656e75")), SceneID::Menu);
    // 6d is a small "m": the case of a word counts.
    EXPECT_THROW((Read<Serializer, SceneID>("046d656e75")), TvkSerializationException);
}

}  // namespace
}  // namespace voyage
