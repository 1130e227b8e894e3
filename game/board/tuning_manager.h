#pragma once

#include <string>

#include "game/core/singleton.h"

namespace voyage {

struct TuningLevel;
struct TuningSpecial;

/// How cards are dealt while the board is a certain number of cards ahead of the house pile.
struct TuningZone {
    std::string m_Name;
    int m_MinDelta = 0;
    int m_MaxDelta = 0;
    int m_ForceWeight = 0;
    int m_AvoidWeight = 0;
    int m_SpecialWeight = 0;
};

/// Decides how kindly cards are dealt, by the player's group, his attempts and the course of the level.
class TuningManager : public Singleton<TuningManager> {
public:
    /// From the players who need most help to those who need none.
    enum class PlayerGroup { Group1, Group2, Group3, Group4, Group5, Group6, Group7, Group8, Group9, Group10, count };

    bool m_ForceGroup = false;  ///< the player keeps the group that he has

    void InitGame() {}
    void InitLevelCardOffset() {}
    int GetLevelHouseCard() const { return 20; }
    /// The player has bought extra cards.
    void RefreshExtraMatchPool() {}

    // The tables of the balance, as they are loaded.
    void ClearLevelTuning(const std::string& /*i_Name*/) {}
    void AddLevelTuning(const std::string& /*i_Key*/, const TuningLevel& /*i_Level*/) {}
    void ClearSpecialTuning() {}
    void AddSpecialTuning(const std::string& /*i_Key*/, const TuningSpecial& /*i_Special*/) {}
    void ClearTuningZones() {}
    void AddTuningZone(const TuningZone& /*i_Zone*/) {}
};

}  // namespace voyage
