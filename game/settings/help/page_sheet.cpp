/*
 * Sends an address either to the device's browser or, when it begins with "page:", to a sheet that
 * builds the page out of a text file. OpenAddress makes the choice and hands the whole address to
 * Show, which reads the file and turns its lines into texts below m_Rows, each made from one of
 * two templates.
 */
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

void PageView::Describe(Members& members) {
    members.Field("m_Title", m_Title);
    members.Field("m_Rows", m_Rows);
    members.Field("m_HeadingTemplate", m_HeadingTemplate);
    members.Field("m_ParagraphTemplate", m_ParagraphTemplate);
}

bool PageView::IsOwn(const std::string& address) {
    return address.starts_with(OWN_PAGE);
}

void PageSheet::OpenAddress(const std::string& address) {
    if (!PageView::IsOwn(address)) {
        Device::Get().OpenPage(address);
        return;
    }
    Open<PageSheet>(WindowID::PageSheet).Object().GetBelow<PageView>()->Show(address);
}

void PageView::Show(const std::string& address) {
    // The prefix is cut off by its length alone, so the address must have passed IsOwn before.
    const auto page = Content::Read("pages/" + address.substr(OWN_PAGE.size()) + ".txt");
    if (!page)
        throw std::runtime_error("there is no " + address);
    bool hasTitle = false;
    // The exchange yields false only once, so the first line becomes the title even if it is empty
    // or starts with "# ". Later empty lines make no row.
    for (const std::string& line : StringExtension::Split(*page, '\n'))
        if (!std::exchange(hasTitle, true))
            m_Title->SetText(line);
        else if (line.starts_with(HEADING))
            AddParagraph(m_HeadingTemplate, line.substr(HEADING.size()));
        else if (!line.empty())
            AddParagraph(m_ParagraphTemplate, line);
}

/// The height that the look has in the layout is air around the words.
void PageView::AddParagraph(const Ref<Text>& look, const std::string& words) {
    Text& text = Instantiate(look, m_Rows.Get());
    text.SetText(words);
    LayoutRect layout = text.Object().Layout();
    // The words are measured at the template's width with practically no limit on height. A
    // template 20 high with words 60 high gives a row of 80.
    layout.m_Size.y += text.Lines({layout.m_Size.x, ANY_HEIGHT}).m_Size.y;
    text.Object().SetLayout(layout);
}

}  // namespace voyage
