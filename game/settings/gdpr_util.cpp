/*
 * Answers whether the consent rules apply to this device, and where the identity and privacy
 * services are. Addresses come from the settings file and fall back to the production game server
 * when the file names none. `GetLastingAddress` builds on the public one and makes it fit for
 * saving.
 */
#include "game/settings/gdpr_util.h"

#include <algorithm>
#include <array>
#include <string_view>

#include "engine/content/content.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/string_extension.h"
#include "game/server/game_servers.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr std::array<std::string_view, 67> GDPRCountryCodes{
    "at", "be", "bg", "hr", "cy", "cz", "dk", "ee", "fi", "fr", "de", "gr", "hu", "ie", "it", "lv", "lt",
    "lu", "mt", "nl", "pl", "pt", "ro", "sk", "si", "es", "se", "gb", "ic", "gf", "pf", "gp", "mf", "mq",
    "re", "yt", "nc", "wf", "pm", "bl", "ax", "bq", "fo", "gl", "aw", "sx", "cw", "im", "je", "gg", "ai",
    "ac", "bm", "io", "vg", "ky", "fk", "gi", "ms", "pn", "sh", "gs", "ta", "tc", "is", "li", "no"};

constexpr std::array<std::string_view, 5> STATUS_NAMES{"initiated", "opened", "inprogress", "completed", "closed"};

}  // namespace

PerRun<bool> GDPRUtil::GDPRSystemActive{false};

bool GDPRUtil::GDPREnabled() {
    // The switch is tested first, so the region isn't looked up while the module is off. The table
    // is in lower case, hence `ToLower`: "DE" is found as "de". A region that isn't listed counts
    // as outside.
    return GDPRSystemActive &&
           std::ranges::find(GDPRCountryCodes, StringExtension::ToLower(Device::Region())) != GDPRCountryCodes.end();
}

Json GDPRUtil::Setting(std::string_view name) {
    // A file that is missing or can't be parsed gives way to a default `Json`, from which the name
    // is then looked up. The file is read anew at each call.
    return Json::Parse(Content::Read("settings/privacy.json").value_or("")).value_or(Json())[name];
}

std::string GDPRUtil::GetIdentityAPI() {
    const std::string address = Setting("IdentityService").AsText();
    return address.empty() ? GameServers::Load().m_Production : address;
}

std::string GDPRUtil::GetBasePublicAPI() {
    const std::string address = Setting("PrivacyService").AsText();
    return address.empty() ? GameServers::Load().m_Production + "/" : address;
}

std::string GDPRUtil::GetLastingAddress() {
    const std::string address = GetBasePublicAPI();
    const RunSettings& run = GetRunSettings();
    const bool isOwn = run.m_IsOwnServer && address == run.m_ServerURL + "/";
    // Cuts at the last colon, since the scheme may have one too, and puts back the slash that went
    // with the port: "host:8080/" becomes "host/". The own server's address must therefore carry a
    // port.
    return isOwn ? address.substr(0, address.rfind(':')) + "/" : address;
}

GDPRPortabilityStatus GDPRUtil::StatusToEnum(std::string text) {
    std::erase_if(text, [](unsigned char letter) { return std::isspace(letter); });
    // An unknown word gives 5, the size of the table, which the range check below turns into
    // `None`. "In Progress" loses its blank and gives 2. The table must keep the order of the
    // enum.
    const auto named = std::ranges::find(STATUS_NAMES, StringExtension::ToLower(text)) - STATUS_NAMES.begin();
    // A number wins over the name: "2" means `InProgress` as well, while "-1" and "7" fall outside
    // and give `None`.
    const int number = StringExtension::ToInt(text).value_or(named);
    return number >= 0 && number < std::ssize(STATUS_NAMES) ? static_cast<GDPRPortabilityStatus>(number)
                                                            : GDPRPortabilityStatus::None;
}

}  // namespace voyage
