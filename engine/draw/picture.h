#pragma once

#include <string>

#include "engine/draw/sprite.h"

namespace voyage {

/// What is known of a picture before it is drawn: its measures, and where the drawing comes from. Lives as long as
/// somebody shows it; the content's pictures as long as the engine.
struct Picture {
    std::string m_Name;
    Vector2 m_Size{0, 0};    ///< with the room for shadows
    Vector2 m_Anchor{0, 0};  ///< from the upper left corner
    Sprite::Borders m_Pad, m_Slice;

    std::string m_File;    ///< in the content; empty for a picture from outside
    std::string m_Bytes;   ///< of a picture from outside
    bool m_IsSvg = false;  ///< else a bitmap, which is never drawn larger than it is
    float m_Blur = 0;      ///< how far its pixels run into each other, in its own units
};

/// The same picture out of focus.
Sprite Blurred(const Sprite& sharp, float blur);

}  // namespace voyage
