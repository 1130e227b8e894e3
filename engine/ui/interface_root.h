#pragma once

#include <vector>

#include "engine/draw/screen_layer.h"
#include "engine/scene/component.h"

namespace voyage {

/// The root of windows: its object fills the view, and everything below is drawn in hierarchy order, each object before
/// those inside it. Several may stand at once, before and behind cameras.
class InterfaceRoot : public Component, public ScreenLayer {
public:
    /// The active ones, from back to front.
    static std::vector<InterfaceRoot*> All();

    float Depth() const override { return m_Depth; }
    void SetDepth(float depth);

    void Describe(Members& members) override;
    void Draw(Canvas& canvas) override;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    float m_Depth = 0;
};

}  // namespace voyage
