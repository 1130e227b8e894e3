/*
 * Gives the rest of the game typed access to remote settings and tuning tables. The
 * GetLeanplumCodeValue specialisations read from Variables and convert, the Remote functions
 * combine such settings into moments and periods, and the tuning getters pass a tier on to
 * m_Tables. NameOf tells which file a table comes from, and the methods that report versions are
 * built on it.
 */
#include <algorithm>
#include <cmath>

#include "game/analytics/kochava_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/remote_variables.h"
#include "game/liveops/tuning/tuning_file.h"
#include "game/liveops/tuning/tuning_tables.h"
#include "game/player/clamped_sum.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// Entries must be in upper case, because PromoKey compares them with an upper-cased slot.
constexpr std::string_view ANNOUNCEMENT_SLOTS[] = {"CROSS_PROMO", "EVENT_01",        "EVENT_02",        "EVENT_03",
                                                   "EVENT_04",    "EXT_URL_LINK_01", "EXT_URL_LINK_02", "GAME_LOC_01",
                                                   "GAME_LOC_02", "OFFER_01",        "OFFER_02"};

/// The last part of a path.
std::string FileName(const std::string& path) {
    // Without a slash, rfind gives npos, and adding 1 wraps it to 0, so the whole text is
    // returned. "a/b/costs.json" gives "costs.json".
    return path.substr(path.rfind('/') + 1);
}

}  // namespace

template <>
bool LeanplumManager::GetLeanplumCodeValue<bool>(std::string_view i_Key) {
    return Variables().GetBool(i_Key);
}
template <>
int LeanplumManager::GetLeanplumCodeValue<int>(std::string_view i_Key) {
    // Rounds to the nearest whole number, with halves going to the even one in the default mode:
    // 2.5 gives 2 and 3.5 gives 4. The clamp is needed because a plain cast of a number outside
    // the range of int is undefined.
    return ClampedToInt(std::nearbyint(Variables().GetNumber(i_Key)));
}
template <>
float LeanplumManager::GetLeanplumCodeValue<float>(std::string_view i_Key) {
    return Variables().GetNumber(i_Key);
}
template <>
std::string LeanplumManager::GetLeanplumCodeValue<std::string>(std::string_view i_Key) {
    return Variables().GetText(i_Key);
}
template <>
DateTime LeanplumManager::GetLeanplumCodeValue<DateTime>(std::string_view i_Key) {
    return Variables().GetDate(i_Key);
}

template <>
TimeSpan LeanplumManager::GetLeanplumCodeValue<TimeSpan>(std::string_view i_Key) {
    return TimeSpan::FromSeconds(Variables().GetSeconds(i_Key));
}

int RemoteSeconds(std::string_view key) {
    // The fraction is cut off, not rounded: 90.7 seconds become 90.
    return static_cast<int>(Remote<TimeSpan>(key).TotalSeconds());
}

DateTime RemoteMoment(std::string_view key) {
    return ServerTime::ConvertToPST(Remote<DateTime>(key));
}

// The first two arguments are keys for the start, of which the second is a switch: when it is on,
// the period begins at the install date and the start key is not read.
Period RemotePeriod(std::string_view start, std::string_view fromInstallation, std::string_view duration) {
    return Period::Lasting(
        Remote<bool>(fromInstallation) ? KochavaManager::Instance()->InstallDate() : RemoteMoment(start),
        Remote<TimeSpan>(duration));
}

/// Empty when there is no such slot.
std::string LeanplumManager::PromoKey(std::string_view slot, std::string_view subKey) {
    // The slot may come in any case, and the sub-key must bring its own dot: "event_01" with
    // ".Title" gives "Engagement.Announcements.EVENT_01.Title".
    const std::string name = StringExtension::ToUpper(slot);
    if (std::ranges::count(ANNOUNCEMENT_SLOTS, name) == 0)
        return {};
    return "Engagement.Announcements." + name + std::string(subKey);
}

TuningCost LeanplumManager::GetTuningCost(const std::string& i_Tier) const {
    return m_Tables->GetCost(i_Tier);
}
TuningGain LeanplumManager::GetTuningGain(const std::string& i_Tier) const {
    return m_Tables->GetGain(i_Tier);
}
TuningDailyReward LeanplumManager::GetTuningDailyRewards(const std::string& i_Tier) const {
    return m_Tables->GetDailyReward(i_Tier);
}
TuningAirportRewards LeanplumManager::GetTuningAirportRewards(const std::string& i_Tier) const {
    return m_Tables->GetAirportRewards(i_Tier);
}
TuningTravelBonus LeanplumManager::GetTuningTravelBonus(const std::string& i_Tier) const {
    return m_Tables->GetTravelBonus(i_Tier);
}
const AirportChallenge* LeanplumManager::GetAirportChallenge(const std::string& i_Name) const {
    return m_Tables->GetAirportChallenge(i_Name);
}

// The balance below which coins count as low is a multiple of the play cost of the progression
// level: a factor of 1.5 and a cost of 2000 give 3000. Without a level or a tier it is 0.
int LeanplumManager::GetCalculatedBalanceThreasholdValue() {
    const LevelInfos* level = LevelManager::Instance()->GetProgressionLevel(false);
    if (!level || level->m_Tier.empty())
        return 0;
    const auto factor = GetLeanplumCodeValue<float>("Economy.Low Balance Threshold Level Cost Multiplier");
    return ClampedToInt(factor * static_cast<float>(GetTuningCost(level->m_Tier).m_Play));
}

// A delivered "x/costs_b.json" is named "costs_b.json". When nothing was delivered, the file at
// m_Path is named instead, with "Default_" in front, so the two can be told apart.
std::string LeanplumManager::NameOf(const TuningFile& file) {
    const auto delivered = GetLeanplumCodeValue<std::string>(file.m_Variable);
    return delivered.empty() ? "Default_" + FileName(file.m_Path) : FileName(delivered);
}

// Type and number are joined by a comma, as in "A,3".
std::string LeanplumManager::GetAdditionalCardSettings() {
    return GetLeanplumCodeValue<std::string>("Engagement.Blue Card.Type") + "," +
           std::to_string(GetLeanplumCodeValue<int>("Engagement.Blue Card.Additional Cards"));
}

// Needs a selected world, and names the level file of that world in the current mode.
std::string LeanplumManager::GetLevelVersion() {
    const auto levels = LevelManager::Instance();
    return NameOf(TuningFile::LevelsOf(levels->GetSelectedWorld()->m_Name, levels->IsAirportMode()));
}

std::string LeanplumManager::GetLatestLeanplumJsonNames() {
    std::string names;
    const auto levels = LevelManager::Instance();
    // Worlds come first, in their own order and only for the current mode. Each name, the last one
    // included, ends with a semicolon.
    for (const WorldInfos& world : levels->m_LevelData.m_WorldInfos)
        names += NameOf(TuningFile::LevelsOf(world.m_Name, levels->IsAirportMode())) + ";";
    // The order here fixes the place of each name in the result. Each variable must also be listed
    // in TuningFile::Global, since the result of the search is dereferenced at once.
    for (const char* variable :
         {"Economy.Costs", "Tuning.LandmarkChallenges", "Tuning.LandmarkRewards", "Economy.DailyRewards",
          "Economy.Gains", "Tuning.Special.Tuning", "Economy.TravelBonus", "Tuning.Zones", "Unlockables.Unlockable"})
        names += NameOf(*std::ranges::find(TuningFile::Global(), variable, &TuningFile::m_Variable)) + ";";
    return names;
}

}  // namespace voyage
