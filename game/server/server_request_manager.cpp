/*
 * Makes an id on the first call, keeps it in the preferences and reads it from there afterwards.
 */
#include "game/server/server_request_manager.h"

#include "engine/data/bytes.h"
#include "engine/data/preferences.h"

namespace voyage {
namespace {
// With another key, existing installations would no longer find their id and would get a new one.
constexpr const char* KEY = "TolvaneUserID";
}

std::string ServerRequestManager::GetSafeDeviceID() {
    Preferences& preferences = Preferences::Get();
    if (!preferences.Has(KEY)) {
        std::string guid = NewGuid();
        // "1a-2b" is stored as "TVK1a2b".
        std::erase(guid, '-');
        preferences.Set(KEY, "TVK" + guid);
    }
    return preferences.GetText(KEY);
}

}  // namespace voyage
