#pragma once

#include <glm/mat4x4.hpp>

#include "engine/scene/scene_object.h"

namespace voyage {

/// What an object remembers of its place. Layouts may follow the content of any other object, so what belongs to them
/// holds only until the next change.
struct SceneObject::WorldPlace {
    static constexpr std::uint64_t NEVER = ~std::uint64_t{0};

    glm::mat4 m_Matrix{1};
    std::uint64_t m_PlacedAt = NEVER;  ///< the count of changes
    bool m_FollowsLayout = false;      ///< this object or one above has a layout

    Vector2 m_Size{0, 0};
    std::uint64_t m_SizedAt = NEVER;
};

}  // namespace voyage
