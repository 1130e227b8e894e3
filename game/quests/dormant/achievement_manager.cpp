/*
 * Keeps the player's copy of the defined achievements, feeds reported values into it and stores it
 * in binary form. Started hands the save manager the methods for loading, saving and resetting,
 * and from then on the data passes through them. Reports and the reset at the end of a level
 * change only memory, while the other resets also go to the save manager. Saved entries and
 * definitions are matched by position alone.
 */
#include "game/quests/dormant/achievement_manager.h"

#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

constexpr const char* SAVE_ID = "AchievementManager";

using Info = AchievementManager::AchivementInfo;
using ListSerializer = TvkSerializerClass<std::vector<Info>, Info>;

}  // namespace

// The base knows nothing of m_Reported, so it is cleared here. Otherwise an achievement that
// starts again would still count as reported.
void Info::Reset() {
    TrackedGoal::Reset();
    m_Reported = false;
}

// Lists what a definition can set. m_Unlocked and m_Reported are progress and appear only in the
// binary form.
void Info::Describe(Members& members) {
    TrackedGoal::Describe(members);
    members.Field("m_ResetOnLevelComplete", m_ResetOnLevelComplete);
    members.Field("m_ID", m_ID);
}

// The file has no field names, so the order must be that of WriteBinary to the letter. Targets and
// texts are stored too: for an achievement already saved, the file's values replace those of the
// definition.
void Info::ReadBinary(BinaryReader& aInput) {
    Read(aInput, m_Unlocked, m_Reported, m_Delete, m_Incremantal, m_ResetOnLevelComplete, m_ID, m_Name, m_Description,
         m_InitialValue, m_FinalFalue, m_CurrentValue, m_OBJECTIVE, m_Type);
}

void Info::WriteBinary(BinaryWriter& aOutput) const {
    Write(aOutput, m_Unlocked, m_Reported, m_Delete, m_Incremantal, m_ResetOnLevelComplete, m_ID, m_Name, m_Description,
          m_InitialValue, m_FinalFalue, m_CurrentValue, m_OBJECTIVE, m_Type);
}

void AchievementManager::Describe(Members& members) {
    members.Optional("m_InitialAchievements", m_InitialAchievements);
}

void AchievementManager::Started() {
    SaveGameManager::Instance()->Register(SAVE_ID, {this, &AchievementManager::LoadGame},
                                          {this, &AchievementManager::SaveGame},
                                          {this, &AchievementManager::ResetData});
}

void AchievementManager::Unlock(const std::string& i_ID) {
    for (Info& info : m_SaveAchievements)
        if (info.m_ID == i_ID)
            info.UpdateValue(info.m_FinalFalue);
}

void AchievementManager::Notify(TrackedGoal::TypeID i_Type, float i_Value) {
    for (Info& info : m_SaveAchievements)
        if (info.m_Type == i_Type)
            info.UpdateValue(i_Value);
}

void AchievementManager::Reset() {
    SaveGameManager::Instance()->ResetSaveGame(SAVE_ID);
}

// Won achievements keep their state. The file is written even when nothing matched.
void AchievementManager::Reset(TrackedGoal::TypeID i_Type) {
    for (Info& info : m_SaveAchievements)
        if (info.m_Type == i_Type && !info.m_Unlocked)
            info.Reset();
    SaveGameManager::Instance()->WriteSaveGame(SAVE_ID);
}

// Unlike the reset by type, this one also takes back an achievement that was won.
void AchievementManager::Reset(const std::string& i_ID) {
    for (Info& info : m_SaveAchievements)
        if (info.m_ID == i_ID)
            info.Reset();
    SaveGameManager::Instance()->WriteSaveGame(SAVE_ID);
}

// Doesn't write the file, so the change stays in memory until something else saves.
void AchievementManager::ResetLevelAchievements() {
    for (Info& info : m_SaveAchievements)
        if (info.m_ResetOnLevelComplete && !info.m_Unlocked)
            info.Reset();
}

void AchievementManager::LoadGame(BinaryReader& reader) {
    ListSerializer::Read(reader, m_SaveAchievements);
    // Adds definitions that are newer than the file: with 3 saved and 5 defined, those at
    // positions 3 and 4 follow. New definitions therefore belong at the end of the list; one put
    // in between would shift the rest against their saved progress.
    while (m_SaveAchievements.size() < m_InitialAchievements.size())
        m_SaveAchievements.push_back(m_InitialAchievements[m_SaveAchievements.size()]);
}

void AchievementManager::SaveGame(BinaryWriter& writer) {
    ListSerializer::Write(writer, m_SaveAchievements);
}

}  // namespace voyage
