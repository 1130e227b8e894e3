/*
 * Packs flags eight to a byte, the lowest bit first, and stores the bytes followed by the number
 * of flags. ReadBinary must keep the order of WriteBinary.
 */
#include "game/core/values/bit_field.h"

namespace voyage {

void BitField::Set(int i_Index, bool i_Value) {
    // Index 10 is bit 2 of byte 1, mask 4. A byte beyond the buffer makes at() throw.
    std::uint8_t& byte = m_Buffer.at(static_cast<std::size_t>(i_Index) / 8);
    const int bit = 1 << i_Index % 8;
    byte = static_cast<std::uint8_t>(i_Value ? byte | bit : byte & ~bit);
}

void BitField::ReadBinary(BinaryReader& aInput) {
    TvkSerializer<std::vector<std::uint8_t>>::Read(aInput, m_Buffer);
    TvkSerializer<std::int32_t>::Read(aInput, m_Size);
}

void BitField::WriteBinary(BinaryWriter& aOutput) const {
    TvkSerializer<std::vector<std::uint8_t>>::Write(aOutput, m_Buffer);
    TvkSerializer<std::int32_t>::Write(aOutput, m_Size);
}

}  // namespace voyage
