#pragma once

#include <vector>

#include "game/core/windows/window.h"
#include "game/social/friends/friend_stats_panel.h"

namespace voyage {

class FriendStatsPanel;
class Text;

/// The ranking of a city: the friends in a list, and the player's own line below it.
class VoyageLeaderboardPopup : public Window {
public:
    /// For the city that a friend has reached, with all who are there; for the player it is the selected city. With
    /// the lock it is the selected city, with all friends wherever they are. Nothing opens for a guest.
    static void LoadPopup(const FacebookUser& i_User, bool i_LockToCurrentWorld);

    void Describe(Members& members) override;

private:
    void Setup(int world, bool listsAll);
    /// A line a frame, however many there are.
    Routine FillList(std::vector<UserStats> ranking, UserStats own);
    FriendStatsPanel& AddLine(SceneObject& parent, const std::vector<UserStats>& ranking, std::size_t place,
                              const UserStats& own);
    void OnClickStats();

    Ref<Text> m_Title;
    Ref<FriendStatsPanel> m_FriendStatsPrefab;
    Ref<SceneObject> m_FriendsStatsParent, m_UserStatsParent;
    Ref<SceneObject> m_NoFriends;
    std::vector<Sprite> m_RankSprites;
};

}  // namespace voyage
