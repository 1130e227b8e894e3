/*
 * Compares the words of the LocID enumeration with the texts of the current language in both
 * directions; an empty result means that the two agree.
 */
#include "game/storage/text_check.h"

#include "engine/scene/members.h"
#include "game/core/values/enum_utils.h"
#include "game/storage/language_localizer.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

std::vector<std::string> CheckTexts() {
    const auto& ids = WordsOf(static_cast<const LocID*>(nullptr));
    std::vector<std::string> problems;
    // NONE is exempt, so it may stand without words.
    for (const auto& word : ids)
        if (word.m_Value != static_cast<int>(LocID::NONE) && TextOf(word.m_Word).empty())
            problems.push_back("texts: no words for " + std::string(word.m_Word));
    // The other direction finds texts that no id can ask for.
    for (const std::string& key : LanguageLocalizer::GetAllKeys())
        if (!EnumUtils::Parse(ids, key))
            problems.push_back("texts: " + key + " has no line in arguments.txt");
    return problems;
}

}  // namespace voyage
