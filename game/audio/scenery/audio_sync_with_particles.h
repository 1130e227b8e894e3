#pragma once

#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

class ParticleSystem;

/// Plays a sound whenever the particles of its object begin a round.
class AudioSyncWithParticles : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;
    void FrameStep() override;

private:
    AudioID_Global m_Event = AudioID_Global::NONE;
    Ref<ParticleSystem> m_System;
    bool m_HasPlayed = false;  ///< in this round
    float m_LastAnimTime = 0;
};

}  // namespace voyage
