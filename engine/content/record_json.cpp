/*
 * Turns records into JSON and back, guided by the members that a record describes. For reading, a
 * ValueReader joins one JSON value with the address it goes to and its place for messages, and
 * makes further readers for the members of records and the items of lists. For writing,
 * WriteRecord and WriteValue call each other down the same structure. Both directions pass a
 * visitor to Describe and skip members in STATE use.
 */
#include "engine/content/record_json.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/data/json.h"
#include "engine/scene/members.h"

namespace voyage {
namespace {

// The cast checks nothing: T has to be the very type that the shape stands for.
template <class T>
T& As(void* value) {
    return *static_cast<T*>(value);
}

/// Reads one value; the place is told in errors.
class ValueReader {
public:
    ValueReader(const Json& json, void* value, std::string place)
        : m_Json(json), m_Value(value), m_Place(std::move(place)) {}

    void Read(const ValueType& type) const {
        switch (type.m_Shape) {
            case Shape::BOOL:
                As<bool>(m_Value) = m_Json.AsBool();
                break;
            case Shape::INT:
                // The argument is worked out before the call, so Number() throws for anything that
                // is no number before AsInt is asked.
                As<int>(m_Value) = m_Json.AsInt(static_cast<int>(Number()));
                break;
            case Shape::LONG:
                // The value is asked of AsLong, not taken from Number(), because a double cannot
                // hold every whole number beyond 2^53.
                As<std::int64_t>(m_Value) = m_Json.AsLong(static_cast<std::int64_t>(Number()));
                break;
            case Shape::FLOAT:
                As<float>(m_Value) = static_cast<float>(Number());
                break;
            case Shape::DOUBLE:
                As<double>(m_Value) = Number();
                break;
            case Shape::TEXT:
                As<std::string>(m_Value) = m_Json.AsText();
                break;
            case Shape::VECTOR2:
                ReadParts({{"x", &As<Vector2>(m_Value).x}, {"y", &As<Vector2>(m_Value).y}});
                break;
            case Shape::VECTOR3:
                ReadParts(
                    {{"x", &As<Vector3>(m_Value).x}, {"y", &As<Vector3>(m_Value).y}, {"z", &As<Vector3>(m_Value).z}});
                break;
            case Shape::COLOR: {
                auto& color = As<Color>(m_Value);
                ReadParts({{"r", &color.r}, {"g", &color.g}, {"b", &color.b}, {"a", &color.a}});
                break;
            }
            case Shape::ASSET:
                if (!static_cast<const AssetType&>(type).m_Read(m_Value, m_Json.AsText()))
                    Fail("there is no " + std::string(type.m_Name) + " \"" + m_Json.AsText() + "\"");
                break;
            case Shape::ENUMERATION:
                ReadEnumeration(static_cast<const EnumerationType&>(type));
                break;
            case Shape::REFERENCE:
                break;
            case Shape::RECORD:
                // m_Get knows the real type behind the address. Casting the bare pointer to Record
                // could miss the base where it does not lie at the start of the object.
                ReadRecord(static_cast<const RecordType&>(type).m_Get(m_Value));
                break;
            case Shape::LIST:
                ReadList(static_cast<const ListType&>(type));
                break;
        }
    }

    // Walks the record's members, not the object's, so the order of reading is that of Describe.
    // An error stops it midway, and the members read before it keep their new values.
    void ReadRecord(Record& record) const {
        struct Visitor final : Members {
            const ValueReader& m_Reader;
            explicit Visitor(const ValueReader& reader) : m_Reader(reader) {}
            void Visit(const Member& member) override {
                const Json& value = m_Reader.m_Json[member.m_Name];
                // Joins the place for messages: "m_Rewards[2]" and the member "m_Kind" give
                // "m_Rewards[2].m_Kind". The outermost record has no place, hence no dot in front.
                const std::string before = m_Reader.m_Place.empty() ? "" : m_Reader.m_Place + ".";
                // A STATE member is passed over even when the object has a value for it.
                if (member.m_Use != MemberUse::STATE && !value.IsNone())
                    ValueReader(value, member.m_Value, before + member.m_Name).Read(*member.m_Type);
            }
        };
        if (!m_Json.IsObject())
            Fail("an object is expected");
        Visitor visitor(*this);
        record.Describe(visitor);
    }

private:
    [[noreturn]] void Fail(const std::string& what) const {
        throw RecordError(m_Place.empty() ? what : m_Place + ": " + what);
    }
    double Number() const {
        // JSON has no way to write NaN, so getting the fallback back means that the value was no
        // number.
        const double number = m_Json.AsDouble(NAN);
        if (std::isnan(number))
            Fail("a number is expected");
        return number;
    }
    // Each part falls back to what it holds already: {"x": 5} read into (1, 2) gives (5, 2).
    void ReadParts(std::initializer_list<std::pair<const char*, float*>> parts) const {
        for (const auto& [name, value] : parts)
            *value = m_Json[name].AsFloat(*value);
    }
    void ReadEnumeration(const EnumerationType& type) const {
        // A number is set without a look at the words. This lets values that have no word, which
        // WriteEnumeration writes as numbers, be read again.
        if (m_Json.IsNumber())
            return type.m_Set(m_Value, m_Json.AsLong());
        const std::string text = m_Json.AsText();
        const auto word = std::find_if(type.m_Words.begin(), type.m_Words.end(),
                                       [&](const EnumerationWord& known) { return known.m_Word == text; });
        if (word == type.m_Words.end())
            Fail("there is no \"" + text + "\"");
        type.m_Set(m_Value, word->m_Value);
    }
    void ReadList(const ListType& type) const {
        if (!m_Json.IsList())
            Fail("a list is expected");
        // Emptying the list first makes every element new. Otherwise an item that lacks a member
        // would keep what the old element at that index held.
        type.m_Resize(m_Value, 0);
        type.m_Resize(m_Value, m_Json.Count());
        for (std::size_t i = 0; i < m_Json.Count(); ++i)
            ValueReader(m_Json.Items()[i], type.m_At(m_Value, i), m_Place + "[" + std::to_string(i) + "]")
                .Read(*type.m_Element);
    }

    // Held by reference, so the JSON has to outlive the reader.
    const Json& m_Json;
    void* m_Value;
    std::string m_Place;
};

// When two words share a number, the first in the list is written. A number without a word is
// written as it is.
Json WriteEnumeration(const EnumerationType& type, const void* value) {
    const std::int64_t number = type.m_Get(value);
    for (const auto& known : type.m_Words)
        if (known.m_Value == number)
            return known.m_Word;
    return number;
}

// The address is not const because Describe and the list's access hand out writable values.
Json WriteValue(const ValueType& type, void* value) {
    switch (type.m_Shape) {
        case Shape::BOOL:
            return As<bool>(value);
        case Shape::INT:
            return As<int>(value);
        case Shape::LONG:
            return As<std::int64_t>(value);
        case Shape::FLOAT:
            return As<float>(value);
        case Shape::DOUBLE:
            return As<double>(value);
        case Shape::TEXT:
            return As<std::string>(value);
        case Shape::VECTOR2:
            return Json::Object({{"x", As<Vector2>(value).x}, {"y", As<Vector2>(value).y}});
        case Shape::VECTOR3:
            return Json::Object(
                {{"x", As<Vector3>(value).x}, {"y", As<Vector3>(value).y}, {"z", As<Vector3>(value).z}});
        case Shape::COLOR: {
            const auto& [r, g, b, a] = As<Color>(value);
            return Json::Object({{"r", r}, {"g", g}, {"b", b}, {"a", a}});
        }
        case Shape::ASSET:
            return static_cast<const AssetType&>(type).m_Write(value);
        case Shape::ENUMERATION:
            return WriteEnumeration(static_cast<const EnumerationType&>(type), value);
        case Shape::REFERENCE:
            // WriteRecord leaves out members that are references, so this is reached for
            // references inside a list.
            return {};
        case Shape::RECORD:
            return WriteRecord(static_cast<const RecordType&>(type).m_Get(value));
        case Shape::LIST: {
            const auto& list = static_cast<const ListType&>(type);
            Json items = Json::List();
            for (std::size_t i = 0; i < list.m_Count(value); ++i)
                items.Add(WriteValue(*list.m_Element, list.m_At(value, i)));
            return items;
        }
    }
    return {};
}

}  // namespace

void ReadRecord(const Json& object, Record& record) {
    // The outermost reader has no address of its own. That works because ReadRecord gets the
    // record as its argument and never touches m_Value; Read would need it.
    ValueReader(object, nullptr, "").ReadRecord(record);
}

Json WriteRecord(Record& record) {
    struct Visitor final : Members {
        Json m_Object = Json::Object();
        void Visit(const Member& member) override {
            // Leaves out STATE members just as reading does, so what is written here can be read
            // back by the same names.
            if (member.m_Use != MemberUse::STATE && member.m_Type->m_Shape != Shape::REFERENCE)
                m_Object.Set(member.m_Name, WriteValue(*member.m_Type, member.m_Value));
        }
    };
    Visitor visitor;
    record.Describe(visitor);
    // A return moves a local variable by itself, but not a part of one; without the move the whole
    // tree would be copied.
    return std::move(visitor.m_Object);
}

}  // namespace voyage
