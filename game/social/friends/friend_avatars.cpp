/*
 * Shows friends on the map and on city cards, and picks those who belong to a given world. Both
 * components keep the user they are given, because a later tap opens the leaderboard for him;
 * SetFBUser must therefore come before the first tap.
 */
#include "game/social/friends/friend_avatars.h"

#include "engine/draw/world/sprite_renderer.h"
#include "game/player/level_data.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/framed_portrait.h"
#include "game/social/friends/voyage_leaderboard_popup.h"

namespace voyage {

void FBFriendAvatar::Describe(Members& members) {
    members.Field("m_Picture", m_Picture);
    members.Field("m_Frame", m_Frame);
}

void FBFriendAvatar::SetFBUser(const FacebookUserPtr& i_FBUser) {
    m_FBUser = i_FBUser;
    m_Frame->SetSprite(i_FBUser->GetFrame());
    // The frame is set without waiting, while the picture arrives through FBAvatarLoaded.
    FacebookManager::Instance()->DownloadPic(*i_FBUser, {this, &FBFriendAvatar::FBAvatarLoaded});
}

void FBFriendAvatar::FBAvatarLoaded(Sprite i_Picture) {
    m_Picture->SetSprite(i_Picture);
}

void FBFriendAvatar::OnClick() {
    VoyageLeaderboardPopup::LoadPopup(*m_FBUser, false);
}

void FriendAvatarUI::Describe(Members& members) {
    members.Field("m_Portrait", m_Portrait);
    members.Method("OnClickAvatar", &FriendAvatarUI::OnClickAvatar);
}

void FriendAvatarUI::SetFBUser(const FacebookUserPtr& i_FBUser) {
    m_FBUser = i_FBUser;
    m_Portrait->Show(*i_FBUser);
}

void FriendAvatarUI::OnClickAvatar() {
    VoyageLeaderboardPopup::LoadPopup(*m_FBUser, false);
}

FacebookUsers FriendsInWorld(int i_World) {
    // This is a copy, so erasing from it leaves the manager's own list whole. For world 3, friends
    // at 2 or 4 are removed, and so are those without level data.
    FacebookUsers users = FacebookManager::Instance()->GetFriendList();
    std::erase_if(users, [&](const FacebookUserPtr& user) {
        return !user->m_LevelData || user->m_LevelData->m_WorldProgression != i_World;
    });
    return users;
}

}  // namespace voyage
