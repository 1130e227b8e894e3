/*
 * Sets the text and the optional box of one line. The box's picture and its visibility are
 * separate, so a hidden box can still be ticked and shows the latest picture when it returns.
 */
#include "game/core/widgets/tmpro_checkbox.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace voyage {

void TMProCheckbox::Describe(Members& members) {
    members.Field("m_OnSprite", m_OnSprite);
    members.Field("m_OffSprite", m_OffSprite);
    members.Field("m_Text", m_Text);
    members.Optional("m_Checkbox", m_Checkbox);
}

void TMProCheckbox::SetText(const std::string& i_Text) const {
    m_Text->SetText(i_Text);
}

void TMProCheckbox::ActivateCheckbox(bool i_IsTicked) const {
    if (m_Checkbox)
        m_Checkbox->SetSprite(i_IsTicked ? m_OnSprite : m_OffSprite);
}

void TMProCheckbox::EnableCheckbox(bool i_IsShown) const {
    if (m_Checkbox)
        m_Checkbox->Object().SetActive(i_IsShown);
}

// Switches the text's object alone; the box has EnableCheckbox.
void TMProCheckbox::Enable(bool i_IsShown) const {
    m_Text->Object().SetActive(i_IsShown);
}

}  // namespace voyage
