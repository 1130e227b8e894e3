#include "engine/ui/text_input.h"

#include <algorithm>

#include "engine/data/utf.h"
#include "engine/draw/screen.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/event_system.h"
#include "engine/ui/text.h"

namespace voyage {
namespace {

/// The place one letter before or after that one.
std::size_t Next(std::string_view text, std::size_t place, int way) {
    const auto isInLetter = [&] { return place < text.size() && (text[place] & 0xC0) == 0x80; };
    if (place == (way < 0 ? 0 : text.size()))
        return place;
    do
        place += way;
    while (isInLetter());
    return place;
}

std::string Marked(const std::string& text) {
    return text.empty() ? text : "<b1>" + text + "</b1>";
}

bool IsEitherDown(std::string_view key, std::string_view other) {
    return Input::Get().IsKeyDown(key) || Input::Get().IsKeyDown(other);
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
    m_Caret = m_Anchor = m_Value.size();
    Show();
    m_ValueChanged.Raise(m_Value);
}

void TextInput::SetFocused(bool focused) {
    m_IsFocused = focused;
    m_Anchor = m_Caret;
    Show();
    if (!focused)
        return;
    const Rect place = Object().LocalRect();
    const Vector3 middle = Object().WorldPosition();
    Screen::Get().SetTypingPlace({middle.x + place.x, middle.y + place.y, place.width, place.height});
}

void TextInput::Show() {
    std::string text = m_Value;
    if (m_IsFocused) {
        const std::string selected = Selected(), caret = Marked(Input::Get().ComposedText()) + "|";
        text.replace(std::min(m_Caret, m_Anchor), selected.size(),
                     m_Caret < m_Anchor ? caret + Marked(selected) : Marked(selected) + caret);
    }
    m_Text->SetText(text);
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
    const std::string before = m_Value;
    Take(input.TypedText());
    Strike(input.StruckKey());
    Show();
    if (m_Value != before)
        m_ValueChanged.Raise(m_Value);
}

void TextInput::Take(std::string_view typed) {
    std::string text;
    for (std::size_t count = Utf::Count(m_Value) - Utf::Count(Selected()); !typed.empty();) {
        const char32_t letter = Utf::Next(typed);
        if (letter < U' ' || (m_CharacterLimit != 0 && count >= static_cast<std::size_t>(m_CharacterLimit)))
            continue;
        Utf::Append(text, letter);
        ++count;
    }
    if (!text.empty())
        ReplaceSelected(text);
}

void TextInput::Strike(std::string_view key) {
    if (key == "Delete" || key == "Backspace") {
        if (m_Caret == m_Anchor)
            m_Caret = Next(m_Value, m_Caret, key == "Delete" ? 1 : -1);
        return ReplaceSelected("");
    }
    if (key == "A" && IsEitherDown("Left Ctrl", "Right Ctrl")) {
        m_Anchor = 0;
        m_Caret = m_Value.size();
        return;
    }
    const bool isSelecting = IsEitherDown("Left Shift", "Right Shift");
    const bool isLeaving = m_Caret != m_Anchor && !isSelecting;
    if (key == "Home")
        m_Caret = 0;
    else if (key == "End")
        m_Caret = m_Value.size();
    else if (key == "Left")
        m_Caret = isLeaving ? std::min(m_Caret, m_Anchor) : Next(m_Value, m_Caret, -1);
    else if (key == "Right")
        m_Caret = isLeaving ? std::max(m_Caret, m_Anchor) : Next(m_Value, m_Caret, 1);
    else
        return;
    if (!isSelecting)
        m_Anchor = m_Caret;
}

std::string TextInput::Selected() const {
    const auto [from, to] = std::minmax({m_Caret, m_Anchor});
    return m_Value.substr(from, to - from);
}

void TextInput::ReplaceSelected(std::string_view text) {
    const std::size_t from = std::min(m_Caret, m_Anchor);
    m_Value.replace(from, Selected().size(), text);
    m_Caret = m_Anchor = from + text.size();
}

}  // namespace voyage
