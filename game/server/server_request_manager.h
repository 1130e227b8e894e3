#pragma once

#include <string>

namespace voyage {

namespace ServerRequestManager {
/// The id of this installation, made when it is first asked for.
std::string GetSafeDeviceID();
}  // namespace ServerRequestManager

}  // namespace voyage
