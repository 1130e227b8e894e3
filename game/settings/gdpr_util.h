#pragma once

#include "engine/base/per_run.h"

namespace voyage {

/// Whether the player must agree to the processing of his data before the game starts.
namespace GDPRUtil {
/// The switch of the whole module: off.
extern PerRun<bool> GDPRSystemActive;
/// The module is on, and this device stands where the law asks for it.
bool GDPREnabled();
}  // namespace GDPRUtil

}  // namespace voyage
