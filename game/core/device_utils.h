#pragma once

#include <string>

namespace voyage {

/// What tells this device from others.
namespace DeviceUtils {
/// An id of its own that the game keeps with its data; made when it is first asked for.
std::string IDFV();
/// The language that the desktop speaks, as two small letters; empty when it does not say.
std::string GetSystemLanguage();
}  // namespace DeviceUtils

}  // namespace voyage
