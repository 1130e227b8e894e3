/*
 * Creates sound banks from content templates and exchanges the music bank when the selected city
 * changes. LoadCityMusic either starts the music at once or lets the old bank go and asks for the
 * city's bundle; the callback then creates the new bank, gives it to the audio handler and starts
 * the music after a delay. m_CityMusicController stands for the bank in use, and its bank name
 * decides whether anything has to be loaded.
 */
#include "game/audio/dynamic_load_manager.h"

#include <algorithm>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/sound/mixer.h"
#include "engine/sound/sound_source.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_handler.h"
#include "game/audio/audio_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/level_manager.h"
#include "game/settings/options_manager.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {
namespace {

constexpr float START_CITY_MUSIC_DELAY = 1;  // seconds
constexpr const char* AUDIO_PARENT_NAME = "AUDIO";
constexpr const char* AUDIO_BANK_ASSET_BUNDLE_NAME = "generic";
const std::string MUSIC_BANK = "Music_";

bool AreBundlesEnabled() {
    // Without an application manager, bundles count as enabled.
    return !ApplicationManager::Exists() || ApplicationManager::Instance()->m_IsBundleEnabled;
}

}  // namespace

void DynamicLoadManager::Describe(Members& members) {
    members.Field("m_MenuSoundBanks", m_MenuSoundBanks);
    members.Field("m_GameplaySoundBanks", m_GameplaySoundBanks);
    members.Field("m_AudioMixerGroup", m_AudioMixerGroup);
    members.Field("m_AudioHandler", m_AudioHandler);
}

const MixerGroup* DynamicLoadManager::GetAudioMixerGroup(AudioMixerGroupEnum i_Group) const {
    const auto index = static_cast<std::size_t>(i_Group);
    // A list shorter than the enumeration gives null for the groups that it lacks.
    return index < m_AudioMixerGroup.size() ? m_AudioMixerGroup[index] : nullptr;
}

void DynamicLoadManager::CreateAudioBankAtPath(const std::string& i_Bank, SceneObject* i_Parent) {
    // A bank is passed over silently while the bundle that holds it is not loaded.
    if (!AreBundlesEnabled() || !AssetBundleManager::Instance()->IsAssetBundleLoaded(AUDIO_BANK_ASSET_BUNDLE_NAME))
        return;
    if (const SceneObject* bank = Content::Template(i_Bank))
        Instantiate(*bank, i_Parent);
}

void DynamicLoadManager::LoadAllMenuSoundBank() {
    // If the parent object is not found, the flag stays false and a later call tries again.
    SceneObject* parent = m_IsMenuSoundBankLoaded ? nullptr : Scenes::Find(AUDIO_PARENT_NAME);
    if (!parent)
        return;
    for (const std::string& bank : m_MenuSoundBanks)
        CreateAudioBankAtPath(bank, parent);
    m_IsMenuSoundBankLoaded = true;
}

// No flag guards this: each call creates the banks anew, without a parent.
void DynamicLoadManager::LoadAllGameplaySoundBank() {
    for (const std::string& bank : m_GameplaySoundBanks)
        CreateAudioBankAtPath(bank);
}

void DynamicLoadManager::LoadCityMusic() {
    const std::string city = EnumUtils::GetName(LevelManager::Instance()->SelectedCity());
    if (IsCityMusicLoaded(city)) {
        StartCityMusic();
        return;
    }
    // The old music is let go before the new bundle is asked for, so it can fade out during the
    // loading.
    UnloadCityMusic();
    // A city named Rome would ask for the bundle "rome/generic", while its bank is "Music_Rome"
    // with the capital kept.
    if (AreBundlesEnabled())
        AssetBundleManager::Instance()->GetAssetBundle(StringExtension::ToLower(city) + "/generic",
                                                       {this, &DynamicLoadManager::LoadMusicCallBack});
}

void DynamicLoadManager::LoadMusicCallBack(std::string, const Bundle* bundle, bool isLoaded, std::string) {
    // Two changes of scene in a row ask twice.
    const std::string city = EnumUtils::GetName(LevelManager::Instance()->SelectedCity());
    // The city is read from the current selection, not remembered from the request. When its bank
    // is already in, a second answer changes nothing and the running music is not restarted.
    if (!isLoaded || !bundle || !m_AudioHandler || IsCityMusicLoaded(city))
        return;
    const SceneObject* bank = Content::Template(MUSIC_BANK + city);
    if (!bank)
        return;
    // Waits until the new bank is known to exist, and comes before DynamicLoad so that the handler
    // gives up the old bank first.
    UnloadCityMusic();
    m_CityMusicController = Instantiate(*bank).Get<AudioController>();
    m_AudioHandler->DynamicLoad(*m_CityMusicController);
    // The handle is kept so that StopCityMusic can end the delay before the music begins.
    m_ComingMusic = StartRoutine(StartCityMusicAsync(START_CITY_MUSIC_DELAY));
    OptionsManager::Instance()->InitMusicSfx();
}

bool DynamicLoadManager::IsCityMusicLoaded(const std::string& city) const {
    return m_CityMusicController && m_CityMusicController->BankName() == MUSIC_BANK + city;
}

void DynamicLoadManager::UnloadCityMusic() {
    if (!m_CityMusicController)
        return;
    // The stop goes out while the handler still has the bank.
    StopCityMusic();
    m_AudioHandler->Unload();
    // Emptying the member at once makes the city count as not loaded and frees the place for a new
    // bank, while the routine holds the old one until it is silent.
    StartRoutine(DestroyWhenFaded(std::exchange(m_CityMusicController, nullptr)));
}

// The bank is taken by value, since the routine goes on after its caller has returned; a reference
// to the argument would dangle by then.
Routine DynamicLoadManager::DestroyWhenFaded(Ref<AudioController> i_Bank) {
    while (std::ranges::any_of(i_Bank->Object().GetAllBelow<SoundSource>(), &SoundSource::IsPlaying))
        co_await NextFrame();
    Destroy(i_Bank->Object());
}

Routine DynamicLoadManager::StartCityMusicAsync(float i_Delay) {
    co_await Seconds(i_Delay);
    StartCityMusic();
}

void DynamicLoadManager::StartCityMusic() {
    // The city's music plays in both modes; the airplane music is added in airport mode and
    // stopped otherwise, as it may still run from before.
    AudioManager::Instance()->Play(AudioID_Global::mus_city_1);
    if (LevelManager::Instance()->IsAirportMode())
        AudioManager::Instance()->Play(AudioID_Global::mus_airplane);
    else
        AudioManager::Instance()->Stop(AudioID_Global::mus_airplane);
}

void DynamicLoadManager::StopCityMusic() {
    // Ends a start that is still waiting, which would otherwise bring the music back after this
    // stop.
    m_ComingMusic.Stop();
    AudioManager::Instance()->Stop(AudioID_Global::mus_city_1);
    AudioManager::Instance()->Stop(AudioID_Global::mus_airplane);
}

}  // namespace voyage
