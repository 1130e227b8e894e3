/*
 * Gives the device an id by storing a new GUID under "DeviceID" once and reading it back ever
 * after.
 */
#include "game/core/run/device_utils.h"

#include "engine/data/bytes.h"
#include "engine/data/preferences.h"

namespace voyage {

std::string DeviceUtils::IDFV() {
    Preferences& preferences = Preferences::Get();
    if (!preferences.Has("DeviceID"))
        preferences.Set("DeviceID", NewGuid());
    return preferences.GetText("DeviceID");
}

}  // namespace voyage
