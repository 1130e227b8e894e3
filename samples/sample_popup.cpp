/*
 * Opens a window from its template under the scene's InterfaceRoot and fills in the text; the
 * scene must have that root, and the template a SamplePopup whose m_Text is set.
 */
#include "samples/sample_popup.h"

#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "engine/ui/interface_root.h"
#include "engine/ui/text.h"

namespace voyage {

SamplePopup& SamplePopup::Open(const std::string& text) {
    auto& popup = *Instantiate(*Content::Template("SamplePopup"), &Scenes::FindComponent<InterfaceRoot>()->Object())
                       .Get<SamplePopup>();
    popup.m_Text->SetText(text);
    return popup;
}

void SamplePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Text", m_Text);
}

}  // namespace voyage
