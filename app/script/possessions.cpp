/*
 * Compares what the player holds in the running game with what the server has stored, and both
 * with what was remembered at the last look. Between looks, each frame adds what a look could not
 * find out afterwards: whether somebody signed in and how many free games were used. A look first
 * compares the saves and then replays the coin ledger, both writing into one list of findings. A
 * memory is replaced only while that list is empty, so after a finding the next look still
 * compares with the last good state.
 */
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
// The parts are searched for anywhere in a place. "/Sticker_" has no closing slash because it is
// the beginning of many names.
constexpr const char* ONLY_GROWING[] = {"/CompletionStar/",     "/TimeStar/",     "/ScoreStar/",
                                        "/BestScore/",          "/Sticker_",      "/WorldRewardCollected/",
                                        "/AirportRewardIndex/", "/UnlockedData/", "/TutorialData/",
                                        "/Achievements/",       "/TokenPromo/",   "/TokenStarterPackBought/"};

using Values = std::map<std::string, Json>;

// The slashes around a part make it match a whole name: "/Coins/" is not found in "/CoinsSpent/".
bool IsOneOf(const std::string& place, std::span<const char* const> parts) {
    return std::ranges::any_of(parts, [&](const char* part) { return place.find(part) != place.npos; });
}

// Builds the place on the way down and ends it with a slash even at a value, so {"PlayerData":
// {"Coins": 5}} gives "/PlayerData/Coins/" with 5. What is not an object is kept as one value.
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
    // The earlier value decides how to compare. For a text the length counts, so a list that lost
    // a name is less, while a reordered one is not.
    return before.IsText() ? now.AsText().size() < before.AsText().size() : now.AsLong() < before.AsLong();
}

std::string WriteChange(const std::string& place, const Json& before, const Json& now) {
    return place + ": " + before.Write() + " -> " + now.Write();
}

std::string Write(const CoinsChangeInfo& change) {
    return change.m_DateText + " " + change.m_HourText + " " + change.m_Origin + " = " +
           std::to_string(change.m_CoinBalance);
}

// Needs an origin that ends in ": " and a number: "START LEVEL 7: -20" gives -20. The last ": "
// counts, so the text before it may contain others.
int AmountOf(const CoinsChangeInfo& change) {
    return std::atoi(change.m_Origin.c_str() + change.m_Origin.rfind(": ") + 2);
}

}  // namespace

void Possessions::Forget() {
    m_Saved.clear();
    ForgetPurse();
}

void Possessions::WatchFrame() {
    if (!LoginManager::Exists())
        return;
    // In another file of the server he is somebody else, until he comes back to this one.
    const bool isHis = LoginManager::Instance()->IsLoggedIn() && LoginManager::Instance()->GetUserID() == m_Purse.m_User;
    // Stays true once set, until CheckPurse puts a new purse in place.
    m_Purse.m_HasSignedIn |= !isHis;
    if (!isHis)
        return m_FreeGames.reset();
    const int now = Player().FreeGames();
    // Only a fall by exactly one is a used game: 3 to 2 counts, 3 to 5 does not. The first frame
    // after a reset has no earlier number and counts nothing.
    m_Purse.m_FreeGamesUsed += std::exchange(m_FreeGames, now) == now + 1;
}

Untruths Possessions::FindUntruths() {
    Untruths found;
    const auto data = GameDataManager::Instance();
    // While something still waits to be saved, the game and the server may rightly differ, so no
    // judgement is made and nothing is remembered.
    if (!LoginManager::Instance()->IsLoggedIn() || !data->IsDocumentLoaded() || data->SaveWhatWaits())
        return found;
    const std::string user = LoginManager::Instance()->GetUserID();
    CompareWithServer(user, found);
    CheckPurse(user, found);
    return found;
}

void Possessions::CompareWithServer(const std::string& user, Untruths& found) {
    Json document;
    // Only copies the document inside Use; the comparing is done afterwards. A player without a
    // save gets the data of an empty one.
    m_Stage.Server().Use(
        [&](ServerState& state) { document = state.m_Saves.Find(user).value_or(Saves::Save{}).m_Data; });
    Values saved = PossessionsIn(document);
    Values held = PossessionsIn(SavedGame().Serialize());
    for (const auto& [place, value] : held) {
        if (saved[place] != value)
            found["the server has what the player has"] += WriteChange(place, saved[place], value) + "; ";
        if (IsOneOf(place, STOCK) && value.AsLong() < 0)
            found["nothing is taken from an empty stock"] += place + ": " + value.Write() + "; ";
    }
    // At a player's first look nothing is remembered yet, so this loop finds nothing.
    for (const auto& [place, before] : m_Saved[user])
        if (IsOneOf(place, ONLY_GROWING) && IsLess(saved[place], before))
            found["stars, souvenirs and lessons only grow"] += WriteChange(place, before, saved[place]) + "; ";
    if (found.empty())
        m_Saved[user] = std::move(saved);
}

// Starts from the remembered coins, applies the ledger entries made since, and compares the result
// with the coins now. It also compares the games paid with the games begun.
void Possessions::CheckPurse(const std::string& user, Untruths& found) {
    const auto& changes = Player().CoinsInfos();
    // The free games used and the sign-in flag are left at their defaults, so storing this purse
    // below starts both afresh.
    const Purse now{.m_User = user,
                    .m_Coins = Player().Coins(),
                    .m_Starts = SavedGame().m_UserAttributesData.GetValue("LevelStartTotal"),
                    .m_LastChange = changes.empty() ? "" : Write(changes.back())};
    // The remembered entry is found again by its written form. If it is no longer in the ledger,
    // or there was none, nothing can be replayed and the checks are skipped.
    const auto last = std::ranges::find(changes, m_Purse.m_LastChange, Write);
    if (m_Purse.m_User == user && !m_Purse.m_HasSignedIn && last != changes.end()) {
        int coins = m_Purse.m_Coins, paid = m_Purse.m_FreeGamesUsed;
        std::string reasons;
        // With 100 coins and one new entry of -20, 80 are expected: 80 or more pass, 79 is a
        // finding.
        for (const CoinsChangeInfo& change : std::span(last + 1, changes.end())) {
            coins += change.m_Origin.starts_with("STORE PURCHASE") ? 0 : AmountOf(change);  // has another entry
            paid += change.m_Origin.starts_with("START LEVEL");
            reasons += "; " + Write(change);
        }
        // LevelStartTotal must have risen by the free games used plus the "START LEVEL" entries:
        // one of each needs a rise of 2.
        const int begun = now.m_Starts - m_Purse.m_Starts;
        if (coins > now.m_Coins)  // presents have no entry
            found["no coin goes but as the ledger says"] =
                std::to_string(m_Purse.m_Coins) + " -> " + std::to_string(now.m_Coins) + reasons;
        if (paid != begun)
            found["a game is paid once and begins once"] =
                std::to_string(paid) + " paid, " + std::to_string(begun) + " begun" + reasons;
    }
    if (found.empty())
        m_Purse = now;
}

}  // namespace voyage
