#pragma once

#include "engine/draw/sprite.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Draws the puppet on its object, part by part, each with its shadow on what lies behind it. A puppet brings one
/// along.
class PuppetRenderer : public WorldRenderer {
public:
    /// The look with soft edges, always the same sprite for it.
    static Sprite ShadowOf(const Sprite& look);

    void Draw(const WorldView& view, float opacity) const override;
};

}  // namespace voyage
