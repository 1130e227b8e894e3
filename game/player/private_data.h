#pragma once

#include <string>

#include "game/server/event_data.h"

namespace voyage {

/// What the save document keeps of old events between friends.
class PrivateData {
public:
    void Reset();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json);
    void DeserializeV2(const Json& i_Json);

    EventData m_EventData;
};

}  // namespace voyage
