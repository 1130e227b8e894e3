/*
 * Holds the texts of the current language and finds them by key. `SwitchLanguage` fills the table
 * from a packed file or, where there is none, from a folder of text files; `Get` and `GetAllKeys`
 * read what it left there.
 */
#include "game/storage/language_localizer.h"

#include <map>

#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/content/text_file.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/storage/tvk_serializer.h"

namespace voyage {
namespace {

using Table = std::map<std::string, std::string, std::less<>>;

// Replaced as a whole, so a key that the new language lacks doesn't show the old text.
PerRun<Table> currentTexts;

std::string TableOf(LanguageCode code) {
    return "languages/" + EnumUtils::GetName(code) + "_0";
}
std::string TextsOf(LanguageCode code) {
    return "texts/" + StringExtension::ToLower(EnumUtils::GetName(code));
}

Table ReadTable(std::string_view bytes) {
    Table table;
    BinaryReader reader(bytes);
    TvkSerializer<Table, std::string, std::string>::Read(reader, table);
    for (auto& [key, text] : table)
        text = LanguageLocalizer::MakeReadable(std::move(text));
    return table;
}

// When two files have the same key, the one read later wins. A file that can't be read adds
// nothing.
Table ReadTexts(const std::string& folder) {
    Table table;
    for (const auto& file : Content::ListFiles(folder, ".txt"))
        for (const auto& [key, text] : ReadTextFile(Content::Read(folder + "/" + file).value_or("")))
            table[key] = StringExtension::Replace(text, "\\n", "\n");
    return table;
}

}  // namespace

bool LanguageLocalizer::HasLanguageFile(LanguageCode code) {
    return Content::Has(TableOf(code)) || !Content::ListFiles(TextsOf(code), ".txt").empty();
}

// A language with neither source leaves the current texts in place.
void LanguageLocalizer::SwitchLanguage(LanguageCode code) {
    if (const auto packed = Content::Read(TableOf(code)))
        currentTexts = ReadTable(*packed);
    else if (HasLanguageFile(code))
        currentTexts = ReadTexts(TextsOf(code));
}

// A key that isn't there gives an empty text, not an error.
std::string LanguageLocalizer::Get(std::string_view key) {
    const auto entry = currentTexts->find(key);
    return entry == currentTexts->end() ? "" : entry->second;
}

std::vector<std::string> LanguageLocalizer::GetAllKeys() {
    std::vector<std::string> keys;
    for (const auto& [key, text] : *currentTexts)
        keys.push_back(key);
    return keys;
}

std::string LanguageLocalizer::MakeReadable(std::string text) {
    // "&amp;" has to be last. "&amp;lt;" then becomes "&lt;" and stays so; replaced earlier, it
    // would end up as "<".
    constexpr std::pair<std::string_view, std::string_view> SIGNS[] = {{"*", "\n"},   {"&apos;", "'"}, {"&quot;", "\""},
                                                                       {"&gt;", ">"}, {"&lt;", "<"},   {"&amp;", "&"}};
    for (const auto& [written, meant] : SIGNS)
        text = StringExtension::Replace(text, written, meant);
    return text;
}

}  // namespace voyage
