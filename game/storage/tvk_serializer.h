#pragma once

#include <concepts>
#include <cstdint>
#include <exception>
#include <string>
#include <utility>
#include <vector>

#include <glm/fwd.hpp>

#include "engine/base/vector.h"
#include "engine/data/binary.h"

namespace voyage {

/// What a collection or dictionary raises when it cannot be written or read; the reason is nested in it.
struct TvkSerializationException : DamagedData {
    using DamagedData::DamagedData;
};

/// 96 bits of a decimal number, and a word with its scale and sign.
struct Decimal {
    std::uint32_t m_Low = 0, m_Middle = 0, m_High = 0, m_Flags = 0;
};
/// Red, green, blue and opacity from 0 to 255.
struct Color32 {
    std::uint8_t r = 0, g = 0, b = 0, a = 0;
};

template <class T, class... Types>
concept OneOf = (std::same_as<T, Types> || ...);
/// Kinds that are stored as they lie in memory.
template <class T>
concept PlainKind =
    OneOf<T, std::int8_t, std::uint8_t, std::int16_t, std::uint16_t, std::int32_t, std::uint32_t, std::int64_t,
          std::uint64_t, float, double, Decimal, Vector2, Vector3, glm::vec4, glm::quat, glm::mat4, Color, Color32>;

/// Base of the serializers: how single values and arrays are stored. There are no tags, names or versions, so a reader
/// asks for the same kinds in the same order as the writer.
class TvkSerializerBase {
protected:
    template <PlainKind T>
    static void FromBinStream(BinaryReader& reader, T& value) {
        value = reader.Read<T>();
    }
    static void FromBinStream(BinaryReader& reader, bool& value) { value = reader.Read<std::uint8_t>() != 0; }
    static void FromBinStream(BinaryReader& reader, char16_t& value);
    /// Leaves out what is no UTF-8.
    static void FromBinStream(BinaryReader& reader, std::string& value);
    /// Ends with the bytes, however many were announced.
    static void FromBinStream(BinaryReader& reader, std::vector<std::uint8_t>& value);
    template <class T>
    static void FromBinStream(BinaryReader& reader, std::vector<T>& value) {
        value.clear();
        for (auto left = ReadArrayCount(reader); left > 0; --left)
            value.push_back(ReadOne<T>(reader));
    }
    template <class T>
    static T ReadOne(BinaryReader& reader) {
        T value{};
        FromBinStream(reader, value);
        return value;
    }

    template <PlainKind T>
    static void ToBinStream(BinaryWriter& writer, const T& value) {
        writer.Write(value);
    }
    static void ToBinStream(BinaryWriter& writer, bool value) { writer.Write<std::uint8_t>(value); }
    static void ToBinStream(BinaryWriter& writer, char16_t value);
    static void ToBinStream(BinaryWriter& writer, const std::string& value) { writer.WriteText(value); }
    template <class T>
    static void ToBinStream(BinaryWriter& writer, const std::vector<T>& value) {
        WriteCount(writer, value);
        for (const T& element : value)
            ToBinStream(writer, element);
    }

    /// A negative one is an error.
    static std::int32_t ReadArrayCount(BinaryReader& reader);
    template <class Container>
    static void WriteCount(BinaryWriter& writer, const Container& container) {
        writer.Write(static_cast<std::int32_t>(container.size()));
    }

    template <class Call>
    static void GuardCollection(const Call& call) {
        Guard("Something went wrong in TvkSerialization. Check the inner exception.", call);
    }
    template <class Call>
    static void GuardDictionary(const Call& call) {
        Guard("Something went wrong in Tvk Serialization. Check the inner exception.", call);
    }

    /// Adds the pairs; a key that is there already is an error.
    template <class TKey, class TDictionary, class ReadValue>
    static void ReadDictionary(BinaryReader& reader, TDictionary& dictionary, const ReadValue& readValue) {
        GuardDictionary([&] {
            for (auto left = reader.Read<std::int32_t>(); left > 0; --left) {
                auto key = ReadOne<TKey>(reader);
                typename TDictionary::mapped_type value{};
                readValue(value);
                if (!dictionary.emplace(std::move(key), std::move(value)).second)
                    throw TvkSerializationException("a key stands twice in a dictionary");
            }
        });
    }
    template <class TKey, class TDictionary, class WriteValue>
    static void WriteDictionary(BinaryWriter& writer, const TDictionary& dictionary, const WriteValue& writeValue) {
        GuardDictionary([&] {
            WriteCount(writer, dictionary);
            for (const auto& [key, value] : dictionary) {
                ToBinStream(writer, static_cast<const TKey&>(key));
                writeValue(value);
            }
        });
    }

private:
    template <class Call>
    static void Guard(const char* message, const Call& call) {
        try {
            call();
        } catch (const DamagedData&) {
            std::throw_with_nested(TvkSerializationException(message));
        }
    }
};

/// Stores values whose kinds are named where they are stored, so that a payload stays what it is when a member's type
/// changes: `TvkSerializer<int>::Write(writer, m_Count)`.
template <class... Types>
class TvkSerializer;

template <class TValue>
class TvkSerializer<TValue> : TvkSerializerBase {
public:
    static TValue& Read(BinaryReader& aBinReader, TValue& aValue) {
        FromBinStream(aBinReader, aValue);
        return aValue;
    }
    static void Write(BinaryWriter& aBinWriter, const TValue& aValue) { ToBinStream(aBinWriter, aValue); }
};

/// A collection of values. Reading adds to what it holds.
template <class TCollection, class TValue>
class TvkSerializer<TCollection, TValue> : TvkSerializerBase {
public:
    static TCollection& Read(BinaryReader& aBinReader, TCollection& aCollection) {
        GuardCollection([&] {
            for (auto left = aBinReader.Read<std::int32_t>(); left > 0; --left)
                aCollection.insert(aCollection.end(), ReadOne<TValue>(aBinReader));
        });
        return aCollection;
    }
    static void Write(BinaryWriter& aBinWriter, const TCollection& aCollection) {
        GuardCollection([&] {
            WriteCount(aBinWriter, aCollection);
            for (const TValue& value : aCollection)
                ToBinStream(aBinWriter, value);
        });
    }
};

/// A dictionary of values. Reading adds to what it holds.
template <class TDictionary, class TKey, class TValue>
class TvkSerializer<TDictionary, TKey, TValue> : TvkSerializerBase {
public:
    static TDictionary& Read(BinaryReader& aBinReader, TDictionary& aDictionary) {
        ReadDictionary<TKey>(aBinReader, aDictionary, [&](TValue& value) { FromBinStream(aBinReader, value); });
        return aDictionary;
    }
    static void Write(BinaryWriter& aBinWriter, const TDictionary& aDictionary) {
        WriteDictionary<TKey>(aBinWriter, aDictionary, [&](const TValue& value) { ToBinStream(aBinWriter, value); });
    }
};

/// A dictionary of lists of values. Reading adds to what it holds.
template <class TDictionary, class TKey, class TValue, class TTValue>
class TvkSerializer<TDictionary, TKey, TValue, TTValue> : TvkSerializerBase {
public:
    static TDictionary& Read(BinaryReader& aBinReader, TDictionary& aDictionary) {
        ReadDictionary<TKey>(aBinReader, aDictionary,
                             [&](TValue& list) { TvkSerializer<TValue, TTValue>::Read(aBinReader, list); });
        return aDictionary;
    }
    static void Write(BinaryWriter& aBinWriter, const TDictionary& aDictionary) {
        WriteDictionary<TKey>(aBinWriter, aDictionary,
                              [&](const TValue& list) { TvkSerializer<TValue, TTValue>::Write(aBinWriter, list); });
    }
};

}  // namespace voyage
