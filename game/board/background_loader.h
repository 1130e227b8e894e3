#pragma once

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

/// Shows a background by day or by night, as the selected level is played. It looks again whenever it is switched on.
class BackgroundLoader : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Enabled() override;

private:
    Sprite m_DayAsset;
    Sprite m_NightAsset;
};

}  // namespace voyage
