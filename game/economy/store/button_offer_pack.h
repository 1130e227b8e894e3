#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Text;

/// The starter pack's button on the maps: there from the pack's first showing for as long as it can be bought.
class ButtonOfferPack : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override { m_WaitTime = 0; }
    void FrameStep() override;

private:
    void UpdateTimer();

    Ref<SceneObject> m_Visual;
    Ref<SceneObject> m_TimerBg;
    Ref<Text> m_TimerTxt;
    float m_WaitTime = 0;
};

}  // namespace voyage
