/*
 * Expands the list of windows twice: into a switch that is there only to be compiled, and into the
 * table that pairs each window's name with its `WindowID`.
 */
#include "game/core/windows/window_id.h"

#include "engine/scene/members.h"

namespace voyage {
namespace {

/// Two with the same number don't compile.
[[maybe_unused]] constexpr bool HasItsOwnNumber(WindowID id) {
    switch (id) {
#define WINDOW(name, number) case WindowID::name:
#include "game/core/windows/window_ids.inc"
#undef WINDOW
        return true;
    }
    return false;
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const WindowID*) {
    // Built once, on the first call, so the reference that is returned stays valid afterwards.
    static const std::vector<EnumerationWord> words{
#define WINDOW(name, number) {#name, WindowID::name},
#include "game/core/windows/window_ids.inc"
#undef WINDOW
    };
    return words;
}

}  // namespace voyage
