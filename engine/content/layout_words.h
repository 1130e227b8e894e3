#pragma once

#include "engine/content/element.h"

namespace voyage {

class SceneObject;

/// The attributes that belong to every scene object, whatever its components.
bool IsLayoutWord(std::string_view name);
std::vector<std::string> LayoutWords();

/// Gives an object its place and looks. An object of the world has no rectangle; what lies in it is of the world too,
/// unless it has an anchor, size or pivot.
void ApplyLayoutWords(const Element& element, SceneObject& object, bool isInWorld, Problems& problems);

}  // namespace voyage
