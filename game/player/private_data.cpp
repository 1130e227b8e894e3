#include "game/player/private_data.h"

#include "game/player/saved_section.h"

namespace voyage {
namespace {
constexpr const char* TokenEventData = "TokenEventData";
}

void PrivateData::Reset() {
    m_EventData.Reset();
}

Json PrivateData::Serialize() const {
    return Json::Object({{TokenEventData, m_EventData.Serialize()}});
}

void PrivateData::DeserializeV1(const std::string& i_Json) {
    DeserializeV2(i_Json);
}

void PrivateData::DeserializeV2(const Json& i_Json) {
    Reset();
    const SavedSection section(i_Json);
    if (const Json* events = section.Find(TokenEventData))
        m_EventData.DeserializeV2(*events);
}

}  // namespace voyage
