/*
 * Fetches the service's key at the start, and afterwards writes events to the bridge's sink if
 * they qualify.
 */
#include "game/analytics/flurry.h"

#include <algorithm>

#include "game/storage/plugin_platform_data.h"
#include "platform/analytics/event_files.h"

namespace voyage {

void Flurry::Started() {
    m_AppKey = PluginPlatformData::Instance().GetData("Flurry", "Tablet");  // a desktop is no phone
}

bool Flurry::LogEvent(const std::string& i_Name, const Json& i_Params) const {
    // A single value that isn't text rejects the whole event: a Quantity of 5 fails, "5" passes.
    // No parameters at all pass too.
    if (!IsInitialized() || !std::ranges::all_of(i_Params.Members(), &Json::IsText, &JsonMember::m_Value))
        return false;
    return EventFiles::Append(Sink::BRIDGE, i_Name, i_Params.Count() > 0 ? i_Params : Json());
}

}  // namespace voyage
