/*
 * Fills a fixed number of slots with missions and follows their progress. m_SaveMissions owns the
 * missions, and m_CurrentMissions holds positions in it, or NO_MISSION for an empty slot, so the
 * list may grow at its end but must not be reordered. Notify reaches only missions in slots and
 * leaves a completed one where it is; UpdateCurrentMissions has to be called to replace it.
 * Missions, slots and the tier reached are saved together, because each makes sense only with the
 * others.
 */
#include "game/quests/dormant/mission_manager.h"

#include <algorithm>

#include "game/quests/quest_support.h"
#include "game/storage/localization_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

constexpr const char* SAVE_ID = "MissionManager";

using Info = MissionManager::MissionInfo;
using ListSerializer = TvkSerializerClass<std::vector<Info>, Info>;

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const MissionManager::Tier*) {
    using enum MissionManager::Tier;
    static const std::vector<EnumerationWord> words{
        {"NONE", NONE}, {"Tier_01", Tier_01}, {"Tier_02", Tier_02}, {"Tier_03", Tier_03}};
    return words;
}

// m_Index and m_InUsed are left out: AddMissingDefinitions sets the first and GetNewMission the
// second.
void Info::Describe(Members& members) {
    TrackedGoal::Describe(members);
    members.Field("m_Reward", m_Reward);
    members.Field("m_Tier", m_Tier);
}

// Must read in the order in which WriteBinary writes, since nothing in the file marks the fields.
// A field added or moved makes older files unreadable.
void Info::ReadBinary(BinaryReader& aInput) {
    Read(aInput, m_Unlocked, m_Delete, m_Incremantal, m_InUsed, m_Index, m_Name, m_Description, m_InitialValue,
         m_FinalFalue, m_CurrentValue, m_Reward, m_OBJECTIVE, m_Type, m_Tier);
}

void Info::WriteBinary(BinaryWriter& aOutput) const {
    Write(aOutput, m_Unlocked, m_Delete, m_Incremantal, m_InUsed, m_Index, m_Name, m_Description, m_InitialValue,
          m_FinalFalue, m_CurrentValue, m_Reward, m_OBJECTIVE, m_Type, m_Tier);
}

void MissionManager::Describe(Members& members) {
    members.Optional("m_InitialMissions", m_InitialMissions);
    members.Field("m_UseLocalisation", m_UseLocalisation);
    members.Field("m_NbCurrentMissions", m_NbCurrentMissions);
}

void MissionManager::Started() {
    SaveGameManager::Instance()->Register(SAVE_ID, {this, &MissionManager::LoadGame}, {this, &MissionManager::SaveGame},
                                          {this, &MissionManager::ResetData});
}

// The pointer to member lets one method serve both name and description. An empty slot gets the
// placeholder text.
std::string MissionManager::GetText(int index, std::string TrackedGoal::*text) const {
    if (!Has(index))
        return "NULL MISSION :-(";
    const std::string& words = m_SaveMissions[index].*text;
    return m_UseLocalisation ? TextOf(words) : words;
}

// Draws at random from the lowest tier that still has a free mission. The tier is a member and
// moves only forward, so a tier once used up is not searched again until ResetData. With two free
// missions in Tier_01 and three empty slots, the third draw finds the pool empty, moves on and
// takes one of Tier_02. After the last tier it returns NO_MISSION.
int MissionManager::GetNewMission() {
    for (; m_CurrentTier < static_cast<int>(Tier::Tier_03); ++m_CurrentTier) {
        std::vector<int> pool;
        for (int index = 0; Has(index); ++index)
            if (const Info& mission = m_SaveMissions[index];
                static_cast<int>(mission.m_Tier) == m_CurrentTier && !mission.m_Unlocked && !mission.m_InUsed)
                pool.push_back(index);
        if (pool.empty())
            continue;
        const int drawn = QuestSupport::PickOne(pool);
        // Stays set when the mission is completed or begun again, which keeps it from being drawn
        // twice.
        m_SaveMissions[drawn].m_InUsed = true;
        return drawn;
    }
    return NO_MISSION;
}

// Empties slots in place, so the others keep their positions. Empty slots pass through unchanged,
// as IsMissionCompleted is false for them.
void MissionManager::RemoveCompletedMission() {
    std::ranges::replace_if(
        m_CurrentMissions, [this](int index) { return IsMissionCompleted(index); }, NO_MISSION);
}

void MissionManager::UpdateCurrentMissions() {
    // With 3 slots holding a completed mission, mission 7 and nothing, the steps give {-1, 7, -1},
    // then {7}, then {7, -1, -1}, and then two draws. The resize also drops surplus slots when
    // their number has been lowered.
    RemoveCompletedMission();
    std::erase(m_CurrentMissions, NO_MISSION);
    m_CurrentMissions.resize(m_NbCurrentMissions, NO_MISSION);
    for (int& slot : m_CurrentMissions)
        if (slot == NO_MISSION)
            slot = GetNewMission();
}

void MissionManager::Notify(TrackedGoal::TypeID i_Type, float i_Value) {
    // Runs over a copy, because a listener may call UpdateCurrentMissions and change the slots in
    // the middle of the loop.
    for (const int index : std::vector(m_CurrentMissions))
        if (Has(index) && m_SaveMissions[index].m_Type == i_Type && m_SaveMissions[index].UpdateValue(i_Value))
            m_MissionCompletedCallback.Raise(GetMissionName(index), GetMissionDescription(index));
}

void MissionManager::Reset() {
    SaveGameManager::Instance()->ResetSaveGame(SAVE_ID);
}

// The mission keeps its slot and its m_InUsed mark; only value and completion go back.
void MissionManager::Reset(TrackedGoal::TypeID) {
    for (const int index : m_CurrentMissions)
        if (Has(index) && !IsMissionCompleted(index))
            m_SaveMissions[index].Reset();
    SaveGameManager::Instance()->WriteSaveGame(SAVE_ID);
}

// Starts behind the last saved mission, so with 4 saved and 6 defined it adds positions 4 and 5.
// m_Index becomes the position, whatever the definition holds.
void MissionManager::AddMissingDefinitions() {
    for (auto index = m_SaveMissions.size(); index < m_InitialMissions.size(); ++index)
        m_SaveMissions.emplace_back(m_InitialMissions[index]).m_Index = static_cast<int>(index);
}

void MissionManager::ResetData() {
    m_SaveMissions.clear();
    m_CurrentMissions.clear();
    m_CurrentTier = 0;
    AddMissingDefinitions();
    // Comes last, since it draws from the missions just added and begins at the tier just set.
    UpdateCurrentMissions();
}

void MissionManager::LoadGame(BinaryReader& reader) {
    ListSerializer::Read(reader, m_SaveMissions);
    TvkSerializer<std::vector<int>>::Read(reader, m_CurrentMissions);
    TvkSerializer<int>::Read(reader, m_CurrentTier);
    // Must come before the slots are checked below, because Has measures against the complete
    // list.
    AddMissingDefinitions();
    // A negative tier would only make the search pass through numbers that no tier has.
    m_CurrentTier = std::max(m_CurrentTier, 0);
    // The number of slots comes from the scene and may differ from the file's. Slots that point at
    // no mission become empty, and stay so until UpdateCurrentMissions.
    m_CurrentMissions.resize(m_NbCurrentMissions, NO_MISSION);
    std::ranges::replace_if(
        m_CurrentMissions, [this](int index) { return !Has(index); }, NO_MISSION);
}

void MissionManager::SaveGame(BinaryWriter& writer) {
    ListSerializer::Write(writer, m_SaveMissions);
    TvkSerializer<std::vector<int>>::Write(writer, m_CurrentMissions);
    TvkSerializer<int>::Write(writer, m_CurrentTier);
}

}  // namespace voyage
