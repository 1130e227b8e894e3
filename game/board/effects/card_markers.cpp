/*
 * Counts a card's bonus time down and shows it as a sinking cover and a filling watch. Init must
 * run at each use, as it resets the time and m_Ended.
 */
#include "game/board/effects/card_markers.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"

namespace voyage {

constexpr float LEAST_COVER = 0.05f;

void TimedMarker::Init() {
    m_InitialTime = m_Counter = GameBoardManager::Instance()->m_TimedMarker;
    m_Ended = false;
    ShowTime();
    AudioManager::Instance()->Play(AudioID_Global::ui_timedmarkers_appear);
}

void TimedMarker::FrameStep() {
    if (m_Ended || TimeManager::Instance()->IsHeld())
        return;
    m_Counter -= Time::Delta();
    m_Ended = m_Counter <= 0;
    ShowTime();
}

void TimedMarker::ShowTime() {
    // With 8 seconds in all and 6 left, passed is 0.25: the cover has a quarter of its height, and
    // 2 of 8 steps are lit. The lower limit keeps the first step lit from the start.
    const float passed = std::clamp(1 - m_Counter / m_InitialTime, LEAST_COVER, 1.0f);
    m_Cover->SetScale({1, passed, 1});
    const float steps = passed * static_cast<float>(m_Steps.size());
    for (std::size_t i = 0; i < m_Steps.size(); ++i)
        m_Steps[i]->SetActive(static_cast<float>(i) < steps);
}

void TimedMarker::Describe(Members& members) {
    members.Field("m_Cover", m_Cover);
    members.Field("m_Steps", m_Steps);
    members.State("m_Counter", m_Counter);
}

}  // namespace voyage
