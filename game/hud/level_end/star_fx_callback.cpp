/*
 * Turns the marks in a falling star's clip into a new picture in the win popup and a sound.
 * m_StarFlag decides which star both are for, so it and m_WinWindow must be set before the clip
 * plays.
 */
#include "game/hud/level_end/star_fx_callback.h"

#include "game/audio/audio_manager.h"
#include "game/hud/level_end/game_win_popup.h"

namespace voyage {

void StarFxCallback::Describe(Members& members) {
    members.Field("m_WinWindow", m_WinWindow);
    members.Field("m_StarFlag", m_StarFlag);
    members.ClipMethod("RefreshStar", &StarFxCallback::RefreshStar);
    members.ClipMethod("PlaySound", &StarFxCallback::PlaySound);
}

void StarFxCallback::RefreshStar() {
    m_WinWindow->SetUnlockedStar(m_StarFlag);
}

void StarFxCallback::PlaySound() {
    const auto audio = AudioManager::Instance();
    // Completion, score and time take sounds 1, 2 and 3. None, the default, stays silent.
    switch (m_StarFlag) {
        case LevelInfos::StarFlag::CompletionStar:
            audio->Play(AudioID_Global::ui_node_star_highlighted1);
            break;
        case LevelInfos::StarFlag::ScoreStar:
            audio->Play(AudioID_Global::ui_node_star_highlighted2);
            break;
        case LevelInfos::StarFlag::TimeStar:
            audio->Play(AudioID_Global::ui_node_star_highlighted3);
            break;
        case LevelInfos::StarFlag::None:
            break;
    }
}

}  // namespace voyage
