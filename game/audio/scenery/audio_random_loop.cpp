/*
 * Repeats one sound with random pauses while a night level is selected. Started begins at once if
 * there is no other sound to wait for; otherwise FrameStep starts and stops the repetition as the
 * awaited sounds come and go. PlayEvent plays and then books its own next call through
 * PlayEventDelayed, so the chain goes on until StopEvent cancels the booked call.
 * m_IsWaitingToPlay tells FrameStep whether such a chain is running.
 */
#include "game/audio/scenery/audio_random_loop.h"

#include <algorithm>

#include "engine/data/random.h"
#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float FAR_AWAY = 1000;

}  // namespace

void AudioRandomLoop::Describe(Members& members) {
    members.Field("m_Event", m_Event);
    members.Field("m_WaitForEvent", m_WaitForEvent);
    members.Field("m_IsPlayingAtNight", m_IsPlayingAtNight);
    members.Field("m_Min", m_Min);
    members.Field("m_Max", m_Max);
    members.Field("m_MoveTime", m_MoveTime);
    members.Field("m_MoveSpeed", m_MoveSpeed);
    members.Field("m_MoveStartOffset", m_MoveStartOffset);
    members.Field("m_MoveDirection", m_MoveDirection);
    members.State("m_IsWaitingToPlay", m_IsWaitingToPlay);
    members.Method("PlayEvent", &AudioRandomLoop::PlayEvent);
    members.Method("StopEvent", &AudioRandomLoop::StopEvent);
}

// Without a selected level this is false, so nothing plays.
bool AudioRandomLoop::IsNightHere() const {
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    return m_IsPlayingAtNight && level && level->IsNightLevel();
}

void AudioRandomLoop::Started() {
    // Without a main camera the centre stays at the origin, and moving sounds start from there
    // plus their offset.
    if (const Camera* camera = Camera::Main())
        m_ScreenCenter = camera->ViewportToWorld({0.5f, 0.5f, FAR_AWAY});
    if (IsNightHere() && m_WaitForEvent.empty())
        PlayEvent();
}

void AudioRandomLoop::FrameStep() {
    if (m_WaitForEvent.empty())
        return;
    const bool isWanted = IsNightHere() && IsWaitingEventPlaying();
    // Acts only on a change. Without the flag, each frame of an awaited sound would book one more
    // call. The first sound here comes after a pause, not at once.
    if (isWanted && !m_IsWaitingToPlay)
        PlayEventDelayed();
    else if (!isWanted && m_IsWaitingToPlay)
        StopEvent();
}

bool AudioRandomLoop::IsWaitingEventPlaying() const {
    // One playing sound of the list is enough.
    return std::ranges::any_of(m_WaitForEvent,
                               [](AudioID_Global id) { return AudioManager::Instance()->IsPlaying(id); });
}

void AudioRandomLoop::PlayEvent() {
    // A zero direction means a sound without a place; any other gets an object that carries it.
    if (m_MoveDirection == Vector3(0))
        AudioManager::Instance()->Play(m_Event);
    else
        StartRoutine(DoDisplacement(m_MoveStartOffset, m_MoveTime, m_MoveSpeed));
    PlayEventDelayed();
}

void AudioRandomLoop::PlayEventDelayed() {
    // Stays true between repetitions too, until StopEvent clears it.
    m_IsWaitingToPlay = true;
    // Picks a new pause each time: with 3 and 8, the next start comes 3 to 8 seconds after this
    // one, even if the sound still plays.
    CallLater("PlayEvent", Random::Looks().Float(m_Min, m_Max));
}

// With the defaults PlayEvent passes 10 as speed and 5 as duration, so a direction of (1, 0, 0)
// carries the sound about 50 units in 5 seconds.
Routine AudioRandomLoop::DoDisplacement(Vector3 startOffset, float speed, float duration) {
    const Ref<SceneObject> place = &SceneObject::Make("sfx_sandblow", &Object());
    // Placed before the sound starts, so that it is not first heard from elsewhere.
    place->SetWorldPosition(m_ScreenCenter + startOffset);
    AudioManager::Instance()->Play(m_Event, place.Get());
    while (duration > 0) {
        duration -= Time::Delta();
        place->SetWorldPosition(place->WorldPosition() + m_MoveDirection * Time::Delta() * speed);
        co_await EndOfFrame();
    }
    AudioManager::Instance()->Stop(m_Event);
    DestroyNow(*place);
}

void AudioRandomLoop::StopEvent() {
    m_IsWaitingToPlay = false;
    CancelCalls("PlayEvent");
    // Destroyed comes through here as well, when the manager may already be gone.
    if (AudioManager::Exists())
        AudioManager::Instance()->Stop(m_Event);
}

}  // namespace voyage
