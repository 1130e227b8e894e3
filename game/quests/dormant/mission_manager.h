#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/quests/dormant/tracked_goal.h"

namespace voyage {

/// Draws missions into a few slots, tier by tier, and keeps them in a file on this device. The launcher scene defines
/// none, and nothing reports to it. Lives as long as the game.
class MissionManager : public Singleton<MissionManager, Lifetime::GAME> {
public:
    static constexpr int NO_MISSION = -1;

    /// The last one only ends the list: nothing is drawn from it.
    enum class Tier { NONE = 0, Tier_01 = 2, Tier_02 = 3, Tier_03 = 4 };

    struct MissionInfo : TrackedGoal {
        int m_Index = 0;
        bool m_InUsed = false;  ///< it has been drawn
        int m_Reward = 0;
        Tier m_Tier = Tier::NONE;

        void Describe(Members& members) override;
        const char* TypeName() const override { return "MissionManager+MissionInfo"; }
        void ReadBinary(BinaryReader& aInput) override;
        void WriteBinary(BinaryWriter& aOutput) const override;
    };

    /// For each slot the index of its mission.
    const std::vector<int>& CurrentMissions() const { return m_CurrentMissions; }
    std::string GetMissionName(int i_Index) const { return GetText(i_Index, &MissionInfo::m_Name); }
    std::string GetMissionDescription(int i_Index) const { return GetText(i_Index, &MissionInfo::m_Description); }
    bool IsMissionCompleted(int i_Index) const { return Has(i_Index) && m_SaveMissions[i_Index].m_Unlocked; }

    void Notify(TrackedGoal::TypeID i_Type, float i_Value);
    void RemoveCompletedMission();
    /// The unfinished ones move to the front, and new ones fill the other slots.
    void UpdateCurrentMissions();

    // Both write the file.
    void Reset();
    /// The unfinished missions in the slots begin again, of whatever type.
    void Reset(TrackedGoal::TypeID i_Type);

    void Describe(Members& members) override;

    std::vector<MissionInfo> m_InitialMissions;
    /// With name and description, at every report to a completed mission that is still in its slot.
    Event<std::string, std::string> m_MissionCompletedCallback;

protected:
    void Started() override;

private:
    bool Has(int index) const { return index >= 0 && index < std::ssize(m_SaveMissions); }
    std::string GetText(int index, std::string TrackedGoal::*text) const;
    int GetNewMission();
    void AddMissingDefinitions();

    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData();

    bool m_UseLocalisation = false;  ///< names and descriptions are text ids
    int m_NbCurrentMissions = 3;

    std::vector<MissionInfo> m_SaveMissions;
    std::vector<int> m_CurrentMissions;
    int m_CurrentTier = 0;
};

const std::vector<EnumerationWord>& WordsOf(const MissionManager::Tier*);

}  // namespace voyage
