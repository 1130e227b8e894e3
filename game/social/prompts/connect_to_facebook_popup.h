/*
 * Declares a window that remembers where it was opened from until the player clicks to connect.
 */
#pragma once

#include "game/core/windows/window.h"
#include "game/social/login_manager.h"

namespace voyage {

class Text;

/// Asks a guest to connect, and says what that brings.
class ConnectToFacebookPopup : public Window {
public:
    static void LoadPopup(LoginManager::LoginEntryPoint i_EntryPoint);
    // Runs from the callback in LoadPopup; the entry point is only stored here and used at the
    // click.
    void Setup(LoginManager::LoginEntryPoint i_EntryPoint) { m_EntryPoint = i_EntryPoint; }

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void OnClickConnect();
    void OnConnectFail();

    Ref<SceneObject> m_Reward;
    Ref<Text> m_RewardAmount;
    Ref<EventButton> m_ConnectToFacebookBtn;
    // Holds only until Setup replaces it.
    LoginManager::LoginEntryPoint m_EntryPoint = LoginManager::LoginEntryPoint::Splash;
};

}  // namespace voyage
