/*
 * Looks after what is known of the player's friends: finds them by either ID, takes in their
 * public saves, and compares scores and progress with the player's. The saves fill the level and
 * player records that the comparisons read, and friends without these records are left out there.
 * GetPassedFriends also waits until RefreshFriendInfos has moved the state from Listed to Known.
 */
#include <algorithm>
#include <utility>

#include "engine/base/log.h"
#include "game/player/game_data_manager.h"
#include "game/player/game_infos.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

// In days; a friend who has sent coins within them counts as active.
constexpr int NUMBER_OF_DAYS_FOR_INACTIVE = 7;
/// The player's count is the level that he plays next, a friend's the last one that he has won.
constexpr int JUST_PASSED = 2;

// The member pointer chooses which ID is compared. The list goes on owning the result, which is
// null when nobody matches.
FacebookUser* Find(const FacebookUsers& users, std::string FacebookUser::*key, const std::string& value) {
    const auto user = std::ranges::find(users, value, key);
    return user == users.end() ? nullptr : user->get();
}

/// Leaves the record as it is when the save has no such section.
template <class T, class Reader>
void ReadSection(const Json& save, const char* name, std::shared_ptr<const T>& record, Reader read) {
    const Json* section = save.Find(name);
    if (!section)
        return;
    // Read into a new record and swapped in at the end: if reading throws, the old record stays
    // whole, and so it does for others who share it.
    auto fresh = std::make_shared<T>();
    read(*fresh, *section);
    record = std::move(fresh);
}

/// The readers of the second version also take the texts of the first.
void ReadSave(FacebookUser& user, const PublicSaveGame& save) {
    GameInfos::GetSaveVersion(save.data);
    user.m_ServerUserID = save.userId;
    // The progression is refreshed after the levels are read, since the counts compared below are
    // taken from this record.
    ReadSection(save.data, "ProgressionData", user.m_LevelData, [](LevelData& levels, const Json& section) {
        levels.FBDeserialize(section);
        levels.RefreshProgression();
    });
    ReadSection(save.data, "PlayerData", user.m_Playerdata,
                [](PlayerData& player, const Json& section) { player.DeserializeV2(section, true); });
    const auto resetAndRead = [](auto& record, const Json& section) {
        record.Reset();
        record.DeserializeV2(section);
    };
    ReadSection(save.data, "UnlockedData", user.m_UnlockedData, resetAndRead);
    ReadSection(save.data, "UserAttributes", user.m_UserAttributesData, resetAndRead);
}

}  // namespace

FacebookUser* FacebookManager::GetFriend(const std::string& i_FacebookID) const {
    return Find(m_FriendList, &FacebookUser::m_FacebookID, i_FacebookID);
}

FacebookUser* FacebookManager::GetFriendFromServerID(const std::string& i_ServerUserID) const {
    return Find(m_FriendList, &FacebookUser::m_ServerUserID, i_ServerUserID);
}

FacebookUsers FacebookManager::GetServerFriendList() const {
    // A copy of the list, so erasing from it leaves m_FriendList alone. The users themselves are
    // shared, not copied.
    FacebookUsers users = m_FriendList;
    std::erase_if(users, [](const FacebookUserPtr& user) { return user->m_ServerUserID.empty(); });
    return users;
}

void FacebookManager::RefreshFriendInfos(const std::vector<PublicSaveGame>& i_Saves) {
    for (const PublicSaveGame& save : i_Saves) {
        // Saves are matched by Facebook ID; one that belongs to nobody in the list is skipped.
        FacebookUser* user = GetFriend(save.fbId);
        if (!user)
            continue;
        try {
            // Works on a copy that is assigned back after the whole save has been read. If the
            // last section is damaged, the friend keeps all the old data instead of a mixture, and
            // the loop goes on with the next save.
            FacebookUser read = *user;
            ReadSave(read, save);
            *user = read;
        } catch (const std::exception& damage) {
            Log::Info(std::string("A friend's save is passed over: ") + damage.what());
        }
    }
    // Other states are left as they are. The event below is raised in any case, even when no save
    // fitted.
    if (m_Friends == Friends::Listed)
        m_Friends = Friends::Known;
    m_FriendInfosRefreshed.Raise();
}

FacebookUser* FacebookManager::GetBeatenFriendWithLowestScore(int i_WorldIndex, int i_LevelIndex, bool i_Airport,
                                                              int i_OldScore, int i_NewScore) const {
    if (!GetConnectedUser())
        return nullptr;
    FacebookUser* beaten = nullptr;
    // Starting at the new score keeps out friends who are level with it or above. With an old
    // score of 500 and a new one of 900, friends at 450, 500, 700 and 900 give the one at 500.
    int lowest = i_NewScore;
    for (const FacebookUserPtr& user : m_FriendList) {
        if (!user->m_LevelData)
            continue;
        const int score = user->m_LevelData->GetScoreForSpecificLevel(i_WorldIndex, i_LevelIndex, i_Airport);
        // A score of 0 doesn't count as played. A friend level with the old score does count as
        // beaten now; between equal friends the first in the list stays.
        if (score > 0 && i_OldScore <= score && score < lowest) {
            lowest = score;
            beaten = user.get();
        }
    }
    return beaten;
}

FacebookUsers FacebookManager::GetPassedFriends() {
    if (!GetConnectedUser() || !CheckPassedFriends || m_Friends != Friends::Known)
        return {};
    // If the player's count is 12, level 11 has just been won, so a friend whose count is 10 has
    // just been passed: 10 + 2 = 12. Friends at 11 or at 9 are dropped.
    const int own = LevelManager::Instance()->CurrentProgressionCount();
    FacebookUsers passed = m_FriendList;
    std::erase_if(passed, [own](const FacebookUserPtr& user) {
        return !user->m_LevelData || user->m_LevelData->CurrentProgressionCount() + JUST_PASSED != own;
    });
    // When nobody is left the check is switched off and a save promised, so further calls return
    // early until the flag is set again.
    if (passed.empty()) {
        CheckPassedFriends = false;
        GameDataManager::Instance()->PromiseSaveGame();
    }
    return passed;
}

// Counts friends who sent coins to the given user, not those to whom the user sent some. Friends
// whose save has not been read have no player data and don't count.
int FacebookManager::GetActiveFriendsCount(const std::string& i_UserID) const {
    return static_cast<int>(std::ranges::count_if(m_FriendList, [&](const FacebookUserPtr& user) {
        return user->m_Playerdata &&
               user->m_Playerdata->HasSentCoinsToUserInLastDays(i_UserID, NUMBER_OF_DAYS_FOR_INACTIVE);
    }));
}

}  // namespace voyage
