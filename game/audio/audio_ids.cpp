#include "game/audio/audio_ids.h"

#include "engine/scene/members.h"

namespace voyage {
namespace {

template <class E>
E Find(std::string_view name) {
    for (const EnumerationWord& word : WordsOf(static_cast<const E*>(nullptr)))
        if (name == word.m_Word)
            return static_cast<E>(word.m_Value);
    return E::NONE;
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const AudioID_Global*) {
    static const std::vector<EnumerationWord> words{
#define AUDIO(name, number) {#name, number},
#include "game/audio/audio_ids.inc"
#undef AUDIO
    };
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const AudioBankID*) {
    static const std::vector<EnumerationWord> words{
#define BANK(name, number) {#name, number},
#include "game/audio/audio_bank_ids.inc"
#undef BANK
    };
    return words;
}

AudioID_Global GetSoundID(std::string_view i_ID) {
    return Find<AudioID_Global>(i_ID);
}
AudioBankID GetBankID(std::string_view i_ID) {
    return Find<AudioBankID>(i_ID);
}

}  // namespace voyage
