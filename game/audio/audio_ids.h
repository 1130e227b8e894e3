#pragma once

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

/// The banks that hold them.
enum class AudioBankID {
#define BANK(name, number) name = number,
#include "game/audio/audio_bank_ids.inc"
#undef BANK
};
const std::vector<EnumerationWord>& WordsOf(const AudioBankID*);

/// `NONE` when nothing has exactly that name.
AudioID_Global FindAudioID(std::string_view name);
AudioBankID FindAudioBankID(std::string_view name);

}  // namespace voyage
