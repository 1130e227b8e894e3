#pragma once

#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/members.h"

namespace voyage {

/// One section of the help. Its words are remote values, found by the names of section and element.
struct HelpData : Record {
    struct HelpSectionElementData : Record {
        std::string m_ElementName;
        Sprite m_Icon;
        Sprite m_Card;  ///< on which the icon lies, if any

        void Describe(Members& members) override;
    };

    Sprite m_ButtonIcon;
    std::string m_SectionName;
    std::vector<HelpSectionElementData> m_Elements;

    std::string GetTitle() const;
    std::string GetElementTitle(const HelpSectionElementData& element) const;
    std::string GetElementDescription(const HelpSectionElementData& element) const;
    /// Obstacles are left out until the player has come to their lesson.
    std::vector<HelpSectionElementData> KnownElements() const;

    void Describe(Members& members) override;
};

}  // namespace voyage
