#pragma once

#include "engine/base/vector.h"

namespace voyage {

/// Where an interface object lies in its parent's rectangle. The anchors are fractions of the parent; `m_Place` is the
/// way from the anchor to the pivot; `m_Size` is added to the distance between the anchors, so that it is the whole
/// size where they meet.
struct LayoutRect {
    Vector2 m_AnchorMin{0.5f, 0.5f};
    Vector2 m_AnchorMax{0.5f, 0.5f};
    Vector2 m_Pivot{0.5f, 0.5f};
    Vector2 m_Place{0, 0};
    Vector2 m_Size{0, 0};
    /// Content gave no size: the picture, text, row or column on the object keeps `m_Size` as large as it needs, except
    /// where the anchors stretch it.
    bool m_FitsContent = false;

    friend bool operator==(const LayoutRect&, const LayoutRect&) = default;
};

/// What running animations add to an object's own place and turn, and multiply with its scale, opacity and fill. It
/// never overwrites them, so that code may move the same object.
struct Motion {
    Vector3 m_Move{0, 0, 0};
    Vector3 m_Turn{0, 0, 0};
    Vector3 m_Scale{1, 1, 1};
    float m_Opacity = 1;
    float m_Fill = 1;

    friend bool operator==(const Motion&, const Motion&) = default;
};

}  // namespace voyage
