#pragma once

#include "engine/content/self_checking.h"
#include "game/audio/audio_event_base.h"
#include "game/audio/containers/timeline.h"

namespace voyage {

/// Plays a timeline on real time, so that it goes on while the game is paused. One whose arrays cannot be read has no
/// tracks; the content check tells why.
class AudioTracker : public AudioEventBase, public SelfChecking {
public:
    void Describe(Members& members) override;
    std::string FindFault() const override;

    void Play(SceneObject* i_Transform = nullptr) override;
    void Stop() override;
    void Pause() override;
    bool IsPlaying() const override { return IsEnabled() && !m_Pause; }
    bool IsLooping() const override { return m_IsPlayLoop; }

    float GetAudioTrackerTime() const { return m_Time; }
    /// Tracks do not go back to items that they have left. A time beyond the end changes nothing.
    void SetAudioAtTime(float seconds);
    /// What that track lets hear now, or null.
    AudioEvent* GetAudioEventfFromTrack(std::size_t track) const;

    bool m_IsPlayLoop = false;

protected:
    void Created() override;
    void FrameStep() override;

private:
    /// An event sounds once at a time, so tracks that need it together get one each.
    void ChangeOverlapAudioEvent();
    void Separate(const Timeline::Item& item, Timeline::Track& otherTrack);
    void Step(Timeline::Track& track) const;
    void StopCurrentItems() const;
    void Rewind();
    void Resume();

    StoredTimeline m_Stored;
    Timeline m_Timeline;
    float m_Time = 0;
    double m_LastTime = 0;  ///< real time at the last step
};

}  // namespace voyage
