#include "engine/ui/text_input.h"

#include <hb.h>

#include "engine/data/markup.h"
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

/// Pasted text may have a letter and its accent apart. Readers see one letter, and so does the game.
std::string JoinAccents(std::string_view text) {
    std::u32string letters;
    while (!text.empty()) {
        const char32_t letter = Utf::Next(text);
        hb_codepoint_t both = 0;
        if (!letters.empty() && hb_unicode_compose(hb_unicode_funcs_get_default(), letters.back(), letter, &both))
            letters.back() = both;
        else
            letters += letter;
    }
    std::string joined;
    for (const char32_t letter : letters)
        Utf::Append(joined, letter);
    return joined;
}

/// Pasted text may bring marks that nobody sees, and names that differ in nothing else. Two of them join letters.
bool IsHidden(char32_t letter) {
    constexpr char32_t NON_JOINER = 0x200C, JOINER = 0x200D;
    return letter < U' ' ||
           (letter != NON_JOINER && letter != JOINER &&
            hb_unicode_general_category(hb_unicode_funcs_get_default(), letter) == HB_UNICODE_GENERAL_CATEGORY_FORMAT);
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
    m_Caret = m_Value.size();
    Show();
    m_ValueChanged.Raise(m_Value);
}

void TextInput::SetFocused(bool focused) {
    m_IsFocused = focused;
    Show();
    if (!focused)
        return;
    const Rect place = Object().LocalRect();
    const Vector3 middle = Object().WorldPosition();
    Screen::Get().SetTypingPlace({middle.x + place.x, middle.y + place.y, place.width, place.height});
}

void TextInput::Show() {
    std::string caret = m_IsFocused ? "|" : "";
    if (const std::string& composed = Input::Get().ComposedText(); m_IsFocused && !composed.empty())
        caret = "<b1>" + Markup::Quote(composed) + "</b1>|";
    m_Text->SetText(Markup::Quote(m_Value.substr(0, m_Caret)) + caret + Markup::Quote(m_Value.substr(m_Caret)));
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
    Take(JoinAccents(input.TypedText()));
    Strike(input.StruckKey());
    Show();
    if (m_Value != before)
        m_ValueChanged.Raise(m_Value);
}

void TextInput::Take(std::string_view typed) {
    std::string text;
    for (std::size_t count = Utf::Count(m_Value); !typed.empty();) {
        char32_t letter = Utf::Next(typed);
        if (letter == U'\n' || letter == U'\t')  // pasted lines would run into each other
            letter = U' ';
        if (IsHidden(letter) || (m_CharacterLimit != 0 && count >= static_cast<std::size_t>(m_CharacterLimit)))
            continue;
        Utf::Append(text, letter);
        ++count;
    }
    m_Value.insert(m_Caret, text);
    m_Caret += text.size();
}

void TextInput::Strike(std::string_view key) {
    const std::size_t before = Next(m_Value, m_Caret, -1), after = Next(m_Value, m_Caret, 1);
    if (key == "Home")
        m_Caret = 0;
    else if (key == "End")
        m_Caret = m_Value.size();
    else if (key == "Right")
        m_Caret = after;
    else if (key == "Delete")
        m_Value.erase(m_Caret, after - m_Caret);
    else if (key == "Left")
        m_Caret = before;
    else if (key == "Backspace") {
        m_Value.erase(before, m_Caret - before);
        m_Caret = before;
    }
}

}  // namespace voyage
