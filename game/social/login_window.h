#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class Text;

/// The first screen on which the player chooses: play as a guest, or connect through the social network. It looks for
/// the server all the time, and its buttons work only while there is one. Lives until a login has succeeded.
class LoginWindow : public Window {
public:
    void OnClickLoginAsGuest();
    void OnClickLoginFacebook();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

private:
    using Click = void (LoginWindow::*)();

    /// A click that comes before the first look for the server has ended goes on after it.
    bool KeepUntilChecked(Click click);
    void ServerReachabilityEnded();
    void EnableInternet(bool i_IsReachable);
    void EnableButtons(bool areEnabled);
    Routine AutoLogin(float delay);
    Routine CheckNetReachability();
    void LoginAutomatically(const char* reason);
    void RefreshFirstTimeConnectedReward();
    void OnFBInitDone() { EnableButtons(false); }
    void OnConnectSuccess();
    void OnConnectFail();

    Ref<Animator> m_FBBtnAnimator;
    Ref<EventButton> m_PlayAsGuestBtn;
    Ref<EventButton> m_ConnectToFacebookBtn;
    Ref<SceneObject> m_FirstTimeConnectRewardGO;
    Ref<Text> m_FirstTimeConnectRewardAmount;
    Ref<Text> m_PlayAsGuestBtnLabel;
    Ref<Text> m_ConnectToFacebookBtnLabel;
    Ref<Text> m_Notice;
    float m_UpdateTimer = 2;  ///< seconds since the guest button and the notice were looked after
    bool m_HasChecked = false;
    Click m_KeptClick = nullptr;
    bool m_CanTryAutoLogin = false;
    bool m_CheckNetReachability = true;
};

}  // namespace voyage
