/*
 * Turns the names of sounds and banks into ids. The word lists are built from the same .inc tables
 * as the enumerations in the header, so a new table entry reaches both at once.
 */
#include "game/audio/audio_ids.h"

#include "engine/scene/members.h"
#include "game/core/values/enum_utils.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const AudioID_Global*) {
    // AUDIO turns each table entry into its name as text and its enumerator.
    static const std::vector<EnumerationWord> words{
#define AUDIO(name, number) {#name, AudioID_Global::name},
#include "game/audio/audio_ids.inc"
#undef AUDIO
    };
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const AudioBankID*) {
    static const std::vector<EnumerationWord> words{
#define BANK(name, number) {#name, AudioBankID::name},
#include "game/audio/audio_bank_ids.inc"
#undef BANK
    };
    return words;
}

// The null pointer only selects the word list. A name that Parse does not find becomes the id with
// the number 0.
AudioID_Global GetSoundID(std::string_view i_ID) {
    return static_cast<AudioID_Global>(
        EnumUtils::Parse(WordsOf(static_cast<const AudioID_Global*>(nullptr)), i_ID).value_or(0));
}
AudioBankID GetBankID(std::string_view i_ID) {
    return static_cast<AudioBankID>(
        EnumUtils::Parse(WordsOf(static_cast<const AudioBankID*>(nullptr)), i_ID).value_or(0));
}

}  // namespace voyage
