#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// Darkens what lies behind popups, and keeps taps away from it. A popup that comes as another one leaves takes over
/// its shade, so that the light doesn't return for a moment in between. Stands at the root of windows.
class PopupShades : public Component {
public:
    /// Puts each shade right below its popup. Whoever changes the order of the windows calls it.
    void Arrange();

    void Describe(Members& members) override;

protected:
    void LateStep() override;

private:
    struct Shade {
        Ref<SceneObject> m_Object;
        float m_Strength = 0;
    };

    Ref<SceneObject> m_Shade;
    std::vector<Shade> m_Shades;  ///< the lowest first
    std::size_t m_Needed = 0;     ///< the others fade
};

}  // namespace voyage
