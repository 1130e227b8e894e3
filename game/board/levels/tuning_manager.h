#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/board/rules/level_tuning.h"
#include "game/core/managers/singleton.h"
#include "game/liveops/tuning/tuning_special.h"

namespace voyage {

struct CardFace;
enum class PlayerGroup;
struct Table;

/// Decides how kindly cards are dealt, by the player's group, his attempts and the course of the level. It holds the
/// tables of the balance for that, and lives as long as the game.
class TuningManager : public Singleton<TuningManager, Lifetime::GAME> {
public:
    bool m_ForceGroup = false;  ///< the player keeps the group that he has

    /// When a level starts.
    void InitGame();
    /// When its board is dealt.
    void InitLevelCardOffset();
    /// What the next card shall be. Not every house card can be a special one.
    CardType GetCardType(CardGroup i_Group, bool i_CanBeSpecial);
    void GetSpecialCard(CardFace& o_Card, const Table& i_Table) const;
    float GetForceObjectivePercent() const { return m_LevelTuning.GetForceObjectivePercent(); }
    /// The player has bought extra cards: decides which of them will fit.
    void RefreshExtraMatchPool();

    /// Of the selected level. One without a record has the values that records begin with.
    const TuningLevel& GetLevelTuning() const;
    const TuningLevel& GetLevelTuning(int i_World, int i_Level, bool i_IsAirport) const;
    int GetLevelHouseCard() const { return GetLevelTuning().m_HouseCard; }
    /// With a sum of 1.
    TuningSpecial GetSpecialTuningForGroup(PlayerGroup i_Group) const;
    const std::vector<TuningZone>& Zones() const { return m_TuningZones; }

    // The tables, as they are loaded.
    static std::string LevelKey(int i_World, int i_Level, bool i_IsAirport);
    void AddLevelTuning(const std::string& i_Key, const TuningLevel& i_Level) { m_LevelVars[i_Key] = i_Level; }
    void ClearSpecialTuning() { m_LevelSpecialTuning.clear(); }
    void AddSpecialTuning(const std::string& i_Key, const TuningSpecial& i_Special) {
        m_LevelSpecialTuning[i_Key] = i_Special;
    }
    void ClearTuningZones() { m_TuningZones.clear(); }
    void AddTuningZone(const TuningZone& i_Zone) { m_TuningZones.push_back(i_Zone); }

    void Describe(Members& members) override;

private:
    static LevelProgress Progress();
    static int ChooseForcedExtraCards();

    LevelTuning m_LevelTuning;
    std::vector<CardType> m_ExtraMatchPool;  ///< of bought cards, the next one first
    std::map<std::string, TuningLevel> m_LevelVars;
    std::map<std::string, TuningSpecial> m_LevelSpecialTuning;  ///< by the name of the group
    std::vector<TuningZone> m_TuningZones;
};

}  // namespace voyage
