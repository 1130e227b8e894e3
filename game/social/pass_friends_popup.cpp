/*
 * Shows the player next to friends whom he has passed and runs a callback once he closes the
 * window. LoadPopup queues the window with its data, Setup fills it with portraits and names, and
 * both ways of closing meet in OnClickClose.
 */
#include "game/social/pass_friends_popup.h"

#include <algorithm>
#include <span>
#include <utility>

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/friends/framed_portrait.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// Limits the portraits and the names alike; further friends are not mentioned.
constexpr std::size_t MAX_AMOUNT_FRIEND = 4;

}  // namespace

void PassFriendsPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Decription", m_Decription);
    members.Field("m_User", m_User);
    members.Field("m_FriendPrefab", m_FriendPrefab);
    members.Field("m_FriendsTransform", m_FriendsTransform);
    members.Method("OnClickQuit", &PassFriendsPopup::OnClickQuit);
}

void PassFriendsPopup::LoadPopup(const FacebookUsers& i_PassedFriends, const Callback<>& i_EndCallback) {
    // The lambda copies the friends and the callback, so it does not depend on the caller's
    // objects when it runs.
    WindowManager::Instance()->AddWindow<PassFriendsPopup>(
        WindowID::PassFriendsPopup, [=](auto& popup) { popup.Setup(i_PassedFriends, i_EndCallback); });
}

void PassFriendsPopup::Setup(const FacebookUsers& i_PassedFriends, const Callback<>& i_EndCallback) {
    m_EndCallback = i_EndCallback;
    m_User->ShowPlayer();
    std::string names;
    // first() must not be asked for more than the list holds: 2 friends give 2, and 7 give 4.
    const std::size_t count = std::min(i_PassedFriends.size(), MAX_AMOUNT_FRIEND);
    for (const FacebookUserPtr& user : std::span(i_PassedFriends).first(count)) {
        Instantiate(m_FriendPrefab, m_FriendsTransform.Get()).Show(*user);
        // The comma goes before every name but the first, as in "Ana, Ben".
        names += (names.empty() ? "" : ", ") + user->m_FirstName;
    }
    m_Decription->SetText(TextOf(LocID::id_PassAFriend_SubTitle, {names}));
}

void PassFriendsPopup::OnClickClose() {
    FacebookManager::Instance()->CheckPassedFriends = false;
    GameDataManager::Instance()->PromiseSaveGame();
    Close();
    // The member is emptied before the callback runs, so the same callback is not run again by a
    // second close.
    std::exchange(m_EndCallback, {})();
}

}  // namespace voyage
