/*
 * Starts the attribution service with the settings listed in Describe, and later collects its
 * record of the installation. The record is asked for at the start and each time the game regains
 * focus. If it tells of a click, its link goes to the ApplicationManager.
 */
#include "game/analytics/kochava_configuration.h"

#include "engine/data/json.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/storage/plugin_platform_data.h"
#include "platform/analytics/attribution.h"

namespace voyage {

// The pointer is never read; its type alone selects this overload. A new log level needs its word
// here as well as in the enumeration.
const std::vector<EnumerationWord>& WordsOf(const KochavaConfiguration::LogLevel*) {
    using enum KochavaConfiguration::LogLevel;
    static const std::vector<EnumerationWord> words{{"none", none}, {"error", error}, {"warn", warn},
                                                    {"info", info}, {"debug", debug}, {"trace", trace}};
    return words;
}

void KochavaConfiguration::Describe(Members& members) {
    members.Field("kochavaPartnerName", kochavaPartnerName);
    members.Field("appAdLimitTracking", appAdLimitTracking);
    members.Field("logLevel", logLevel);
    members.Field("requestAttributionCallback", requestAttributionCallback);
    members.Field("intelligentConsentManagement", intelligentConsentManagement);
}

void KochavaConfiguration::Created() {
    Singleton::Created();
    // A second instance that is about to be destroyed must not start the service again.
    if (!destroyingDuplicate)
        Attribution::Start({EnumUtils::GetName(logLevel), PluginPlatformData::Instance().GetData("Kochava", "AppID"),
                            appAdLimitTracking, intelligentConsentManagement, kochavaPartnerName});
}

void KochavaConfiguration::ApplicationFocused(bool isFocused) {
    if (isFocused)
        AskForRecord();
}

void KochavaConfiguration::AskForRecord() const {
    // Without a record the listener gets an empty text, finds no click in it and does nothing.
    if (requestAttributionCallback)
        KochavaAttributionListener(Attribution::TakeRecord().value_or(""));
}

void KochavaConfiguration::KochavaAttributionListener(const std::string& i_Attribution) {
    // Text that can't be parsed becomes an empty value, which has no "click" either, so it ends
    // like an installation without an advertisement.
    const Json record = Json::Parse(i_Attribution).value_or(Json());
    if (!record.Has("click"))
        return;
    const auto application = ApplicationManager::Instance();
    // The link is stored in lower case, so whatever compares it later must do so in lower case
    // too.
    application->SetCustomURL(StringExtension::ToLower(application->ParseCustomURL(record["deeplink"].AsText(), true)));
}

}  // namespace voyage
