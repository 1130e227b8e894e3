#pragma once

#include <vector>

namespace voyage {

struct EnumerationWord;

/// The windows and popups of the game, each named like its layout.
enum class WindowID {
#define WINDOW(name, number) name = number,
#include "game/core/windows/window_ids.inc"
#undef WINDOW
};
const std::vector<EnumerationWord>& WordsOf(const WindowID*);

}  // namespace voyage
