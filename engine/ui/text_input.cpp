#include "engine/ui/text_input.h"

#include <algorithm>

#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/event_system.h"
#include "engine/ui/text.h"

namespace voyage {
namespace {

bool BeginsLetter(char byte) {
    return (byte & 0xC0) != 0x80;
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
    auto letters = std::ranges::count_if(text, BeginsLetter);
    bool isTaken = false;
    for (const char byte : input.TypedText()) {
        if (byte == '\b') {
            while (!text.empty() && !BeginsLetter(text.back()))
                text.pop_back();
            if (!text.empty())
                text.pop_back();
            letters = std::max<std::ptrdiff_t>(letters - 1, 0);
            continue;
        }
        if (BeginsLetter(byte)) {
            isTaken = static_cast<unsigned char>(byte) >= ' ' && (m_CharacterLimit == 0 || letters < m_CharacterLimit);
            letters += isTaken;
        }
        if (isTaken)
            text += byte;
    }
    SetText(text);
}

}  // namespace voyage
