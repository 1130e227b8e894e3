#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// On which lines of a JSON text its members and items begin, so that what is wrong with one can be told with its line.
/// They are named by their way through the text: "messages/0/values/Title.Text".
class JsonLines {
public:
    explicit JsonLines(std::string_view text);

    /// That of the next one around it when there is no such member.
    int Find(std::string path) const;
    /// The members whose object has an earlier one of that name, which counts for nothing.
    const std::vector<std::string>& Repeated() const { return m_Repeated; }

private:
    std::map<std::string, int> m_Lines;
    std::vector<std::string> m_Repeated;
};

}  // namespace voyage
