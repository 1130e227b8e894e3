/*
 * Runs requests to the social network one at a time and keeps the player's record and friend
 * lists. StepOperations moves the network on, then works on the front request alone;
 * m_OperationList and m_OperationStarted together tell what waits and what runs. InitFacebook
 * empties that queue and hands out one shared promise, which InitCompleted settles. Created must
 * come first, since starting, stepping and downloading go through m_Network.
 */
#include "game/social/facebook_manager.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/data/picture_file.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"
#include "game/social/network/requests.h"
#include "game/social/network/social_sheet_windows.h"
#include "game/storage/localization_manager.h"
#include "platform/analytics/event_files.h"

namespace voyage {

void FacebookManager::Describe(Members& members) {
    members.Field("m_ReadPermissionList", m_ReadPermissionList);
    members.Field("m_PublishPermissionList", m_PublishPermissionList);
    members.State("m_OperationStarted", m_OperationStarted);
}

void FacebookManager::Created() {
    Singleton::Created();
    m_Network = std::make_unique<SocialNetwork>(
        SocialNetwork::Settings{[] { return ServerManager::Instance()->GetActiveNodePath(); },
                                GetRunSettings().m_SocialAppToken, ApplicationSettings::GetCustomURL()},
        std::make_unique<SocialSheetWindows>());
}

void FacebookManager::ApplicationPaused(bool isPaused) {
    if (!isPaused && !IsFacebookInitialized())  // else it would only drop what waits, such as the question for friends
        InitFacebook();
}

Promise<> FacebookManager::InitFacebook() {
    // Checked before the queue is cleared, so a second call during initialisation drops no
    // requests.
    if (m_InitPromise)
        return *m_InitPromise;
    ClearAllOperations();
    if (IsFacebookInitialized())
        return Promise<>::Resolved();
    // Stored before Initialize is called, because its callback ends in InitCompleted, which takes
    // the promise out of m_InitPromise.
    const Promise<> promise = m_InitPromise.emplace();
    promise.Then(this, [] { Facebook::FetchDeferredAppLink::Request(); });
    m_Network->Initialize([this](const SocialResult& result) {
        if (result.m_IsUnknown)
            LoginManager::Instance()->OnProfileUnknown();
        InitCompleted();
    });
    return promise;
}

void FacebookManager::InitCompleted() {
    // The member is emptied before the promise settles, so a handler that calls InitFacebook again
    // starts a new attempt instead of getting the old promise.
    const Promise<> promise = std::exchange(m_InitPromise, {}).value();
    if (!IsFacebookInitialized())
        return promise.Reject(std::runtime_error("Facebook did not initialize properly"));
    EventFiles::Append(Sink::APP_EVENTS, "fb_mobile_activate_app");
    promise.Resolve();
}

void FacebookManager::StepOperations() {
    m_Network->Step();
    if (m_OperationList.empty())
        return;
    const auto head = m_OperationList.front();  // it may empty the queue
    // The flag is set before Execute runs, so a ClearAllOperations called from inside it treats
    // this request as running and doesn't reject it. Starting and removing a request take separate
    // steps, and the next one starts a step later.
    if (!std::exchange(m_OperationStarted, true)) {
        head->Execute();
    } else if (head->IsFinished()) {
        m_OperationList.pop_front();
        m_OperationStarted = false;
    }
}

void FacebookManager::ClearAllOperations() {
    // The list is moved out first, so a request added by a rejection handler lands in the new
    // queue and survives. With one request running and two waiting, the first is popped silently
    // and the other two are rejected. The flag is only set while the list has a front, so
    // pop_front has something to remove.
    auto removed = std::exchange(m_OperationList, {});
    if (std::exchange(m_OperationStarted, false))
        removed.pop_front();
    for (const auto& request : removed)
        request->Reject("The request was dropped before it started");
}

std::vector<std::string> FacebookManager::GetAllOperationsLogs() const {
    std::vector<std::string> lines;
    for (const auto& request : m_OperationList)
        lines.push_back(
            StringExtension::Format("--- : {0} {1} ---", {request->Name(), request->IsFinished() ? "True" : "False"}));
    return lines;
}

void FacebookManager::OperationTimedOut() {
    ClearAllOperations();
    ErrorHandlerManager::Instance()->PushError(LocID::id_ServerError_Facebook_title,
                                               LocID::id_ServerError_Facebook_desc, "QV403", {}, false, LocID::NONE);
}

Promise<ResultData> FacebookManager::FetchAllFBInfos() {
    const Promise<ResultData> profile = Facebook::FetchUserInfos::Request(m_User);
    // A login that ends after the list has come asks for the saves itself.
    Facebook::FetchFriendList::Request(m_FriendList, false).Then(this, [this](const ResultData& list) {
        // Taking the larger value keeps Known from dropping back to Listed, while Unknown becomes
        // Listed. A failed list leaves the state alone.
        if (list.IsSuccess())
            m_Friends = std::max(m_Friends, Friends::Listed);
        if (LoginManager::Instance()->IsLoggedInWithFacebook())
            LoginManager::Instance()->RefreshFriendProgression();
    });
    Facebook::FetchFriendList::Request(m_InvitableFriendList, true);
    return profile;
}

void FacebookManager::ClearFriendsList() {
    m_FriendList.clear();
    m_Friends = Friends::Unknown;
}

Promise<> FacebookManager::SendAppInvite(const std::string& i_Source) {
    const AppRequestData data{TextOf(LocID::id_ThankFriendNotifInvite_Desc, {m_User->GetFullName()}),
                              TextOf(LocID::id_ThankFriendNotif_Title), i_Source};
    return Facebook::SendAppRequest::Request(data).Then(this, [](const ResultData&) {});
}

FacebookUser* FacebookManager::GetConnectedUser() const {
    return IsUserLoggedIn() && LoginManager::Instance()->IsLoggedInWithFacebook() ? m_User.get() : nullptr;
}

void FacebookManager::DownloadPic(FacebookUser& i_User, const Callback<Sprite>& i_Loaded) {
    if (i_User.m_ProfilePic)
        return i_Loaded(i_User.m_ProfilePic);
    // The callback shares ownership of the user, so he outlives a list that is cleared while his
    // picture is on its way. He must already be held by a shared_ptr, or shared_from_this throws.
    const auto keep = [user = i_User.shared_from_this(), i_Loaded](Sprite picture) {
        user->m_ProfilePic = picture;
        i_Loaded(picture);
    };
    DownloadPic(i_User.m_PicLink, {this, keep});
}

void FacebookManager::DownloadPic(const std::string& i_Link, const Callback<Sprite>& i_Loaded) {
    // Only spaces are escaped: "my pic.png" becomes "my%20pic.png". When IsQuick turns the bytes
    // down, i_Loaded isn't called.
    m_Network->Download(StringExtension::Replace(i_Link, " ", "%20"), [i_Loaded](const std::string& bytes) {
        if (PictureFile::IsQuick(bytes))  // it comes from another player
            i_Loaded(Sprite::FromBytes(bytes));
    });
}

}  // namespace voyage
