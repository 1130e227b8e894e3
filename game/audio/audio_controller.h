#pragma once

#include <map>
#include <string>

#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

class AudioEventBase;

/// A sound bank: finds the sound events on its object and below by their ids. It lives as long as that object, and
/// knows nothing of where the bank came from.
class AudioController : public Component {
public:
    void Describe(Members& members) override;

    const std::string& BankName() const { return m_BankName; }
    const std::map<AudioID_Global, Ref<AudioEventBase>>& AudioEvents() const { return m_AudioEvents; }
    /// Of events with the same name the first counts, and inactive ones do not.
    void BuildEventsDic();

protected:
    void Created() override { BuildEventsDic(); }

private:
    std::string m_BankName;
    std::map<AudioID_Global, Ref<AudioEventBase>> m_AudioEvents;
};

}  // namespace voyage
