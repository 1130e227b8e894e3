/*
 * Shows either a level's leaderboard or the offer to connect, depending on the login at the time
 * of Init. The offer leads to the login in two ways: one click opens the popup that explains it,
 * the other asks to connect directly. Both report the level as the entry point.
 */
#include "game/social/prompts/facebook_panel.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/social/friends/leaderboard_line.h"
#include "game/social/leaderboard_manager.h"
#include "game/social/prompts/connect_to_facebook_popup.h"
#include "game/social/prompts/social_prompts.h"

namespace voyage {

void FacebookPanel::Describe(Members& members) {
    members.Field("m_LeaderboardPanel", m_LeaderboardPanel);
    members.Field("m_LeaderboardConnectPanel", m_LeaderboardConnectPanel);
    members.Field("m_PlayerViewPrefab", m_PlayerViewPrefab);
    members.Field("m_FreeCurrency", m_FreeCurrency);
    members.Field("m_FreeCurrencyAmount", m_FreeCurrencyAmount);
    members.Field("m_FBConnectBtn", m_FBConnectBtn);
    members.Method("OnClickConnectPanel", &FacebookPanel::OnClickConnectPanel);
    members.Method("OnClickConnectToFacebook", &FacebookPanel::OnClickConnectToFacebook);
}

// The two halves exclude each other, and the leaderboard is created only for a connected player. A
// later change of login shows only after another Init.
void FacebookPanel::Init(const LevelPlace& i_Level) {
    const bool isConnected = LoginManager::Instance()->IsLoggedInWithFacebook();
    Object().SetActive(true);
    m_LeaderboardPanel->SetActive(isConnected);
    m_LeaderboardConnectPanel->SetActive(!isConnected);
    if (isConnected)
        LeaderboardManager::Instance()->CreateLeaderboard(i_Level, m_PlayerViewPrefab, *m_LeaderboardPanel);
    RefreshConnectReward();
}

// Kept apart from Init because a failed login needs it as well.
void FacebookPanel::RefreshConnectReward() {
    m_FreeCurrency->SetActive(LoginManager::Instance()->IsFirstTimeConnectRewardActive());
    m_FreeCurrencyAmount->SetText("<sprite=9> + " + Utility::GetAmountAsString(SocialPrompts::FirstConnectReward()));
}

void FacebookPanel::OnClickConnectPanel() {
    ConnectToFacebookPopup::LoadPopup(LoginManager::LoginEntryPoint::Level);
}

/// A login that succeeds closes all windows.
void FacebookPanel::OnClickConnectToFacebook() {
    // Greyed before the question appears, so a second click cannot start another attempt
    // meanwhile.
    m_FBConnectBtn->SetDisabled(true);
    SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::Level, {}, {this, &FacebookPanel::FailedLoginFacebook});
}

// Also runs when the player declines the change of game, because AskToConnect takes one callback
// for both. The reward is looked up again, as its state may differ from that at Init.
void FacebookPanel::FailedLoginFacebook() {
    m_FBConnectBtn->SetDisabled(false);
    RefreshConnectReward();
}

}  // namespace voyage
