/*
 * Stores records behind their class name and builds larger structures from that form. The number
 * of template arguments picks the specialization: one for a record, two for a collection, three
 * for a dictionary, four for a dictionary of lists. Each larger one hands its elements to a
 * smaller one, while counts, keys and the wrapping of errors come from `TvkSerializerBase`.
 * Enumerations go by their word instead of their number.
 */
#pragma once

#include "game/core/values/enum_utils.h"
#include "game/storage/tvk_serializer.h"

namespace voyage {

/// A record that stores itself, behind the name of its class. It writes its members one after the other and reads them
/// in the same order.
class ITvkSerializable {
public:
    virtual ~ITvkSerializable() = default;
    /// The name in stored data, with that of the class around it: "ResourcesManager+BundleInfos".
    virtual const char* TypeName() const = 0;
    // The name has been consumed by now. No length is stored, so reading a byte too few or too
    // many shifts whatever follows.
    virtual void ReadBinary(BinaryReader& aInput) = 0;
    virtual void WriteBinary(BinaryWriter& aOutput) const = 0;
};

/// Stores records, and collections and dictionaries of them. Reading replaces what they held.
template <class... Types>
class TvkSerializerClass;

template <class TValue>
class TvkSerializerClass<TValue> : TvkSerializerBase {
public:
    static TValue& Read(BinaryReader& aBinReader, TValue& aValue) {
        // Filled apart from `aValue`, which therefore keeps its old content when the name is wrong
        // or the bytes end early.
        TValue value;
        const auto name = ReadOne<std::string>(aBinReader);
        if (name != value.TypeName())
            throw TvkSerializationException("found \"" + name + "\" instead of " + value.TypeName());
        value.ReadBinary(aBinReader);
        return aValue = std::move(value);
    }
    static void Write(BinaryWriter& aBinWriter, const TValue& aValue) {
        aBinWriter.WriteText(aValue.TypeName());
        aValue.WriteBinary(aBinWriter);
    }
};

template <class TCollection, class TValue>
class TvkSerializerClass<TCollection, TValue> : TvkSerializerBase {
public:
    static TCollection& Read(BinaryReader& aBinReader, TCollection& aCollection) {
        // Emptied before the count is read, so a failure leaves the elements read so far and none
        // of the old ones.
        aCollection = {};
        GuardCollection([&] {
            for (auto left = aBinReader.Read<std::int32_t>(); left > 0; --left) {
                TValue value;
                // Inserting at the end keeps the stored order in a sequence, and also works for a
                // set, where the position is just a hint.
                aCollection.insert(aCollection.end(), TvkSerializerClass<TValue>::Read(aBinReader, value));
            }
        });
        return aCollection;
    }
    static void Write(BinaryWriter& aBinWriter, const TCollection& aCollection) {
        GuardCollection([&] {
            WriteCount(aBinWriter, aCollection);
            for (const TValue& value : aCollection)
                TvkSerializerClass<TValue>::Write(aBinWriter, value);
        });
    }
};

template <class TDictionary, class TKey, class TValue>
class TvkSerializerClass<TDictionary, TKey, TValue> : TvkSerializerBase {
public:
    static TDictionary& Read(BinaryReader& aBinReader, TDictionary& aDictionary) {
        // `ReadDictionary` only adds and raises an error for a key that is there already, so old
        // entries have to go first.
        aDictionary = {};
        ReadDictionary<TKey>(aBinReader, aDictionary,
                             [&](TValue& value) { TvkSerializerClass<TValue>::Read(aBinReader, value); });
        return aDictionary;
    }
    static void Write(BinaryWriter& aBinWriter, const TDictionary& aDictionary) {
        WriteDictionary<TKey>(aBinWriter, aDictionary,
                              [&](const TValue& value) { TvkSerializerClass<TValue>::Write(aBinWriter, value); });
    }
};

template <class TDictionary, class TKey, class TValue, class TTValue>
class TvkSerializerClass<TDictionary, TKey, TValue, TTValue> : TvkSerializerBase {
public:
    static TDictionary& Read(BinaryReader& aBinReader, TDictionary& aDictionary) {
        aDictionary = {};
        ReadDictionary<TKey>(aBinReader, aDictionary,
                             [&](TValue& list) { TvkSerializerClass<TValue, TTValue>::Read(aBinReader, list); });
        return aDictionary;
    }
    // Each list carries its own count. Two keys with lists of 2 and 1 records give: 2, key, 2, two
    // records, key, 1, one record.
    static void Write(BinaryWriter& aBinWriter, const TDictionary& aDictionary) {
        WriteDictionary<TKey>(aBinWriter, aDictionary, [&](const TValue& list) {
            TvkSerializerClass<TValue, TTValue>::Write(aBinWriter, list);
        });
    }
};

/// Stores a value of an enumeration by its word.
template <class TValue>
class TvkSerializerEnum : TvkSerializerBase {
public:
    static TValue& Read(BinaryReader& aBinReader, TValue& aValue) {
        const auto word = ReadOne<std::string>(aBinReader);
        // The pointer picks the table of words by its type. Since the word is what is stored,
        // enumerators can be renumbered, but a renamed one no longer reads old data.
        const auto value = EnumUtils::Parse(WordsOf(&aValue), word);
        if (!value)
            throw TvkSerializationException("\"" + word + "\" is no word of the enumeration");
        return aValue = static_cast<TValue>(*value);
    }
    static void Write(BinaryWriter& aBinWriter, TValue aValue) { aBinWriter.WriteText(EnumUtils::GetName(aValue)); }
};

}  // namespace voyage
