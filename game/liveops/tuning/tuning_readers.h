#pragma once

namespace voyage {

class Json;
class TuningTables;

/// Put the content of a file of the balance in force. They throw when it doesn't fit, and then change nothing.
namespace TuningReaders {
void ReadCosts(const Json& content, TuningTables& tables);
void ReadGains(const Json& content, TuningTables& tables);
void ReadDailyRewards(const Json& content, TuningTables& tables);
void ReadAirportRewards(const Json& content, TuningTables& tables);
void ReadTravelBonuses(const Json& content, TuningTables& tables);
void ReadAirportChallenges(const Json& content, TuningTables& tables);

// These go to the managers that they are for.
void ReadSouvenirs(const Json& content, TuningTables&);
void ReadUnlockables(const Json& content, TuningTables&);
void ReadSpecialCards(const Json& content, TuningTables&);
void ReadZones(const Json& content, TuningTables&);
void ReadNormalLevels(const Json& content, TuningTables&);
void ReadLandmarkLevels(const Json& content, TuningTables&);
}  // namespace TuningReaders

}  // namespace voyage
