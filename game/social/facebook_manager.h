#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/promise.h"
#include "game/core/managers/singleton.h"
#include "game/server/api/save_game.h"
#include "game/social/facebook_user.h"
#include "platform/social/social_network.h"

namespace voyage {

class Sprite;

struct ProductRecord;

/// The social network's part in the game: friends, invitations, its own events. So far the player can only log in,
/// where there is a network; there are no friends yet.
class FacebookManager : public Singleton<FacebookManager> {
public:
    bool CheckPassedFriends = false;

    void SetNetwork(std::unique_ptr<SocialNetwork> network) { m_Network = std::move(network); }
    Promise<> InitFacebook() { return m_Network->Initialize(); }
    bool IsUserLoggedIn() const { return m_Network->IsLoggedIn(); }
    Promise<> LogIn() { return m_Network->LogIn(); }
    Promise<> LogOut() { return m_Network->LogOut(); }
    std::string GetAccessToken() const { return m_Network->AccessToken(); }
    /// Fills the player's own record.
    Promise<> FetchAllFBInfos();

    Promise<> SendAppInvite(const std::string& /*i_Source*/) { return Promise<>::Resolved(); }
    void ClearAllOperations() {}
    void ClearFriendsList() {}
    void ClearInvitableFriendsList() {}
    void FetchAppLink() {}
    void FetchDeferredAppLink() {}
    /// Null while nobody is logged in.
    FacebookUser* GetMyUser() { return IsUserLoggedIn() ? &m_User : nullptr; }
    void DownloadPic(FacebookUser& /*i_User*/, const Callback<const Sprite&>& /*i_Callback*/) {}
    std::vector<FacebookUser*> GetFriendList() const { return {}; }
    int GetActiveFriendsCount(const std::string& /*i_UserID*/) const { return 0; }
    std::vector<FacebookUser*> GetInvitableFriendList() const { return {}; }
    std::vector<FacebookUser*> GetServerFriendList() const { return {}; }
    void RefreshFriendInfos(const std::vector<PublicSaveGame>& /*i_Saves*/) {}
    std::vector<FacebookUser*> GetPassedFriends() { return {}; }
    FacebookUser* GetBeatenFriendWithLowestScore(int /*i_WorldIndex*/, int /*i_LevelIndex*/, bool /*i_Airport*/,
                                                 int /*i_OldScore*/, int /*i_NewScore*/) const {
        return nullptr;
    }

    // The network's own events. They need no login.
    void LogPurchaseCoinConfirmation(const Json& i_Params);
    void LogFirstDay();
    void LogSeventhDay();
    void LogCompletedTutorialEvent(const std::string& i_ContentId, bool i_Success);
    void LogCompletedRegistrationEvent();
    void LogAchievedLevelEvent(const std::string& i_LevelName);
    void LogCustomFBEvent(const std::string& i_Event, const Json& i_Params);
    void LogUnlockedAchievementEvent(const std::string& i_Description);
    /// These two take the store's product of that name.
    void LogInitiatedCheckoutEvent(const std::string& i_ContentId, const std::string& i_ContentType, int i_Count,
                                   const ProductRecord& i_Product);
    void LogPurchasedEvent(const std::string& i_ContentId, int i_Count, const ProductRecord& i_Product);
    void LogSpentCreditsEvent(const std::string& i_ContentId, const std::string& i_ContentType, int i_Count,
                              float i_TotalValue);

private:
    std::unique_ptr<SocialNetwork> m_Network = SocialNetwork::Open();
    FacebookUser m_User;
};

}  // namespace voyage
