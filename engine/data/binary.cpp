/*
 * Writes and reads texts with a length in front, low seven bits first; the reader shortens its
 * view with each piece it takes.
 */
#include "engine/data/binary.h"

#include <bit>

namespace voyage {

static_assert(std::endian::native == std::endian::little);

void BinaryWriter::WriteText(std::string_view text) {
    auto length = static_cast<std::uint32_t>(text.size());
    // The top bit says that another byte follows: 300 becomes AC 02.
    for (; length > 0x7F; length >>= 7)
        Write(static_cast<std::uint8_t>(length | 0x80));
    Write(static_cast<std::uint8_t>(length));
    WriteBytes(text);
}

std::string BinaryReader::ReadText() {
    std::uint64_t length = 0;
    for (int shift = 0;; shift += 7) {
        if (shift == 35)
            throw DamagedData("the length of a text has more than five bytes");
        const auto byte = Read<std::uint8_t>();
        // Five bytes carry 35 bits, which need the 64-bit length.
        length |= std::uint64_t{byte & 0x7Fu} << shift;
        if (byte < 0x80)
            return std::string(ReadBytes(length));
    }
}

std::string_view BinaryReader::ReadBytes(std::size_t count) {
    // Checked before a text is allocated, so a damaged length costs no memory.
    if (count > m_Rest.size())
        throw EndOfBytes();
    const auto bytes = m_Rest.substr(0, count);
    m_Rest.remove_prefix(count);
    return bytes;
}

}  // namespace voyage
