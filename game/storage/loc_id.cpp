/*
 * Builds the words for LocID from the same list that makes its values, so the two stay in step.
 */
#include "game/storage/loc_id.h"

#include "engine/scene/members.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const LocID*) {
    static const std::vector<EnumerationWord> words{
        {"NONE", LocID::NONE},
#define TEXT(name) {#name, LocID::name},
#include "game/storage/loc_ids.inc"
#undef TEXT
    };
    return words;
}

}  // namespace voyage
