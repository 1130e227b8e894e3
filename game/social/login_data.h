#pragma once

#include <string>

namespace voyage {

/// What this device remembers of the player's accounts. Every change is stored at once.
class LoginData {
public:
    /// Whether the social user below has completed a login on this device.
    bool CurrentUserConnectedFacebookAtLeastOnce() const { return m_CurrentUserConnectedFacebookAtLeastOnce; }
    const std::string& UserFbId() const { return m_UserFbId; }
    bool FacebookIdSet() const { return !m_UserFbId.empty(); }
    /// What the guest account is logged in with.
    const std::string& GuestKey() const { return m_GuestKey; }

    /// Another user than before has not completed a login yet.
    void SetFbId(const std::string& i_FbId);
    /// Answers the key as it is kept.
    const std::string& SetGuestKey(const std::string& i_Key);
    void OnLoggedIntoFacebook();
    /// The server knows his account no more.
    void OnFacebookAccountLost();
    void OnDisconnectFacebook();
    /// His data has been erased, and others play here too. Whoever calls them stores the change.
    void ForgetProfile();
    void ForgetGuest();

    void LoadFromSaveGame(bool i_ConnectedAtLeastOnce, const std::string& i_FbId, const std::string& i_GuestKey);

private:
    bool m_CurrentUserConnectedFacebookAtLeastOnce = false;
    std::string m_UserFbId;
    std::string m_GuestKey;
};

}  // namespace voyage
