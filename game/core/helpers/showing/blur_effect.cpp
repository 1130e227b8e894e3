/*
 * Cross-fades two sets of sprites through their alpha alone. StartBlurAnim winds the timer back
 * and sets the direction, FrameStep advances it, and Show gives the two sets opacities that add up
 * to 1.
 */
#include "game/core/helpers/showing/blur_effect.h"

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/time.h"

namespace voyage {
namespace {

void SetOpacity(const std::vector<Ref<SpriteRenderer>>& images, float opacity) {
    for (const Ref<SpriteRenderer>& image : images) {
        Color color = image->GetColor();
        color.a = opacity;
        image->SetColor(color);
    }
}

}  // namespace

void BlurEffect::Describe(Members& members) {
    members.Optional("m_NormalImages", m_NormalImages);
    members.Field("m_BluredImages", m_BluredImages);
    members.Field("m_AnimLength", m_AnimLength);
    members.State("m_Anim", m_Anim);
    members.State("m_Blur", m_Blur);
    members.Method("StartBlurAnim", &BlurEffect::StartBlurAnim);
}

void BlurEffect::StartBlurAnim(bool i_Blur) {
    m_Timer = 0;
    m_Anim = true;
    m_Blur = i_Blur;
}

void BlurEffect::FrameStep() {
    if (!m_Anim)
        return;
    m_Timer += Time::Delta();
    // Cleared in the very frame that reaches the end, where part is set to 1 so that the fade
    // finishes exactly. A length of 0 goes straight there and is never a divisor.
    m_Anim = m_Timer < m_AnimLength;
    const float part = m_Anim ? m_Timer / m_AnimLength : 1;
    // A quarter into a fade to blurred, the normal pictures have 0.75 and the blurred ones 0.25.
    Show(m_Blur ? part : 1 - part);
}

void BlurEffect::Show(float blurred) const {
    SetOpacity(m_NormalImages, 1 - blurred);
    SetOpacity(m_BluredImages, blurred);
}

}  // namespace voyage
