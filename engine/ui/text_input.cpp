/*
 * Turns key strokes, typed text, the clipboard and presses into edits of one EditedText, and shows
 * the result through a TypedText. While the field has the focus, FrameStep does the work once a
 * frame: first what waited, then what was typed, then the struck key, and at the end one event for
 * all changes together. Text from the keyboard and the clipboard goes through Insert, which
 * filters it and keeps the limit; SetText goes around it. m_Value is the UTF-8 copy of the letters
 * that the outside reads, renewed only when they changed.
 */
#include "engine/ui/text_input.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include <hb.h>

#include "engine/base/per_run.h"
#include "engine/data/utf.h"
#include "engine/draw/screen.h"
#include "engine/input/clipboard.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/event_system.h"
#include "engine/ui/interface_objects.h"
#include "engine/ui/typed_text.h"

namespace voyage {
namespace {

// Still names a field that has lost the focus, so taking the focus from it may find it without
// any.
PerRun<Ref<TextInput>> ms_LastFocused;

/// Pasted text may have a letter and its accent apart. Readers see one letter, and so does the game.
std::u32string JoinAccents(const std::string& text) {
    std::u32string letters;
    for (const char32_t letter : Utf::ToLetters(text)) {
        hb_codepoint_t both = 0;
        // Each letter is tried with the one before: "e" and U+0301 become U+00E9, and a further
        // accent is tried with that result.
        if (!letters.empty() && hb_unicode_compose(hb_unicode_funcs_get_default(), letters.back(), letter, &both))
            letters.back() = both;
        else
            letters += letter;
    }
    return letters;
}

/// Pasted text may bring marks that nobody sees, and names that differ in nothing else. Two of them join letters.
bool IsHidden(char32_t letter) {
    constexpr char32_t NON_JOINER = 0x200C, JOINER = 0x200D;
    return (letter < U' ' && letter != U'\n') ||
           (letter != NON_JOINER && letter != JOINER &&
            hb_unicode_general_category(hb_unicode_funcs_get_default(), letter) == HB_UNICODE_GENERAL_CATEGORY_FORMAT);
}

}  // namespace

void TextInput::Describe(Members& members) {
    members.Optional("m_Text", m_Text);
    members.Optional("m_Placeholder", m_Placeholder);
    members.Optional("m_TooLong", m_TooLong);
    members.Field("m_CharacterLimit", m_CharacterLimit);
    members.Field("m_HasLines", m_HasLines);
    members.State("m_Value", m_Value);
    members.State("m_IsFocused", m_IsFocused);
}

void TextInput::SetText(const std::string& text) {
    if (text == m_Value)
        return;
    // Value and letters are both renewed before the event, so a listener that sets the same text
    // again returns at once instead of going round.
    m_Edited.Set(Utf::ToLetters(text));
    m_Value = text;
    if (m_TooLong)
        m_TooLong->SetActive(false);
    Show();
    m_ValueChanged.Raise(m_Value);
}

// The field enters itself as the last focused before it takes the focus from the other one. That
// inner call passes false and so leaves the entry alone.
void TextInput::SetFocused(bool focused) {
    m_IsFocused = focused;
    if (focused)
        if (const Ref<TextInput> before = std::exchange(*ms_LastFocused, this); before && before.Get() != this)
            before->SetFocused(false);
    Show();
}

void TextInput::Show() {
    const std::u32string composed = m_IsFocused ? Utf::ToLetters(Input::Get().ComposedText()) : U"";
    m_Text->Show(m_Edited, composed, m_IsFocused);
    if (m_Placeholder)
        m_Placeholder->SetActive(m_Edited.Letters().empty() && !m_IsFocused);
    // Only the focused field may report its caret, or a field that is merely redrawn would move
    // the typing place away.
    if (!m_IsFocused)
        return;
    const Rect caret = m_Text->CaretRect();
    const Vector2 corner = ToView(m_Text->Object())({caret.x, caret.y});
    Screen::Get().SetTypingPlace({corner.x, corner.y, caret.width, caret.height});
}

void TextInput::Created() {
    if (!m_Text)
        m_Text = Object().GetBelow<TypedText>(true);
    Show();
}

void TextInput::Disabled() {
    SetFocused(false);
}

std::size_t TextInput::PlaceAt(const PointerEvent& event) const {
    return m_Text->PlaceAt(FromView(m_Text->Object(), event.m_Place));
}

bool TextInput::PointerPressed(PointerEvent& event) {
    // Presses of one series count up: series 7, 7, 7 gives 1, 2, 3, and another series starts at 1
    // again. From the third on, everything is marked.
    m_Taps = std::exchange(m_TapSeries, event.m_TapSeries) == event.m_TapSeries ? m_Taps + 1 : 1;
    if (m_Taps == 1)
        m_Edited.MoveTo(PlaceAt(event), Input::Get().IsEitherDown("Shift"));
    else if (m_Taps == 2)
        m_Edited.MarkWord(PlaceAt(event));
    else
        m_Edited.MarkAll();
    SetFocused(true);
    return true;
}

void TextInput::Dragged(PointerEvent& event) {
    m_Edited.MoveTo(PlaceAt(event), true);
}

void TextInput::FrameStep() {
    if (!m_IsFocused)
        return;
    const Input& input = Input::Get();
    if (input.WasPressed() && !EventSystem::Get().IsPointerOver())
        return SetFocused(false);
    // Only typed text is kept while busy; struck keys such as Backspace have no effect. The focus
    // can still be lost, as that is asked above.
    if (m_IsBusy) {
        m_Waiting += input.TypedText();
        return;
    }
    const std::string& key = input.StruckKey();
    const bool isEnter = key == "Return" || key == "Keypad Enter";
    const bool beginsLine = isEnter && m_HasLines && input.IsEitherDown("Shift");
    const std::u32string before = m_Edited.Letters();
    m_IsCut = false;
    // What waited is older than what this frame brings, so it goes in first.
    InsertWaiting();
    MakeRoomForComposed();
    Insert(input.TypedText() + (beginsLine ? "\n" : ""));
    Show();  // some keys lead to another line
    Strike(key);
    Show();
    const bool isChanged = m_Edited.Letters() != before;
    // Moving the caret changes nothing and cuts nothing, so the notice stays; the next edit that
    // fits hides it.
    if (m_TooLong && (isChanged || m_IsCut))
        m_TooLong->SetActive(m_IsCut);
    if (isChanged) {
        m_Value = Utf::FromLetters(m_Edited.Letters());
        m_ValueChanged.Raise(m_Value);
    }
    // Raised last, so that a listener who reads the text gets this frame's letters too.
    if (isEnter && !beginsLine && input.WasKeyPressed(key))
        m_Entered.Raise();
}

void TextInput::InsertWaiting() {
    if (m_Waiting.empty())
        return;
    // With "Hello" still there and "you" waiting this gives "Hello", a line break and "you";
    // without lines Insert makes the break a blank. An empty field gets just "you".
    m_Edited.MoveTo(m_Edited.Letters().size());
    if (m_Edited.Caret() > 0)
        Insert("\n");
    Insert(std::exchange(m_Waiting, {}));
}

/// What is being composed takes the place of what was marked before, but not of what is marked meanwhile.
void TextInput::MakeRoomForComposed() {
    // Remembers the last frame, so that the mark is given up only when composing begins. Later a
    // mark is dropped by moving the caret to where it is, and its letters stay.
    const bool wasComposing = std::exchange(m_IsComposing, !Input::Get().ComposedText().empty());
    if (m_IsComposing && !wasComposing)
        m_Edited.MakeRoom();
    else if (m_IsComposing && m_Edited.HasMark())
        m_Edited.MoveTo(m_Edited.Caret());
}

void TextInput::Insert(const std::string& text) {
    std::u32string letters = JoinAccents(text);
    if (!m_HasLines)
        std::ranges::replace(letters, U'\n', U' ');  // pasted lines would run into each other
    // Must come before the hidden letters go, for a tab counts as one, and "a", tab, "b" would
    // become "ab".
    std::ranges::replace(letters, U'\t', U' ');
    std::erase_if(letters, IsHidden);
    // Marked letters will be replaced and so free their room: with a limit of 10, 9 letters and 2
    // of them marked, 7 are kept and 3 may come.
    const std::size_t kept = m_Edited.Letters().size() - m_Edited.Marked().size();
    const std::size_t limit = m_CharacterLimit == 0 ? SIZE_MAX : static_cast<std::size_t>(m_CharacterLimit);
    // SetText can leave more letters than the limit; the smaller of both keeps the subtraction
    // from wrapping, and the room is 0.
    const std::size_t room = limit - std::min(kept, limit);
    m_IsCut |= letters.size() > room;
    m_Edited.Insert(letters.substr(0, room));
}

// The order of the cases matters. Redo is asked before undo, because Ctrl+Z also matches with
// Shift held. Shift+Delete without a mark falls through to plain Delete. Left and Right without
// Shift or Ctrl first leave a mark at its edge: from 3 to 7, Left leads to 3 and Right to 7.
void TextInput::Strike(std::string_view key) {
    const bool hasControl = Input::Get().IsEitherDown("Ctrl"), hasShift = Input::Get().IsEitherDown("Shift");
    const auto is = [&](std::string_view withControl, std::string_view withShift = "") {
        return (hasControl && key == withControl) || (hasShift && !withShift.empty() && key == withShift);
    };
    if (is("A"))
        m_Edited.MarkAll();
    else if (is("C") || is("Insert"))
        Copy();
    else if (is("X", "Delete") && m_Edited.HasMark()) {
        Copy();
        m_Edited.Erase(m_Edited.Caret());
    } else if (is("V", "Insert"))
        Insert(Clipboard::Read());
    else if (is("Y") || (is("Z") && hasShift))
        m_Edited.Redo();
    else if (is("Z"))
        m_Edited.Undo();
    else if (key == "Backspace" || key == "Delete")
        m_Edited.Erase(PlaceFor(key, hasControl).value());
    else if (m_Edited.HasMark() && !hasShift && !hasControl && (key == "Left" || key == "Right"))
        m_Edited.MoveTo(key == "Left" ? m_Edited.MarkBegin() : m_Edited.MarkEnd());
    else if (const auto place = PlaceFor(key, hasControl))
        m_Edited.MoveTo(*place, hasShift);
}

// Backspace and Delete share the places of Left and Right, so Strike erases up to where the arrow
// would lead and can count on a value for them. At either end the caret's own place comes back.
// Home, End, Up and Down ask the shown text for its lines, which must be up to date by then.
std::optional<std::size_t> TextInput::PlaceFor(std::string_view key, bool hasControl) const {
    const std::size_t caret = m_Edited.Caret(), end = m_Edited.Letters().size();
    if (key == "Left" || key == "Backspace")
        return hasControl ? m_Edited.BeforeWord() : caret - std::min<std::size_t>(caret, 1);
    if (key == "Right" || key == "Delete")
        return hasControl ? m_Edited.AfterWord() : std::min(caret + 1, end);
    if (key == "Home")
        return hasControl ? 0 : m_Text->LineBegin();
    if (key == "End")
        return hasControl ? end : m_Text->LineEnd();
    if (key == "Up" || key == "Down")
        return m_Text->PlaceBeside(key == "Up" ? -1 : 1);
    return {};
}

void TextInput::Copy() const {
    if (m_Edited.HasMark())
        Clipboard::Write(Utf::FromLetters(m_Edited.Marked()));
}

}  // namespace voyage
