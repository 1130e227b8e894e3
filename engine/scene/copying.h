#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "engine/scene/scene_object.h"

namespace voyage {

/// One copy of a tree of objects through its described members. References between its parts are turned to the copied
/// parts; all others stay. The copy has no parent and no life yet.
class Copying {
public:
    std::unique_ptr<SceneObject> Copy(const SceneObject& original, bool isTemplate);

private:
    std::unique_ptr<SceneObject> CopyTree(const SceneObject& original, bool isTemplate);
    template <class Described>
    void CopyMembers(Described& from, Described& to);
    void CopyValue(const ValueType& type, void* from, void* to);
    void CopyReference(const ReferenceType& type, const void* from, void* to);
    SceneObject* FindCopy(const SceneObject* original) const;

    std::vector<std::pair<const SceneObject*, SceneObject*>> m_Pairs;  ///< originals with their copies, sorted
};

}  // namespace voyage
