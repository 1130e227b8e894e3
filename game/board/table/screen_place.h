#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Keeps a flat thing of the world at its distance from the upper edge of the view, whatever the shape of the screen.
/// Of the height that a screen has beyond 16:9, a part goes above it.
class ScreenPlace : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override { PutInPlace(); }
    void FrameStep() override { PutInPlace(); }

private:
    void PutInPlace();

    float m_Top = 0;    ///< in units of the view
    float m_Share = 0;  ///< the part of the additional height, 0 to 1
};

}  // namespace voyage
