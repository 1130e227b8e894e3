/*
 * Looks up the part before the first "|" and puts the parts behind it into the numbered gaps of
 * the words found.
 */
#include "engine/ui/text_source.h"

#include "engine/base/per_run.h"
#include "engine/scene/changes.h"

namespace voyage::TextSource {
namespace {

PerRun<Lookup> ms_Lookup;

void Replace(std::string& text, const std::string& what, std::string_view by) {
    // Goes on behind what was put in, so a filler that contains its own gap does not loop forever.
    for (auto at = text.find(what); at != std::string::npos; at = text.find(what, at + by.size()))
        text.replace(at, what.size(), by);
}

}  // namespace

void Set(Lookup lookup) {
    ms_Lookup = std::move(lookup);
    Changes::Mark();
}

std::string Read(const std::string& text) {
    const Lookup& lookup = ms_Lookup;
    const auto idEnd = text.find('|');
    auto found = lookup ? lookup(std::string_view(text).substr(0, idEnd)) : std::nullopt;
    if (!found)
        return text;
    auto at = idEnd;
    for (int gap = 0; at != std::string::npos; ++gap) {
        const auto next = text.find('|', at + 1);
        // For "id_General_GetCoins|500" no further "|" follows; the length is then huge, and
        // substr stops at the end with "500".
        Replace(*found, "{" + std::to_string(gap) + "}", std::string_view(text).substr(at + 1, next - at - 1));
        at = next;
    }
    return *found;
}

}  // namespace voyage::TextSource
