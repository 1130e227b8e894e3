/*
 * Turns JSON text into Json values and back, with the library's parser and writer. Parse hands a
 * Builder to the parser, which reports names, values and brackets as it reads; Builder keeps a
 * stack of open levels and moves a finished one into the level around it, until the root lands in
 * m_Value. Writing does need a second tree: ForWriting copies the value into an ordered_json,
 * which keeps the order of members, and WriteText dumps that.
 */
#include <algorithm>
#include <charconv>
#include <map>

#include <nlohmann/json.hpp>

#include "engine/data/json.h"

namespace voyage {
namespace {

// 200 open levels are allowed, the next is refused. ForWriting calls itself once a level, so this
// also bounds how deep it goes for a parsed value.
constexpr std::size_t MAXIMUM_DEPTH = 200;

/// Builds the value from the parser's events, so that no second tree is made. Lives for one parse.
class Builder final : public nlohmann::json_sax<nlohmann::json> {
public:
    explicit Builder(std::string_view text) : m_Text(text) {}

    bool null() override { return Put({}); }
    bool boolean(bool value) override { return Put(value); }
    bool number_integer(std::int64_t value) override { return Put(value); }
    bool number_unsigned(std::uint64_t value) override {
        // 9223372036854775807 is still a LONG; one more no longer fits and becomes a DOUBLE.
        return value <= INT64_MAX ? Put(static_cast<std::int64_t>(value)) : Put(static_cast<double>(value));
    }
    bool number_float(double value, const std::string&) override { return Put(value); }
    bool string(std::string& value) override { return Put(std::move(value)); }
    bool binary(nlohmann::json::binary_t&) override { return false; }
    bool start_object(std::size_t) override { return Open(true); }
    bool key(std::string& name) override {
        m_Open.back().AddName(std::move(name));
        return true;
    }
    bool end_object() override { return Close(); }
    bool start_array(std::size_t) override { return Open(false); }
    bool end_array() override { return Close(); }
    bool parse_error(std::size_t position, const std::string&, const nlohmann::json::exception& error) override {
        const std::string_view before = m_Text.substr(0, position > 0 ? position - 1 : 0);
        m_Error.m_Line = static_cast<int>(std::count(before.begin(), before.end(), '\n')) + 1;
        m_Error.m_Column = static_cast<int>(before.size() - (before.rfind('\n') + 1)) + 1;
        const std::string_view reason = error.what();
        // The library puts its own name for the error and the place before the first colon; only
        // what follows is kept.
        const auto start = reason.find(": ");
        m_Error.m_Reason = start == reason.npos ? reason : reason.substr(start + 2);
        return false;
    }

    Json m_Value;
    JsonError m_Error;

private:
    /// A list or an object that is not complete yet.
    struct Level {
        bool m_IsObject;
        std::vector<Json> m_Items{};
        std::vector<JsonMember> m_Members{};
        std::size_t m_Next = 0;                         ///< the member whose value comes
        std::map<std::string, std::size_t> m_Places{};  ///< of the members, once they are many

        /// Of members with the same name the last counts, in the place of the first.
        void AddName(std::string name) {
            constexpr std::size_t FEW = 16;  // so many are found faster one by one
            if (m_Members.size() < FEW)
                m_Next = std::ranges::find(m_Members, name, &JsonMember::m_Name) - m_Members.begin();
            else {
                // Catches up once, with the first 16 names. From then on a new name goes into the
                // map below as well as into m_Members, so both stay of one size and the loop has
                // nothing to do.
                for (std::size_t place = m_Places.size(); place < m_Members.size(); ++place)
                    m_Places.emplace(m_Members[place].m_Name, place);
                m_Next = m_Places.emplace(name, m_Members.size()).first->second;
            }
            // A known name keeps its place, and Put overwrites its value: {"a": 1, "b": 2, "a": 3}
            // becomes a = 3, b = 2.
            if (m_Next == m_Members.size())
                m_Members.push_back({std::move(name), Json()});
        }
    };

    bool Put(Json value) {
        if (m_Open.empty())
            m_Value = std::move(value);
        else if (Level& level = m_Open.back(); level.m_IsObject)
            level.m_Members[level.m_Next].m_Value = std::move(value);
        else
            level.m_Items.push_back(std::move(value));
        return true;
    }
    bool Open(bool isObject) {
        if (m_Open.size() == MAXIMUM_DEPTH) {
            // The parser calls parse_error for its own errors, not when a handler returns false,
            // so the reason is set here.
            m_Error = {1, 1, "nested too deeply"};
            return false;
        }
        m_Open.push_back({isObject});
        return true;
    }
    bool Close() {
        // Taken off first, as Put has to reach the level around it. AddName has kept the names
        // apart, as ObjectOf demands.
        Level level = std::move(m_Open.back());
        m_Open.pop_back();
        return Put(level.m_IsObject ? Json::ObjectOf(std::move(level.m_Members))
                                    : Json::List(std::move(level.m_Items)));
    }

    std::string_view m_Text;
    std::vector<Level> m_Open;
};

/// The double with the same shortest text, so that 0.1f is written as 0.1.
double AsWritten(float value) {
    char text[32];
    // to_chars gives the shortest digits that read back as the same float. A plain cast of 0.1f
    // would be written as 0.10000000149011612.
    const auto end = std::to_chars(text, text + sizeof(text), value).ptr;
    double result = value;
    std::from_chars(text, end, result);
    return result;
}

nlohmann::ordered_json ForWriting(const Json& value) {
    switch (value.GetType()) {
        case Json::Type::NONE:
            return nullptr;
        case Json::Type::BOOL:
            return value.AsBool();
        case Json::Type::INT:
        case Json::Type::LONG:
            return value.AsLong();
        case Json::Type::FLOAT:
            return AsWritten(value.AsFloat());
        case Json::Type::DOUBLE:
            return value.AsDouble();
        case Json::Type::TEXT:
            return value.AsText();
        case Json::Type::LIST: {
            auto list = nlohmann::ordered_json::array();
            for (const auto& item : value.Items())
                list.push_back(ForWriting(item));
            return list;
        }
        case Json::Type::OBJECT: {
            nlohmann::ordered_json object = nlohmann::ordered_json::object();
            auto& members = object.get_ref<nlohmann::ordered_json::object_t&>();
            members.reserve(value.Count());
            for (const auto& member : value.Members())  // names are unique already: no search as in operator[]
                members.Container::emplace_back(member.m_Name, ForWriting(member.m_Value));
            return object;
        }
    }
    return nullptr;
}

std::string WriteText(const Json& value, int indent) {
    // Letters beyond ASCII are written as they are, and bytes that are no UTF-8 are replaced
    // instead of throwing.
    return ForWriting(value).dump(indent, ' ', false, nlohmann::json::error_handler_t::replace);
}

}  // namespace

std::optional<Json> Json::Parse(std::string_view text, JsonError* error) {
    Builder builder(text);
    if (nlohmann::json::sax_parse(text, &builder))
        return std::move(builder.m_Value);
    if (error)
        *error = builder.m_Error;
    return {};
}

bool Json::IsSound(std::string_view text) {
    return nlohmann::json::accept(text);
}

std::string Json::Write() const {
    return WriteText(*this, -1);
}
std::string Json::WriteForPeople() const {
    return WriteText(*this, 2);
}

}  // namespace voyage
