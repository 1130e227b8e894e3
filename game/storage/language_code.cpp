/*
 * Builds the names of the languages from the list that also makes the enumeration, so both always
 * match.
 */
#include "game/storage/language_code.h"

#include "engine/scene/members.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const LanguageCode*) {
    static const std::vector<EnumerationWord> words{
#define CODE(name) {#name, LanguageCode::name},
#include "game/storage/language_codes.inc"
#undef CODE
    };
    return words;
}

}  // namespace voyage
