/*
 * Chooses the language, hands out texts, text styles and pictures for it, and feeds the user
 * interface through TextSource. Created picks the language from the device, and SetCurrentLang
 * then loads its table and refreshes the pictures in the scenes. m_CurLangCode is the state that
 * the lookups share: styles, pictures and inline texts are chosen by it, while keyed texts come
 * from the table that LanguageLocalizer holds. The consent texts go their own way, through a small
 * English map that ignores the current language.
 */
#include "game/storage/localization_manager.h"

#include <algorithm>

#include "engine/content/content.h"
#include "engine/content/text_file.h"
#include "engine/scene/scenes.h"
#include "engine/ui/text_source.h"
#include "game/core/run/run_settings.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/storage/language_localizer.h"
#include "game/storage/loc_id.h"
#include "game/storage/localized_asset.h"
#include "platform/device/device.h"

namespace voyage {

void LocalizationManager::AvailableLanguage::Describe(Members& members) {
    members.Field("m_SystemLanguage", m_SystemLanguage);
    members.Field("m_LanguageCode", m_LanguageCode);
}
void LocalizationManager::LanguageFontInfo::Describe(Members& members) {
    members.Field("m_LanguageCode", m_LanguageCode);
    members.Field("m_NewTMPFont", m_NewTMPFont);
}
void LocalizationManager::FontOverwrite::Describe(Members& members) {
    members.Field("m_TMPFont", m_TMPFont);
    members.Field("m_FontInfos", m_FontInfos);
}

void LocalizationManager::Describe(Members& members) {
    members.Field("m_LanguageOverwriteFonts", m_LanguageOverwriteFonts);
    members.Field("m_AvailableLanguages", m_AvailableLanguages);
    members.Field("m_DefaultLanguage", m_DefaultLanguage);
    members.State("m_CurLangCode", m_CurLangCode);
}

void LocalizationManager::Created() {
    Singleton::Created();
    // Singleton::Created has to run first, as it settles this flag. A duplicate stops here, before
    // it can choose a language again or replace the text source.
    if (destroyingDuplicate)
        return;
    const AvailableLanguage* language = GetLanguage(Device::Language());
    SetCurrentLang(language ? language->m_LanguageCode : m_DefaultLanguage);
    // The function captures nothing and asks Exists each time, so it may outlive the manager. No
    // value means that the id is not a key of ours; a key with "id_" that the table lacks gives an
    // empty text instead.
    TextSource::Set([](std::string_view id) -> std::optional<std::string> {
        if (!Exists())
            return {};
        if (id.starts_with("#GDPR"))
            return Instance()->Localize(std::string(id));
        if (id.starts_with("id_"))
            return Instance()->GetString(id);
        return {};
    });
}

void LocalizationManager::SetCurrentLang(LanguageCode i_Code) {
    // m_CurLangCode starts as N, so the first call gets past the comparison. A language outside
    // AllAvailableLanguages changes nothing.
    if (i_Code == m_CurLangCode || !IsLanguageExist(i_Code))
        return;
    // The code must be set before the assets are refreshed, because GetAsset builds its path from
    // it.
    m_CurLangCode = i_Code;
    LanguageLocalizer::SwitchLanguage(i_Code);
    UpdateLocalizedAssets();
}

void LocalizationManager::UpdateLocalizedAssets() {
    for (SceneObject* root : Scenes::Roots())
        for (LocalizedAsset* asset : root->GetAllBelow<LocalizedAsset>())
            asset->LocalizeAsset();
}

std::vector<LanguageCode> LocalizationManager::AllAvailableLanguages() const {
    // The default language comes first and is there even when the list is empty; a language listed
    // for several system languages appears once.
    std::vector<LanguageCode> codes{m_DefaultLanguage};
    for (const auto& language : m_AvailableLanguages)
        if (std::find(codes.begin(), codes.end(), language.m_LanguageCode) == codes.end())
            codes.push_back(language.m_LanguageCode);
    return codes;
}

bool LocalizationManager::IsLanguageExist(LanguageCode i_Code) const {
    const auto codes = AllAvailableLanguages();
    return std::find(codes.begin(), codes.end(), i_Code) != codes.end();
}

const LocalizationManager::AvailableLanguage* LocalizationManager::GetLanguage(
    std::string_view i_SystemLanguage) const {
    const auto language =
        std::ranges::find(m_AvailableLanguages, i_SystemLanguage, &AvailableLanguage::m_SystemLanguage);
    return language == m_AvailableLanguages.end() ? nullptr : &*language;
}

std::string LocalizationManager::GetString(LocID i_ID, const std::vector<std::string>& values) const {
    // The name of the enumeration value is the key, so this goes through the other overload and
    // gets the same "_Elsewhere" choice.
    return StringExtension::Format(GetString(EnumUtils::GetName(i_ID)), values);
}

std::string LocalizationManager::GetString(std::string_view i_Key) const {
    // On a server that is not our own, "id_x" is first looked up as "id_x_Elsewhere"; where that
    // is empty or lacking, the plain key answers.
    if (!GetRunSettings().m_IsOwnServer)
        if (std::string text = LanguageLocalizer::Get(std::string(i_Key) + "_Elsewhere"); !text.empty())
            return text;
    return LanguageLocalizer::Get(i_Key);
}

std::string LocalizationManager::GetStringParse(std::string_view i_Text) const {
    const std::string current = EnumUtils::GetName(m_CurLangCode);
    // Line breaks go before the split, so a list written over several lines still has clean
    // language codes.
    const auto parts = StringExtension::Split(StringExtension::Replace(i_Text, "\n", ""), ';');
    std::string text;
    // Parts go in pairs: "en;Hello;fr;Bonjour" gives four, and with FR current, i = 2 matches and
    // takes part 3, "Bonjour". A last part without a partner is ignored, and the later of two
    // matches wins.
    for (std::size_t i = 0; i + 1 < parts.size(); i += 2)
        if (StringExtension::ToUpper(parts[i]) == current)
            text = parts[i + 1];
    return LanguageLocalizer::MakeReadable(text);
}

std::string LocalizationManager::Localize(const std::string& i_Key) {
    // Filled at the first call, which is why this method is not const. While the map stays empty,
    // each call tries the file again.
    if (en_US.empty())
        for (const auto& [key, text] : ReadTextFile(Content::Read("texts/consent_en.txt").value_or("")))
            en_US[key] = text;
    const auto entry = en_US.find(i_Key);
    return entry == en_US.end() ? i_Key : entry->second;
}

const TextStyle* LocalizationManager::FindMaterialReplacement(const TextStyle* i_Style) const {
    // Styles are compared by address, not by content. An overwrite that lacks the current language
    // does not end the search; a later one for the same style may still answer.
    for (const auto& overwrite : m_LanguageOverwriteFonts)
        if (overwrite.m_TMPFont == i_Style)
            for (const auto& info : overwrite.m_FontInfos)
                if (info.m_LanguageCode == m_CurLangCode)
                    return info.m_NewTMPFont;
    return i_Style;
}

Sprite LocalizationManager::GetAsset(const std::string& i_Name) const {
    // With EN current, "logo" is looked for as "languages/EN/logo".
    return Sprite::Named("languages/" + EnumUtils::GetName(m_CurLangCode) + "/" + i_Name);
}

}  // namespace voyage
