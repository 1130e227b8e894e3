/*
 * Keeps a JSON value in a variant and lets callers read, change and compare it. Reading is
 * lenient: the As methods convert between kinds or fall back on the caller's value, and a missing
 * member reads as an empty value, so lookups can be chained. Changing is stricter: `Set` and `Add`
 * turn an empty value into an object or a list, but throw on a value of another kind. Objects are
 * vectors of members, searched from the front; JsonMemberIndex spares a comparison most of that
 * work when they are large.
 */
#include "engine/data/json.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>
#include <numeric>
#include <utility>

namespace voyage {
namespace {

std::string_view Trimmed(std::string_view text) {
    constexpr std::string_view BLANKS = " \t\r\n";
    const auto first = text.find_first_not_of(BLANKS);
    // For " 12 " first is 1 and the last place is 2, so the length is 2. Text of blanks alone
    // gives an empty view.
    return first == text.npos ? std::string_view() : text.substr(first, text.find_last_not_of(BLANKS) - first + 1);
}

template <class T>
std::optional<T> ReadNumber(std::string_view text) {
    // std::from_chars accepts neither leading blanks nor a plus sign, so both go first. The number
    // has to fill the rest: "12px" gives nothing, and so does one that is out of range for T.
    text = Trimmed(text);
    if (text.starts_with('+'))
        text.remove_prefix(1);
    T value;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    return value;
}

template <class Whole>
Whole Cut(double value) {
    using Limits = std::numeric_limits<Whole>;
    // Converting a double that doesn't fit is undefined in C++, so NaN and both ends are dealt
    // with before the cast. The largest int64 rounds up to 2^63 as a double, which is why that end
    // is compared with >=.
    if (std::isnan(value))
        return 0;
    if (value >= static_cast<double>(Limits::max()))
        return Limits::max();
    if (value <= static_cast<double>(Limits::min()))
        return Limits::min();
    return static_cast<Whole>(value);
}

// What operator[] refers to when a name is missing; it outlives the values that are asked.
const Json NONE;

}  // namespace

std::string JsonError::Text() const {
    return "line " + std::to_string(m_Line) + ", column " + std::to_string(m_Column) + ": " + m_Reason;
}

Json::Json(std::int32_t value) : m_Value(value) {}
Json::Json(std::int64_t value) : m_Value(value) {}
Json::Json(float value) : m_Value(value) {}
Json::Json(double value) : m_Value(value) {}
Json::Json(const char* value) : m_Value(std::string(value)) {}
Json::Json(std::string_view value) : m_Value(std::string(value)) {}
Json::Json(std::string value) : m_Value(std::move(value)) {}

Json Json::List() {
    return List({});
}

Json Json::List(std::vector<Json> items) {
    Json list;
    list.m_Value = std::move(items);
    return list;
}

Json Json::Object(std::initializer_list<JsonMember> members) {
    Json object;
    object.m_Value = std::vector<JsonMember>(members);
    return object;
}

// Takes the vector over, while the elements of an initializer_list can only be copied.
Json Json::ObjectOf(std::vector<JsonMember> members) {
    Json object;
    object.m_Value = std::move(members);
    return object;
}

bool Json::AsBool(bool otherwise) const {
    if (const auto* value = std::get_if<bool>(&m_Value))
        return *value;
    // Any number but 0 is true. Text counts only as the word true or false, in any case and with
    // blanks around it; "1" as text gives the fallback.
    if (IsNumber())
        return AsDouble() != 0;
    if (const auto* text = std::get_if<std::string>(&m_Value)) {
        std::string word(Trimmed(*text));
        // std::tolower is undefined for negative values, which a plain char above 127 may be;
        // hence unsigned char.
        std::transform(word.begin(), word.end(), word.begin(), [](unsigned char c) { return std::tolower(c); });
        if (word == "true" || word == "false")
            return word == "true";
    }
    return otherwise;
}

std::int32_t Json::AsInt(std::int32_t otherwise) const {
    using Limits = std::numeric_limits<std::int32_t>;
    // Clamps instead of wrapping: 3000000000 becomes 2147483647.
    return static_cast<std::int32_t>(std::clamp<std::int64_t>(AsLong(otherwise), Limits::min(), Limits::max()));
}

std::int64_t Json::AsLong(std::int64_t otherwise) const {
    switch (GetType()) {
        case Type::BOOL:
            return std::get<bool>(m_Value);
        case Type::INT:
            return std::get<std::int32_t>(m_Value);
        case Type::LONG:
            return std::get<std::int64_t>(m_Value);
        case Type::FLOAT:
        case Type::DOUBLE:
            // Drops the fraction, so 2.9 gives 2. The text "2.9" gives the fallback instead, as it
            // isn't a whole number.
            return Cut<std::int64_t>(AsDouble());
        case Type::TEXT:
            return ReadNumber<std::int64_t>(std::get<std::string>(m_Value)).value_or(otherwise);
        default:
            return otherwise;
    }
}

float Json::AsFloat(float otherwise) const {
    return static_cast<float>(AsDouble(otherwise));
}

double Json::AsDouble(double otherwise) const {
    switch (GetType()) {
        case Type::BOOL:
        case Type::INT:
        case Type::LONG:
            // AsLong calls back here only for the two floating types, so the methods can't call
            // each other in circles.
            return static_cast<double>(AsLong());
        case Type::FLOAT:
            return std::get<float>(m_Value);
        case Type::DOUBLE:
            return std::get<double>(m_Value);
        case Type::TEXT:
            return ReadNumber<double>(std::get<std::string>(m_Value)).value_or(otherwise);
        default:
            return otherwise;
    }
}

std::string Json::AsText(std::string_view otherwise) const {
    if (const auto* text = std::get_if<std::string>(&m_Value))
        return *text;
    return IsNumber() || GetType() == Type::BOOL ? Write() : std::string(otherwise);
}

std::size_t Json::Count() const {
    return IsList() ? Items().size() : Members().size();
}

const Json& Json::operator[](std::string_view name) const {
    const Json* member = Find(name);
    return member ? *member : NONE;
}

const Json* Json::Find(std::string_view name) const {
    // When a name occurs twice, the first one is found.
    for (const auto& member : Members())
        if (member.m_Name == name)
            return &member.m_Value;
    return nullptr;
}

Json* Json::Find(std::string_view name) {
    // The const_cast is sound because this overload runs only on an object that isn't const.
    return const_cast<Json*>(std::as_const(*this).Find(name));
}

Json& Json::Set(std::string_view name, Json value) {
    if (IsNone())
        *this = Object();
    // A known name keeps its place and gets the new value; a new one goes to the end. Adding a
    // member may move the others, so references from earlier calls don't last.
    if (Json* member = Find(name))
        return *member = std::move(value);
    return std::get<std::vector<JsonMember>>(m_Value)
        .emplace_back(JsonMember{std::string(name), std::move(value)})
        .m_Value;
}

void Json::Remove(std::string_view name) {
    if (auto* members = std::get_if<std::vector<JsonMember>>(&m_Value))
        std::erase_if(*members, [&](const JsonMember& member) { return member.m_Name == name; });
}

const std::vector<JsonMember>& Json::Members() const {
    static const std::vector<JsonMember> none;
    const auto* members = std::get_if<std::vector<JsonMember>>(&m_Value);
    return members ? *members : none;
}

std::vector<JsonMember>& Json::MembersToChange() {
    // Throws std::bad_variant_access unless this is an object, where `Members` gives an empty
    // list.
    return std::get<std::vector<JsonMember>>(m_Value);
}

Json& Json::Add(Json value) {
    if (IsNone())
        *this = List();
    return Items().emplace_back(std::move(value));
}

const std::vector<Json>& Json::Items() const {
    static const std::vector<Json> none;
    const auto* items = std::get_if<std::vector<Json>>(&m_Value);
    return items ? *items : none;
}

std::vector<Json>& Json::Items() {
    // Throws when this isn't a list, while the const overload above answers with an empty one.
    // Which of them runs depends on whether the value is const.
    return std::get<std::vector<Json>>(m_Value);
}

bool operator==(const Json& a, const Json& b) {
    using Type = Json::Type;
    if (a.IsNumber() && b.IsNumber()) {
        if (a.GetType() == Type::FLOAT || b.GetType() == Type::FLOAT)  // 0.1f is the 0.1 that it is written as
            return a.AsFloat() == b.AsFloat();
        // Whole numbers are compared as such, because doubles can't tell neighbours above 2^53
        // apart. The comparison needs DOUBLE to come after LONG in the enum.
        const bool areWhole = a.GetType() <= Type::LONG && b.GetType() <= Type::LONG;
        return areWhole ? a.AsLong() == b.AsLong() : a.AsDouble() == b.AsDouble();
    }
    // Values of different kinds are unequal here. Lists are compared item by item in order, which
    // comes back to this operator.
    if (!a.IsObject() || !b.IsObject())
        return a.m_Value == b.m_Value;
    if (a.Count() != b.Count())
        return false;
    JsonMemberIndex others(b);
    for (std::size_t i = 0; i < a.Count(); ++i) {
        const auto& [name, value] = a.Members()[i];
        // Order doesn't matter: {"a":1,"b":2} equals {"b":2,"a":1}. A place equal to the count
        // means that the name is missing.
        const std::size_t place = others.Find(name, i);  // most often the order is the same
        if (place == b.Count() || !(b.Members()[place].m_Value == value))
            return false;
    }
    return true;
}

std::size_t JsonMemberIndex::Find(std::string_view name, std::size_t guess) {
    constexpr int FEW = 16;
    if (guess < m_Members.size() && m_Members[guess].m_Name == name)
        return guess;
    // Sorting pays only after many wrong guesses, so the first 16 searches simply go through the
    // members.
    if (m_Searches < FEW) {
        ++m_Searches;
        return std::ranges::find(m_Members, name, &JsonMember::m_Name) - m_Members.begin();
    }
    const auto nameAt = [this](std::size_t place) -> std::string_view { return m_Members[place].m_Name; };
    if (m_ByName.empty()) {
        // Sorts places, not members: for the names c, a, b the result is 1, 2, 0. It is built once
        // and not refreshed, so the members must not change while the index is in use.
        m_ByName.resize(m_Members.size());
        std::iota(m_ByName.begin(), m_ByName.end(), 0);
        std::ranges::sort(m_ByName, {}, nameAt);
    }
    const auto found = std::ranges::lower_bound(m_ByName, name, {}, nameAt);
    // lower_bound gives the first name that isn't smaller, which may be another one, so the name
    // is checked again.
    return found != m_ByName.end() && nameAt(*found) == name ? *found : m_Members.size();
}

}  // namespace voyage
