#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Image;
class Text;

/// The picture and the countdown on the map's button for the meter. The bar says whether the button is there at all.
class ButtonDynamicMeter : public Component {
public:
    void UpdateIcon();

    void Describe(Members& members) override;

protected:
    void Started() override { UpdateIcon(); }
    void FrameStep() override;

private:
    Ref<SceneObject> m_Visual;  ///< the countdown
    Ref<Text> m_TimerTxt;
    Ref<Image> m_EventBtnIcon;
};

}  // namespace voyage
