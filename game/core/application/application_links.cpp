/*
 * Brings a link from outside to the place in the game that it names. After a login check and a
 * short wait, the link is taken from the device into `m_CustomURL`, and a turn in the popup queue
 * is asked for. When that turn comes, `ConsumeDeepLink` reads the link from there and opens a
 * popup, or goes to a city. It stays in `m_CustomURL` until it has been dealt with or another one
 * replaces it.
 */
#include <charconv>

#include "engine/scene/time.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/log_flow_manager.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/journal/travel_journal_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/selector/world_selector_window.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/settings/option_popup.h"
#include "game/social/login_manager.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr float LINK_DELAY = 1;

// An empty `part` is found in every text, so callers have to rule it out.
bool Has(const std::string& text, const std::string& part) {
    return text.find(part) != text.npos;
}

/// "new%20york" becomes "new york".
std::string PercentDecoded(std::string text) {
    // Two characters must follow the sign, and both must be hex digits, or the text stays as it
    // is. The search goes on behind the decoded character, so "%2541" becomes "%41" and is not
    // decoded twice.
    for (auto at = text.find('%'); at != text.npos && at + 2 < text.size(); at = text.find('%', at + 1))
        if (unsigned char byte = 0; std::from_chars(&text[at + 1], &text[at + 3], byte, 16).ptr == &text[at + 3])
            text.replace(at, 3, 1, static_cast<char>(byte));
    return text;
}

}  // namespace

void ApplicationManager::SetCustomURL(const std::string& url) {
    if (!url.empty())
        m_CustomURL = url;
}

std::string ApplicationManager::ParseCustomURL(const std::string& oStartingURL, bool ab_ArgsOnly) const {
    const std::string scheme = StringExtension::ToLower(ApplicationSettings::GetCustomURL());
    if (!oStartingURL.starts_with(scheme))
        return {};
    return ab_ArgsOnly ? oStartingURL.substr(scheme.size()) : oStartingURL;
}

std::string ApplicationManager::GetStartingCustomURL(bool ab_ArgsOnly) const {
    return ParseCustomURL(Device::Get().TakeLaunchingURL(), ab_ArgsOnly);
}

void ApplicationManager::CheckLinkWhenLoggedIn() {
    if (LoginManager::Exists() && LoginManager::Instance()->IsLoggedIn())
        StartRoutine(CheckLinkSoon());
}

/// In real time: a pause must not hold it back until the player goes on.
Routine ApplicationManager::CheckLinkSoon() {
    for (float left = LINK_DELAY; left > 0; left -= Time::UnscaledDelta())
        co_await NextFrame();
    CheckConsumeDeepLink();
}

void ApplicationManager::CheckConsumeDeepLink() {
    // Leaving before the device is asked keeps the link there for a later check.
    if (GameBoardManager::Exists() && GameBoardManager::Instance()->IsInFTUELevel())
        return;
    SetCustomURL(GetStartingCustomURL(true));
    // This also queues a link left over from an earlier check, even if no new one has come.
    if (!m_CustomURL.empty())
        PopupQueue::Instance()->Add(PopupQueue::Turn::Link, {this, &ApplicationManager::ConsumeDeepLink});
}

/// One that leads nowhere now waits for the next check.
void ApplicationManager::ConsumeDeepLink() {
    // Decoding goes first so that encoded capitals become small as well: "%4Eew" turns into "New"
    // and then "new".
    const std::string link = StringExtension::ToLower(PercentDecoded(m_CustomURL));
    LogFlowManager::Instance()->AddHistory("ConsumeDeepLink : " + link);
    const auto quests = QuestManager::Instance();
    // The order counts: "play" and "quest" may stand anywhere in the link and go before the names
    // of cities, while the other words must be the whole link.
    if (Has(link, "play")) {
        // the game is open
    } else if (link == "store") {
        ShopPopup::LoadPopup({});
    } else if (link == "offerpack") {
        LeanplumManager::Instance()->CheckOfferPack({}, {});
    } else if (link == "inbox") {
        OptionPopup::LoadPopup(OptionPopup::TabEnum::Inbox);
    } else if (link == "passport") {
        TravelJournalPopup::LoadPopup({}, {});
    } else if (Has(link, "quest")) {
        if (LoginManager::Instance()->IsLoggedIn() && quests->QuestModeEnabled() && quests->IsUnlocked())
            TravelJournalPopup::Open(TravelJournalPopup::Tabs::Quests, {});
    } else if (!GoToCity(link)) {
        return;
    }
    m_CustomURL.clear();
}

bool ApplicationManager::GoToCity(const std::string& link) {
    // Without the selector's window nothing can be shown, and false makes the caller keep the
    // link.
    auto* selector = WindowManager::Instance()->GetWindow<WorldSelectorWindow>();
    if (!selector)
        return false;
    // The first world whose name occurs in the link wins. One without a name is passed over, as it
    // would match every link.
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        if (const std::string name = StringExtension::ToLower(world.GetName(false)); !name.empty() && Has(link, name)) {
            // The selector counts from 0 and `m_Index` from 1, so world 3 is at 2.
            selector->GoToIndex(world.m_Index - 1);
            return true;
        }
    return false;
}

}  // namespace voyage
