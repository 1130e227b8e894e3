#pragma once

#include <map>
#include <string>

#include "game/core/managers/singleton.h"
#include "game/storage/tvk_serializer_class.h"

namespace voyage {

/// A record of numbered levels in a file of its own on this device. It stands apart from the worlds and levels of
/// `LevelManager`, and outlives every scene.
class ProgressionManager : public Singleton<ProgressionManager, Lifetime::GAME> {
public:
    struct LevelInfo : ITvkSerializable {
        int m_NbStars = 0;
        int m_LastScore = 0;
        int m_BestScore = 0;
        bool m_Lock = true;
        bool m_Reported = false;

        const char* TypeName() const override { return "ProgressionManager+LevelInfo"; }
        void ReadBinary(BinaryReader& aInput) override;
        void WriteBinary(BinaryWriter& aOutput) const override;
    };

    struct ProgressionSaveInfo : ITvkSerializable {
        std::string m_PlayerName;
        int m_NbLevel = 30;
        std::map<int, LevelInfo> m_LevelInfo;

        /// Only the first level is open.
        void ResetData();
        void Clean() { m_LevelInfo.clear(); }

        const char* TypeName() const override { return "ProgressionManager+ProgressionSaveInfo"; }
        void ReadBinary(BinaryReader& aInput) override;
        void WriteBinary(BinaryWriter& aOutput) const override;
    };

    /// Null when there is no such level.
    LevelInfo* GetLevelInfo(int index);
    /// The last one before the first that is locked or missing; at least 0.
    int GetHighestLevelDone() const;
    void ResetData();

    void Describe(Members& members) override;

    int m_CurrentLevel = 0;

protected:
    void Started() override;

private:
    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);

    ProgressionSaveInfo m_SaveGameInfo;
};

}  // namespace voyage
