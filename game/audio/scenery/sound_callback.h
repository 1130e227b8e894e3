#pragma once

#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

/// Offers sounds to the marks of animations, a method each. Boats fall silent when its object goes.
class SoundCallback : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Destroyed() override;

private:
    template <AudioID_Global SOUND>
    void Play();
    template <AudioID_Global SOUND>
    void Stop();
};

/// Does nothing; scenes may carry it.
class AudioParamControl : public Component {};

}  // namespace voyage
