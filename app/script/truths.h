#pragma once

#include <map>
#include <string>

namespace voyage {

class LevelNode;

/// What isn't true, each with what was found instead.
using Untruths = std::map<std::string, std::string>;

/// Whether no window is on its way, and the player might do something.
bool IsAtRest();
/// An open level shows its stars, or at a landmark how hard it is.
bool LooksOpen(const LevelNode& node);
/// Looks at the screen for what must always be true there, whatever the player has done. It takes a while until all of
/// it is: wait, and ask again.
Untruths FindUntruthsOnScreen();

}  // namespace voyage
