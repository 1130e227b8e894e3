/*
 * Writes the service's start into the event file of its sink, and hands out the installation's
 * record by reading its file and then deleting it.
 */
#include "platform/analytics/attribution.h"

#include "engine/data/files.h"
#include "engine/engine.h"
#include "platform/analytics/event_files.h"

namespace voyage {

void Attribution::Start(const Settings& settings) {
    EventFiles::Append(Sink::ATTRIBUTION, "Start",
                       Json::Object({{"log_level", settings.m_LogLevel},
                                     {"has_app_id", !settings.m_AppID.empty()},
                                     {"limit_ad_tracking", settings.m_LimitAdTracking},
                                     {"consent_management", settings.m_IntelligentConsentManagement},
                                     {"partner_name", settings.m_PartnerName}}));
}

std::optional<std::string> Attribution::TakeRecord() {
    const auto path = Engine::Get().GetOptions().m_Data / RECORD_FILE;
    auto record = Files::TryRead(path);
    std::error_code error;
    // A record whose file can't be removed is held back, as the next call would find it and hand
    // it out again.
    return record && std::filesystem::remove(path, error) ? record : std::nullopt;
}

}  // namespace voyage
