#pragma once

#include <vector>

#include "game/storage/tvk_serializer_class.h"

namespace voyage {

/// A fixed number of yes-or-no values that stores itself in an eighth of a byte each.
class BitField : public ITvkSerializable {
public:
    BitField() = default;
    explicit BitField(int i_Size) : m_Buffer(static_cast<std::size_t>(i_Size + 7) / 8), m_Size(i_Size) {}

    void Set(int i_Index, bool i_Value);
    bool Get(int i_Index) const { return (m_Buffer.at(static_cast<std::size_t>(i_Index) / 8) >> i_Index % 8 & 1) != 0; }

    const char* TypeName() const override { return "BitField"; }
    void ReadBinary(BinaryReader& aInput) override;
    void WriteBinary(BinaryWriter& aOutput) const override;

private:
    std::vector<std::uint8_t> m_Buffer;
    std::int32_t m_Size = 0;
};

}  // namespace voyage
