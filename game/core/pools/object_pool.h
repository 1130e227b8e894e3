#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/base/ref.h"
#include "engine/base/vector.h"

namespace voyage {

class SceneObject;

/// The objects of one kind, free and taken, with their template. Objects that ended with a scene are forgotten.
class ObjectPool {
public:
    /// Parks free objects in `parent`, below an object named after the kind.
    ObjectPool(std::string kind, SceneObject& parent, int amountToBuffer, const Callback<std::string>& onLoadComplete);
    ObjectPool(const ObjectPool&) = delete;
    /// Destroys all its objects.
    ~ObjectPool();

    /// Makes the first copies, when there is a template, and tells the owners.
    void SetPrefab(SceneObject* prefab);
    void AddOwner(const Callback<std::string>& onLoadComplete);
    /// False when it was the last one. Without `prefab` as its template, the pool goes on with one of its copies.
    bool RemoveOwner(const SceneObject* prefab);

    /// Active, at the root of the scene. Null when `onlyPooled` and none is free.
    SceneObject* Take(const Vector3& position, const Vector3& turn, bool onlyPooled);
    /// An object that was not taken from here is put away, and used again only if the pool `adopts` it.
    void Return(SceneObject& object, bool adopts);
    void ReturnAll();

    /// A number for this one time that the object is taken; 0 when it isn't.
    int TakingOf(const SceneObject& object) const;
    /// The latest first.
    std::vector<SceneObject*> TakenObjects() const;
    int FreeCount() const { return static_cast<int>(m_FreePooledObjects.size()); }

private:
    struct TakenObject {
        Ref<SceneObject> m_Object;
        int m_Taking;
    };

    SceneObject& MakeCopy() const;
    void Park(SceneObject& object) const;

    std::string m_Kind;
    Ref<SceneObject> m_Root;
    Ref<SceneObject> m_Prefab;
    std::vector<Ref<SceneObject>> m_FreePooledObjects;  ///< the next one last
    std::vector<TakenObject> m_UsePooledObjects;        ///< the latest last
    int m_AmountToBuffer;
    int m_TakingCount = 0;
    int m_Refcount = 1;
    Event<std::string> m_OnLoadComplete;
};

}  // namespace voyage
