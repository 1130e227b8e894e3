/*
 * Offers the login and keeps its button grey while an attempt is under way. The click goes through
 * SocialPrompts, which first asks about the change of game, and OnConnectFail makes the button
 * usable again.
 */
#include "game/social/prompts/connect_to_facebook_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/server/internet_reachability_manager.h"
#include "game/social/prompts/social_prompts.h"

namespace voyage {

void ConnectToFacebookPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Reward", m_Reward);
    members.Field("m_RewardAmount", m_RewardAmount);
    members.Field("m_ConnectToFacebookBtn", m_ConnectToFacebookBtn);
    members.Method("OnClickConnect", &ConnectToFacebookPopup::OnClickConnect);
}

void ConnectToFacebookPopup::LoadPopup(LoginManager::LoginEntryPoint i_EntryPoint) {
    WindowManager::Instance()->AddWindow<ConnectToFacebookPopup>(WindowID::ConnectToFacebookPopup,
                                                                 [=](auto& popup) { popup.Setup(i_EntryPoint); });
}

// The amount is written even when the reward is hidden.
void ConnectToFacebookPopup::Started() {
    m_Reward->SetActive(LoginManager::Instance()->IsFirstTimeConnectRewardActive());
    m_RewardAmount->SetText("+ " + Utility::GetAmountAsString(SocialPrompts::FirstConnectReward()));
}

/// A login that succeeds closes all windows.
void ConnectToFacebookPopup::OnClickConnect() {
    // Such a click is dropped before the button turns grey, so the player can simply click again
    // later.
    if (!InternetReachabilityManager::Instance()->IsNetReachable() || LoginManager::Instance()->IsLoggingIn())
        return;
    m_ConnectToFacebookBtn->SetDisabled(true);
    // AskToConnect uses the failure callback for a refused question too, so the button also comes
    // back when the player decides to stay.
    SocialPrompts::AskToConnect(m_EntryPoint, {}, {this, &ConnectToFacebookPopup::OnConnectFail});
}

void ConnectToFacebookPopup::OnConnectFail() {
    m_ConnectToFacebookBtn->SetDisabled(false);
}

}  // namespace voyage
