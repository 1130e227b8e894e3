#pragma once

#include <string>
#include <vector>

#include "game/core/managers/singleton.h"
#include "game/quests/dormant/tracked_goal.h"

namespace voyage {

/// Keeps achievements in a file on this device. The launcher scene defines none, and nothing reports to it. Lives as
/// long as the game.
class AchievementManager : public Singleton<AchievementManager, Lifetime::GAME> {
public:
    struct AchivementInfo : TrackedGoal {
        bool m_Reported = false;
        bool m_ResetOnLevelComplete = false;
        std::string m_ID;

        void Reset() override;
        void Describe(Members& members) override;
        const char* TypeName() const override { return "AchievementManager+AchivementInfo"; }
        void ReadBinary(BinaryReader& aInput) override;
        void WriteBinary(BinaryWriter& aOutput) const override;
    };

    const std::vector<AchivementInfo>& GetAchievementList() const { return m_SaveAchievements; }
    /// Reports its target to it.
    void Unlock(const std::string& i_ID);
    void Notify(TrackedGoal::TypeID i_Type, float i_Value);

    // These three write the file.
    void Reset();
    /// Those that are still locked.
    void Reset(TrackedGoal::TypeID i_Type);
    void Reset(const std::string& i_ID);
    /// Those that have to be won within one level, and are still locked.
    void ResetLevelAchievements();

    void Describe(Members& members) override;

    std::vector<AchivementInfo> m_InitialAchievements;

protected:
    void Started() override;

private:
    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData() { m_SaveAchievements = m_InitialAchievements; }

    std::vector<AchivementInfo> m_SaveAchievements;  ///< matched with the definitions by position
};

}  // namespace voyage
