/*
 * Keeps the state of each registered manager in an encrypted file of its own. A manager registers
 * under an id with callbacks to load, save and reset; its file is read at once, and from then on
 * the list of callbacks serves the calls for one id or for all. Reading tries the save file, then
 * the backup, and ends in a reset if both fail. Writing puts a magic number and a checksum before
 * the content, encrypts the whole and compares the file with what was meant. Pausing, losing focus
 * and quitting save everything.
 */
#include "game/storage/save_game_manager.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/data/binary.h"
#include "engine/data/bytes.h"
#include "engine/data/files.h"
#include "engine/engine.h"
#include "game/core/values/data_transform.h"
#include "game/server/server_request_manager.h"

namespace voyage {
namespace {

constexpr std::uint32_t MAGIC = 0xDEADBEEF;
constexpr std::int32_t HEADER_VERSION = 1;
constexpr int WRITE_ATTEMPTS = 4;

/// A file that holds the bytes already stays untouched; each write makes the game wait for the disk.
void WriteAndVerify(const std::filesystem::path& path, const std::string& bytes) {
    // The comparison comes before each write and once after the last, so a stubborn file is
    // written four times and read five times before this gives up.
    for (int attempt = 0; Files::TryRead(path) != bytes; ++attempt) {
        if (attempt == WRITE_ATTEMPTS)
            throw std::runtime_error(path.string() + " does not keep what is written to it");
        Files::Write(path, bytes, Files::Readers::OWNER);
    }
}

/// What follows the checksum. Nothing for the oldest files, which have no header.
std::optional<std::string_view> CheckedContent(std::string_view file) {
    BinaryReader reader(file);
    // Without the magic number the caller has to treat the bytes as an old file, which has no
    // checksum to compare.
    if (reader.Read<std::uint32_t>() != MAGIC)
        return {};
    const auto checksum = reader.ReadText();
    if (checksum != ToHex(Md5(reader.Rest())))
        throw DamagedData("the checksum does not match");
    // This is a view into the file's bytes, so those must outlive it.
    return reader.Rest();
}

}  // namespace

void SaveGameManager::Describe(Members& members) {
    members.Field("m_SaveGameFolder", m_SaveGameFolder);
    members.Field("m_SaveFileExtension", m_SaveFileExtension);
    members.Field("m_BackupFileExtension", m_BackupFileExtension);
    members.Field("m_FileVersion", m_FileVersion);
}

void SaveGameManager::Created() {
    Singleton::Created();
    // Asked now, because managers that register later may write the first files into this folder.
    m_PreviouslyHadSavegame = std::filesystem::exists(PathOf("", ""));
}

void SaveGameManager::ApplicationPaused(bool isPaused) {
    if (isPaused)
        SaveAllData();
}
void SaveGameManager::ApplicationFocused(bool isFocused) {
    if (!isFocused)
        SaveAllData();
}
void SaveGameManager::ApplicationQuit() {
    SaveAllData();
}

void SaveGameManager::Register(const std::string& i_ID, Load i_Load, Save i_Save, Reset i_Reset) {
    // While the earlier owner still lives, its callbacks stay and the new ones are dropped; the
    // call only reads the file again.
    if (const auto* known = Find(i_ID); known && known->m_Load)
        return ReadSaveGame(i_ID);
    Unregister(i_ID);  // by a manager that is gone
    const RegisteredGameData data{i_ID, std::move(i_Load), std::move(i_Save), std::move(i_Reset)};
    ReadData(data);
    m_GameDataCallbackList.push_back(data);  // last: nothing is written over a file that can't be read
}

void SaveGameManager::Unregister(std::string_view i_ID) {
    std::erase_if(m_GameDataCallbackList, [&](const auto& data) { return data.managerId == i_ID; });
}

void SaveGameManager::WriteSaveGame(std::string_view i_ID) {
    if (const auto* data = Find(i_ID))
        WriteData(*data, PathOf(data->managerId, m_SaveFileExtension));
}
bool SaveGameManager::WriteSaveGameAndBackup(std::string_view i_ID) {
    const auto* data = Find(i_ID);
    // The backup is written only after the save file went well, so a failure leaves the older
    // backup alone. An unknown id counts as success, as there is nothing to write.
    return !data || (WriteData(*data, PathOf(data->managerId, m_SaveFileExtension)) &&
                     WriteData(*data, PathOf(data->managerId, m_BackupFileExtension)));
}
void SaveGameManager::KeepCopyAside(std::string_view i_ID) {
    if (const auto* data = Find(i_ID))
        WriteData(*data, Files::NameAside(PathOf(data->managerId, m_SaveFileExtension)));
}
void SaveGameManager::ReadSaveGame(std::string_view i_ID) {
    // A copy is passed because loading may register or unregister managers, which could leave the
    // pointer into the list dangling.
    if (const auto* data = Find(i_ID))
        ReadData(RegisteredGameData(*data));
}
void SaveGameManager::ResetSaveGame(std::string_view i_ID) {
    if (const auto* data = Find(i_ID)) {
        data->m_Reset();
        WriteSaveGame(i_ID);
    }
}

void SaveGameManager::SaveAllData() {
    // The ids are copied first, so the list may change while managers save; an id that has gone
    // meanwhile is simply not found.
    for (const auto& id : GetAllSaveGameNames())
        WriteSaveGame(id);
}
void SaveGameManager::ReadAllSaveGame() {
    if (!std::filesystem::exists(PathOf("", ""))) {
        Log::Warning("the folder of the save files is missing; the managers keep what they have");
        return;
    }
    for (const auto& id : GetAllSaveGameNames())
        ReadSaveGame(id);
}
void SaveGameManager::ResetAllSaveGames() {
    for (const auto& id : GetAllSaveGameNames())
        ResetSaveGame(id);
}

void SaveGameManager::EraseAllSaveGames() {
    // The list goes first, so a later pause or quit cannot write the old state back. Managers have
    // to register again to be saved.
    m_GameDataCallbackList.clear();
    std::filesystem::remove_all(PathOf("", ""));
}

bool SaveGameManager::IsOpenedBy(const std::string& secret, const std::filesystem::path& dataFolder) {
    if (!std::filesystem::exists(dataFolder / "savegame"))
        return false;
    for (const auto& file : std::filesystem::directory_iterator(dataFolder / "savegame")) {
        try {
            // One file with the magic number and a matching checksum is enough. Old files without
            // a header prove nothing either way, so they are passed over.
            if (CheckedContent(DataTransform::DecryptWith(secret, Files::Read(file.path()).value_or(""))))
                return true;
        } catch (const DamagedData&) {  // or locked with another secret
        }
    }
    return false;
}

std::vector<std::string> SaveGameManager::GetAllSaveGameNames() const {
    std::vector<std::string> names;
    for (const auto& data : m_GameDataCallbackList)
        names.push_back(data.managerId);
    return names;
}

SaveGameManager::RegisteredGameData* SaveGameManager::Find(std::string_view id) {
    const auto data = std::find_if(m_GameDataCallbackList.begin(), m_GameDataCallbackList.end(),
                                   [&](const auto& other) { return other.managerId == id; });
    return data == m_GameDataCallbackList.end() ? nullptr : &*data;
}

std::filesystem::path SaveGameManager::PathOf(const std::string& id, const std::string& extension) const {
    return Engine::Get().GetOptions().m_Data / m_SaveGameFolder / (id + extension);
}

void SaveGameManager::ReadData(const RegisteredGameData& data) {
    const auto path = PathOf(data.managerId, m_SaveFileExtension);
    const auto backup = PathOf(data.managerId, m_BackupFileExtension);
    const auto take = [&](const std::string& file) { ReadContent(data, DataTransform::Decrypt(file)); };
    // A loader may run on the save file, fail halfway and run again on the backup, so it must
    // replace what its manager holds and not add to it.
    if (Files::ReadSound(path, take)) {
        std::error_code error;  // without a new backup the file simply stays
        // A file that loaded well and differs from the backup becomes the backup. The save file's
        // own place is then empty until the next write, and a start before that reads the backup.
        if (Files::TryRead(path) != Files::TryRead(backup))
            std::filesystem::rename(path, backup, error);
    } else if (!Files::ReadSound(backup, take)) {
        m_CurrentFileWasCorrupted = true;
        // The flag is up only during the reset, so the manager can tell this reset from one that
        // was asked for. The fresh state is then written as the new save file.
        Guarded("resetting " + data.managerId, data.m_Reset);
        m_CurrentFileWasCorrupted = false;
        WriteData(data, path);
    }
}

void SaveGameManager::ReadContent(const RegisteredGameData& data, std::string_view content) {
    const auto checked = CheckedContent(content);
    BinaryReader reader(checked.value_or(content));
    // Only files with a header have this number before the id; an old file starts with the id
    // itself.
    if (checked)
        reader.Read<std::int32_t>();  // there has only been one version of the header
    // The oldest files begin with their id. Nothing else tells them from one whose beginning is damaged.
    if (reader.ReadText() != data.managerId && !checked)
        throw DamagedData("it has no header");
    // Set before the loader runs, so that it can fit its reading to the version that wrote the
    // file.
    m_CurrentFileVersion = reader.Read<std::int32_t>();
    reader.ReadText();  // the device that it was written on
    data.m_Load(reader);
}

bool SaveGameManager::WriteData(const RegisteredGameData& data, const std::filesystem::path& path) const {
    if (!data.m_Save)
        return true;  // the manager is gone, and its last state is on disk
    return Guarded("saving " + data.managerId, [&] {
        BinaryWriter content;
        // The order here is the one in which ReadContent reads: header version, id, file version,
        // device, then the manager's own data.
        content.Write(HEADER_VERSION);
        content.WriteText(data.managerId);
        content.Write<std::int32_t>(m_FileVersion);
        content.WriteText(ServerRequestManager::GetSafeDeviceID());
        data.m_Save(content);

        BinaryWriter file;
        file.Write(MAGIC);
        // The checksum covers all of the content, header version included, but not the magic
        // number; CheckedContent hashes the same bytes, those after the checksum.
        file.WriteText(ToHex(Md5(content.Bytes())));
        file.WriteBytes(content.Bytes());
        WriteAndVerify(path, DataTransform::Encrypt(file.Bytes()));
    });
}

}  // namespace voyage
