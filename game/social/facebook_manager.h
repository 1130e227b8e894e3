#pragma once

#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/promise.h"
#include "game/core/managers/singleton.h"
#include "game/server/api/save_game.h"
#include "game/social/facebook_user.h"
#include "game/social/network/base_request.h"

namespace voyage {

struct ProductRecord;

/// The game's only way to the social network. It runs the requests of network/requests.h one after the other, and holds
/// the player's own record and his friends: those who play, and those who can be invited. Lives as long as the game.
class FacebookManager : public Singleton<FacebookManager> {
public:
    /// Empties the queue. Calls that come while it is under way share it.
    Promise<> InitFacebook();
    SocialNetwork& Network() const { return *m_Network; }
    bool IsFacebookInitialized() const { return m_Network->IsInitialized(); }
    bool IsUserLoggedIn() const { return m_Network->IsLoggedIn(); }
    bool HasPermission(const std::string& i_Name) const { return m_Network->HasPermission(i_Name); }
    std::string GetAccessToken() const { return m_Network->AccessToken(); }
    const std::vector<std::string>& GetReadPermissions() const { return m_ReadPermissionList; }
    const std::vector<std::string>& GetPublishPermissions() const { return m_PublishPermissionList; }

    /// Runs the queue and hands over what has come. Every frame, and also while the game ends.
    void StepOperations();
    void AddOperation(std::shared_ptr<BaseRequest> i_Request) { m_OperationList.push_back(std::move(i_Request)); }
    /// The one that runs still finishes; the promises of the others are rejected.
    void ClearAllOperations();
    int GetOperationCount() const { return static_cast<int>(m_OperationList.size()); }
    std::vector<std::string> GetAllOperationsLogs() const;
    void OperationTimedOut();

    /// Asks for the player's record and both lists, and settles with the record.
    Promise<ResultData> FetchAllFBInfos();
    Promise<> SendAppInvite(const std::string& i_Source);
    /// Hands over his picture, at once when it is there already. Whoever asked hears nothing when it can't be had.
    void DownloadPic(FacebookUser& i_User, const Callback<Sprite>& i_Loaded);
    void DownloadPic(const std::string& i_Link, const Callback<Sprite>& i_Loaded);

    /// Null while nobody is logged in.
    FacebookUser* GetMyUser() const { return IsUserLoggedIn() ? m_User.get() : nullptr; }
    /// The same, but also null while the game that is played is a guest's.
    FacebookUser* GetConnectedUser() const;
    const FacebookUsers& GetFriendList() const { return m_FriendList; }
    const FacebookUsers& GetInvitableFriendList() const { return m_InvitableFriendList; }
    /// Those whose public save has been read.
    FacebookUsers GetServerFriendList() const;
    // Null when there is none.
    FacebookUser* GetFriend(const std::string& i_FacebookID) const;
    FacebookUser* GetFriendFromServerID(const std::string& i_ServerUserID) const;
    void ClearFriendsList();
    void ClearInvitableFriendsList() { m_InvitableFriendList.clear(); }

    /// A save that cannot be read changes nothing.
    void RefreshFriendInfos(const std::vector<PublicSaveGame>& i_Saves);
    /// Those whom the player's last new level has left behind; once for each `CheckPassedFriends`.
    FacebookUsers GetPassedFriends();
    FacebookUser* GetBeatenFriendWithLowestScore(int i_WorldIndex, int i_LevelIndex, bool i_Airport, int i_OldScore,
                                                 int i_NewScore) const;
    /// Those who have sent coins to that player within a week.
    int GetActiveFriendsCount(const std::string& i_UserID) const;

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

    void Describe(Members& members) override;

    bool CheckPassedFriends = false;
    Event<> m_FriendInfosRefreshed;  ///< saves have come, perhaps after a map was built
    Event<ResultData> m_OnRequestFinish;

protected:
    void Created() override;
    void Started() override { InitFacebook(); }
    void FrameStep() override { StepOperations(); }
    void ApplicationPaused(bool isPaused) override;

private:
    /// After a login their list comes first, and then how far each of them is.
    enum class Friends { Unknown, Listed, Known };

    void InitCompleted();

    std::vector<std::string> m_ReadPermissionList;
    std::vector<std::string> m_PublishPermissionList;
    std::unique_ptr<SocialNetwork> m_Network;
    FacebookUserPtr m_User = std::make_shared<FacebookUser>();
    FacebookUsers m_FriendList;
    Friends m_Friends = Friends::Unknown;
    FacebookUsers m_InvitableFriendList;
    std::deque<std::shared_ptr<BaseRequest>> m_OperationList;
    bool m_OperationStarted = false;
    std::optional<Promise<>> m_InitPromise;  ///< while it is under way
};

}  // namespace voyage
