#pragma once

#include <optional>
#include <string>

namespace voyage {

/// The service that knows which advertisement or link brought the player. Here that knowledge is a file which somebody
/// puts into the data folder; what the game tells the service goes to `Sink::ATTRIBUTION`.
namespace Attribution {

constexpr const char* RECORD_FILE = "attribution.json";

struct Settings {
    std::string m_LogLevel;
    std::string m_AppID;
    bool m_LimitAdTracking = false;
    bool m_IntelligentConsentManagement = false;
    std::string m_PartnerName;
};

void Start(const Settings& settings);
/// The record of this installation as JSON text. Handed out once, so that its link is followed once.
std::optional<std::string> TakeRecord();

}  // namespace Attribution
}  // namespace voyage
