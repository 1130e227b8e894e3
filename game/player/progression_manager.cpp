/*
 * Holds one record of numbered levels, with their stars, scores and locks, and leaves the file
 * work to SaveGameManager. Started registers three callbacks there, for loading, saving and
 * resetting, and each of them works on m_SaveGameInfo as a whole. The binary format is a plain
 * sequence of values, so each pair of ReadBinary and WriteBinary has to agree on the order of the
 * fields.
 */
#include "game/player/progression_manager.h"

#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

using LevelInfoSerializer =
    TvkSerializerClass<std::map<int, ProgressionManager::LevelInfo>, int, ProgressionManager::LevelInfo>;

}  // namespace

void ProgressionManager::LevelInfo::ReadBinary(BinaryReader& aInput) {
    TvkSerializer<int>::Read(aInput, m_NbStars);
    TvkSerializer<int>::Read(aInput, m_LastScore);
    TvkSerializer<int>::Read(aInput, m_BestScore);
    TvkSerializer<bool>::Read(aInput, m_Lock);
    TvkSerializer<bool>::Read(aInput, m_Reported);
}

void ProgressionManager::LevelInfo::WriteBinary(BinaryWriter& aOutput) const {
    TvkSerializer<int>::Write(aOutput, m_NbStars);
    TvkSerializer<int>::Write(aOutput, m_LastScore);
    TvkSerializer<int>::Write(aOutput, m_BestScore);
    TvkSerializer<bool>::Write(aOutput, m_Lock);
    TvkSerializer<bool>::Write(aOutput, m_Reported);
}

// Clearing first drops old scores and whatever levels lie at or beyond m_NbLevel. With 30 levels
// the loop then creates 0 to 29 and leaves only 0 open. m_NbLevel itself is used here but not set.
void ProgressionManager::ProgressionSaveInfo::ResetData() {
    m_PlayerName.clear();
    Clean();
    for (int level = 0; level < m_NbLevel; ++level)
        m_LevelInfo[level].m_Lock = level > 0;
}

void ProgressionManager::ProgressionSaveInfo::ReadBinary(BinaryReader& aInput) {
    TvkSerializer<std::string>::Read(aInput, m_PlayerName);
    TvkSerializer<int>::Read(aInput, m_NbLevel);
    LevelInfoSerializer::Read(aInput, m_LevelInfo);
}

void ProgressionManager::ProgressionSaveInfo::WriteBinary(BinaryWriter& aOutput) const {
    TvkSerializer<std::string>::Write(aOutput, m_PlayerName);
    TvkSerializer<int>::Write(aOutput, m_NbLevel);
    LevelInfoSerializer::Write(aOutput, m_LevelInfo);
}

void ProgressionManager::Describe(Members& members) {
    members.Field("m_CurrentLevel", m_CurrentLevel);
}

void ProgressionManager::Started() {
    SaveGameManager::Instance()->Register("ProgressionManager", {this, &ProgressionManager::LoadGame},
                                          {this, &ProgressionManager::SaveGame},
                                          {this, &ProgressionManager::ResetData});
}

void ProgressionManager::LoadGame(BinaryReader& reader) {
    TvkSerializerClass<ProgressionSaveInfo>::Read(reader, m_SaveGameInfo);
}

void ProgressionManager::SaveGame(BinaryWriter& writer) {
    TvkSerializerClass<ProgressionSaveInfo>::Write(writer, m_SaveGameInfo);
}

void ProgressionManager::ResetData() {
    // This brings m_NbLevel back to its default, which the ResetData below does not do; a loaded
    // file may have changed it.
    m_SaveGameInfo = {};
    m_SaveGameInfo.ResetData();
}

ProgressionManager::LevelInfo* ProgressionManager::GetLevelInfo(int index) {
    // Looking up with [] would add a locked level for each unknown index.
    const auto found = m_SaveGameInfo.m_LevelInfo.find(index);
    return found == m_SaveGameInfo.m_LevelInfo.end() ? nullptr : &found->second;
}

// With 0, 1 and 2 open and 3 locked the result is 2, even if 5 is open. It is also 0 when level 0
// is locked or missing.
int ProgressionManager::GetHighestLevelDone() const {
    const auto& levels = m_SaveGameInfo.m_LevelInfo;
    int highest = 0;
    for (int level = 0; level < m_SaveGameInfo.m_NbLevel && levels.contains(level) && !levels.at(level).m_Lock; ++level)
        highest = level;
    return highest;
}

}  // namespace voyage
