/*
 * Small helpers that build event parameters and read the player state behind them. The counters
 * live in the user attributes of the saved game; raising one changes that data first and then asks
 * for a save. The world and login checks answer false while their manager does not exist.
 */
#include "game/analytics/reporting.h"

#include "engine/data/bytes.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/login_manager.h"

namespace voyage {

bool Reporting::IsInDesignerWorld() {
    return LevelManager::Exists() && LevelManager::Instance()->SelectedWorld() >= LevelData::STARTING_DESIGNER_INDEX;
}

bool Reporting::IsLoggedIn() {
    return LoginManager::Exists() && LoginManager::Instance()->IsUserLoggedIn();
}

int Reporting::Counter(std::string_view name) {
    return SavedGame().m_UserAttributesData.GetValue(name);
}

int Reporting::Count(std::string_view name) {
    const auto data = GameDataManager::Instance();
    data->m_GameInfos.m_UserAttributesData.IncrementValue(name, 1);
    data->PromiseSaveGame();
    return Counter(name);
}

void Reporting::Add(Json& parameters, const Json& more) {
    for (const JsonMember& member : more.Members())
        parameters.Set(member.m_Name, member.m_Value);
}

void Reporting::AddIfAny(Json& parameters, std::string_view name, const std::string& text) {
    if (!text.empty())
        parameters.Set(name, text);
}

// The status goes out as the number 1 or 0, not as a boolean.
Json Reporting::LowBalance() {
    return Json::Object(
        {{"Low_Balance", Player().CurrentLowBalanceStatus() ? 1 : 0},
         {"Low_Balance_Threshold", LeanplumManager::Instance()->GetCalculatedBalanceThreasholdValue()}});
}

Json Reporting::Named(const std::string& name) {
    return Json::Object({{"name", name}});
}

// Equal receipts give equal digests, and the hash cannot be turned back. The prefix tells the
// reader which algorithm made the hex digits.
std::string Reporting::DigestOf(std::string_view receipt) {
    return "sha256:" + ToHex(Sha256(receipt));
}

}  // namespace voyage
