#pragma once

#include <map>
#include <vector>

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"
#include "game/economy/store/annuity_data.h"

namespace voyage {

/// Turns each day of the server's calendar into one delivery in the inbox for every annuity that runs, also the days on
/// which the player was away. Has a section in the save document, and lives as long as the game.
class AnnuityManager : public Singleton<AnnuityManager> {
public:
    /// Makes one that still runs longer.
    void AddAnnuity(LP_PackID i_PackID, const LP_PackData& i_PackData);
    /// Looks for new days first.
    int GetAnnuityAmount();
    /// The days that wait, the oldest first.
    const std::vector<AnnuityData>& GetAnnuities() const { return m_GivenAnnuities; }
    /// False when that day doesn't wait any more, and so must not be paid.
    bool OnAnnuityTaken(const AnnuityData& i_Data);
    int GetRemainingDaysForPackID(LP_PackID i_PackID) const;
    bool CanBuyAnnuityForPackID(LP_PackID i_PackID) const { return GetRemainingDaysForPackID(i_PackID) == 0; }
    /// For developers: as if so many days had passed.
    void AddDayCheat(int i_Days);

    void ResetData();
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json) { DeserializeV2(i_Json); }
    void DeserializeV2(const Json& data);

private:
    void CheckForNewDay();
    /// False when no annuity has a day left.
    bool GiveOneDay();

    DateTime m_LastTimeChecked;
    std::map<LP_PackID, AnnuityData> m_CurrentAnnuities;  ///< stay when they have run out
    std::vector<AnnuityData> m_GivenAnnuities;
};

}  // namespace voyage
