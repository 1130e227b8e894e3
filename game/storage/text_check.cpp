#include "game/storage/text_check.h"

#include "engine/scene/members.h"
#include "game/storage/localization_manager.h"

namespace voyage {

std::vector<std::string> CheckTexts() {
    std::vector<std::string> problems;
    for (const auto& word : WordsOf(static_cast<const LocID*>(nullptr)))
        if (word.m_Value != static_cast<int>(LocID::NONE) &&
            LocalizationManager::Instance()->GetString(word.m_Word).empty())
            problems.push_back("texts: no words for " + std::string(word.m_Word));
    return problems;
}

}  // namespace voyage
