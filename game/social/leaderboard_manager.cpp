/*
 * Ranks the player's score in a level against the best scores of his friends. GetLeaderboard
 * collects the friends' entries for one level, and both comparisons as well as the shown list
 * start from it. GetShownEntries adds the player himself, sorts and cuts the list, and
 * CreateLeaderboard turns the result into lines.
 */
#include "game/social/leaderboard_manager.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/leaderboard_line.h"

namespace voyage {
namespace {

using Entry = LeaderboardManager::Entry;

constexpr std::size_t NUMBER_OF_USER_IN_LEADERBOARD = 3;

/// The friends who have played the level.
std::vector<Entry> GetLeaderboard(const LevelPlace& place) {
    std::vector<Entry> entries;
    for (const FacebookUserPtr& user : FacebookManager::Instance()->GetFriendList()) {
        // Each lookup may come back null, for a friend without level data, without this world or
        // without this level. Such a friend gets no entry, rather than one with zero points.
        const WorldInfos* world = user->m_LevelData ? user->m_LevelData->FindWorld(place.m_World) : nullptr;
        if (const LevelInfos* level = world ? world->FindLevel(place.m_Level, place.m_IsLandmark) : nullptr)
            entries.push_back({user, level->m_BestScore});
    }
    return entries;
}

}  // namespace

// Counts only friends overtaken by this very improvement. From 500 to 800, a friend with 500 is
// beaten now, one with 499 was beaten before, and one with 800 is merely equalled.
bool LeaderboardManager::HasBeatenFriendScore(int i_OldScore, int i_NewScore) const {
    return std::ranges::any_of(GetLeaderboard(LevelManager::Instance()->Selected()), [&](const Entry& entry) {
        return i_OldScore <= entry.m_BestScore && entry.m_BestScore < i_NewScore;
    });
}

bool LeaderboardManager::IsRankedNumberOneForSpecificLevel(int i_WorldIndex, int i_LevelIndex, bool i_Airport,
                                                           int i_Score) const {
    const std::vector<Entry> entries = GetLeaderboard({i_WorldIndex, i_LevelIndex, i_Airport});
    // The test for an empty list is needed because all_of is true for no entries. A tie with a
    // friend is not enough for first place.
    return !entries.empty() &&
           std::ranges::all_of(entries, [&](const Entry& entry) { return entry.m_BestScore < i_Score; });
}

std::vector<Entry> LeaderboardManager::GetShownEntries(const LevelPlace& i_Level) const {
    FacebookUser* me = FacebookManager::Instance()->GetMyUser();
    if (!me)
        return {};
    // A level without a record of the player counts as 0 points, so he still gets an entry.
    const LevelInfos* level = LevelManager::Instance()->FindLevel(i_Level);
    const Entry own{me->shared_from_this(), level ? level->m_BestScore : 0};
    std::vector<Entry> entries = GetLeaderboard(i_Level);
    // He is appended after the friends, and the stable sort keeps that order among equals, so a
    // friend with the same score stands above him.
    entries.push_back(own);
    std::ranges::stable_sort(entries, std::greater(), &Entry::m_BestScore);
    // The minimum keeps resize from padding a short list with empty entries.
    entries.resize(std::min(entries.size(), NUMBER_OF_USER_IN_LEADERBOARD));
    // With friends at 900, 800 and 700 and the player at 100, the cut drops him and he then
    // replaces the 700. The list holds at least his own entry before the cut, so back() is valid.
    if (std::ranges::count(entries, own.m_User, &Entry::m_User) == 0)
        entries.back() = own;
    return entries;
}

void LeaderboardManager::CreateLeaderboard(const LevelPlace& i_Level, const Ref<LeaderboardLine>& i_Template,
                                           SceneObject& i_Parent) const {
    // Lines are only added here, so those already under the parent remain. Without a user there
    // are no entries and no lines.
    for (const Entry& entry : GetShownEntries(i_Level))
        Instantiate(i_Template, &i_Parent).SetPlayerInLeaderboard(entry.m_BestScore, entry.m_User);
}

}  // namespace voyage
