/*
 * Sets draw order, and keeps particles going in a pause. The two modifiers write their values at
 * each enabling and not in between, so a change made elsewhere holds until the next one.
 * SpriteMeshComponent only carries data.
 */
#include "game/core/helpers/showing/renderer_helpers.h"

#include "engine/draw/world/particle_system.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {
namespace {

constexpr float PAUSED_BELOW = 0.01f;  // of the time scale

}  // namespace

void RenderQueueModifier::RenderersList::Describe(Members& members) {
    members.Field("m_Value", m_Value);
    members.Field("m_Renderers", m_Renderers);
}

void RenderQueueModifier::Describe(Members& members) {
    members.Field("m_RenderersLists", m_RenderersLists);
}

void RenderQueueModifier::Enabled() {
    // Lists are applied in order, so a renderer named in two ends up with the later value; empty
    // references are passed over.
    for (const RenderersList& list : m_RenderersLists)
        for (const Ref<WorldRenderer>& renderer : list.m_Renderers)
            if (renderer)
                renderer->SetRenderQueue(list.m_Value);
}

void SortingLayerModifier::Describe(Members& members) {
    members.Field("m_SortingLayer", m_SortingLayer);
    members.Field("m_OrderInLayer", m_OrderInLayer);
}

void SortingLayerModifier::Enabled() {
    if (auto* renderer = Object().Get<WorldRenderer>()) {
        renderer->SetSortingLayer(m_SortingLayer);
        renderer->SetSortingOrder(m_OrderInLayer);
    }
}

void ParticleSystemTimeScale0::FrameStep() {
    // A scale of 0.005 counts as paused, too. The unscaled delta is used because the scaled one is
    // close to nothing by then.
    if (Time::Scale() < PAUSED_BELOW)
        for (ParticleSystem* particles : Object().GetAllBelow<ParticleSystem>())
            particles->Advance(Time::UnscaledDelta());
}

const std::vector<EnumerationWord>& WordsOf(const SpriteMeshComponent::Mode*) {
    using enum SpriteMeshComponent::Mode;
    static const std::vector<EnumerationWord> words{{"Sprite", Sprite}, {"Quad", Quad}};
    return words;
}

void SpriteMeshComponent::Describe(Members& members) {
    members.Field("m_Sprite", m_Sprite);
    members.Field("m_Mode", m_Mode);
    members.Field("m_Convert", m_Convert);
}

}  // namespace voyage
