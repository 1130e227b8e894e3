#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class BinaryReader;
class BinaryWriter;

/// Keeps one encrypted file for each manager that has something to remember on this device. What has changed is written
/// when the player turns away from the game or ends it, single files on request. Whatever moment the machine stops at,
/// the next start finds the last complete state: a damaged file is replaced by its backup, and two damaged ones by a
/// fresh start. A damaged file is set aside, and one that only can't be read ends the game; neither is written over.
class SaveGameManager : public Singleton<SaveGameManager, Lifetime::GAME> {
public:
    using Load = Callback<BinaryReader&>;
    using Save = Callback<BinaryWriter&>;
    using Reset = Callback<>;

    /// Reads the manager's file inside the call. The id is the name of its class. `i_Load` has to read exactly what
    /// `i_Save` writes, and asks `GetCurrentFileVersion` for what was added later. `i_Reset` sets the defaults.
    void Register(const std::string& i_ID, Load i_Load, Save i_Save, Reset i_Reset);
    void Unregister(std::string_view i_ID);

    /// An id that is not registered does nothing.
    void WriteSaveGame(std::string_view i_ID);
    void ReadSaveGame(std::string_view i_ID);
    void ResetSaveGame(std::string_view i_ID);
    /// For what must not be lost: writes the backup too. False when the disk refuses.
    bool WriteSaveGameAndBackup(std::string_view i_ID);
    /// Keeps what the manager holds now under a name that is never written over.
    void KeepCopyAside(std::string_view i_ID);
    void SaveAllData();
    void ReadAllSaveGame();
    void ResetAllSaveGames();
    /// Deletes all files with their backups. What is registered is forgotten, so nothing writes them again.
    void EraseAllSaveGames();

    /// Of the file that is being read, or was read last.
    int GetCurrentFileVersion() const { return m_CurrentFileVersion; }
    /// While a manager is reset because its files were damaged or missing.
    bool IsCurrentFileCorrupted() const { return m_CurrentFileWasCorrupted; }
    /// Whether this secret opens a file of that data folder.
    static bool IsOpenedBy(const std::string& secret, const std::filesystem::path& dataFolder);
    /// Whether the game had been started on this device before.
    bool HadSavegames() const { return m_PreviouslyHadSavegame; }
    std::vector<std::string> GetAllSaveGameNames() const;

    void Describe(Members& members) override;

protected:
    void Created() override;
    void ApplicationPaused(bool isPaused) override;
    void ApplicationFocused(bool isFocused) override;
    void ApplicationQuit() override;

private:
    struct RegisteredGameData {
        std::string managerId;
        Load m_Load;
        Save m_Save;
        Reset m_Reset;
    };

    RegisteredGameData* Find(std::string_view id);
    std::filesystem::path PathOf(const std::string& id, const std::string& extension) const;
    void ReadData(const RegisteredGameData& data);
    void ReadContent(const RegisteredGameData& data, std::string_view content);
    bool WriteData(const RegisteredGameData& data, const std::filesystem::path& path) const;

    std::string m_SaveGameFolder = "savegame";
    std::string m_SaveFileExtension = ".svg";
    std::string m_BackupFileExtension = ".bkg";
    int m_FileVersion = 15;
    int m_CurrentFileVersion = 1;
    bool m_PreviouslyHadSavegame = true;
    bool m_CurrentFileWasCorrupted = false;
    std::vector<RegisteredGameData> m_GameDataCallbackList;
};

}  // namespace voyage
