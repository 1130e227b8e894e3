/*
 * Logs the player in and out, and reads his profile and his friends from the social network. A
 * static Request builds the object and queues it, Execute later calls Send, and the reply comes
 * back to OnAnswer. A request stays open until Finish is called, so a path that leaves OnAnswer
 * without it must have started another exchange. What is read goes into shared FacebookUser
 * records, or into a list that belongs to the caller.
 */
#include <algorithm>
#include <stdexcept>

#include "engine/data/http_client.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/social/network/requests.h"

namespace voyage::Facebook {
namespace {

using enum ResultData::Result;

constexpr const char* PICTURE = "picture.width(200).height(200)";

/// Points at a record of the game without owning it; the managers live as long as any user does.
template <class T>
std::shared_ptr<const T> Live(const T& record) {
    // The aliasing constructor with an empty owner gives a pointer that is not null but counts no
    // references and deletes nothing. It dangles if the record is destroyed or moved.
    return {std::shared_ptr<const T>(), &record};
}

}  // namespace

Promise<ResultData> Login::Request() {
    // Refused before it is queued, so m_OnRequestFinish is not raised for this failure.
    if (!Network().IsInitialized())
        return Promise<ResultData>::Rejected(std::runtime_error("FacebookManager: Facebook SDK is not initialized"));
    return Queue(std::make_shared<Login>());
}

void Login::Send() {
    Network().LogInWithReadPermissions(FacebookManager::Instance()->GetReadPermissions(), Answer());
}

void Login::OnAnswer(const SocialResult& result) {
    ResultData data = ResultData::Of(result);
    // ResultData::Of reports success whenever there is neither an error nor a cancellation, so an
    // empty reply has to be caught by asking whether somebody is logged in now.
    if (data.IsSuccess() && !Network().IsLoggedIn())
        data = {Failed, "Empty response"};
    if (data.IsSuccess())
        return Finish(data);
    // First, so that what those who hear of the failure ask for is kept.
    FacebookManager::Instance()->ClearAllOperations();
    // Has to come before Finish, which resolves a promise that is still pending. In this order
    // Finish only marks the request as done and tells the listeners.
    Reject(std::string("Facebook login failed. Result ") + (data.m_Result == Failed ? "Failed" : "Cancelled") +
           " ; Error " + data.m_Error);
    Finish(data);
}

Promise<ResultData> Logout::Request() {
    return Queue(std::make_shared<Logout>());
}

// Waits for no answer: the request is finished within this call. When nobody is logged in, Execute
// ends it with success before it gets here, and the queue is not cleared.
void Logout::Send() {
    Network().LogOut();
    FacebookManager::Instance()->ClearAllOperations();
    Finish({});
}

Promise<ResultData> FetchUserInfos::Request(FacebookUserPtr i_User) {
    const auto request = std::make_shared<FetchUserInfos>();
    request->m_User = std::move(i_User);
    return Queue(request);
}

void FetchUserInfos::Send() {
    Network().Graph(
        std::string("me?fields=id,name,location,first_name,last_name,email,gender,locale,timezone,link,") + PICTURE,
        "GET", Answer());
}

void FetchUserInfos::OnAnswer(const SocialResult& result) {
    // The exchange stands last in the condition, so the flag is set only when a new sign-in is
    // really tried. A second unknown reply finds it true and goes on below, which keeps this from
    // looping.
    if (result.m_IsUnknown && LoginManager::Instance()->IsLoggedInWithFacebook() && !std::exchange(m_WasUnknown, true))
        return Network().SignInAgain([this, self = shared_from_this(), result](const SocialResult& again) {
            if (again.m_Error.empty())
                Send();
            else
                OnAnswer(result);
        });
    ResultData data = ResultData::Of(result);
    data.m_User = m_User;
    if (result.m_Answer.IsNone()) {
        Reject("FetchMyFBInfos failed. Raw result : ");
    } else {
        m_User->SetFBInfos(result.m_Answer);
        MetricsManager::Instance()->SetUserFacebookAttribute(result.m_Answer);
        const GameInfos& game = SavedGame();
        // These point at the game's own records, so the profile shows later progress without being
        // fetched again.
        m_User->m_LevelData = Live(LevelManager::Instance()->m_LevelData);
        m_User->m_Playerdata = Live(game.m_PlayerData);
        m_User->m_UnlockedData = Live(game.m_UnlockedData);
        m_User->m_UserAttributesData = Live(game.m_UserAttributesData);
    }
    Finish(data);
    // Runs after Finish, when the promise has already been settled.
    if (result.m_IsUnknown)
        LoginManager::Instance()->OnProfileUnknown();
}

Promise<ResultData> FetchUserName::Request(const std::string& i_FacebookID) {
    const auto request = std::make_shared<FetchUserName>();
    request->m_FacebookID = i_FacebookID;
    return Queue(request);
}

void FetchUserName::Send() {
    Network().Graph(EscapeUrl(m_FacebookID) + "?fields=id,first_name,last_name", "GET", Answer());
}

void FetchUserName::OnAnswer(const SocialResult& result) {
    ResultData data = ResultData::Of(result);
    // The record is made for a failed reply too, so a receiver must judge by m_Result and not by
    // whether m_User is null.
    data.m_User = std::make_shared<FacebookUser>();
    data.m_User->SetFBInfos(result.m_Answer);
    if (result.m_IsUnknown)
        Network().LogOut();
    Finish(data);
}

Promise<ResultData> FetchFriendList::Request(FacebookUsers& i_Friends, bool i_Invitable) {
    const auto request = std::make_shared<FetchFriendList>();
    // Kept as a bare pointer: the list must outlive the request, including its time in the queue.
    request->m_Friends = &i_Friends;
    request->m_InvitableFriends = i_Invitable;
    return Queue(request);
}

void FetchFriendList::Send() {
    Network().Graph(std::string(m_InvitableFriends ? "me/invitable_friends" : "me/friends") +
                        "?limit=5000&fields=id,name,first_name,last_name," + PICTURE,
                    "GET", Answer());
}

void FetchFriendList::OnAnswer(const SocialResult& result) {
    // A reply without a list, or one that comes after a logout, leaves the old friends as they
    // are.
    if (const Json& entries = result.m_Answer["data"]; entries.IsList() && Network().IsLoggedIn()) {
        // The list is rebuilt in the order of the reply. With A and B known and a reply of B, C,
        // B, the result is B with its old record and C with a new one; the second B is skipped and
        // A drops out.
        const FacebookUsers before = std::exchange(*m_Friends, {});
        for (const Json& entry : entries.Items()) {
            const std::string id = entry["id"].AsText();
            if (!entry.IsObject() || std::ranges::count(*m_Friends, id, &FacebookUser::m_FacebookID) > 0)
                continue;
            // Reusing the pointer keeps the game data hung on the record, and others who hold it
            // see the fresh profile.
            const auto known = std::ranges::find(before, id, &FacebookUser::m_FacebookID);
            m_Friends->push_back(known == before.end() ? std::make_shared<FacebookUser>() : *known);
            m_Friends->back()->SetFBInfos(entry);
        }
    }
    Finish(ResultData::Of(result));
}

Promise<ResultData> CheckLoginID::Request() {
    return Queue(std::make_shared<CheckLoginID>());
}

void CheckLoginID::Send() {
    Network().Graph("me?fields=id", "GET", Answer());
}

void CheckLoginID::OnAnswer(const SocialResult& result) {
    if (result.m_Answer["id"] == Json(LoginManager::Instance()->m_LoginData.UserFbId()))
        return Finish({});
    ErrorHandlerManager::Instance()->PushError(LocID::id_ConnectFB_Already_Title, LocID::id_ConnectFB_Already_Desc,
                                               "QV405", {}, false, LocID::NONE);
    // A mismatch resolves the promise with Failed and does not reject it, so the caller has to
    // look at the result.
    Finish({Failed, "CheckLoginID Failed"});
}

}  // namespace voyage::Facebook
