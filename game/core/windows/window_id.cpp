#include "game/core/windows/window_id.h"

#include "engine/scene/members.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const WindowID*) {
    static const std::vector<EnumerationWord> words{
#define WINDOW(name, number) {#name, number},
#include "game/core/windows/window_ids.inc"
#undef WINDOW
    };
    return words;
}

}  // namespace voyage
