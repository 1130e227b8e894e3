#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace voyage {

struct JsonMember;

/// Where and why a text is no JSON.
struct JsonError {
    int m_Line = 0;
    int m_Column = 0;
    std::string m_Reason;

    std::string Text() const;  ///< "line 3, column 12: ..."
};

/// A JSON value that keeps the order of its members and the type of its numbers. Whole numbers are exact to 64 bits;
/// read from a text they are LONG, and numbers with a fraction or an exponent DOUBLE.
class Json {
public:
    enum class Type { NONE, BOOL, INT, LONG, FLOAT, DOUBLE, TEXT, LIST, OBJECT };

    Json() = default;
    template <std::same_as<bool> T>
    Json(T value) : m_Value(value) {}
    Json(std::int32_t value);
    Json(std::int64_t value);
    Json(float value);
    Json(double value);
    Json(const char* value);
    Json(std::string_view value);
    Json(std::string value);

    static Json List();
    static Json List(std::vector<Json> items);
    static Json Object(std::initializer_list<JsonMember> members = {});
    /// Of members whose names differ.
    static Json ObjectOf(std::vector<JsonMember> members);

    /// Nothing when the text is no JSON; the error then says why.
    static std::optional<Json> Parse(std::string_view text, JsonError* error = nullptr);
    /// Whether it is JSON at all, in a fifth of the time.
    static bool IsSound(std::string_view text);
    std::string Write() const;
    /// With line breaks and two blanks a level, for people.
    std::string WriteForPeople() const;

    Type GetType() const { return static_cast<Type>(m_Value.index()); }
    bool IsNone() const { return GetType() == Type::NONE; }
    bool IsNumber() const { return GetType() >= Type::INT && GetType() <= Type::DOUBLE; }
    bool IsText() const { return GetType() == Type::TEXT; }
    bool IsList() const { return GetType() == Type::LIST; }
    bool IsObject() const { return GetType() == Type::OBJECT; }

    /// Numbers turn into each other, cut toward zero and held within the limits; texts are read, numbers written; true
    /// is 1. What cannot be converted gives the second value.
    bool AsBool(bool otherwise = false) const;
    std::int32_t AsInt(std::int32_t otherwise = 0) const;
    std::int64_t AsLong(std::int64_t otherwise = 0) const;
    float AsFloat(float otherwise = 0) const;
    double AsDouble(double otherwise = 0) const;
    std::string AsText(std::string_view otherwise = {}) const;

    /// Items of a list or members of an object; 0 for everything else.
    std::size_t Count() const;

    /// The member of exactly this name, or a none.
    const Json& operator[](std::string_view name) const;
    bool Has(std::string_view name) const { return Find(name) != nullptr; }
    const Json* Find(std::string_view name) const;
    Json* Find(std::string_view name);
    /// Replaces the member where it stands or adds it at the end. A none becomes an object first.
    Json& Set(std::string_view name, Json value);
    void Remove(std::string_view name);
    /// Empty for everything but an object.
    const std::vector<JsonMember>& Members() const;
    std::vector<JsonMember>& MembersToChange();  ///< of an object only; their names must go on to differ

    /// Adds to a list. A none becomes a list first.
    Json& Add(Json value);
    /// Empty for everything but a list.
    const std::vector<Json>& Items() const;
    std::vector<Json>& Items();  ///< of a list only

    /// Numbers are compared by value, objects without regard to the order of their members.
    friend bool operator==(const Json& a, const Json& b);

private:
    std::variant<std::monostate, bool, std::int32_t, std::int64_t, float, double, std::string, std::vector<Json>,
                 std::vector<JsonMember>>
        m_Value;
};

struct JsonMember {
    std::string m_Name;
    Json m_Value;

    friend bool operator==(const JsonMember&, const JsonMember&) = default;
};

/// Finds members of one object by their names, also when it is asked for very many. Names and places must stay.
class JsonMemberIndex {
public:
    explicit JsonMemberIndex(const Json& object) : m_Members(object.Members()) {}

    /// The place of the member; the number of members when there is none. Looks at `guess` first.
    std::size_t Find(std::string_view name, std::size_t guess);

private:
    const std::vector<JsonMember>& m_Members;
    int m_Searches = 0;
    std::vector<std::size_t> m_ByName;  ///< the places, in the order of the names; made once there are many searches
};

}  // namespace voyage
