#pragma once

#include <optional>

#include "engine/base/vector.h"

namespace voyage {

class SceneObject;

/// What a component has to say about the layout of its object and of the objects below. A component takes part by
/// having this as a second base class; `SceneObject` asks it whenever a place or size is needed, so that they are right
/// at any moment. Whatever changes the answers marks a change.
class LayoutPart {
public:
    virtual ~LayoutPart() = default;

    /// As large as the content needs, for an object that fits its content.
    virtual std::optional<Vector2> ContentSize() const { return {}; }
    /// The object never becomes smaller than this.
    virtual std::optional<Vector2> LeastSize() const { return {}; }
    /// Whether this component says where a child lies. The child's anchors do not count then.
    virtual bool Places(const SceneObject&) const { return false; }
    /// The lower left corner of such a child, counted from this object's own.
    virtual Vector2 CornerOf(const SceneObject&) const { return {0, 0}; }
};

}  // namespace voyage
