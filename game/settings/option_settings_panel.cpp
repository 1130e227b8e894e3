/*
 * Shows the settings and hands each click to the manager that holds the state behind it. Toggles
 * and unread answers come back through events, to which Started subscribes. The connection is
 * redrawn through callbacks given along with each request to connect or disconnect. While the page
 * exists, the support manager asks for answers at its shorter interval.
 */
#include "game/settings/option_settings_panel.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/widgets/switch_line.h"
#include "game/core/windows/window_manager.h"
#include "game/settings/helpshift_manager.h"
#include "game/settings/notification_manager.h"
#include "game/settings/options_manager.h"
#include "game/social/login_manager.h"
#include "game/social/prompts/social_prompts.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// Needs nothing from the panel, so it can serve as a callback whatever has become of the page.
void CloseOptions() {
    WindowManager::Instance()->RemoveWindow(WindowID::OptionPopup);
}

}  // namespace

void OptionSettingsPanel::Describe(Members& members) {
    members.Field("m_SoundButton", m_SoundButton);
    members.Field("m_MusicButton", m_MusicButton);
    members.Field("m_SoundText", m_SoundText);
    members.Field("m_MusicText", m_MusicText);
    members.Field("m_FacebookText", m_FacebookText);
    members.Field("m_SupportNotif", m_SupportNotif);
    members.Field("m_FreeCurrency", m_FreeCurrency);
    members.Field("m_FreeCurrencyAmount", m_FreeCurrencyAmount);
    members.Method("OnClickToggleSound", &OptionSettingsPanel::OnClickToggleSound);
    members.Method("OnClickToggleMusic", &OptionSettingsPanel::OnClickToggleMusic);
    members.Method("OnClickHelp", &OptionSettingsPanel::OnClickHelp);
    members.Method("OnClickAbout", &OptionSettingsPanel::OnClickAbout);
    members.Method("OnClickSupport", &OptionSettingsPanel::OnClickSupport);
    members.Method("OnClickNotices", &OptionSettingsPanel::OnClickNotices);
    members.Method("OnClickFB", &OptionSettingsPanel::OnClickFB);
}

void OptionSettingsPanel::Started() {
    OptionsManager::Instance()->m_Toggled.Add({this, &OptionSettingsPanel::RefreshAudio});
    // The event speaks only of later toggles, so the first state has to be drawn by hand. The same
    // holds for the unread mark below.
    RefreshAudio();
    RefreshConnection();
    MetricsManager::Instance()->Send("Settings: Open");
    const auto support = HelpshiftManager::Instance();
    // Shortens the interval from 30 to 5 until Destroyed. Turning to another tab only deactivates
    // this page, so the short interval stays until the window goes.
    support->EnterOptionMenu();
    support->m_SetNotificationIcon.Add({this, &OptionSettingsPanel::ShowSupportNotif});
    ShowSupportNotif(support->HasUnread());
}

void OptionSettingsPanel::Destroyed() {
    // At the end of the game the manager may be gone before this page, and then there is nothing
    // to reset.
    if (HelpshiftManager::Exists())
        HelpshiftManager::Instance()->LeaveOptionMenu();
}

void OptionSettingsPanel::ShowSupportNotif(bool i_HasUnread) {
    m_SupportNotif->SetActive(i_HasUnread);
}

void OptionSettingsPanel::RefreshAudio() {
    using enum LocID;
    const auto options = OptionsManager::Instance();
    m_SoundButton->Show(options->IsSfxActive());
    m_MusicButton->Show(options->IsMusicActive());
    // The switch shows the state, the text its opposite: while sound is on, the text is
    // id_Settings_Sound_Off. The music line follows the same rule.
    m_SoundText->SetText(TextOf(options->IsSfxActive() ? id_Settings_Sound_Off : id_Settings_Sound_On));
    m_MusicText->SetText(TextOf(options->IsMusicActive() ? id_Settings_Music_Off : id_Settings_Music_On));
}

void OptionSettingsPanel::RefreshConnection() {
    const auto login = LoginManager::Instance();
    const bool isConnected = login->IsLoggedInWithFacebook();
    // Here too the text names the step that a click leads to: a connected player reads the one for
    // logging out.
    m_FacebookText->SetText(TextOf(isConnected ? LocID::id_Settings_Logout : LocID::id_Settings_Connect));
    SocialPrompts::ShowFirstConnectReward(*m_FreeCurrency, *m_FreeCurrencyAmount);
}

void OptionSettingsPanel::OnClickToggleSound() {
    // No redraw is needed here, since the toggle raises m_Toggled and RefreshAudio listens to it.
    // The state is read again afterwards, so the metric carries the new value: switching sound off
    // reports false.
    OptionsManager::Instance()->ToggleSfx();
    MetricsManager::Instance()->TrackSetting("SFX", OptionsManager::Instance()->IsSfxActive());
}

void OptionSettingsPanel::OnClickToggleMusic() {
    OptionsManager::Instance()->ToggleMusic();
    MetricsManager::Instance()->TrackSetting("Music", OptionsManager::Instance()->IsMusicActive());
}

void OptionSettingsPanel::OnClickHelp() {
    WindowManager::Instance()->AddWindow(WindowID::HelpPopup);
    MetricsManager::Instance()->Send("Settings: Help");
}

void OptionSettingsPanel::OnClickAbout() {
    WindowManager::Instance()->AddWindow(WindowID::AboutPopup);
    MetricsManager::Instance()->Send("Settings: About");
}

void OptionSettingsPanel::OnClickSupport() {
    HelpshiftManager::Instance()->ClickHelpshift();
}

void OptionSettingsPanel::OnClickNotices() {
    NotificationManager::Instance()->OpenAppSettings();
}

void OptionSettingsPanel::OnClickFB() {
    // For a connected player the click alone does not log out: Disconnect is handed to the prompt
    // as a callback. Otherwise the prompt gets two callbacks, one that closes the options and one
    // that leaves them open and redraws the connection.
    if (LoginManager::Instance()->IsLoggedInWithFacebook())
        SocialPrompts::AskToChangeGame(LocID::id_SaveGame_LogoutWarning, {this, &OptionSettingsPanel::Disconnect});
    else
        SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::Settings, {this, CloseOptions},
                                    {this, &OptionSettingsPanel::RefreshConnection});
}

void OptionSettingsPanel::Disconnect() {
    const auto login = LoginManager::Instance();
    // The closing callback is bound to the login manager, since it uses nothing of this page. The
    // redraw is bound to the panel because it writes to the panel's texts.
    login->DisconnectFB({login.Get(), CloseOptions}, {this, &OptionSettingsPanel::RefreshConnection}, true);
}

}  // namespace voyage
