#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Says which of the renderers with the same sorting layer and order lie on top, whatever their distance: those with
/// the higher queue. All others have 3000.
class RenderQueueModifier : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    struct RenderersList : Record {
        int m_Value = 0;
        std::vector<Ref<WorldRenderer>> m_Renderers;

        void Describe(Members& members) override;
    };

    std::vector<RenderersList> m_RenderersLists;
};

/// Puts the renderer of its object back into a sorting layer and order whenever it is shown.
class SortingLayerModifier : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    SortingLayer m_SortingLayer = SortingLayer::DEFAULT;
    int m_OrderInLayer = 0;
};

/// Keeps the particles of its object, and of those below, flying while the game is paused.
class ParticleSystemTimeScale0 : public Component {
protected:
    void FrameStep() override;
};

/// Marks a picture that may be turned into a mesh when content is made. In the game it does nothing.
class SpriteMeshComponent : public Component {
public:
    enum class Mode { Sprite, Quad };

    void Describe(Members& members) override;

private:
    Sprite m_Sprite;
    Mode m_Mode = Mode::Sprite;
    bool m_Convert = false;
};

const std::vector<EnumerationWord>& WordsOf(const SpriteMeshComponent::Mode*);

}  // namespace voyage
