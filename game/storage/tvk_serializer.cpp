/*
 * Reads and writes the stored kinds that need more than a copy of their memory: characters, text,
 * bytes and the count in front of an array.
 */
#include "game/storage/tvk_serializer.h"

#include <algorithm>

#include "engine/data/utf.h"

namespace voyage {

void TvkSerializerBase::FromBinStream(BinaryReader& reader, char16_t& value) {
    auto rest = reader.Rest();
    if (rest.empty())
        throw EndOfBytes();
    value = static_cast<char16_t>(Utf::Next(rest));
    // `Utf::Next` has shortened `rest`, so the difference is the length of the character: 10 bytes
    // before and 8 after consume 2.
    reader.ReadBytes(reader.Rest().size() - rest.size());
}

void TvkSerializerBase::ToBinStream(BinaryWriter& writer, char16_t value) {
    writer.WriteBytes(Utf::FromUtf16({&value, 1}));
}

void TvkSerializerBase::FromBinStream(BinaryReader& reader, std::string& value) {
    constexpr char32_t DAMAGED = 0xFFFD;
    const std::string text = reader.ReadText();
    value.clear();
    for (std::string_view rest = text; !rest.empty();) {
        const std::string_view start = rest;
        const char32_t character = Utf::Next(rest);
        // A replacement character made from broken bytes is dropped, but one that really stands in
        // the text is kept.
        if (character != DAMAGED || start.starts_with("\uFFFD"))
            Utf::Append(value, character);
    }
}

void TvkSerializerBase::FromBinStream(BinaryReader& reader, std::vector<std::uint8_t>& value) {
    const auto count = static_cast<std::size_t>(ReadArrayCount(reader));
    // A count of 100 with 40 bytes left reads 40.
    const auto bytes = reader.ReadBytes(std::min(count, reader.Rest().size()));
    value.assign(bytes.begin(), bytes.end());
}

std::int32_t TvkSerializerBase::ReadArrayCount(BinaryReader& reader) {
    const auto count = reader.Read<std::int32_t>();
    if (count < 0)
        throw TvkSerializationException("an array has a negative count");
    return count;
}

}  // namespace voyage
