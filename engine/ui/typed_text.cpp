/*
 * Shows an edited text with its caret, its marked part and the letters still being composed, and
 * turns points into places in it. Show stores this state and sets the markup; the other methods
 * read the lines that Typed lays out and keeps until their order changes. Points of the lines are
 * counted from Origin, so drawing adds it and PlaceAt takes it off.
 */
#include "engine/ui/typed_text.h"

#include <algorithm>

#include "engine/data/markup.h"
#include "engine/data/utf.h"
#include "engine/draw/canvas.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/edited_text.h"

namespace voyage {
namespace {

constexpr float CARET_WIDTH = 2;
constexpr Color MARK{0xB9 / 255.f, 0xDD / 255.f, 0xF5 / 255.f};

}  // namespace

void TypedText::Show(const EditedText& text, const std::u32string& composed, bool isFocused) {
    const auto quote = [](std::u32string_view letters) { return Markup::Quote(Utf::FromLetters(letters)); };
    const std::u32string_view letters = text.Letters();
    const std::string blue = composed.empty() ? "" : "<b1>" + quote(composed) + "</b1>";
    SetText(quote(letters.substr(0, text.Caret())) + blue + quote(letters.substr(text.Caret())));
    m_Letters = text.Letters();
    // With the letters "abcd", the caret at 2 and "xy" composed, m_Letters becomes "abxycd",
    // m_Caret 4 and m_Composed 2.
    m_Letters.insert(text.Caret(), composed);
    m_Composed = composed.size();
    Changes::Set(Object(), m_Caret, text.Caret() + m_Composed);
    Changes::Set(Object(), m_Mark, {text.MarkBegin(), text.MarkEnd()});
    Changes::Set(Object(), m_IsFocused, isFocused);
}

const TypedLines& TypedText::Typed(Vector2 place) const {
    TextOrder order = OrderFor(place);
    // Only the order is compared, not the letters or the caret. The reference returned is to this
    // one layout, which a call with another order replaces.
    if (order != m_Order) {
        m_Typed = TypedLines(m_Letters, m_Caret - m_Composed, m_Caret, order);
        m_Order = std::move(order);
    }
    return m_Typed;
}

const TypedLines& TypedText::Typed() const {
    const Rect room = Object().LocalRect();
    return Typed({room.width, room.height});
}

const TextBlock& TypedText::Lines(Vector2 place) const {
    return Typed(place).Block();
}

/// From where the lines count their points.
Vector2 TypedText::Origin() const {
    const Rect room = Object().LocalRect();
    const TypedLines& lines = Typed();
    // Without focus the beginning of the text is kept in view.
    const Vector2 caret = lines.PointOf(m_IsFocused ? m_Caret : 0);
    const float height = lines.LineHeight() * static_cast<float>(lines.Lines().size());
    // In a room 100 high, 8 lines of 20 give below = 30 and an origin at 20, so the block, 80 to
    // either side of it, begins at the top of the room. A caret in the last line, at -70, gives
    // caretEnd = -60, which lifts the origin to 80 and that line into the room.
    const float below = std::max(0.0f, height - room.height) / 2;  // the first line is seen, unless the caret is below
    const float caretEnd = room.height / 2 - below + caret.y - lines.LineHeight() / 2;
    return {room.x - std::max(0.0f, caret.x + CARET_WIDTH - room.width),
            room.y + room.height / 2 - below - (below > 0 ? std::min(0.0f, caretEnd) : 0)};
}

std::size_t TypedText::PlaceAt(Vector2 point) const {
    const std::size_t place = Typed().PlaceAt(point - Origin());
    const std::size_t composedFrom = m_Caret - m_Composed;
    // Composed letters are not in the edited text yet: with m_Caret 4 and m_Composed 2, place 3
    // becomes 2 and place 5 becomes 3.
    return place <= composedFrom ? place : std::max(composedFrom, place - m_Composed);
}

std::size_t TypedText::PlaceBeside(int lines) const {
    const Vector2 caret = Typed().PointOf(m_Caret);
    return Typed().PlaceAt({caret.x, caret.y - static_cast<float>(lines) * Typed().LineHeight()});
}

std::size_t TypedText::LineBegin() const {
    return Typed().Lines()[Typed().LineOf(m_Caret)].m_Begin;
}

std::size_t TypedText::LineEnd() const {
    return Typed().LastIn(Typed().LineOf(m_Caret));
}

Rect TypedText::CaretRect() const {
    const Vector2 middle = Origin() + Typed().PointOf(m_Caret);
    const float height = Typed().LineHeight();
    return {middle.x, middle.y - height / 2, CARET_WIDTH, height};
}

void TypedText::Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float) const {
    const Vector2 origin = Origin();
    const float height = Typed().LineHeight();
    // A caret at either edge needs some room beyond the text.
    canvas.PushClip({place.x - CARET_WIDTH, place.y, place.width + 2 * CARET_WIDTH, place.height}, at);
    for (std::size_t i = 0; m_IsFocused && i < Typed().Lines().size(); ++i) {
        const TypedLines::Line& line = Typed().Lines()[i];
        const std::size_t begin = std::max(m_Mark.first, line.m_Begin), end = std::min(m_Mark.second, line.m_End);
        if (begin >= end)
            continue;
        // A mark from 12 to 15 in a line that begins at 10 takes the carets 2 to 5, the end
        // included. The outermost are sought, in whichever direction they run.
        const auto [left, right] = std::minmax_element(line.m_Carets.begin() + (begin - line.m_Begin),
                                                       line.m_Carets.begin() + (end - line.m_Begin) + 1);
        canvas.Fill({origin.x + *left, origin.y + Typed().PointOf(begin).y - height / 2, *right - *left, height}, at,
                    MARK * Color{1, 1, 1, opacity});
    }
    const Rect lines{origin.x, origin.y - place.height / 2, place.width, place.height};
    canvas.Draw(Typed().Block(), lines, at, {{1, 1, 1, opacity}});
    if (m_IsFocused)
        canvas.Fill(CaretRect(), at, GetColor() * Color{1, 1, 1, opacity});
    canvas.PopClip();
}

}  // namespace voyage
