/*
 * Lets the parser run over a text once and notes the lines of members and items under their paths.
 * Letters counts line breaks in an int that Surveyor sees through a reference, so an event finds
 * the count as far as the parser has read. Surveyor builds the paths from a stack of the open
 * lists and objects. Find looks a path up and climbs toward the root until one is known.
 */
#include "engine/data/json_lines.h"

#include <cstddef>
#include <iterator>

#include <nlohmann/json.hpp>

namespace voyage {
namespace {

/// Reads a text letter by letter and counts its lines.
struct Letters {
    using iterator_category = std::input_iterator_tag;
    using value_type = char;
    using difference_type = std::ptrdiff_t;
    using pointer = const char*;
    using reference = const char&;

    reference operator*() const { return *m_At; }
    Letters& operator++() {
        *m_Line += *m_At++ == '\n';
        return *this;
    }
    bool operator==(const Letters& other) const { return m_At == other.m_At; }
    bool operator!=(const Letters& other) const { return m_At != other.m_At; }

    const char* m_At;
    // A pointer, so that copies of the iterator go on with one and the same count.
    int* m_Line;
};

class Surveyor final : public nlohmann::json_sax<nlohmann::json> {
public:
    Surveyor(const int& line, std::map<std::string, int>& lines, std::vector<std::string>& repeated)
        : m_Line(line), m_Lines(lines), m_Repeated(repeated) {}

    bool null() override { return Pass(); }
    bool boolean(bool) override { return Pass(); }
    bool number_integer(std::int64_t) override { return Pass(); }
    bool number_unsigned(std::uint64_t) override { return Pass(); }
    bool number_float(double, const std::string&) override { return Pass(); }
    bool string(std::string&) override { return Pass(); }
    bool binary(nlohmann::json::binary_t&) override { return false; }
    bool start_object(std::size_t) override { return Open(false); }
    bool key(std::string& name) override {
        m_Open.back().m_Next = name;
        if (!m_Lines.insert_or_assign(PathOfNext(), m_Line).second)
            m_Repeated.push_back(PathOfNext());
        return true;
    }
    bool end_object() override { return Close(); }
    bool start_array(std::size_t) override { return Open(true); }
    bool end_array() override { return Close(); }
    bool parse_error(std::size_t, const std::string&, const nlohmann::json::exception&) override { return false; }

private:
    struct Level {
        std::string m_Path;
        std::string m_Next;    ///< name of the member whose value comes
        int m_ItemCount = -1;  ///< of a list
    };

    std::string PathOfNext() const {
        if (m_Open.empty())
            return {};
        const Level& level = m_Open.back();
        // Below a list at "messages" with two items done, m_Path is "messages/" and the next path
        // "messages/2".
        return level.m_Path + (level.m_ItemCount < 0 ? level.m_Next : std::to_string(level.m_ItemCount));
    }
    /// One value is over.
    bool Pass() {
        // A member has its line from key already. For a list or object that is an item, Open has
        // noted where it begins, and emplace doesn't overwrite that.
        if (!m_Open.empty() && m_Open.back().m_ItemCount >= 0) {
            m_Lines.emplace(PathOfNext(), m_Line);
            ++m_Open.back().m_ItemCount;
        }
        return true;
    }
    bool Open(bool isList) {
        const std::string path = PathOfNext();
        m_Lines.emplace(path, m_Line);
        m_Open.push_back({path.empty() ? "" : path + "/", "", isList ? 0 : -1});
        return true;
    }
    bool Close() {
        // Off the stack first, so that Pass counts it as an item of the list around it.
        m_Open.pop_back();
        return Pass();
    }

    const int& m_Line;
    std::map<std::string, int>& m_Lines;
    std::vector<std::string>& m_Repeated;
    std::vector<Level> m_Open;
};

}  // namespace

JsonLines::JsonLines(std::string_view text) {
    int line = 1;
    Surveyor surveyor(line, m_Lines, m_Repeated);
    // The result is ignored: a broken text keeps the lines found before the fault.
    nlohmann::json::sax_parse(Letters{text.data(), &line}, Letters{text.data() + text.size(), &line}, &surveyor);
}

int JsonLines::Find(std::string path) const {
    while (true) {
        if (const auto line = m_Lines.find(path); line != m_Lines.end())
            return line->second;
        if (path.empty())
            return 1;
        // "messages/0/values" becomes "messages/0", then "messages", then the empty path of the
        // root.
        path.resize(path.find('/') == path.npos ? 0 : path.rfind('/'));
    }
}

}  // namespace voyage
