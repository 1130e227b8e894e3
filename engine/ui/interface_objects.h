#pragma once

#include <string_view>
#include <vector>

#include "engine/draw/affine.h"

namespace voyage {

class SceneObject;

/// From an interface object's own space, its pivot at 0, 0, to view units; running animations included.
Affine ToView(const SceneObject& object);
/// The same place seen from the object.
Vector2 FromView(const SceneObject& object, Vector2 place);

/// An interface object that can be seen, and the upright rectangle around it in view units.
struct VisibleObject {
    SceneObject* m_Object;
    Rect m_Place;
};
/// From back to front. Objects without opacity are left out with all below them.
std::vector<VisibleObject> VisibleObjects();
/// Those of this name, the topmost first. A path "PausePopup/Help" wants the others above it, in this order; "(Clone)"
/// may be left out.
std::vector<VisibleObject> FindVisible(std::string_view path);

}  // namespace voyage
