/*
 * Keeps the worlds with their levels, how far the player has come and the counts of the day, and
 * turns them into their section of the save and back. Reading fills the worlds and then runs
 * RefreshProgression, which first completes worlds of old saves and then derives the player's
 * world and next levels from the stars. Both steps ask SavedGame for the version of the document,
 * so it has to be read before this section. Worlds that this game doesn't have are kept aside and
 * written out again.
 */
#include "game/player/level_data.h"

#include <algorithm>

#include "game/core/run/server_time.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

// Its presence alone tells ReadWorlds that the landmarks are not old ones; its value tells whether
// the unlocking has been done.
constexpr const char* MIGRATION_NOTE = "HasUnlockLevelVersion_2_0_5";

std::string WorldKey(int index) {
    return "World_" + std::to_string(index);
}

/// The level after the last one that was won.
int NextLevel(const WorldInfos& world) {
    // The last won level in the list decides, whatever gaps lie before it: with 1, 2 and 5 won the
    // answer is 6. After the final level it stays there. The clamp needs a world with at least one
    // level.
    int next = 1;
    for (const LevelInfos& level : world.m_LevelsInfos)
        if (level.IsStarUnlocked(StarFlag::CompletionStar))
            next = std::clamp(level.m_Index + 1, 1, world.LevelCount(false));
    return next;
}

}  // namespace

void LevelData::Describe(Members& members) {
    members.State("m_WorldProgression", m_WorldProgression);
    members.State("m_WorldInfos", m_WorldInfos);
    members.State("m_DailyCountStart", m_DailyCountStart);
    members.State("m_DailyCountFail", m_DailyCountFail);
    members.State("m_DailyCountCompleted", m_DailyCountCompleted);
    members.State("m_DailyCountCompletedNew", m_DailyCountCompletedNew);
}

bool LevelData::RefreshProgression() {
    const int before = m_WorldProgression;
    CompleteWorldsOfOldSaves();

    // The player is in the first world that is not completed, unless a later one was begun all the same.
    const int count = static_cast<int>(m_WorldInfos.size());
    // This start value remains if no world in the loop qualifies. With five worlds, the first
    // completed, the second not and stars in the fourth, the loop sets 1, 2 and then 4.
    m_WorldProgression = std::max(count, 1);
    bool isFound = false;
    for (WorldInfos& world : m_WorldInfos) {
        const bool isFirst = !isFound && !world.IsWorldCompleted();
        if (isFirst || world.GetCurrentStarAmount(false) > 0)
            m_WorldProgression = std::clamp(world.m_Index, 1, count);
        isFound |= isFirst;
        world.SetLevelProgression(NextLevel(world));
    }
    SavedGame().UpdateRewardsAvailable(true);
    return m_WorldProgression > before;
}

/// Cities had 19 levels once. Who had left one then shall not find it unfinished.
void LevelData::CompleteWorldsOfOldSaves() {
    // Once both notes are set, this does nothing more. They are saved, so a version 2 document
    // brings the answer along.
    if (m_HasUpdatedLevelUnlockForNewAppVersion && m_HasUpdatedLevelUnlockForVersion_2_1_0)
        return;
    constexpr int LEVELS_ONCE = 19;
    const bool isOldSave = !SavedGame().AppVersionIsUpToDate("2.1.0");
    // The last world has none behind it that could show it was left. A star in the next world is
    // enough in any save; having reached level 19 counts only in one from before 2.1.0.
    for (std::size_t i = 0; i + 1 < m_WorldInfos.size(); ++i)
        if (m_WorldInfos[i + 1].GetCurrentStarAmount(false) > 0 ||
            (isOldSave && m_WorldInfos[i].HasReachedLevel(LEVELS_ONCE, false)))
            UnlockLevelsUpTo(&m_WorldInfos[i], false);
    m_HasUpdatedLevelUnlockForNewAppVersion = m_HasUpdatedLevelUnlockForVersion_2_1_0 = true;
}

void LevelData::UpdateComingSoon() {
    bool isClosed = false;
    for (WorldInfos& world : m_WorldInfos) {
        world.UpdateLeanplumIsCommingSoon();
        // One closed world closes all behind it, but the first always stays open: open, closed,
        // open becomes open, closed, closed.
        isClosed = isClosed || (world.m_IsComingSoon && &world != &m_WorldInfos.front());
        world.m_IsComingSoon = isClosed;
    }
}

// The index decides which list is searched. The pointer is null if there is no such world, and
// adding worlds to the list can make it invalid.
WorldInfos* LevelData::FindWorld(int i_Index) {
    auto& worlds = i_Index < STARTING_DESIGNER_INDEX ? m_WorldInfos : m_DesignersWorldInfos;
    const auto world =
        std::find_if(worlds.begin(), worlds.end(), [&](const WorldInfos& infos) { return infos.m_Index == i_Index; });
    return world == worlds.end() ? nullptr : &*world;
}

const WorldInfos* LevelData::FindWorld(int i_Index) const {
    // Casting const away does no harm, as the other overload only searches.
    return const_cast<LevelData*>(this)->FindWorld(i_Index);
}

int LevelData::CountOpenWorlds() const {
    // The place of the first closed world is the count, because UpdateComingSoon leaves no open
    // one behind it. At least 1, even without worlds.
    const auto closed = std::ranges::find(m_WorldInfos, true, &WorldInfos::m_IsComingSoon);
    return std::max(static_cast<int>(closed - m_WorldInfos.begin()), 1);
}

void LevelData::OnGameStart() {
    // A date on the 5th lasts until one second past midnight on the 6th. The first start from then
    // on clears the counts and sets the date, so it is starts and not completions that move it.
    const DateTime endOfDay = m_LastTimeCompleted.Midnight() + TimeSpan::FromDays(1) + TimeSpan::FromSeconds(1);
    if (const DateTime now = ServerTime::UtcNow(); endOfDay <= now) {
        m_LastTimeCompleted = now;
        m_DailyCountStart = m_DailyCountFail = m_DailyCountCompleted = m_DailyCountCompletedNew = 0;
    }
    ++m_DailyCountStart;
}

void LevelData::OnGameCompleted(bool i_IsNew) {
    ++(i_IsNew ? m_DailyCountCompletedNew : m_DailyCountCompleted);
}

Json LevelData::Serialize() const {
    // Begins with the worlds that this game doesn't know, so that saving doesn't drop them.
    Json json = m_Unknown;
    for (const WorldInfos& world : m_WorldInfos)
        if (world.ShouldSave())
            json.Set(WorldKey(world.m_Index), world.Serialize());
    json.Set("LastCompletedTime", m_LastTimeCompleted.Pack());
    json.Set("DailyCountStart", m_DailyCountStart);
    json.Set("DailyCountFail", m_DailyCountFail);
    json.Set("DailyCountCompleted", m_DailyCountCompleted);
    json.Set("DailyCountCompletedNew", m_DailyCountCompletedNew);
    json.Set(MIGRATION_NOTE, m_HasUpdatedLevelUnlockForNewAppVersion);
    json.Set("HasUnlockLevelVersion_2_1_0", m_HasUpdatedLevelUnlockForVersion_2_1_0);
    return json;
}

void LevelData::DeserializeV1(const std::string& i_Json) {
    ReadWorlds(SavedSection(i_Json));
    RefreshProgression();
}

void LevelData::DeserializeV2(const Json& i_Json) {
    const SavedSection section(i_Json);
    ReadWorlds(section);
    // Read leaves a flag alone when its key is missing, so without this the flags of the document
    // before would hold. Both must be read before RefreshProgression, which acts on them.
    m_HasUpdatedLevelUnlockForNewAppVersion = m_HasUpdatedLevelUnlockForVersion_2_1_0 = false;
    section.Read(MIGRATION_NOTE, m_HasUpdatedLevelUnlockForNewAppVersion);
    section.Read("HasUnlockLevelVersion_2_1_0", m_HasUpdatedLevelUnlockForVersion_2_1_0);
    RefreshProgression();
}

void LevelData::ReadWorlds(const SavedSection& section) {
    // Later versions have noted their migrations, whatever they called themselves.
    const bool hasOldLandmarks = !section.Find(MIGRATION_NOTE) && !SavedGame().AppVersionIsUpToDate("2.0.3");
    m_Unknown = section.FindAll("World_");
    for (WorldInfos& world : m_WorldInfos) {
        // A world that the section lacks starts anew instead of keeping what it held before.
        world.Reset();
        if (const Json* saved = section.Find(WorldKey(world.m_Index)))
            world.Deserialize(*saved);
        // What remains are worlds without a place here: in a game of eight, World_9 stays and is
        // written back by Serialize.
        m_Unknown.Remove(WorldKey(world.m_Index));
        if (hasOldLandmarks)
            for (LevelInfos& level : world.m_AirportLevelsInfos)
                level.Reset();
    }
}

// Appends to the worlds, so it expects an object that has none yet. It must not be the
// LevelManager's own, whose list is walked meanwhile. Worlds that the own game lacks are passed
// over.
void LevelData::FBDeserialize(const Json& i_Json) {
    const SavedSection section(i_Json);
    for (const WorldInfos& own : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        if (const Json* saved = section.Find(WorldKey(own.m_Index))) {
            WorldInfos& world = m_WorldInfos.emplace_back();
            world.m_Index = own.m_Index;
            world.FBDeserialize(*saved);
        }
    if (const Json* date = section.Find("LastCompletedTime"))
        m_LastTimeCompleted = ServerTime::NoLaterThanNow(DateTime::Unpack(date->AsLong()));
    section.Read("DailyCountStart", m_DailyCountStart);
    section.Read("DailyCountFail", m_DailyCountFail);
    section.Read("DailyCountCompleted", m_DailyCountCompleted);
    section.Read("DailyCountCompletedNew", m_DailyCountCompletedNew);
}

void LevelData::Reset() {
    m_DailyCountStart = m_DailyCountFail = m_DailyCountCompleted = m_DailyCountCompletedNew = 0;
    m_LastTimeCompleted = {};
    m_Unknown = Json::Object();
    for (WorldInfos& world : m_WorldInfos)
        world.Reset();
    // Comes last, since it works out the progression from the worlds just reset.
    RefreshProgression();
}

}  // namespace voyage
