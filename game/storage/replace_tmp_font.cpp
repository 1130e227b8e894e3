/*
 * Adjusts a text to the current language once, when the component is created. Created swaps the
 * style through LocalizationManager, then passes the modifications listed for that language to
 * Apply. LocalizationManager must have chosen its language by then, since a later SetCurrentLang
 * does not run this again.
 */
#include "game/storage/replace_tmp_font.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void ReplaceTMPFont::SubInfo::Describe(Members& members) {
    members.Field("m_Type", m_Type);
    members.Field("m_Value", m_Value);
}
void ReplaceTMPFont::ModifInfo::Describe(Members& members) {
    members.Field("m_Language", m_Language);
    members.Field("m_Modifications", m_Modifications);
}
void ReplaceTMPFont::Describe(Members& members) {
    members.Field("m_LanguageModifications", m_LanguageModifications);
}

void ReplaceTMPFont::Created() {
    const auto languages = LocalizationManager::Instance();
    const Ref<Text> text = Object().Get<Text>();
    // The object needs a Text, which is used unchecked. The style goes in before the
    // modifications, which follow in their listed order, so the later of two with the same type
    // wins.
    text->SetStyle(languages->FindMaterialReplacement(text->GetStyle()));
    for (const auto& info : m_LanguageModifications)
        if (info.m_Language == languages->CurrentLang())
            for (const auto& modification : info.m_Modifications)
                Apply(modification);
}

void ReplaceTMPFont::Apply(const SubInfo& modification) {
    LayoutRect layout = Object().Layout();
    switch (modification.m_Type) {
        case ModifType::Width:
            layout.m_Size.y = modification.m_Value;
            break;
        case ModifType::FontSize:
            Object().Get<Text>()->SetFontSize(modification.m_Value);
            break;
        case ModifType::LineSpacing:
            Object().Get<Text>()->SetLeading(modification.m_Value);
            break;
        case ModifType::PosY:
            layout.m_Place.y = modification.m_Value;
            break;
    }
    // Layout was taken as a copy, so changes to it count only once it is set back here.
    Object().SetLayout(layout);
}

const std::vector<EnumerationWord>& WordsOf(const ReplaceTMPFont::ModifType*) {
    using enum ReplaceTMPFont::ModifType;
    static const std::vector<EnumerationWord> words{
        {"Width", Width}, {"FontSize", FontSize}, {"LineSpacing", LineSpacing}, {"PosY", PosY}};
    return words;
}

}  // namespace voyage
