/*
 * Prepares sound and menu for the first picture, then counts the time in Idle until it asks
 * TransitionManager for the menu with the login window.
 */
#include "game/core/application/splash_window.h"

#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/map/bar/hud_manager.h"
#include "game/settings/options_manager.h"

namespace voyage {

void SplashWindow::Describe(Members& members) {
    Window::Describe(members);
    members.State("m_Timer", m_Timer);
}

void SplashWindow::Started() {
    OptionsManager::Instance()->InitMusicSfx();
    HUDManager::Instance()->ShowTopMenu(false, false);
    MetricsManager::Instance()->Send("Load: Splash Screen");
    SetState(WindowState::Idle);
    AudioManager::Instance()->Play(AudioID_Global::mus_splash);
}

void SplashWindow::StateIdle_Update() {
    if (m_HasAsked)
        return;
    m_Timer += Time::Delta();
    if (m_Timer <= m_DisplayTime)
        return;
    // The window remains until the transition removes it, so without this flag each further frame
    // would ask again and add another entry to the list of windows to remove.
    m_HasAsked = true;
    TransitionManager::Instance()->ShowTransition(SceneID::Menu, WindowID::LoginWindow, {WindowID::SplashWindow});
}

}  // namespace voyage
