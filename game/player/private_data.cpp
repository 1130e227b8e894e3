/*
 * Stores the event data and the ids of paid events as Json, and reads them back into an emptied
 * object.
 */
#include "game/player/private_data.h"

#include "game/player/saved_section.h"

namespace voyage {
namespace {
constexpr const char* TokenEventData = "TokenEventData";
constexpr const char* TokenPaidEvents = "TokenPaidEvents";
}  // namespace

void PrivateData::Reset() {
    m_EventData.Reset();
    m_PaidEvents.clear();
}

Json PrivateData::Serialize() const {
    Json json = Json::Object({{TokenEventData, m_EventData.Serialize()}});
    // An empty set leaves out its key, and reading without the key gives an empty set again.
    if (!m_PaidEvents.empty())
        json.Set(TokenPaidEvents, Json::List({m_PaidEvents.begin(), m_PaidEvents.end()}));
    return json;
}

void PrivateData::DeserializeV1(const std::string& i_Json) {
    DeserializeV2(i_Json);
}

void PrivateData::DeserializeV2(const Json& i_Json) {
    // What the section doesn't hold must not survive from an earlier load, since the ids are
    // inserted into the set one by one.
    Reset();
    const SavedSection section(i_Json);
    if (const Json* events = section.Find(TokenEventData))
        m_EventData.DeserializeV2(*events);
    if (const Json* paid = section.Find(TokenPaidEvents))
        for (const Json& id : paid->Items())
            m_PaidEvents.insert(id.AsText());
}

}  // namespace voyage
