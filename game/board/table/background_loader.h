#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

/// Shows a background by day or by night, as the selected level is played. It looks again whenever it is switched on.
class BackgroundLoader : public Component {
public:
    void RefreshBackgrounds();

    void Describe(Members& members) override;

protected:
    void Enabled() override { RefreshBackgrounds(); }

private:
    Sprite m_DayAsset;
    Sprite m_NightAsset;
    std::vector<Ref<SceneObject>> m_DayAssets;  ///< only there by day
    std::vector<Ref<SceneObject>> m_NightAssets;
};

}  // namespace voyage
