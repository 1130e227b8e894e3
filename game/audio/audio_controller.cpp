/*
 * Builds a bank's map from sound id to event out of the events on its object and below, leaving
 * out names that have no id.
 */
#include "game/audio/audio_controller.h"

#include "engine/scene/scene_object.h"
#include "game/audio/audio_event_base.h"

namespace voyage {

void AudioController::Describe(Members& members) {
    members.Field("m_BankName", m_BankName);
}

void AudioController::BuildEventsDic() {
    m_AudioEvents.clear();
    for (AudioEventBase* event : Object().GetAllBelow<AudioEventBase>())
        if (const AudioID_Global id = GetSoundID(event->EventName()); id != AudioID_Global::NONE)
            m_AudioEvents.try_emplace(id, event);
}

}  // namespace voyage
