#include "game/liveops/tuning/tuning_file.h"

#include "game/liveops/tuning/tuning_readers.h"
#include "game/player/level_manager.h"

namespace voyage {

using namespace TuningReaders;

const std::vector<TuningFile>& TuningFile::Global() {
    static const std::vector<TuningFile> files{
        {"Economy.Costs", "Leanplum/CostsTuning", &ReadCosts},
        {"Economy.Gains", "Leanplum/GainsTuning", &ReadGains},
        {"Souvenirs.Souvenir", "Leanplum/Souvenirs", &ReadSouvenirs},
        {"Unlockables.Unlockable", "Leanplum/Unlockables", &ReadUnlockables},
        {"Tuning.Special.Tuning", "Leanplum/SpecialTuning", &ReadSpecialCards},
        {"Economy.DailyRewards", "Leanplum/DailyRewardsTuning", &ReadDailyRewards},
        {"Tuning.LandmarkRewards", "Leanplum/AirportRewardsTuning", &ReadAirportRewards},
        {"Economy.TravelBonus", "Leanplum/TravelBonusTuning", &ReadTravelBonuses},
        {"Tuning.Zones", "Leanplum/ZonesTuning", &ReadZones},
        {"Tuning.LandmarkChallenges", "Leanplum/AirportChallenges", &ReadAirportChallenges},
    };
    return files;
}

TuningFile TuningFile::LevelsOf(const std::string& world, bool isAirport) {
    const std::string variable = "Tuning.Levels." + world, path = "Leanplum/" + world;
    if (isAirport)
        return {variable + ".Landmark Levels", path + "LandmarkLevelsTuning", &ReadLandmarkLevels};
    return {variable + ".Normal Levels", path + "NormalLevelsTuning", &ReadNormalLevels};
}

std::vector<TuningFile> TuningFile::All() {
    std::vector<TuningFile> files = Global();
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        files.push_back(LevelsOf(world.m_Name, false));
        files.push_back(LevelsOf(world.m_Name, true));
    }
    return files;
}

}  // namespace voyage
