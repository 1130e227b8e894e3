#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "game/audio/audio_ids.h"

namespace voyage {

class AudioController;
class AudioEventBase;
class Bundle;

/// The anchor of a sound bank in the scene. It gets hold of the bank's controller, gives each sound its mixer group,
/// and keeps the bank known to the audio manager for as long as it lives.
class AudioHandler : public Component {
public:
    enum class AudioType {
        Resource,      ///< copies the bank `m_Resource`
        Bundle,        ///< loads the bundle `m_BundleName`, whose first object is the bank
        Object,        ///< has the bank on its object or below
        DynamicLoaded  ///< is handed one bank after the other
    };

    void Describe(Members& members) override;

    const Ref<AudioController>& Controller() const { return m_controller; }
    /// Null when the bank is not there or has no such sound.
    AudioEventBase* Find(AudioID_Global i_ID) const;

    /// Takes over a bank that somebody else has made.
    void DynamicLoad(AudioController& i_CurrentCityAudioController);
    /// The audio manager forgets the bank, whose object may then be destroyed.
    void Unload();

protected:
    void Created() override;
    void Started() override;
    void Destroyed() override;

private:
    void AssetLoaded(std::string i_BundleName, const Bundle* i_Bundle, bool i_IsLoaded, std::string i_Error);
    void RegisterBank();
    void RefreshControllerMixer();

    Ref<AudioController> m_Resource;
    std::string m_BundleName;
    AudioType m_AudioType = AudioType::Resource;
    bool m_RegisterBank = true;
    Ref<AudioController> m_controller;
};

const std::vector<EnumerationWord>& WordsOf(const AudioHandler::AudioType*);

}  // namespace voyage
