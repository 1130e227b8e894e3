/*
 * Passes a clip's questions on to the shared SoundFile, which SoundPlayer looks up by name; a clip
 * without a file has an empty name and a length of 0. TypeOf lets members store a clip as its
 * name.
 */
#include "engine/sound/sound_clip.h"

#include "engine/sound/sound_file.h"
#include "engine/sound/sound_player.h"

namespace voyage {

SoundClip SoundClip::Named(std::string_view name) {
    return SoundClip(SoundPlayer::Get().Load(name));
}

const std::string& SoundClip::Name() const {
    static const std::string none;
    return m_File ? m_File->Name() : none;
}
int SoundClip::SampleCount() const {
    return m_File ? m_File->SampleCount() : 0;
}
int SoundClip::SampleRate() const {
    return m_File ? m_File->SampleRate() : 0;
}
float SoundClip::Length() const {
    // Both counts are whole numbers, so without the cast 22050 samples at a rate of 44100 would
    // give 0 and not 0.5.
    return m_File ? static_cast<float>(SampleCount()) / SampleRate() : 0.0f;
}

const ValueType& TypeOf(const SoundClip*) {
    static const AssetType type{
        {Shape::ASSET, "sound"},
        [](void* value, const std::string& name) {
            auto& clip = *static_cast<SoundClip*>(value);
            clip = SoundClip::Named(name);
            return static_cast<bool>(clip);
        },
        [](const void* value) { return static_cast<const SoundClip*>(value)->Name(); },
        [](void* to, const void* from) { *static_cast<SoundClip*>(to) = *static_cast<const SoundClip*>(from); }};
    return type;
}

}  // namespace voyage
