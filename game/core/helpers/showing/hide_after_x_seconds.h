#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// Hides its object some seconds of game time after it was shown.
class HideAfterXSeconds : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;
    void FrameStep() override;

private:
    float m_HideIn = 1.5f;
    double m_Timer = 0;  ///< the game time at which it was shown
};

}  // namespace voyage
