#pragma once

#include <string>
#include <utility>

#include "engine/ui/text.h"
#include "engine/ui/typed_lines.h"

namespace voyage {

class EditedText;

/// What stands in a text field, with the caret and what is marked. It shrinks as other texts do; of what has no room
/// even then, the part around the caret is seen. Places are counted in letters, points are in the object's own space.
class TypedText : public Text {
public:
    /// What an input method is still composing stands before the caret, in blue.
    void Show(const EditedText& text, const std::u32string& composed, bool isFocused);

    std::size_t PlaceAt(Vector2 point) const;
    /// In the line above (-1) or below (1) the caret.
    std::size_t PlaceBeside(int lines) const;
    std::size_t LineBegin() const;
    std::size_t LineEnd() const;
    Rect CaretRect() const;

    const TextBlock& Lines(Vector2 place) const override;
    void Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float fill) const override;

private:
    const TypedLines& Typed(Vector2 place) const;
    const TypedLines& Typed() const;
    Vector2 Origin() const;

    std::u32string m_Letters;
    std::size_t m_Composed = 0;  ///< so many letters before the caret
    std::size_t m_Caret = 0;
    std::pair<std::size_t, std::size_t> m_Mark;  ///< from where to where
    bool m_IsFocused = false;

    mutable TextOrder m_Order;
    mutable TypedLines m_Typed;
};

}  // namespace voyage
