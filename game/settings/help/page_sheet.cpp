#include "game/settings/help/page_sheet.h"

#include <stdexcept>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/values/string_extension.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr std::string_view OWN_PAGE = "page:", HEADING = "# ";
constexpr float ANY_HEIGHT = 10000;

}  // namespace

void PageSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Field("m_Title", m_Title);
    members.Field("m_Rows", m_Rows);
    members.Field("m_HeadingTemplate", m_HeadingTemplate);
    members.Field("m_ParagraphTemplate", m_ParagraphTemplate);
}

void PageSheet::OpenAddress(const std::string& address) {
    if (!address.starts_with(OWN_PAGE)) {
        Device::Get().OpenPage(address);
        return;
    }
    const auto page = Content::Read("pages/" + address.substr(OWN_PAGE.size()) + ".txt");
    if (!page)
        throw std::runtime_error("there is no " + address);
    Open<PageSheet>(WindowID::PageSheet).Show(*page);
}

void PageSheet::Show(const std::string& page) {
    bool hasTitle = false;
    for (const std::string& line : StringExtension::Split(page, '\n'))
        if (!std::exchange(hasTitle, true))
            m_Title->SetText(line);
        else if (line.starts_with(HEADING))
            AddParagraph(m_HeadingTemplate, line.substr(HEADING.size()));
        else if (!line.empty())
            AddParagraph(m_ParagraphTemplate, line);
}

/// The height that the look has in the layout is air around the words.
void PageSheet::AddParagraph(const Ref<Text>& look, const std::string& words) {
    Text& text = Instantiate(look, m_Rows.Get());
    text.SetText(words);
    LayoutRect layout = text.Object().Layout();
    layout.m_Size.y += text.Lines({layout.m_Size.x, ANY_HEIGHT}).m_Size.y;
    text.Object().SetLayout(layout);
}

}  // namespace voyage
