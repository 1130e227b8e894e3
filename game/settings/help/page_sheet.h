#pragma once

#include <string>

#include "game/core/windows/service_sheet.h"

namespace voyage {

class Text;

/// Shows one of the game's own pages, which need no network. A page is a file in content/pages: its title, then a
/// paragraph a line, and headings behind "# ".
class PageSheet : public ServiceSheet {
public:
    /// "page:privacy" is pages/privacy.txt; any other address goes to the browser.
    static void OpenAddress(const std::string& address);

    void Describe(Members& members) override;

private:
    void Show(const std::string& page);
    void AddParagraph(const Ref<Text>& look, const std::string& words);

    Ref<Text> m_Title;
    Ref<SceneObject> m_Rows;
    Ref<Text> m_HeadingTemplate, m_ParagraphTemplate;
};

}  // namespace voyage
