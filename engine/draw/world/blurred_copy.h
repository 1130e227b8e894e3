#pragma once

#include "engine/draw/world/sprite_renderer.h"

namespace voyage {

/// Shows out of focus what the sprite renderer of its parent shows, in the same tint. Only its opacity is its own.
class BlurredCopy : public SpriteRenderer {
public:
    void Describe(Members& members) override;

protected:
    void LateStep() override;

private:
    float m_Blur = 6;  ///< in units of the picture
    Sprite m_Sharp;
};

}  // namespace voyage
