/*
 * Takes the device id from the stored preferences and the language from the environment of the
 * process.
 */
#include "game/core/device_utils.h"

#include <cstdlib>

#include "engine/data/bytes.h"
#include "engine/data/preferences.h"

namespace voyage {

std::string DeviceUtils::IDFV() {
    Preferences& preferences = Preferences::Get();
    if (!preferences.Has("DeviceID"))
        preferences.Set("DeviceID", NewGuid());
    return preferences.GetText("DeviceID");
}

std::string DeviceUtils::GetSystemLanguage() {
    // An empty variable counts as unset, and the next one is tried; de_DE.UTF-8 gives de.
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* locale = std::getenv(variable); locale && *locale)
            return std::string(locale).substr(0, 2);
    return {};
}

}  // namespace voyage
