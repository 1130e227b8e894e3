#pragma once

#include <string>

namespace voyage {

/// 48 random bytes that belong to this user of this machine. They are made once and kept with the user's data, outside
/// any build folder, so that what was encrypted with them stays readable. A packed game brings its own instead.
std::string MachineSecret();

}  // namespace voyage
