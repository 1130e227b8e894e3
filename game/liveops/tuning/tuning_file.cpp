/*
 * Builds the list of balance files that TuningTables goes through, pairing each with its variable,
 * packaged path, reader and root members. Ten files are fixed and built once. Each world adds two
 * more, looked up in LevelManager on each call of All, so two worlds make fourteen files.
 */
#include "game/liveops/tuning/tuning_file.h"

#include "game/liveops/tuning/tuning_readers.h"
#include "game/player/level_manager.h"

namespace voyage {

using namespace TuningReaders;

const std::vector<TuningFile>& TuningFile::Global() {
    // Built on the first call and kept from then on, so the returned reference stays valid.
    static const std::vector<TuningFile> files{
        {"Economy.Costs", "Leanplum/CostsTuning", &ReadCosts, {"m_Tiers"}},
        {"Economy.Gains", "Leanplum/GainsTuning", &ReadGains, {"m_Tiers"}},
        {"Souvenirs.Souvenir", "Leanplum/Souvenirs", &ReadSouvenirs, {"m_World"}},
        {"Unlockables.Unlockable",
         "Leanplum/Unlockables",
         &ReadUnlockables,
         {"m_FramesUnlockables", "m_DecksUnlockables"}},
        {"Tuning.Special.Tuning", "Leanplum/SpecialTuning", &ReadSpecialCards, {"m_SpecialTuning"}},
        {"Economy.DailyRewards", "Leanplum/DailyRewardsTuning", &ReadDailyRewards, {"m_Tiers"}},
        {"Tuning.LandmarkRewards", "Leanplum/AirportRewardsTuning", &ReadAirportRewards, {"m_Tiers"}},
        {"Economy.TravelBonus", "Leanplum/TravelBonusTuning", &ReadTravelBonuses, {"m_Tiers"}},
        {"Tuning.Zones", "Leanplum/ZonesTuning", &ReadZones, {"m_Zones"}},
        {"Tuning.LandmarkChallenges", "Leanplum/AirportChallenges", &ReadAirportChallenges, {"m_Challenges"}},
    };
    return files;
}

// For a world named X the normal levels get the variable "Tuning.Levels.X.Normal Levels" and the
// path "Leanplum/XNormalLevelsTuning". What the code calls airport is called landmark in these
// names.
TuningFile TuningFile::LevelsOf(const std::string& world, bool isAirport) {
    const std::string variable = "Tuning.Levels." + world, path = "Leanplum/" + world;
    if (isAirport)
        return {variable + ".Landmark Levels", path + "LandmarkLevelsTuning", &ReadLandmarkLevels, {"m_Levels"}};
    return {variable + ".Normal Levels", path + "NormalLevelsTuning", &ReadNormalLevels, {"m_Levels"}};
}

std::vector<TuningFile> TuningFile::All() {
    std::vector<TuningFile> files = Global();
    // The worlds must be known by now; with an empty list only the global files are returned.
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        files.push_back(LevelsOf(world.m_Name, false));
        files.push_back(LevelsOf(world.m_Name, true));
    }
    return files;
}

}  // namespace voyage
