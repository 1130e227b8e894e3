#pragma once

#include <cstddef>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/base/damaged_data.h"

namespace voyage {

struct EndOfBytes : DamagedData {
    EndOfBytes() : DamagedData("the bytes end too early") {}
};

/// Puts values behind each other: numbers little-endian, texts as their length in bytes, seven bits a byte, and their
/// UTF-8.
class BinaryWriter {
public:
    template <class T>
    requires std::is_trivially_copyable_v<T>
    void Write(const T& value) { m_Bytes.append(reinterpret_cast<const char*>(&value), sizeof(T)); }
    void WriteText(std::string_view text);
    void WriteBytes(std::string_view bytes) { m_Bytes += bytes; }

    const std::string& Bytes() const { return m_Bytes; }

private:
    std::string m_Bytes;
};

/// Reads what a `BinaryWriter` wrote, in the same order. The bytes belong to the caller.
class BinaryReader {
public:
    explicit BinaryReader(std::string_view bytes) : m_Rest(bytes) {}

    template <class T>
    requires std::is_trivially_copyable_v<T> T Read() {
        T value;
        std::memcpy(&value, ReadBytes(sizeof(T)).data(), sizeof(T));
        return value;
    }
    std::string ReadText();
    std::string_view ReadBytes(std::size_t count);

    std::string_view Rest() const { return m_Rest; }

private:
    std::string_view m_Rest;
};

}  // namespace voyage
