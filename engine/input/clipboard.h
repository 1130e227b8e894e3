#pragma once

#include <string>

namespace voyage {

/// What the player has copied here or in another program.
namespace Clipboard {
std::string Read();
/// False when no other program can read it.
bool Write(const std::string& text);
}  // namespace Clipboard

}  // namespace voyage
