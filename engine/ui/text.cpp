/*
 * Decides which words a text shows and in which style, and hands the lines broken from them to the
 * canvas. Drawing and measuring both go through Lines, which gathers what shapes the text into a
 * TextOrder and breaks lines anew only when that order differs from the last one. The setters
 * therefore touch no lines: they change a member, and the next order differs by itself. Without a
 * style no order is made, which is why Created looks for one.
 */
#include "engine/ui/text.h"

#include "engine/data/markup.h"
#include "engine/draw/canvas.h"
#include "engine/draw/capitals.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/row.h"
#include "engine/ui/text_source.h"

namespace voyage {
namespace {

std::string WithTags(const std::string& text, bool isPlain, bool isCapitals) {
    const std::string words = isPlain ? text : TextSource::Read(text);
    return isCapitals ? InCapitals(words) : words;
}

}  // namespace

// BY_STYLE has no word here; it is what the member starts with. The pointer only picks the
// overload.
const std::vector<EnumerationWord>& WordsOf(const Text::Align*) {
    static const std::vector<EnumerationWord> words{
        {"left", Text::Align::LEFT}, {"center", Text::Align::CENTER}, {"right", Text::Align::RIGHT}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const Text::Wrap*) {
    static const std::vector<EnumerationWord> words{{"false", Text::Wrap::NO}, {"true", Text::Wrap::YES}};
    return words;
}

std::string Text::GetText() const {
    return Markup::Unquote(WithTags(m_Text, m_IsPlain, m_IsCapitals));
}

void Text::SetText(std::string text) {
    // The same letters from content must still go on: there they are a text id to look up, from
    // here on they stand as they are.
    if (m_IsPlain && m_Text == text)
        return;
    m_IsPlain = true;
    m_Text = std::move(text);
    Changes::Mark(Object());
}

void Text::SetStyle(const TextStyle* style) {
    Changes::Set(m_Style, style);
}

Color Text::GetColor() const {
    return m_Color == COLOR_OF_STYLE && m_Style ? m_Style->m_Color : m_Color;
}

void Text::SetColor(const Color& color) {
    Changes::Set(m_Color, color);
}

float Text::FontSize() const {
    return m_FontSize == 0 && m_Style ? m_Style->m_Size : m_FontSize;
}

void Text::SetFontSize(float size) {
    Changes::Set(m_FontSize, size);
}

void Text::SetLeading(float leading) {
    Changes::Set(m_Leading, leading);
}

void Text::SetCapitals(bool capitals) {
    Changes::Set(m_IsCapitals, capitals);
}

// Needs a style, since whatever is BY_STYLE is read from it unchecked; Lines asks for it first.
TextOrder Text::OrderFor(Vector2 place) const {
    const TextAlign align = m_Align == Align::LEFT     ? TextAlign::LEFT
                            : m_Align == Align::CENTER ? TextAlign::CENTER
                            : m_Align == Align::RIGHT  ? TextAlign::RIGHT
                                                       : m_Style->m_Align;
    const bool wraps = m_Wrap == Wrap::BY_STYLE ? m_Style->m_Wrap : m_Wrap == Wrap::YES;
    return {WithTags(m_Text, m_IsPlain, m_IsCapitals), m_Style, FontSize(), GetColor(), align, wraps, place, m_Leading};
}

const TextBlock& Text::Lines(Vector2 place) const {
    // Measuring at {0, 0} and drawing in a sized rectangle take turns, and with a single store
    // each would throw away the other's lines. The returned reference shows new lines once its
    // store is broken anew.
    Broken& broken = place.x == 0 ? m_Growing : m_Placed;
    if (!m_Style)
        return broken.m_Lines;
    TextOrder order = OrderFor(place);
    if (order != broken.m_Order) {
        broken.m_Lines = BreakText(order);
        broken.m_Order = std::move(order);
    }
    return broken.m_Lines;
}

void Text::Describe(Members& members) {
    members.Field("text", m_Text);
    members.Field("style", m_Style);
    members.Field("color", m_Color);
    members.Field("align", m_Align);
    members.Field("fontSize", m_FontSize);
    members.Field("wrap", m_Wrap);
    members.Field("capitals", m_IsCapitals);
}

void Text::Created() {
    if (!m_Style)
        m_Style = FindTextStyle("text");
}

void Text::Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float) const {
    const TextBlock& lines = Lines({place.width, place.height});
    // Opacity stays out of the order and is laid over finished lines, so fading breaks nothing
    // anew.
    if (!lines.m_Lines.empty())
        canvas.Draw(lines, place, at, {{1, 1, 1, opacity}});
}

std::optional<Vector2> Text::ContentSize() const {
    const SceneObject* parent = Object().Parent();
    const Row* row = parent ? parent->Get<Row>() : nullptr;
    if (!row || !row->Places(Object()))
        return {};
    return Lines({0, 0}).m_Size;
}

}  // namespace voyage
