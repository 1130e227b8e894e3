#pragma once

#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Draws the puppet on its object, part by part, each with its shadow on what lies behind it. A puppet brings one
/// along.
class PuppetRenderer : public WorldRenderer {
public:
    void Draw(const WorldView& view, float opacity) const override;
};

}  // namespace voyage
