#pragma once

#include <cstdint>
#include <set>

namespace voyage {

class SceneObject;

/// Counts changes of anything that is drawn. The loop draws a frame only when the count has moved.
namespace Changes {
void Mark();
/// Of something that can be seen only at this object and those below it.
void Mark(const SceneObject& object);
std::uint64_t Count();
/// The count at the last change that can be seen below one of these roots.
std::uint64_t LastBelow(const std::set<const SceneObject*>& roots);

/// Sets a drawn value, and marks a change only when there is one.
template <class T>
bool Set(T& member, const T& value) {
    if (member == value)
        return false;
    member = value;
    Mark();
    return true;
}
template <class T>
bool Set(const SceneObject& object, T& member, const T& value) {
    if (member == value)
        return false;
    member = value;
    Mark(object);
    return true;
}
}  // namespace Changes

}  // namespace voyage
