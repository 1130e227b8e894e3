#pragma once

#include <string>
#include <vector>

#include "game/core/managers/singleton.h"

namespace voyage {

class AudioController;
class AudioHandler;
class Bundle;
struct MixerGroup;

/// Brings the sound banks in as scenes change: those of the interface once a launch, those of the cards with every
/// level, and the music of one city at a time. It also starts and stops the city's music, and knows the groups of the
/// mixer.
class DynamicLoadManager : public Singleton<DynamicLoadManager> {
public:
    enum class AudioMixerGroupEnum { Ambiance, Music, Music1, Music2, Sfx };

    void Describe(Members& members) override;

    const MixerGroup* GetAudioMixerGroup(AudioMixerGroupEnum i_Group) const;

    void LoadAllMenuSoundBank();
    void LoadAllGameplaySoundBank();
    /// The music of the selected world's city, at once when it is there, else a second after it has come.
    void LoadCityMusic();
    void StartCityMusic();
    void StopCityMusic();

private:
    void CreateAudioBankAtPath(const std::string& i_Bank, SceneObject* i_Parent = nullptr);
    void LoadMusicCallBack(std::string i_BundleName, const Bundle* i_Bundle, bool i_IsLoaded, std::string i_Error);
    bool IsCityMusicLoaded(const std::string& city) const;
    void UnloadCityMusic();
    static Routine DestroyWhenFaded(Ref<AudioController> i_Bank);
    Routine StartCityMusicAsync(float i_Delay);

    std::vector<std::string> m_MenuSoundBanks{"Anim_Sounds", "UI_Sounds"};
    std::vector<std::string> m_GameplaySoundBanks{"Card_Sounds", "Obstacle_Sounds", "PowerUp_Sounds"};
    std::vector<const MixerGroup*> m_AudioMixerGroup;  ///< in the order of `AudioMixerGroupEnum`
    Ref<AudioHandler> m_AudioHandler;                  ///< takes the bank of the city's music
    Ref<AudioController> m_CityMusicController;
    RoutineHandle m_ComingMusic;  ///< ended when the music is stopped before it has begun
    bool m_IsMenuSoundBankLoaded = false;
};

}  // namespace voyage
