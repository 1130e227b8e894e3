#pragma once

#include <string>

#include "game/core/windows/service_sheet.h"

namespace voyage {

class Text;

/// Shows one of the game's own pages, which need no network. A page is a file in content/pages: its title, then a
/// paragraph a line, and headings behind "# ".
class PageView : public Component {
public:
    /// "page:privacy" is pages/privacy.txt.
    static bool IsOwn(const std::string& address);
    /// Once.
    void Show(const std::string& address);

    void Describe(Members& members) override;

private:
    void AddParagraph(const Ref<Text>& look, const std::string& words);

    Ref<Text> m_Title;
    Ref<SceneObject> m_Rows;
    Ref<Text> m_HeadingTemplate, m_ParagraphTemplate;
};

/// A page above all windows.
class PageSheet : public ServiceSheet {
public:
    /// An address that is none of the game's own goes to the browser.
    static void OpenAddress(const std::string& address);
};

}  // namespace voyage
