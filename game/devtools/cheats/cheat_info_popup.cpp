/*
 * Fills a single text with friend counts, version, device and login data when the popup starts;
 * the values are read once and do not follow later changes.
 */
#include "game/devtools/cheats/cheat_info_popup.h"

#include "engine/ui/text.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/device_utils.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {

void CheatInfoPopup::Describe(Members& members) {
    // The base class describes its own members first; without this call they would be missing
    // here.
    Window::Describe(members);
    members.Field("m_Info", m_Info);
}

void CheatInfoPopup::Started() {
    const auto network = FacebookManager::Instance();
    const std::size_t friends = network->GetFriendList().size(), invitable = network->GetInvitableFriendList().size();
    // Values are matched to the placeholders by position, so a new line needs its value at the
    // same index. With 3 friends and 4 invitable ones, {2} shows 7.
    m_Info->SetText(StringExtension::Format(
        "Facebook Friends : {0}\nInvitable Facebook Friends : {1}\nTotal Facebook Friends : {2}\nServer Friends : {3}\n"
        "v.{4}.{5}\nIDFV: {6}\nLoginState: {7}\nLeanplum ID: {8}",
        {std::to_string(friends), std::to_string(invitable), std::to_string(friends + invitable),
         std::to_string(network->GetServerFriendList().size()), ApplicationSettings::GetVersion(),
         ApplicationSettings::GetSVNVersion(), DeviceUtils::IDFV(),
         EnumUtils::GetName(LoginManager::Instance()->m_LoginState), LiveOperations::Get().UserId()}));
}

}  // namespace voyage
