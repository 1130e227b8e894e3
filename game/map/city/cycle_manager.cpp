/*
 * Turns the progress of the camera into colours, lights, exchanged pictures and particle rates.
 * UpdateProgression hands one number to the records that were set up in the scene. They keep no
 * state between calls, so what is on show lives in the renderers. This matters where a record
 * leaves its picture alone: the last fade then stays, and i_Init is there to set it anew after a
 * jump.
 */
#include "game/map/city/cycle_manager.h"

#include <algorithm>

#include "engine/draw/screen.h"
#include "engine/draw/world/particle_system.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/map/city/level_selector_cam.h"

namespace voyage {
namespace {

// An empty reference is skipped, so a scene can do without fog, for example.
void Paint(const Ref<SceneObject>& things, const Color& color) {
    if (things)
        for (WorldRenderer* renderer : things->GetAllBelow<WorldRenderer>())
            renderer->SetColor(color);
}

}  // namespace

void CycleManager::CycleProgression::Describe(Members& members) {
    members.Field("m_StartPercentage", m_StartPercentage);
    members.Field("m_EndPercentage", m_EndPercentage);
    members.Field("m_ToTexture", m_ToTexture);
}

void CycleManager::CycleMaterial::Describe(Members& members) {
    members.Field("m_Material", m_Material);
    members.Field("m_IsOverrideGradient", m_IsOverrideGradient);
    members.Field("m_OverrideGradient", m_OverrideGradient);
    members.Field("m_CycleProgression", m_CycleProgression);
    members.Field("m_ResetWhenUnderRange", m_ResetWhenUnderRange);
    members.Field("m_ResetWhenAboveRange", m_ResetWhenAboveRange);
}

void CycleManager::NightLights::Describe(Members& members) {
    members.Field("m_StartActive", m_StartActive);
    members.Field("m_EndActive", m_EndActive);
    members.Field("m_AllLights", m_AllLights);
}

void CycleManager::CycleParticle::Describe(Members& members) {
    members.Field("m_ParticleSystem", m_ParticleSystem);
    members.Field("m_EmissionCurve", m_EmissionCurve);
}

void CycleManager::Describe(Members& members) {
    members.Optional("m_LevelSelectorCam", m_LevelSelectorCam);
    members.Field("m_GlobalGradient", m_GlobalGradient);
    members.Field("m_AllCyclesMaterial", m_AllCyclesMaterial);
    members.Field("m_AllNightLights", m_AllNightLights);
    members.Field("m_WindowOFF", m_WindowOFF);
    members.Field("m_WindowON", m_WindowON);
    members.Field("m_FogGradient", m_FogGradient);
    members.Optional("m_Fog", m_Fog);
    members.Field("m_AllCycleParticle", m_AllCycleParticle);
}

void CycleManager::UpdateProgression(float i_Progression, bool i_Init) {
    for (const CycleMaterial& material : m_AllCyclesMaterial)
        material.UpdateProgression(i_Progression, m_GlobalGradient, i_Init);
    // Lights come after the materials, so that one which also hangs below a tinted object ends up
    // with its lit or unlit colour instead of the tint.
    for (const NightLights& lights : m_AllNightLights)
        lights.CheckLights(i_Progression, m_WindowOFF, m_WindowON);
    for (const CycleParticle& particle : m_AllCycleParticle)
        particle.UpdateProgression(i_Progression);
    Paint(m_Fog, m_FogGradient.Evaluate(i_Progression));
}

// From .4 to .6, a progress of .5 gives .1 / .2 = .5, and .7 is held at 1. A range without length
// gives 1, which is a plain swap and avoids a division by zero.
float CycleManager::CycleProgression::Blend(float progression) const {
    const float length = m_EndPercentage - m_StartPercentage;
    return length > 0 ? std::clamp((progression - m_StartPercentage) / length, 0.0f, 1.0f) : 1;
}

void CycleManager::CycleMaterial::UpdateProgression(float i_Progression, const Gradient& i_GlobalGradient,
                                                    bool i_Init) const {
    Paint(m_Material, (m_IsOverrideGradient ? m_OverrideGradient : i_GlobalGradient).Evaluate(i_Progression));
    if (!m_CycleProgression.m_ToTexture)
        return;
    const bool isUnder = i_Progression < m_CycleProgression.m_StartPercentage;
    // Inside the range the new picture fades in. Outside it, a reset brings the old one back.
    // Without a reset the fade is left as it stands, except after a jump, where the clamped Blend
    // gives 0 before a range that has some length and 1 beyond it.
    if (m_CycleProgression.Has(i_Progression))
        Fade(m_CycleProgression.Blend(i_Progression));
    else if (isUnder ? m_ResetWhenUnderRange : m_ResetWhenAboveRange)
        Fade(0);
    else if (i_Init)
        Fade(m_CycleProgression.Blend(i_Progression));
}

void CycleManager::CycleMaterial::Fade(float part) const {
    if (!m_Material)
        return;
    for (SpriteRenderer* renderer : m_Material->GetAllBelow<SpriteRenderer>()) {
        renderer->SetFade(m_CycleProgression.m_ToTexture, part);
        // Large pictures take long to draw; the one that is hidden now must not hold up a drag.
        Screen::Get().Prepare(part < 1 ? m_CycleProgression.m_ToTexture : renderer->GetSprite());
    }
}

// Both ends belong to the night, and the change is sudden: with a range from .6 to 1, a progress
// of .59 shows the unlit colour and .7 the lit one.
void CycleManager::NightLights::CheckLights(float i_Progression, const Color& i_Off, const Color& i_On) const {
    const bool isNight = i_Progression >= m_StartActive && i_Progression <= m_EndActive;
    Paint(m_AllLights, isNight ? i_On : i_Off);
}

void CycleManager::CycleParticle::UpdateProgression(float i_Progression) const {
    // An empty curve has no first or last key to read, so the rate is left alone.
    const auto& keys = m_EmissionCurve.Keys();
    if (!m_ParticleSystem || keys.empty())
        return;
    // Stretches the way over the curve: with keys from time 0 to 4, a progress of .25 reads the
    // curve at 1.
    const float fullTime = keys.back().m_Time - keys.front().m_Time;
    m_ParticleSystem->SetRate(m_EmissionCurve.Evaluate(fullTime * i_Progression));
}

}  // namespace voyage
