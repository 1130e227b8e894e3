#pragma once

#include "game/settings/option_popup_tab.h"

namespace voyage {

class ConfirmationPopup;
class SwitchLine;
class Text;

/// The settings, third page of the options: the switches for sound, the ways to help and support, and the connection
/// with friends.
class OptionSettingsPanel : public OptionPopupTab {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;
    void Destroyed() override;

private:
    void OnClickToggleSound();
    void OnClickToggleMusic();
    void OnClickHelp();
    void OnClickAbout();
    void OnClickSupport();
    void OnClickNotices();
    void OnClickFB();

    void ShowSupportNotif(bool i_HasUnread);
    void RefreshAudio();
    void RefreshConnection();
    void Disconnect();

    Ref<SwitchLine> m_SoundButton, m_MusicButton;
    Ref<Text> m_SoundText, m_MusicText, m_FacebookText;
    Ref<SceneObject> m_SupportNotif;
    Ref<SceneObject> m_FreeCurrency;  ///< what connecting brings the first time
    Ref<Text> m_FreeCurrencyAmount;
};

}  // namespace voyage
