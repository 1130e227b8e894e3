#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/curve.h"
#include "engine/scene/layout_rect.h"

namespace voyage {

/// A call at a moment of a clip.
struct ClipMark {
    float m_Time = 0;
    std::string m_Method;
    Argument m_Argument;
};

/// What a clip does to one object, value by value. What has no keys is at rest.
struct ClipPart {
    std::string m_Of;  ///< the first object of that name below; empty: the animated object itself
    Curve m_Move[3], m_Turn[3], m_Scale[3];
    Curve m_Opacity, m_Fill;

    Motion At(float time) const;
};

/// A short movement. It never changes once it is read; all objects that play it share it.
struct Clip {
    std::string m_Name;
    bool m_IsLooping = false;
    bool m_IsIdle = false;  ///< a small movement that goes on while nobody does anything: it moves in steps
    float m_Length = 0;     ///< in seconds
    std::vector<ClipPart> m_Parts;
    std::vector<ClipMark> m_Marks;  ///< in order of time

    /// A mark after the end makes the clip longer.
    void AddMark(ClipMark mark);
};

}  // namespace voyage
