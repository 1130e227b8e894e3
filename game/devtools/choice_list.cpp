/*
 * Shows a list of options as buttons that are reused between calls; a button receives its position
 * together with the callback for clicks.
 */
#include "game/devtools/choice_list.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"

namespace voyage {

void ChoiceButton::Describe(Members& members) {
    members.Field("m_Label", m_Label);
    members.Field("m_ChosenMark", m_ChosenMark);
    members.Method("OnClick", &ChoiceButton::OnClick);
}

void ChoiceButton::Set(const std::string& label, bool isChosen, int position, const Callback<int>& onClick) {
    m_Label->SetText(label);
    m_ChosenMark->SetActive(isChosen);
    m_Position = position;
    m_OnClick = onClick;
}

void ChoiceList::Describe(Members& members) {
    members.Field("m_Template", m_Template);
}

void ChoiceList::Show(const std::vector<std::string>& options, int chosen, const Callback<int>& onClick) {
    // Buttons are only ever added: after 5 options, a call with 3 keeps all five and hides the
    // last two.
    while (m_Buttons.size() < options.size())
        m_Buttons.emplace_back(&Instantiate(m_Template, &Object()));
    for (int i = 0; i < std::ssize(m_Buttons); ++i) {
        m_Buttons[i]->Object().SetActive(i < std::ssize(options));
        // Hidden buttons have no entry in options, so reading one would run past its end.
        if (i < std::ssize(options))
            m_Buttons[i]->Set(options[i], i == chosen, i, onClick);
    }
}

}  // namespace voyage
