#pragma once

#include "engine/draw/sprite.h"
#include "game/core/windows/window.h"

namespace voyage {

class Image;

/// Holds the level still, and offers the switches for sound and the way out.
class PausePopup : public Window {
public:
    void OnClickResume();
    /// Goes on to the question; the level stays still for it.
    void OnClickQuit();
    void OnClickHelp();
    void OnClickToggleSound();
    void OnClickToggleMusic();
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    static void ReportPause();
    void RefreshAudioState();
    void OnAudioSwitched();

    Sprite m_ActiveButton, m_InactiveButton;
    Ref<Image> m_SoundButton, m_MusicButton;
    Ref<SceneObject> m_ToggleSoundOFF, m_ToggleMusicOFF;
};

}  // namespace voyage
