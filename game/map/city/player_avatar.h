#pragma once

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class SpriteRenderer;

/// The player's figure on the map of a city. Guests all have the same picture.
class PlayerAvatar : public Component {
public:
    /// Plays how it arrives at a level.
    void InAnimation();
    void RefreshFrameTexture();
    void OnClick();

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    Ref<SpriteRenderer> m_Picture;
    Ref<SpriteRenderer> m_Frame;
    Ref<Animator> m_AvatarAnimator;
    Sprite m_AvatarGuestTexture;
};

}  // namespace voyage
