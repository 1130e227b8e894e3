#pragma once

#include <string>

#include "engine/draw/text_block.h"
#include "engine/scene/component.h"
#include "engine/scene/layout_part.h"
#include "engine/ui/graphic.h"

namespace voyage {

/// Shows words in the rectangle of its object; without a size they grow from its place. Content gives a text id and
/// what fills its gaps, "id_General_GetCoins|500", which `TextSource` turns into words; code sets plain words. Colour,
/// alignment, size and wrapping come from the style unless they are set.
class Text : public Component, public Graphic, public LayoutPart {
public:
    enum class Align { BY_STYLE, LEFT, CENTER, RIGHT };
    enum class Wrap { BY_STYLE, NO, YES };

    /// The words as the player reads them.
    std::string GetText() const;
    void SetText(std::string text);
    const TextStyle* GetStyle() const { return m_Style; }
    void SetStyle(const TextStyle* style);
    Color GetColor() const;
    void SetColor(const Color& color);
    float FontSize() const;
    void SetFontSize(float size);
    void SetLeading(float leading);  ///< from line to line, in sizes of its letters
    void SetCapitals(bool capitals);

    /// Its lines as they stand in a place of that size; a width of 0 lets them grow.
    virtual const TextBlock& Lines(Vector2 place) const;

    void Describe(Members& members) override;
    void Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float fill) const override;
    /// Only in a row or column: elsewhere a text without a size has none.
    std::optional<Vector2> ContentSize() const override;

protected:
    void Created() override;
    TextOrder OrderFor(Vector2 place) const;

private:
    static constexpr Color COLOR_OF_STYLE{0, 0, 0, -1};

    std::string m_Text;
    const TextStyle* m_Style = nullptr;
    Color m_Color = COLOR_OF_STYLE;
    Align m_Align = Align::BY_STYLE;
    float m_FontSize = 0;  ///< 0: the style's
    float m_Leading = 0;   ///< 0: the style's
    Wrap m_Wrap = Wrap::BY_STYLE;
    bool m_IsCapitals = false;
    bool m_IsPlain = false;  ///< set by code, so never a text id

    struct Broken {
        TextOrder m_Order;
        TextBlock m_Lines;
    };
    mutable Broken m_Placed;   ///< as it was last drawn
    mutable Broken m_Growing;  ///< as large as it likes
};

const std::vector<EnumerationWord>& WordsOf(const Text::Align*);
const std::vector<EnumerationWord>& WordsOf(const Text::Wrap*);

}  // namespace voyage
