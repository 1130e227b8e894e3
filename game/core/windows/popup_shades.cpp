#include "game/core/windows/popup_shades.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/core/windows/window.h"

namespace voyage {
namespace {

constexpr float FADE_TIME = 0.25f;

/// Begins so softly that a popup which follows a few frames later finds it dark.
float Softly(float strength) {
    return strength * strength * (3 - 2 * strength);
}

}  // namespace

void PopupShades::Describe(Members& members) {
    members.Field("m_Shade", m_Shade);
}

void PopupShades::Arrange() {
    std::vector<SceneObject*> shaded;
    std::size_t open = 0;
    bool isTakenOver = false;
    for (int i = 0; i < Object().ChildCount(); ++i) {
        SceneObject& child = Object().Child(i);
        const auto* window = child.Get<Window>();
        if (!window || !window->HasShade() || !window->IsRunning())
            continue;
        if (!isTakenOver)
            shaded.push_back(&child);
        isTakenOver = window->IsClosing();
        open += !isTakenOver;
    }
    m_Needed = std::clamp(m_Needed, open, shaded.size());  // who leaves keeps a shade, but gets no new one
    while (m_Shades.size() < m_Needed) {
        SceneObject& shade = Instantiate(*m_Shade, &Object());
        shade.SetOpacity(0);  // a popup that opens at a frame's end is drawn before the next step
        m_Shades.push_back({&shade});
    }
    for (std::size_t i = 0; i < m_Needed; ++i) {
        SceneObject& shade = *m_Shades[i].m_Object;
        const int place = shaded[i]->SiblingIndex();
        shade.SetSiblingIndex(shade.SiblingIndex() < place ? place - 1 : place);
    }
}

void PopupShades::LateStep() {
    Arrange();
    for (std::size_t i = 0; i < m_Shades.size(); ++i) {
        auto& [shade, strength] = m_Shades[i];
        const float step = Time::UnscaledDelta() / FADE_TIME;
        strength = std::clamp(strength + (i < m_Needed ? step : -step), 0.0f, 1.0f);
        shade->SetOpacity(m_Shade->Opacity() * Softly(strength));
        shade->SetSolid(i < m_Needed);
    }
}

}  // namespace voyage
