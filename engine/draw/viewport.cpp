#include "engine/draw/viewport.h"

#include <algorithm>

namespace voyage {

Viewport::Viewport(float width, float height) {
    width = std::max(width, 1.0f);
    height = std::max(height, 1.0f);
    m_ViewSize = {WIDTH, std::clamp(WIDTH * height / width, LEAST_HEIGHT, MOST_HEIGHT)};
    m_Scale = std::min(width / m_ViewSize.x, height / m_ViewSize.y);
    m_WindowSize = Vector2(width, height) / m_Scale;
    m_ToPixels = {m_Scale, 0, 0, -m_Scale, width / 2, height / 2};
}

}  // namespace voyage
