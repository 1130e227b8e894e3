/*
 * Ties one sound bank to a scene object. The controller comes from one of four places, chosen by
 * m_AudioType: a copy of m_Resource, the object's own tree, a loaded bundle or a call of
 * DynamicLoad. Created settles the first two, Started asks for the bundle, and AssetLoaded
 * finishes that route. On each route the sources get their mixer groups before the bank is
 * registered with the audio manager, which then asks Find for events until Unload takes the bank
 * name out.
 */
#include "game/audio/audio_handler.h"

#include <map>
#include <string_view>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/sound/sound_source.h"
#include "game/audio/audio_controller.h"
#include "game/audio/audio_event_base.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {
namespace {

using enum DynamicLoadManager::AudioMixerGroupEnum;

/// All other sounds are effects.
const std::map<std::string_view, DynamicLoadManager::AudioMixerGroupEnum> MIXER_GROUPS{
    {"amb_city", Ambiance},         {"mus_city", Music1},      {"mus_city_1", Music1},    {"mus_city_2", Music2},
    {"mus_main_menu", Music},       {"mus_splash", Music},     {"mus_transition", Music}, {"mus_challenge", Music},
    {"mus_challenge_intro", Music}, {"mus_gameplay", Music},   {"mus_gameplay1", Music},  {"mus_gameplay2", Music},
    {"mus_gameplay3", Music},       {"mus_gameplay_1", Music}, {"mus_gameplay_2", Music}, {"mus_gameplay_3", Music}};

}  // namespace

// The pointer is never read; its type alone picks this overload among the other WordsOf functions.
const std::vector<EnumerationWord>& WordsOf(const AudioHandler::AudioType*) {
    using enum AudioHandler::AudioType;
    static const std::vector<EnumerationWord> words{
        {"Resource", Resource}, {"Bundle", Bundle}, {"Object", Object}, {"DynamicLoaded", DynamicLoaded}};
    return words;
}

// m_controller is not listed, because it is found or made at run time.
void AudioHandler::Describe(Members& members) {
    members.Optional("m_Resource", m_Resource);
    members.Field("m_BundleName", m_BundleName);
    members.Field("m_AudioType", m_AudioType);
    members.Field("m_RegisterBank", m_RegisterBank);
}

// Leaves m_controller null for Bundle and DynamicLoaded, and also for Resource when m_Resource is
// not set. The methods below therefore test it before use.
void AudioHandler::Created() {
    if (m_AudioType == AudioType::Resource && m_Resource)
        m_controller = &Instantiate(m_Resource, &Object());
    else if (m_AudioType == AudioType::Object)
        m_controller = Object().GetBelow<AudioController>();
}

// A bundle can only be registered from the callback, as there is no controller before it. For
// DynamicLoaded, RegisterBank does nothing here unless DynamicLoad has already run, and then the
// manager ignores the repeated name.
void AudioHandler::Started() {
    if (m_AudioType == AudioType::Bundle)
        AssetBundleManager::Instance()->LoadAssetBundle(m_BundleName, {this, &AudioHandler::AssetLoaded});
    else
        RegisterBank();
}

void AudioHandler::AssetLoaded(std::string i_BundleName, const Bundle* i_Bundle, bool, std::string) {
    if (!i_Bundle)
        return;
    const auto objects = i_Bundle->Objects();
    // An empty bundle, or a first object without a template, makes no controller.
    if (const SceneObject* bank = objects.empty() ? nullptr : Content::Template(objects.front()))
        m_controller = Instantiate(*bank, &Object()).Get<AudioController>();
    RegisterBank();
    // Comes last, because the template belongs to the bundle's content and must be there until the
    // copy is made.
    AssetBundleManager::Instance()->UnLoadAssetBundle(i_BundleName);
}

// The mixer groups are set even when m_RegisterBank is off, so a bank that the manager does not
// know still comes out of the right groups.
void AudioHandler::RegisterBank() {
    RefreshControllerMixer();
    if (m_RegisterBank && m_controller)
        AudioManager::Instance()->Register(m_controller->BankName(), *this);
}

void AudioHandler::Destroyed() {
    if (m_RegisterBank)
        Unload();
}

// The manager may ask at any time, so a missing controller or an unknown id gives null instead of
// an error.
AudioEventBase* AudioHandler::Find(AudioID_Global i_ID) const {
    if (!m_controller)
        return nullptr;
    const auto& events = m_controller->AudioEvents();
    const auto event = events.find(i_ID);
    return event == events.end() ? nullptr : event->second.Get();
}

// Only the current controller is remembered, and Unload goes by its name. Call Unload before
// handing over the next bank, or the earlier name stays registered.
void AudioHandler::DynamicLoad(AudioController& i_CurrentCityAudioController) {
    m_controller = &i_CurrentCityAudioController;
    m_controller->Object().SetParent(&Object());
    RefreshControllerMixer();
    AudioManager::Instance()->Register(m_controller->BankName(), *this);
}

// Asks whether the manager exists first, since this also runs from Destroyed, when the manager may
// be gone.
void AudioHandler::Unload() {
    if (m_controller && AudioManager::Exists())
        AudioManager::Instance()->Unregister(m_controller->BankName());
}

void AudioHandler::RefreshControllerMixer() {
    if (!m_controller)
        return;
    // Events whose object has no SoundSource are passed over, as they have no output to set.
    for (AudioEventBase* event : m_controller->Object().GetAllBelow<AudioEventBase>())
        if (auto* source = event->Object().Get<SoundSource>()) {
            // The whole name must match: "mus_city_2" goes to Music2, while a name that is not in
            // the map, such as "mus_city_3", goes to Sfx.
            const auto group = MIXER_GROUPS.find(event->EventName());
            source->SetOutput(
                DynamicLoadManager::Instance()->GetAudioMixerGroup(group == MIXER_GROUPS.end() ? Sfx : group->second));
        }
}

}  // namespace voyage
