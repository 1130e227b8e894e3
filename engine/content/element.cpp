/*
 * Looks up attributes, gathers problem lines and proposes the likeliest spelling of an unknown
 * word. What Find returns points into the element, so it holds only until the attributes change.
 */
#include "engine/content/element.h"

#include <algorithm>
#include <numeric>
#include <utility>

namespace voyage {
namespace {

// Levenshtein distance in one row: row[j + 1] still holds the value above, row[j] the one to the
// left, diagonal the one overwritten a step before. A match costs nothing: diagonal - 1 + 1.
int EditDistance(std::string_view a, std::string_view b) {
    std::vector<int> row(b.size() + 1);
    std::iota(row.begin(), row.end(), 0);
    for (std::size_t i = 0; i < a.size(); ++i) {
        int diagonal = std::exchange(row[0], static_cast<int>(i) + 1);
        for (std::size_t j = 0; j < b.size(); ++j)
            diagonal = std::exchange(row[j + 1], std::min({row[j], row[j + 1], diagonal - (a[i] == b[j])}) + 1);
    }
    return row.back();
}

}  // namespace

const Attribute* Element::Find(std::string_view name) const {
    const auto found = std::ranges::find(m_Attributes, name, &Attribute::m_Name);
    return found == m_Attributes.end() ? nullptr : &*found;
}

std::string_view Element::Get(std::string_view name, std::string_view without) const {
    const Attribute* found = Find(name);
    return found ? std::string_view(found->m_Value) : without;
}

void Problems::Add(const Source& source, const std::string& what) {
    Add(source.m_File + ":" + std::to_string(source.m_Line) + " " + source.m_Tag + ": " + what);
}

void Problems::Add(std::string line) {
    // A template used twice can lead to the same line twice; it is kept once.
    if (std::ranges::find(m_Lines, line) == m_Lines.end())
        m_Lines.push_back(std::move(line));
}

std::vector<std::string> Problems::Take() {
    return std::exchange(m_Lines, {});
}

std::string Suggest(std::string_view word, const std::vector<std::string>& words) {
    const std::string* best = nullptr;
    // A word of 10 letters gives 10 / 4 + 2 = 4, so at most 3 edits pass. On a tie the earlier
    // word stays.
    int least = static_cast<int>(word.size()) / 4 + 2;
    for (const std::string& other : words)
        if (const int distance = EditDistance(word, other); distance < least) {
            least = distance;
            best = &other;
        }
    return best ? ", did you mean \"" + *best + "\"?" : "";
}

}  // namespace voyage
