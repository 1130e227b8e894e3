#pragma once

#include <string>
#include <string_view>

#include "game/storage/language_code.h"

namespace voyage {

/// The texts of the current language as they stand in its table, by key. A packed game brings one table a language; an
/// unpacked one is read from the files that people write.
namespace LanguageLocalizer {
bool HasLanguageFile(LanguageCode code);
/// Replaces the texts, unless there are none in that language.
void SwitchLanguage(LanguageCode code);
/// Empty for a key that the table lacks.
std::string Get(std::string_view key);
}  // namespace LanguageLocalizer

}  // namespace voyage
