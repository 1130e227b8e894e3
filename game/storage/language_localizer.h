#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/storage/language_code.h"

namespace voyage {

/// The texts of the current language, by key. A packed game brings one table a language; an
/// unpacked one is read from the files that people write.
namespace LanguageLocalizer {
bool HasLanguageFile(LanguageCode code);
/// Replaces the texts, unless there are none in that language.
void SwitchLanguage(LanguageCode code);
/// Empty for a key that the table lacks.
std::string Get(std::string_view key);
std::vector<std::string> GetAllKeys();
/// Tables have their own signs for line breaks and for what has a meaning in texts; this puts in what they stand for.
std::string MakeReadable(std::string text);
}  // namespace LanguageLocalizer

}  // namespace voyage
