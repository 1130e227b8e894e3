/*
 * Opens the window for a completed quest with a sound, and runs the caller's callback once the
 * player closes it.
 */
#include "game/quests/views/quest_completed_popup.h"

#include "game/audio/audio_manager.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

bool QuestCompletedPopup::LoadPopup(int i_Layer, const Callback<>& i_EndCallback) {
    if (WindowManager::IsDestroyed())
        return false;
    AudioManager::Instance()->Play(AudioID_Global::ui_quest_complete_notification);
    // The lambda copies the callback into the window, which keeps it until the closing click.
    WindowManager::Instance()->AddWindow<QuestCompletedPopup>(
        WindowID::QuestCompletedPopup, [=](auto& popup) { popup.m_EndCallback = i_EndCallback; }, i_Layer);
    return true;
}

void QuestCompletedPopup::Started() {
    AudioManager::Instance()->Play(AudioID_Global::ui_bigger_reward);
}

void QuestCompletedPopup::OnClickClose() {
    Close();
    // Emptying the member before the call keeps the callback from running twice.
    std::exchange(m_EndCallback, {})();
}

}  // namespace voyage
