/*
 * Arranges children in lines and works out the size they need together. Lines groups the children
 * that Places accepts and remembers the result; ContentSize adds the lines up, and CornerOf goes
 * through them again to find one child's corner. Both therefore follow the same grouping and gaps.
 * The readers and writers at the top turn margins and alignments into text and back for Describe's
 * fields.
 */
#include "engine/ui/row.h"

#include <algorithm>
#include <sstream>

#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/layout_element.h"

namespace voyage {
namespace {

Vector2 SizeOf(const SceneObject& object) {
    const Rect rect = object.LocalRect();
    return {rect.width, rect.height};
}

bool ReadMargin(void* value, const std::string& text) {
    std::istringstream in(text);
    float numbers[4];
    int count = 0;
    while (count < 4 && in >> numbers[count])
        ++count;
    // A single number stands for all sides: "5" gives 5 four times. Four numbers are taken as
    // left, top, right, bottom, the order in which WriteMargin puts them out.
    if (count == 1)
        std::fill(numbers + 1, numbers + 4, numbers[0]);
    *static_cast<Row::Margin*>(value) = {numbers[0], numbers[1], numbers[2], numbers[3]};
    return count == 1 || count == 4;
}

std::string WriteMargin(const void* value) {
    const auto& margin = *static_cast<const Row::Margin*>(value);
    std::ostringstream out;
    out << margin.m_Left << ' ' << margin.m_Top << ' ' << margin.m_Right << ' ' << margin.m_Bottom;
    return out.str();
}

bool ReadAlignment(void* value, const std::string& text) {
    // Both axes start in the middle, so a side that is not named stays there: "top" gives 0.5, 1.
    // The order of words is free, and an unknown word fails before the value is touched.
    Vector2 side{0.5f, 0.5f};
    std::istringstream in(text);
    for (std::string word; in >> word;)
        if (word == "left" || word == "right")
            side.x = word == "right" ? 1.0f : 0.0f;
        else if (word == "bottom" || word == "top")
            side.y = word == "top" ? 1.0f : 0.0f;
        else if (word != "center")
            return false;
    *static_cast<Row::Alignment*>(value) = {side};
    return true;
}

std::string WriteAlignment(const void* value) {
    const Vector2 side = static_cast<const Row::Alignment*>(value)->m_Side;
    const char* x = side.x == 0 ? "left" : side.x == 1 ? "right" : "center";
    // A middle height is written as no word at all, since the reader starts from there: "left"
    // comes back as 0, 0.5.
    const char* y = side.y == 0 ? " bottom" : side.y == 1 ? " top" : "";
    return std::string(x) + y;
}

}  // namespace

// The pointer only selects the overload by its type and is not read. The static object keeps the
// returned reference valid.
const ValueType& TypeOf(const Row::Margin*) {
    static const AssetType type{{Shape::ASSET, "vector"}, ReadMargin, WriteMargin, [](void* to, const void* from) {
                                    *static_cast<Row::Margin*>(to) = *static_cast<const Row::Margin*>(from);
                                }};
    return type;
}

const ValueType& TypeOf(const Row::Alignment*) {
    static const AssetType type{{Shape::ASSET, "word"}, ReadAlignment, WriteAlignment, [](void* to, const void* from) {
                                    *static_cast<Row::Alignment*>(to) = *static_cast<const Row::Alignment*>(from);
                                }};
    return type;
}

void Row::SetGap(float gap) {
    Changes::Set(m_Gap, gap);
}

void Row::SetMargin(const Margin& margin) {
    Changes::Set(m_Margin, margin);
}

void Row::Describe(Members& members) {
    members.Field("gap", m_Gap);
    members.Field("margin", m_Margin);
    members.Field("align", m_Align);
    members.Field("columns", m_Columns);
}

bool Row::Places(const SceneObject& child) const {
    if (!child.IsActiveSelf())
        return false;
    const auto* element = child.Get<LayoutElement>();
    return !element || !element->IsIgnored();
}

const std::vector<Row::Line>& Row::Lines() const {
    // The lines hold plain pointers to children and sizes taken earlier, so they are good only
    // while the count of changes stands still. A change that does not raise the count would leave
    // them outdated.
    if (m_LinesMadeAt == Changes::Count())
        return m_Lines;
    m_Lines.clear();
    // A column count decides first, even for a Column. Without one, a Column puts one child in
    // each line and a Row puts all in a single line.
    const auto length = m_Columns > 0 ? static_cast<std::size_t>(m_Columns) : GoesDown() ? 1 : SIZE_MAX;
    for (int i = 0; i < Object().ChildCount(); ++i) {
        const SceneObject& child = Object().Child(i);
        if (!Places(child))
            continue;
        if (m_Lines.empty() || m_Lines.back().m_Children.size() >= length)
            m_Lines.emplace_back();
        Line& line = m_Lines.back();
        const Vector2 size = SizeOf(child);
        // The gap stands only between children, so this must run before the child is added: widths
        // 10 and 20 with gap 5 make 35. The height is that of the tallest.
        line.m_Size = {line.m_Size.x + size.x + (line.m_Children.empty() ? 0 : m_Gap), std::max(line.m_Size.y, size.y)};
        line.m_Children.push_back(&child);
    }
    m_LinesMadeAt = Changes::Count();
    return m_Lines;
}

std::optional<Vector2> Row::ContentSize() const {
    Vector2 size{0, 0};
    // The widest line sets the width, while heights add up with a gap before each line but the
    // first. Without lines only the margins remain.
    for (const Line& line : Lines())
        size = {std::max(size.x, line.m_Size.x), size.y + line.m_Size.y + (&line == &m_Lines.front() ? 0 : m_Gap)};
    return size + Vector2(m_Margin.m_Left + m_Margin.m_Right, m_Margin.m_Top + m_Margin.m_Bottom);
}

Vector2 Row::CornerOf(const SceneObject& child) const {
    const Vector2 size = SizeOf(Object()), side = m_Align.m_Side;
    const float width = size.x - m_Margin.m_Left - m_Margin.m_Right;
    // Heights count upwards from the bottom, so lines are laid from the top down. ContentSize
    // includes the margins, which leaves only the free space to share out: in a height of 100 with
    // content of 40 and no margins, side 1 starts at 100, side 0.5 at 70 and side 0 at 40.
    float top = size.y - m_Margin.m_Top - (1 - side.y) * (size.y - ContentSize()->y);
    for (const Line& line : Lines()) {
        // Each line is aligned by its own width: a line of 40 in a width of 100 starts at 30 when
        // centred.
        float left = m_Margin.m_Left + side.x * (width - line.m_Size.x);
        for (const SceneObject* other : line.m_Children) {
            const Vector2 own = SizeOf(*other);
            // Lifts a child that is lower than its line: 30 in a line of 50 rises by 10 when
            // centred. In a Column it stays at the bottom of the line.
            const float rise = GoesDown() ? 0 : side.y * (line.m_Size.y - own.y);
            if (other == &child)
                return {left, top - line.m_Size.y + rise};
            left += own.x + m_Gap;
        }
        top -= line.m_Size.y + m_Gap;
    }
    // Reached for a child that Places refuses, as it stands in no line.
    return {0, 0};
}

}  // namespace voyage
