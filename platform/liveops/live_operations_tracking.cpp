/*
 * Records what the game reports about the player and passes it on to listeners. Track, AdvanceTo
 * and SetUserAttributes first append to the event files and then raise their events; PauseState
 * only appends. The attributes are also written to a file of their own, from which
 * StoredAttributes fills m_UserAttributes when the service is constructed.
 */
#include "engine/base/log.h"
#include "engine/data/files.h"
#include "platform/analytics/event_files.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

std::filesystem::path AttributesFile() {
    return EventFiles::Folder() / "user_attributes.json";
}

void StoreAttributes(const Json& attributes) {
    try {
        Files::Write(AttributesFile(), attributes.WriteForPeople(), Files::Readers::OWNER);
    } catch (const std::exception& error) {
        Log::Warning(std::string("the user's attributes are not kept: ") + error.what());
    }
}

}  // namespace

void LiveOperations::Track(const std::string& event, double value, const Json& parameters) {
    EventFiles::Append(Sink::LIVE_OPERATIONS, event, parameters, value);
    m_Tracked.Raise(event, value, parameters);
}

void LiveOperations::AdvanceTo(const std::string& state, const Json& parameters) {
    EventFiles::Append(Sink::LIVE_OPERATIONS, "State: " + state, parameters);
    m_StateEntered.Raise(state, parameters);
}

void LiveOperations::PauseState(bool isPaused) {
    EventFiles::Append(Sink::LIVE_OPERATIONS, isPaused ? "State Paused" : "State Resumed");
}

// A file that is absent, unreadable or no object gives an empty object, so that Set and Members
// have one to work on.
Json LiveOperations::StoredAttributes() {
    const auto stored = Json::Parse(Files::TryRead(AttributesFile()).value_or(""));
    return stored && stored->IsObject() ? *stored : Json::Object();
}

// Sets all attributes before it raises the first event, so a listener sees the complete new state.
// With level 3 and coins 4 before, a call with level 3 and coins 5 raises one event, for coins; a
// call that changes nothing is only recorded.
void LiveOperations::SetUserAttributes(const Json& attributes) {
    EventFiles::Append(Sink::LIVE_OPERATIONS, "User Attributes", attributes);
    const Json before = m_UserAttributes;
    for (const JsonMember& attribute : attributes.Members())
        m_UserAttributes.Set(attribute.m_Name, attribute.m_Value);
    if (m_UserAttributes == before)
        return;
    StoreAttributes(m_UserAttributes);
    for (const auto& [name, value] : attributes.Members())
        if (value != before[name])
            m_UserAttributeChanged.Raise(name, before[name], value);
}

}  // namespace voyage
