/*
 * Builds a "mailto:" link and the signature that can go into its body. The signature comes out
 * percent-encoded, and the link's encoder leaves such codes alone, so the two fit together without
 * encoding anything twice.
 */
#include "game/settings/support_mail.h"

#include <cctype>

#include "engine/data/http_client.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/device_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

// Encodes byte by byte, but a "%" with two hex digits behind it passes unchanged. "100%%0A"
// becomes "100%25%0A": the first "%" has no digits behind it, the second has.
std::string EscapeOnce(std::string_view text) {
    const auto isHex = [&](std::size_t at) {
        // The bounds check covers a "%" at the very end. The cast is needed because isxdigit is
        // undefined for negative values, which bytes beyond ASCII can be.
        return at < text.size() && std::isxdigit(static_cast<unsigned char>(text[at]));
    };
    std::string escaped;
    for (std::size_t at = 0; at < text.size(); ++at)
        escaped += text[at] == '%' && isHex(at + 1) && isHex(at + 2) ? "%" : EscapeUrl(text.substr(at, 1));
    return escaped;
}

}  // namespace

std::string SupportMail::GetLink(std::string_view subject, std::string_view body) {
    const std::string address = StringExtension::Replace(EscapeUrl(ApplicationSettings::GetSupportEmail()), "%40", "@");
    return "mailto:" + address + "?subject=" + EscapeOnce(subject) + "&body=" + EscapeOnce(body);
}

std::string SupportMail::GetSignature() {
    const FacebookUser* user = FacebookManager::Instance()->GetMyUser();
    const std::pair<const char*, std::string> lines[] = {
        {"Username", user ? user->m_FirstName + " " + user->m_LastName : "Guest"},
        {"PID", LoginManager::Instance()->GetUserID()},
        {"Device ID", DeviceUtils::IDFV()},
        {"Display Name", Device::Name()},
        {"App Version", ApplicationSettings::GetVersion() + "." + ApplicationSettings::BundleBuildNumber},
        {"Device Type", "Desktop"},
        {"Device OS", Device::OperatingSystem()},
        {"Level", std::to_string(LevelManager::Instance()->CurrentProgressionCount())},
        {"Coins", std::to_string(Player().Coins())},
        {"IDFV", DeviceUtils::IDFV()},
        {"IDFA", DeviceUtils::IDFV()}};
    // Six encoded line breaks leave room above the details. Values are encoded in full here, so a
    // "%0A" within a name becomes "%250A" and stays text even after GetLink.
    std::string signature = "%0A%0A%0A%0A%0A%0A";
    for (const auto& [name, value] : lines)
        signature += EscapeUrl(name) + "=" + EscapeUrl(value) + "%0A";
    return signature;
}

}  // namespace voyage
