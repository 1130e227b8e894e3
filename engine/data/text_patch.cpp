/*
 * Writes the difference of two texts as a patch and applies such patches. MakeTextPatch cuts off
 * the common head and tail and puts what is left into a single hunk; ApplyTextPatch takes several,
 * from front to back. Both count in UTF-16 units, while the patch itself is plain ASCII with other
 * bytes as percent codes.
 */
#include <algorithm>
#include <charconv>

#include "engine/data/json_difference.h"
#include "engine/data/utf.h"

namespace voyage {
namespace {

/// Where a hunk reads or writes. In the text form a stretch counts from 1, and an empty one names what stands before
/// it.
struct Stretch {
    std::size_t m_Start = 0;
    std::size_t m_Length = 0;

    // Start 4 with length 2 gives "5,2", but with length 0 "4,0". ReadStart turns both back into
    // 4.
    std::string Text() const {
        return std::to_string(m_Start + (m_Length > 0 ? 1 : 0)) + "," + std::to_string(m_Length);
    }
};

std::string Encode(std::u16string_view text) {
    constexpr char DIGITS[] = "0123456789ABCDEF";
    std::string result;
    for (const unsigned char byte : Utf::FromUtf16(text)) {
        // A line feed becomes %0A, so each text stays on one line of the patch, as TakeLine needs.
        // The percent sign itself becomes %25.
        const bool isPlain = byte >= ' ' && byte < 0x7F && byte != '%' && byte != '"' && byte != '\\';
        if (isPlain)
            result += static_cast<char>(byte);
        else
            result += {'%', DIGITS[byte >> 4], DIGITS[byte & 15]};
    }
    return result;
}

std::optional<std::u16string> Decode(std::string_view text) {
    std::string result;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '%') {
            result += text[i];
            continue;
        }
        unsigned byte = 0;
        const char* digits = text.data() + i + 1;
        // Both digits must be there and be read: "%4" and "%4G" give nothing.
        if (i + 2 >= text.size() || std::from_chars(digits, digits + 2, byte, 16).ptr != digits + 2)
            return {};
        result += static_cast<char>(byte);
        i += 2;
    }
    return Utf::ToUtf16(result);
}

std::string_view TakeLine(std::string_view& text) {
    const auto end = std::min(text.find('\n'), text.size());
    const std::string_view line = text.substr(0, end);
    // The last line may lack its line feed; the bound keeps the cut inside the text.
    text.remove_prefix(std::min(end + 1, text.size()));
    return line;
}

/// Reads where a hunk starts in the old text: "@@ -start,length +start,length @@".
std::optional<std::size_t> ReadStart(std::string_view header) {
    if (!header.starts_with("@@ -"))
        return {};
    header.remove_prefix(4);
    Stretch stretch{0, 1};  // a missing length means one
    const char* const end = header.data() + header.size();
    auto read = std::from_chars(header.data(), end, stretch.m_Start);
    if (read.ec == std::errc() && read.ptr != end && *read.ptr == ',')
        read = std::from_chars(read.ptr + 1, end, stretch.m_Length);
    // A stretch that isn't empty counts from 1, so a start of 0 can't be right and would wrap
    // around below.
    if (read.ec != std::errc() || (stretch.m_Length > 0 && stretch.m_Start == 0))
        return {};
    return stretch.m_Start - (stretch.m_Length > 0 ? 1 : 0);
}

// Looks only at the unit before the place. That is enough for text from ToUtf16, where a high half
// is followed by its low half.
bool IsInsidePair(std::u16string_view text, std::size_t place) {
    return place > 0 && place < text.size() && text[place - 1] >= 0xD800 && text[place - 1] < 0xDC00;
}

}  // namespace

std::string MakeTextPatch(std::string_view from, std::string_view to) {
    const std::u16string old = Utf::ToUtf16(from), next = Utf::ToUtf16(to);
    const std::size_t shorter = std::min(old.size(), next.size());
    std::size_t head = 0, tail = 0;
    while (head < shorter && old[head] == next[head])
        ++head;
    // Two emoji may share their high half and differ in the low one. A cut between them would
    // leave halves, which Encode turns into U+FFFD.
    if (IsInsidePair(old, head) || IsInsidePair(next, head))
        --head;
    // Bounded by what the head has left, so that the two never overlap: from "aa" to "aaa" the
    // head is 2 and the tail 0.
    while (tail < shorter - head && old[old.size() - 1 - tail] == next[next.size() - 1 - tail])
        ++tail;
    if (IsInsidePair(old, old.size() - tail) || IsInsidePair(next, next.size() - tail))
        --tail;
    // From "cat" to "cart" the head is 2 and the tail 1, which gives "@@ -2,0 +3,1 @@" and the
    // line "+r". Equal texts give a header alone.
    const Stretch removed{head, old.size() - tail - head}, inserted{head, next.size() - tail - head};
    std::string patch = "@@ -" + removed.Text() + " +" + inserted.Text() + " @@\n";
    if (removed.m_Length > 0)
        patch += "-" + Encode(std::u16string_view(old).substr(head, removed.m_Length)) + "\n";
    if (inserted.m_Length > 0)
        patch += "+" + Encode(std::u16string_view(next).substr(head, inserted.m_Length)) + "\n";
    return patch;
}

std::optional<std::string> ApplyTextPatch(std::string_view from, std::string_view patch) {
    const std::u16string old = Utf::ToUtf16(from);
    std::u16string result;
    std::size_t done = 0;  // of the old text
    while (!patch.empty()) {
        const auto start = ReadStart(TakeLine(patch));
        // Hunks must come in order and lie inside the old text; done therefore never runs
        // backwards or past the end.
        if (!start || *start < done || *start > old.size())
            return {};
        result.append(old, done, *start - done);
        done = *start;
        while (!patch.empty() && !patch.starts_with('@')) {
            const std::string_view line = TakeLine(patch);
            const auto text = line.empty() ? std::nullopt : Decode(line.substr(1));
            if (!text)
                return {};
            // A line that starts with neither plus nor minus is context: it must match the old
            // text and is copied as well.
            if (line[0] != '+') {
                if (old.compare(done, text->size(), *text) != 0)
                    return {};
                done += text->size();
            }
            if (line[0] != '-')
                result += *text;
        }
    }
    // What stands behind the last hunk is unchanged; an empty patch thus returns the whole text.
    result.append(old, done);
    return Utf::FromUtf16(result);
}

}  // namespace voyage
