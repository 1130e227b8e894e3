#pragma once

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Image;

/// A line with a picture, a word and a switch. While the switch is off, the picture is struck through.
class SwitchLine : public Component {
public:
    void Show(bool isOn);

    void Describe(Members& members) override;

private:
    Ref<Image> m_Switch;
    Ref<SceneObject> m_OffMark;
    Sprite m_EnabledButtonSprite, m_DisabledButtonSprite;
};

}  // namespace voyage
