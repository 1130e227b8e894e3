/*
 * Builds what the help popup shows out of templates: the buttons of the list and the pages of an
 * opened section. `HelpSection::Setup` takes the elements that the player may know, spreads them
 * over pages and lets each element fill in its own words and pictures. The pager is set up last,
 * when the pages exist. Icons of buttons and elements go through `ShowFitted`.
 */
#include "game/settings/help/help_section.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/widgets/scroll_rect_helper.h"

namespace voyage {
namespace {

constexpr std::size_t AMOUNT_OF_ELEMENTS_PER_PAGE = 3;

/// The pictures have all sizes; each becomes as large as the parent of its image allows.
void ShowFitted(Image& image, const Sprite& picture) {
    // Set before the sizes are read, so that they are measured with the new picture in place.
    image.SetSprite(picture);
    const Rect own = image.Object().LocalRect(), room = image.Object().Parent()->LocalRect();
    // The smaller ratio fits both sides and keeps the shape: 200 x 100 in a room of 100 x 100
    // gives 0.5, thus 100 x 50. Small pictures grow: 50 x 50 gets 2. The image's rect must not be
    // empty, as its sides are divisors.
    const float scale = std::min(room.width / own.width, room.height / own.height);
    image.Object().SetScale({scale, scale, 1});
}

}  // namespace

void HelpSectionButton::Describe(Members& members) {
    members.Field("m_Title", m_Title);
    members.Field("m_Icon", m_Icon);
    members.Method("OnClickSection", &HelpSectionButton::OnClickSection);
}

// The button knows nothing of the popup: a click just calls what is stored here, so `Setup` has to
// come before the first click.
void HelpSectionButton::Setup(const HelpData& i_Data, const Callback<>& i_OnClick) {
    Object().SetName(i_Data.m_SectionName);
    m_Title->SetText(i_Data.GetTitle());
    ShowFitted(*m_Icon, i_Data.m_ButtonIcon);
    m_OnClickCallback = i_OnClick;
}

void HelpSectionElement::Describe(Members& members) {
    members.Field("m_Title", m_Title);
    members.Field("m_Description", m_Description);
    members.Field("m_Icon", m_Icon);
    members.Field("m_Card", m_Card);
    members.Field("m_IconOnCard", m_IconOnCard);
}

void HelpSectionElement::Setup(const HelpData& i_Section, const HelpData::HelpSectionElementData& i_Element) {
    m_Title->SetText(i_Section.GetElementTitle(i_Element));
    m_Description->SetText(i_Section.GetElementDescription(i_Element));
    const bool isOnCard = static_cast<bool>(i_Element.m_Card);
    m_Card->Object().SetActive(isOnCard);
    m_Card->SetSprite(i_Element.m_Card);
    // An element with a card shows its icon in the image meant for the card, any other in the
    // plain one. The image that isn't chosen stays as the template has it.
    ShowFitted(isOnCard ? *m_IconOnCard : *m_Icon, i_Element.m_Icon);
}

void HelpSection::Describe(Members& members) {
    members.Field("m_ElementTemplate", m_ElementTemplate);
    members.Field("m_PageTemplate", m_PageTemplate);
    members.Field("m_PageParent", m_PageParent);
    members.Field("m_Pager", m_Pager);
    members.Field("m_NoData", m_NoData);
}

void HelpSection::Setup(const HelpData& i_Data) {
    const auto elements = i_Data.KnownElements();
    // Obstacles can all be filtered out, and then this notice stands in place of the pages.
    m_NoData->SetActive(elements.empty());
    SceneObject* page = nullptr;
    for (std::size_t i = 0; i < elements.size(); ++i) {
        // Begins a page at 0, 3, 6 and so on: seven elements give pages of 3, 3 and 1. As index 0
        // begins one too, `page` is set before the first element needs it.
        if (i % AMOUNT_OF_ELEMENTS_PER_PAGE == 0)
            page = &Instantiate(*m_PageTemplate, m_PageParent.Get());
        Instantiate(m_ElementTemplate, page).Setup(i_Data, elements[i]);
    }
    m_Pager->Setup();
    // Opens on the first page, also when there are no elements.
    m_Pager->SetPanel(0, true);
}

}  // namespace voyage
