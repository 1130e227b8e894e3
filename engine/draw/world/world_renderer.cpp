/*
 * Holds what decides the drawing order and the tint of everything that cameras show, and turns the
 * names of sorting layers into values. Setters go through Changes, and subclasses call Describe
 * before adding their own fields.
 */
#include "engine/draw/world/world_renderer.h"

#include <string>

#include "engine/base/log.h"
#include "engine/scene/changes.h"

namespace voyage {

// The pointer only selects the overload by its type and is never read, so callers may pass null. A
// new layer needs an entry here to be found by name.
const std::vector<EnumerationWord>& WordsOf(const SortingLayer*) {
    static const std::vector<EnumerationWord> words = {{"Default", SortingLayer::DEFAULT},
                                                       {"CardLayer", SortingLayer::CARD_LAYER},
                                                       {"Spotlight", SortingLayer::SPOTLIGHT},
                                                       {"TopLayer", SortingLayer::TOP_LAYER}};
    return words;
}

// The name must match exactly, including its capitals.
SortingLayer SortingLayerNamed(std::string_view name) {
    for (const auto& [word, value] : WordsOf(static_cast<const SortingLayer*>(nullptr)))
        if (name == word)
            return static_cast<SortingLayer>(value);
    Errors::Report("no sorting layer \"" + std::string(name) + '"');
    return SortingLayer::DEFAULT;
}

void WorldRenderer::SetSortingLayer(SortingLayer layer) {
    Changes::Set(m_SortingLayer, layer);
}
void WorldRenderer::SetSortingOrder(int order) {
    Changes::Set(m_SortingOrder, order);
}
void WorldRenderer::SetRenderQueue(int queue) {
    Changes::Set(m_RenderQueue, queue);
}
void WorldRenderer::SetColor(const Color& color) {
    Changes::Set(m_Color, color);
}

// The render queue is not described here, so it stays at 3000 until SetRenderQueue is called.
void WorldRenderer::Describe(Members& members) {
    members.Field("sortingLayer", m_SortingLayer);
    members.Field("order", m_SortingOrder);
    members.Field("color", m_Color);
}

}  // namespace voyage
