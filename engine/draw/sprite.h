#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/scene/members.h"

namespace voyage {

struct Picture;

/// A picture to draw: cheap to copy, equal when it is the same picture. The drawing itself is made when it is first
/// needed, as sharp as the window asks for.
class Sprite {
public:
    struct Borders {
        float m_Left = 0, m_Top = 0, m_Right = 0, m_Bottom = 0;
    };

    Sprite() = default;
    explicit Sprite(std::shared_ptr<const Picture> picture) : m_Picture(std::move(picture)) {}
    /// A picture of the content: "button_blue", "icons/tag", "paris/card". Empty when there is none.
    static Sprite Named(std::string_view name);
    /// A picture file from outside, SVG, PNG or JPEG; empty when it is none.
    static Sprite FromBytes(std::string_view bytes);

    explicit operator bool() const { return m_Picture != nullptr; }
    const std::string& Name() const;
    /// Without the room for shadows.
    Vector2 Size() const;
    /// The point that is put in place: a foot, a pin, the middle; from the lower left corner.
    Vector2 Anchor() const;
    Borders Pad() const;    ///< room for shadows around it
    Borders Slice() const;  ///< corners that keep their size; all 0 when it stretches as a whole
    bool IsSliced() const;
    const std::shared_ptr<const Picture>& GetPicture() const { return m_Picture; }

    friend bool operator==(const Sprite&, const Sprite&) = default;

private:
    std::shared_ptr<const Picture> m_Picture;
};

const ValueType& TypeOf(const Sprite*);

}  // namespace voyage
