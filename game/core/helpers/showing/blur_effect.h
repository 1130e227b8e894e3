#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class SpriteRenderer;

/// Takes pictures out of focus and back, by fading between them and their blurred copies.
class BlurEffect : public Component {
public:
    /// Always from the other end, wherever the last fade has got to.
    void StartBlurAnim(bool i_Blur);

    void Describe(Members& members) override;

protected:
    void Created() override { Show(0); }
    void FrameStep() override;

private:
    void Show(float blurred) const;

    std::vector<Ref<SpriteRenderer>> m_NormalImages;
    std::vector<Ref<SpriteRenderer>> m_BluredImages;
    float m_AnimLength = 0.5f;
    bool m_Anim = false;
    bool m_Blur = false;
    float m_Timer = 0;
};

}  // namespace voyage
