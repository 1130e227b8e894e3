#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/text_style.h"
#include "game/core/managers/singleton.h"
#include "game/storage/language_code.h"

namespace voyage {

enum class LocID;
/// Gives the texts that the player reads, in the language that the desktop speaks or else in the default one. The
/// language is chosen when the manager is made, and the manager lives as long as the game.
class LocalizationManager : public Singleton<LocalizationManager, Lifetime::GAME> {
public:
    struct AvailableLanguage : Record {
        std::string m_SystemLanguage;  ///< two small letters
        LanguageCode m_LanguageCode = LanguageCode::N;

        void Describe(Members& members) override;
    };
    /// The style that takes the place of another in one language.
    struct LanguageFontInfo : Record {
        LanguageCode m_LanguageCode = LanguageCode::N;
        const TextStyle* m_NewTMPFont = nullptr;

        void Describe(Members& members) override;
    };
    struct FontOverwrite : Record {
        const TextStyle* m_TMPFont = nullptr;
        std::vector<LanguageFontInfo> m_FontInfos;

        void Describe(Members& members) override;
    };

    /// Empty for a text that the language lacks. The values fill {0}, {1} and so on. What is promised of this computer
    /// has a second text, id_..._Elsewhere, for a game whose server somebody else runs.
    std::string GetString(LocID i_ID, const std::vector<std::string>& values = {}) const;
    std::string GetString(std::string_view i_Key) const;
    /// The current language's part of "en;Hello;fr;Bonjour"; empty without one.
    std::string GetStringParse(std::string_view i_Text) const;
    /// Of the screens about personal data, which are English only. The key itself when there is no such text.
    std::string Localize(const std::string& i_Key);

    LanguageCode CurrentLang() const { return m_CurLangCode; }
    void SetCurrentLang(LanguageCode i_Code);
    std::vector<LanguageCode> AllAvailableLanguages() const;
    bool IsLanguageExist(LanguageCode i_Code) const;
    /// Null when the game does not speak it.
    const AvailableLanguage* GetLanguage(std::string_view i_SystemLanguage) const;

    /// The style that stands for this one in the current language; itself when there is no other.
    const TextStyle* FindMaterialReplacement(const TextStyle* i_Style) const;
    /// The current language's version of a picture; empty when it has none.
    Sprite GetAsset(const std::string& i_Name) const;

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    static void UpdateLocalizedAssets();

    std::vector<AvailableLanguage> m_AvailableLanguages;
    std::vector<FontOverwrite> m_LanguageOverwriteFonts;
    LanguageCode m_DefaultLanguage = LanguageCode::EN;
    LanguageCode m_CurLangCode = LanguageCode::N;
    std::map<std::string, std::string> en_US;  ///< read when it is first asked for
};

/// What the player reads for an id. The values fill {0}, {1} and so on.
inline std::string TextOf(LocID id, const std::vector<std::string>& values = {}) {
    return LocalizationManager::Instance()->GetString(id, values);
}
inline std::string TextOf(std::string_view key) {
    return LocalizationManager::Instance()->GetString(key);
}

}  // namespace voyage
