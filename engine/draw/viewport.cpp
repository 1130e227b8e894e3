#include "engine/draw/viewport.h"

#include <glm/common.hpp>

namespace voyage {

Viewport::Viewport(float width, float height) {
    const Vector2 window = glm::max(Vector2(width, height), 1.0f);
    const Vector2 most(window.y * WIDTH / LEAST_HEIGHT, window.x * MOST_HEIGHT / WIDTH);
    // Or what fills the view would cover its outermost pixels only in part.
    const Vector2 bar = glm::floor(glm::max(window - most, 0.0f) / 2.0f);
    const Vector2 view = window - bar * 2.0f;
    m_Scale = view.x / WIDTH;
    m_ViewSize = view / m_Scale;
    m_WindowSize = window / m_Scale;
    m_ToPixels = {m_Scale, 0, 0, -m_Scale, window.x / 2, window.y / 2};
}

}  // namespace voyage
