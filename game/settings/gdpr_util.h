#pragma once

#include <string>
#include <string_view>

#include "engine/base/per_run.h"
#include "engine/data/json.h"

namespace voyage {

enum class GDPRPortabilityStatus { Initiated, Opened, InProgress, Completed, Closed, None };

/// Whether the player must agree to the processing of his data before the game starts, and where the services are that
/// look after it.
namespace GDPRUtil {
/// The switch of the whole module: off, unless a setting or the command line turns it on.
extern PerRun<bool> GDPRSystemActive;
/// The module is on, and this device stands where the law asks for it.
bool GDPREnabled();

/// Of content/settings/privacy.json.
Json Setting(std::string_view name);
/// The identity service, without "/" at its end, and the privacy service, with one. The game server is both, unless
/// the settings name others.
std::string GetIdentityAPI();
std::string GetBasePublicAPI();
/// The latter as it may be saved: without the port of the own server.
std::string GetLastingAddress();

/// By name or number, whatever its case and blanks.
GDPRPortabilityStatus StatusToEnum(std::string text);
}  // namespace GDPRUtil

}  // namespace voyage
