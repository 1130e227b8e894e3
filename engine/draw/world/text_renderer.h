#pragma once

#include <string>

#include "engine/draw/text_block.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Shows words in the world, their middle at the object's place, 100 units of their size for each unit of the world.
class TextRenderer : public WorldRenderer {
public:
    const std::string& GetText() const { return m_Order.m_Text; }
    void SetText(std::string text);

    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

private:
    TextOrder m_Order;
    bool m_IsCapitals = false;
    mutable TextOrder m_Broken;  ///< what m_Lines were made from
    mutable TextBlock m_Lines;
};

}  // namespace voyage
