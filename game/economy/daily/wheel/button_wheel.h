#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// Shows the wheel's button on the bar as long as the wheel is on, and how long that still is.
class ButtonWheel : public Component {
public:
    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    Ref<SceneObject> m_Visual;
    Ref<SceneObject> m_TimerBg;
    Ref<Text> m_TimerTxt;
    float m_WaitTime = 0;  ///< seconds until it looks again
};

}  // namespace voyage
