#pragma once

#include <string>
#include <vector>

#include "game/social/network/base_request.h"

namespace voyage {

struct AppRequestData {
    std::string m_Message;
    std::string m_Title;
    std::string m_Source;  ///< for analytics
};

/// All that the game asks of the social network. `Request` puts one into the queue.
namespace Facebook {

// Who the player is, and who his friends are: account_requests.cpp

/// Asks who is playing. One that fails or is cancelled rejects its promise and empties the queue.
class Login : public BaseRequest {
public:
    static Promise<ResultData> Request();

private:
    bool NeedsLogin() const override { return false; }
    void Send() override;
    void OnAnswer(const SocialResult& result) override;
};

class Logout : public BaseRequest {
public:
    static Promise<ResultData> Request();

private:
    void Send() override;
};

/// Fills the player's own record. Rejects without an answer. Whom the network doesn't know any more goes there anew with
/// the game that he is playing; if he can't, he is logged out.
class FetchUserInfos : public BaseRequest {
public:
    static Promise<ResultData> Request(FacebookUserPtr i_User);

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;

    FacebookUserPtr m_User;
    bool m_WasUnknown = false;
};

class FetchUserName : public BaseRequest {
public:
    static Promise<ResultData> Request(const std::string& i_FacebookID);

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;

    std::string m_FacebookID;
};

/// Fills one of the manager's lists. A friend who stays on it keeps what is known of his game.
class FetchFriendList : public BaseRequest {
public:
    static Promise<ResultData> Request(FacebookUsers& i_Friends, bool i_Invitable);

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;

    FacebookUsers* m_Friends = nullptr;
    bool m_InvitableFriends = false;
};

/// Whether the one who is logged in is the one whom this device remembers.
class CheckLoginID : public BaseRequest {
public:
    static Promise<ResultData> Request();

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;
};

// What stands on his profile: publish_requests.cpp

/// Asks at most once a day and five times in all.
class AddPublishPermissions : public BaseRequest {
public:
    static Promise<ResultData> Request();

private:
    void Send() override;
};

/// Asks for the permission first, and fails without it.
class PublishRequest : public BaseRequest {
protected:
    static Promise<ResultData> QueueIfAllowed(std::shared_ptr<PublishRequest> request, std::string path, Json fields);

private:
    void Send() override;

    std::string m_Path;
    Json m_Fields;
};

class PublishAchievement : public PublishRequest {
public:
    static Promise<ResultData> Request(const std::string& i_Name);
};

class PublishFeed : public PublishRequest {
public:
    static Promise<ResultData> Request(const std::string& i_Title, const std::string& i_ImageURL,
                                       const std::string& i_Message);
};

// Invitations and their links: invite_requests.cpp

/// Lets the player choose friends who don't play yet, and notifies them.
class SendAppRequest : public BaseRequest {
public:
    static Promise<ResultData> Request(const AppRequestData& i_Data);

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;

    AppRequestData m_Data;
};

/// One request for each; the promise has the first result.
class SendAppNotification : public BaseRequest {
public:
    static Promise<ResultData> Request(const std::vector<std::string>& i_To, const std::string& i_Message);

private:
    void Send() override;

    std::string m_To;
    std::string m_Message;
};

class SendAppInvites : public BaseRequest {
public:
    static Promise<ResultData> Request(const std::string& i_Source);

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;

    std::string m_Source;
};

/// Accepts the request of a friend that has brought the player here.
class FetchAppLink : public BaseRequest {
public:
    static Promise<ResultData> Request();

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;
    void OnRequestRead(const SocialResult& result);
};

/// Hands the link of an invite to the application. Fails when there is none.
class FetchDeferredAppLink : public BaseRequest {
public:
    static Promise<ResultData> Request();

private:
    void Send() override;
    void OnAnswer(const SocialResult& result) override;
};

}  // namespace Facebook
}  // namespace voyage
