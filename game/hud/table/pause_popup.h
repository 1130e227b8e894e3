#pragma once

#include "game/core/windows/window.h"

namespace voyage {

class SwitchLine;

/// Holds the level still, and offers the switches for sound and the way out.
class PausePopup : public Window {
public:
    void OnClickResume();
    /// Goes on to the question; the level stays still for it.
    void OnClickQuit();
    /// Asks whether the level shall be dealt again.
    void OnClickRetry();
    void OnClickHelp();
    void OnClickToggleSound();
    void OnClickToggleMusic();
    bool PausesBoard() const override { return true; }
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    static void ReportPause();
    void RefreshAudioState();

    Ref<SwitchLine> m_SoundButton, m_MusicButton;
};

}  // namespace voyage
