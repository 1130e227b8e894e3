#include "app/script/possessions.h"

#include <algorithm>
#include <cstdlib>
#include <span>
#include <utility>

#include "app/script/stage.h"
#include "game/player/game_data_manager.h"
#include "game/social/login_manager.h"
#include "localserver/local_server.h"
#include "localserver/server_state.h"

namespace voyage {
namespace {

/// What a player would miss, by parts of its place in the saved game.
constexpr const char* STOCK[] = {"/Coins/", "/FreeGames/", "/FreeSpins/", "/PowerUpData/", "/BoosterData/"};
constexpr const char* ONLY_GROWING[] = {"CompletionStar", "TimeStar",        "ScoreStar",   "BestScore",
                                        "Sticker_",       "RewardCollected", "RewardIndex", "UnlockedData/",
                                        "TutorialData/",  "Achievements/",   "TokenPromo",  "StarterPackBought"};

using Values = std::map<std::string, Json>;

bool IsOneOf(const std::string& place, std::span<const char* const> parts) {
    return std::ranges::any_of(parts, [&](const char* part) { return place.find(part) != place.npos; });
}

void Collect(const Json& json, const std::string& place, Values& values) {
    for (const JsonMember& member : json.Members())
        Collect(member.m_Value, place + member.m_Name + "/", values);
    if (!json.IsObject() && (IsOneOf(place, STOCK) || IsOneOf(place, ONLY_GROWING)))
        values[place] = json;
}

Values PossessionsIn(const Json& document) {
    Values values;
    Collect(document, "/", values);
    return values;
}

/// Lists of names are texts.
bool IsLess(const Json& now, const Json& before) {
    return before.IsText() ? now.AsText().size() < before.AsText().size() : now.AsLong() < before.AsLong();
}

std::string WriteChange(const std::string& place, const Json& before, const Json& now) {
    return place + ": " + before.Write() + " -> " + now.Write();
}

std::string Write(const CoinsChangeInfo& change) {
    return change.m_DateText + " " + change.m_HourText + " " + change.m_Origin + " = " +
           std::to_string(change.m_CoinBalance);
}

int AmountOf(const CoinsChangeInfo& change) {
    return std::atoi(change.m_Origin.c_str() + change.m_Origin.rfind(": ") + 2);
}

}  // namespace

void Possessions::Forget() {
    m_Saved.clear();
    ForgetPurse();
}

void Possessions::CountFreeGames() {
    if (!GameDataManager::Exists())
        return;
    const int last = std::exchange(m_Purse.m_FreeGames, Player().FreeGames());
    m_Purse.m_FreeGamesUsed += m_Purse.m_FreeGames == last - 1;
}

Untruths Possessions::FindUntruths() {
    Untruths found;
    const auto data = GameDataManager::Instance();
    if (!LoginManager::Instance()->IsLoggedIn() || !data->IsDocumentLoaded() || data->SaveWhatWaits())
        return found;
    const std::string user = LoginManager::Instance()->GetUserID();
    CompareWithServer(user, found);
    CheckPurse(user, found);
    return found;
}

void Possessions::CompareWithServer(const std::string& user, Untruths& found) {
    Json document;
    m_Stage.Server().Use(
        [&](ServerState& state) { document = state.m_Saves.Find(user).value_or(Saves::Save{}).m_Data; });
    Values saved = PossessionsIn(document);
    Values held = PossessionsIn(SavedGame().Serialize());
    for (const auto& [place, value] : held)
        if (saved[place] != value)
            found["the server has what the player has"] += WriteChange(place, saved[place], value) + "; ";
    for (const auto& [place, before] : m_Saved[user])
        if (IsOneOf(place, ONLY_GROWING) && IsLess(saved[place], before))
            found["stars, souvenirs and lessons only grow"] += WriteChange(place, before, saved[place]) + "; ";
    m_Saved[user] = std::move(saved);
}

void Possessions::CheckPurse(const std::string& user, Untruths& found) {
    const auto& changes = Player().CoinsInfos();
    const auto first = std::ranges::find(changes, m_Purse.m_LastChange, Write);
    const Purse now{user,
                    Player().Coins(),
                    SavedGame().m_UserAttributesData.GetValue("LevelStartTotal"),
                    Player().FreeGames(),
                    0,
                    changes.empty() ? "" : Write(changes.back())};
    const Purse before = std::exchange(m_Purse, now);
    if (before.m_User != user || first == changes.end())
        return;
    int coins = before.m_Coins, paid = before.m_FreeGamesUsed;
    std::string reasons;
    for (const CoinsChangeInfo& change : std::span(first + 1, changes.end())) {
        coins += AmountOf(change);
        paid += change.m_Origin.starts_with("START LEVEL");
        reasons += "; " + Write(change);
    }
    if (coins != now.m_Coins)
        found["coins come and go as the ledger says"] =
            std::to_string(before.m_Coins) + " -> " + std::to_string(now.m_Coins) + reasons;
    if (paid != now.m_Starts - before.m_Starts)
        found["a game is paid once and begins once"] =
            std::to_string(paid) + " paid, " + std::to_string(now.m_Starts - before.m_Starts) + " begun" + reasons;
}

}  // namespace voyage
