#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace voyage {

struct EnumerationWord;

/// Every sound that the game can ask for.
enum class AudioID_Global {
#define AUDIO(name, number) name = number,
#include "game/audio/audio_ids.inc"
#undef AUDIO
};
const std::vector<EnumerationWord>& WordsOf(const AudioID_Global*);
/// `NONE` when no sound has exactly that name.
AudioID_Global GetSoundID(std::string_view i_ID);

/// The banks that hold them.
enum class AudioBankID {
#define BANK(name, number) name = number,
#include "game/audio/audio_bank_ids.inc"
#undef BANK
};
const std::vector<EnumerationWord>& WordsOf(const AudioBankID*);
/// `NONE` when no bank has exactly that name.
AudioBankID GetBankID(std::string_view i_ID);

/// A parameter that takes a sound by its id or by its name.
struct SoundEvent {
    AudioID_Global m_ID;

    SoundEvent(AudioID_Global id) : m_ID(id) {}
    SoundEvent(std::string_view name) : m_ID(GetSoundID(name)) {}
    SoundEvent(const char* name) : m_ID(GetSoundID(name)) {}
    SoundEvent(const std::string& name) : m_ID(GetSoundID(name)) {}
};

}  // namespace voyage
