#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace voyage {

class WorldView;

/// What lies over what in the world, whatever the distance.
enum class SortingLayer { DEFAULT, CARD_LAYER, SPOTLIGHT, TOP_LAYER };
const std::vector<EnumerationWord>& WordsOf(const SortingLayer*);  ///< "Default", "CardLayer", "Spotlight", "TopLayer"
/// An unknown name is an error and gives the lowest.
SortingLayer SortingLayerNamed(std::string_view name);

/// Something that cameras show. Drawn by sorting layer, then by order, then by render queue, then the farthest first;
/// where all are the same, in the order of the hierarchy.
class WorldRenderer : public Component {
public:
    SortingLayer GetSortingLayer() const { return m_SortingLayer; }
    void SetSortingLayer(SortingLayer layer);
    int SortingOrder() const { return m_SortingOrder; }
    void SetSortingOrder(int order);
    int RenderQueue() const { return m_RenderQueue; }
    void SetRenderQueue(int queue);
    /// Multiplied with all that it shows.
    const Color& GetColor() const { return m_Color; }
    void SetColor(const Color& color);

    void Describe(Members& members) override;
    virtual void Draw(const WorldView& view, float opacity) const = 0;

protected:
    Color ColorAt(float opacity) const { return m_Color * Color{1, 1, 1, opacity}; }

private:
    SortingLayer m_SortingLayer = SortingLayer::DEFAULT;
    int m_SortingOrder = 0;
    int m_RenderQueue = 3000;
    Color m_Color;
};

}  // namespace voyage
