/*
 * Breaks a text into lines when its order changes and draws the kept lines in every frame. It uses
 * only the flat way, so text that leans away from a perspective camera is not drawn.
 */
#include "engine/draw/world/text_renderer.h"

#include "engine/draw/capitals.h"
#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"

namespace voyage {

void TextRenderer::SetText(std::string text) {
    Changes::Set(m_Order.m_Text, text);
}

void TextRenderer::Describe(Members& members) {
    WorldRenderer::Describe(members);
    members.Field("text", m_Order.m_Text);
    members.Field("style", m_Order.m_Style);
    members.Field("fontSize", m_Order.m_FontSize);
    members.Field("textSize", m_Order.m_Place);
    members.Field("capitals", m_IsCapitals);
}

void TextRenderer::Draw(const WorldView& view, float opacity) const {
    const auto at = view.Flat(Object().WorldMatrix());
    if (!at || m_Order.m_Text.empty())
        return;
    // Breaking is done only when needed; the results are mutable because Draw is const.
    if (m_Broken != m_Order || m_Lines.m_Lines.empty()) {
        // Keeps the order as it was set, before capitals and style go into the copy. Keeping the
        // altered copy would make the comparison fail in each frame.
        m_Broken = m_Order;
        TextOrder order = m_Order;
        if (m_IsCapitals)
            order.m_Text = InCapitals(order.m_Text);
        // The style's color, alignment and wrapping replace those of the order.
        if (const TextStyle* style = order.m_Style) {
            order.m_Color = style->m_Color;
            order.m_Align = style->m_Align;
            order.m_Wrap = style->m_Wrap;
        }
        m_Lines = BreakText(order);
    }
    const Vector2 size = m_Order.m_Place;
    view.GetCanvas().Draw(m_Lines, {-size.x / 2, -size.y / 2, size.x, size.y}, *at, {ColorAt(opacity)});
}

}  // namespace voyage
