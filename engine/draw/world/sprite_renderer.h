#pragma once

#include "engine/draw/sprite.h"
#include "engine/draw/text_style.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Shows a picture in the world, its anchor at the object's place, 100 of its units long for each unit of the world.
class SpriteRenderer : public WorldRenderer {
public:
    const Sprite& GetSprite() const { return m_Sprite; }
    void SetSprite(const Sprite& sprite);
    const Material* GetMaterial() const { return m_Material; }
    void SetMaterial(const Material* material);  ///< null for the picture as it is

    /// Another picture of the same size comes through, 0 to 1.
    void SetFade(const Sprite& sprite, float part);

    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

private:
    void Draw(const WorldView& view, const Sprite& sprite, float opacity) const;

    Sprite m_Sprite;
    const Material* m_Material = nullptr;
    Sprite m_FadeSprite;
    float m_Fade = 0;
    bool m_IsRound = false;  ///< only the ellipse inside shows
    Vector2 m_Size{0, 0};    ///< in units of the picture; 0 for the picture's own
};

}  // namespace voyage
