#include "engine/ui/text_input.h"

#include "engine/data/utf.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/event_system.h"
#include "engine/ui/text.h"

namespace voyage {
namespace {

void TakeLastLetter(std::string& text) {
    while (!text.empty() && (text.back() & 0xC0) == 0x80)
        text.pop_back();
    if (!text.empty())
        text.pop_back();
}

}  // namespace

void TextInput::Describe(Members& members) {
    members.Optional("m_Text", m_Text);
    members.Optional("m_Placeholder", m_Placeholder);
    members.Field("m_CharacterLimit", m_CharacterLimit);
    members.State("m_Value", m_Value);
    members.State("m_IsFocused", m_IsFocused);
}

void TextInput::SetText(std::string text) {
    if (text == m_Value)
        return;
    m_Value = std::move(text);
    Show();
    m_ValueChanged.Raise(m_Value);
}

void TextInput::SetFocused(bool focused) {
    m_IsFocused = focused;
    Show();
}

void TextInput::Show() {
    m_Text->SetText(m_IsFocused ? m_Value + "|" : m_Value);
    if (m_Placeholder)
        m_Placeholder->SetActive(m_Value.empty() && !m_IsFocused);
}

void TextInput::Created() {
    if (!m_Text)
        m_Text = Object().GetBelow<Text>(true);
    Show();
}

void TextInput::Disabled() {
    SetFocused(false);
}

bool TextInput::PointerClicked(PointerEvent&) {
    SetFocused(true);
    return true;
}

void TextInput::FrameStep() {
    if (!m_IsFocused)
        return;
    const Input& input = Input::Get();
    if (input.WasPressed() && !EventSystem::Get().IsHeld(Object()))
        return SetFocused(false);
    std::string text = m_Value;
    for (std::string_view typed = input.TypedText(); !typed.empty();) {
        const char32_t letter = Utf::Next(typed);
        if (letter == U'\b')
            TakeLastLetter(text);
        else if (letter >= U' ' &&
                 (m_CharacterLimit == 0 || Utf::Count(text) < static_cast<std::size_t>(m_CharacterLimit)))
            Utf::Append(text, letter);
    }
    SetText(text);
}

}  // namespace voyage
