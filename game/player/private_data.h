#pragma once

#include <set>
#include <string>

#include "game/server/event_data.h"

namespace voyage {

/// What the save document keeps of events: of old ones between friends, and of the game server's.
class PrivateData {
public:
    void Reset();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json);
    void DeserializeV2(const Json& i_Json);

    EventData m_EventData;
    /// Ids of the server's events that are paid in this game, until the server has consumed them.
    std::set<std::string> m_PaidEvents;
};

}  // namespace voyage
