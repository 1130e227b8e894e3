#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/storage/language_code.h"

namespace voyage {

/// Fits its object's text to the current language: another style where the language needs one, and changes of size and
/// place for this text alone.
class ReplaceTMPFont : public Component {
public:
    enum class ModifType { Width, FontSize, LineSpacing, PosY };

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    struct SubInfo : Record {
        ModifType m_Type = ModifType::Width;
        float m_Value = 0;

        void Describe(Members& members) override;
    };
    struct ModifInfo : Record {
        LanguageCode m_Language = LanguageCode::N;
        std::vector<SubInfo> m_Modifications;

        void Describe(Members& members) override;
    };

    void Apply(const SubInfo& modification);

    std::vector<ModifInfo> m_LanguageModifications;
};
const std::vector<EnumerationWord>& WordsOf(const ReplaceTMPFont::ModifType*);

}  // namespace voyage
