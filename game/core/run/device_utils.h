#pragma once

#include <string>

namespace voyage {

/// What tells this device from others.
namespace DeviceUtils {
/// An id of its own that the game keeps with its data; made when it is first asked for.
std::string IDFV();
}  // namespace DeviceUtils

}  // namespace voyage
