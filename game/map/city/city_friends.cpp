#include <algorithm>
#include <map>

#include "engine/scene/scene_object.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector_city.h"
#include "game/player/level_manager.h"
#include "game/social/friends/friend_avatars.h"

namespace voyage {
namespace {

constexpr int MAX_AVATAR_PER_LEVEL = 3;
constexpr float AVATAR_SCALE = 0.4f;
const Vector3 FIRST_AVATAR_AT_NODE{5, 7, 0}, NEXT_AVATAR{3.5f, 0, 1};

}  // namespace

void LevelSelectorCity::MakeFriendAvatars() {
    for (const auto& node : m_AllLevelNodes)
        for (FBFriendAvatar* avatar : node->Object().GetAllBelow<FBFriendAvatar>(true))
            Destroy(avatar->Object());
    std::map<std::size_t, int> standing;
    for (const FacebookUserPtr& user : FriendsInWorld(LevelManager::Instance()->SelectedWorld())) {
        // Nodes count from 0, so he stands at the level after the last one that he has won. After the city's last he
        // stays there until he has won one in the next city.
        const WorldInfos* world = user->m_LevelData->GetProgressionWorld(-1);
        const auto won = static_cast<std::size_t>(world ? world->GetLevelProgression(false) : 0);
        const std::size_t node = std::min(won, m_AllLevelNodes.size() - 1);
        const int place = standing[node]++;
        if (place >= MAX_AVATAR_PER_LEVEL)
            continue;
        SceneObject& figure = Instantiate(*m_FriendAvatarRef, &m_AllLevelNodes[node]->Object());
        figure.SetName("Friend_" + user->m_FirstName);
        figure.SetPosition(FIRST_AVATAR_AT_NODE + NEXT_AVATAR * static_cast<float>(place));
        figure.SetScale({AVATAR_SCALE, AVATAR_SCALE, AVATAR_SCALE});
        figure.Get<FBFriendAvatar>()->SetFBUser(user);
    }
}

}  // namespace voyage
