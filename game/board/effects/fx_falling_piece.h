#pragma once

#include <string>

#include "engine/base/vector.h"
#include "engine/scene/component.h"

namespace voyage {

class Sprite;
class SpriteRenderer;

/// Base of what breaks off an obstacle and falls off the table, turning over. It goes back to its pool out of sight.
class FXFallingPiece : public Component {
public:
    /// One of that kind from its pool, which begins where the object is.
    static void Drop(const std::string& kind, const SceneObject& from, const Sprite& sprite);
    void SetSprite(const Sprite& i_Sprite);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    virtual float DrawSideSpeed() const;

private:
    void PoolOnStart();

    Ref<SpriteRenderer> m_SpriteRender;
    Vector2 m_Speed{0, 0};  ///< in units a second
};

class FXBaggageDrop : public FXFallingPiece {};
class FXVineDrop : public FXFallingPiece {};

/// Half of a colour lock. It always jumps well clear of the other.
class FXColorDrop : public FXFallingPiece {
protected:
    float DrawSideSpeed() const override;
};

}  // namespace voyage
