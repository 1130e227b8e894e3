#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/vector.h"
#include "engine/scene/routine.h"
#include "game/core/managers/singleton.h"
#include "game/core/pools/object_pool.h"

namespace voyage {

/// Keeps short-lived objects (cards, effects, trails) for their next use, in one pool a kind. An object belongs to the
/// pool of its name. It hears "PoolOnStart" when it is taken and "PoolOnDestroy" when it comes back. The board empties
/// the normal pools when it ends; static pools live as long as the game.
class PoolManager : public Singleton<PoolManager, Lifetime::GAME> {
public:
    using LoadCallback = Callback<std::string>;

    /// Adds a pool, or an owner to the one that there is. The callback hears the kind once the template is there.
    void AddPrefabToPool(const std::string& category, const std::string& type, int amountToBuffer = 0,
                         const LoadCallback& callbackOnLoadComplete = {});
    void AddPrefabToStaticPool(const std::string& category, const std::string& type, int amountToBuffer = 0,
                               const LoadCallback& callbackOnLoadComplete = {});
    /// The same with a template at hand, which may be an object of the scene.
    void AddLoadedPrefabToPool(SceneObject& prefab, const std::string& type, int amountToBuffer = 0,
                               const LoadCallback& callbackOnLoadComplete = {});
    void AddLoadedPrefabToStaticPool(SceneObject& prefab, const std::string& type, int amountToBuffer = 0,
                                     const LoadCallback& callbackOnLoadComplete = {});
    /// Takes an owner away; with the last one go the pool and all its objects. An owner whose object is the template
    /// names it, so that the pool goes on with another.
    void RemovePrefabFromPool(const std::string& type, const SceneObject* i_Prefab = nullptr);
    void RemovePrefabFromStaticPool(const std::string& type, const SceneObject* i_Prefab = nullptr);
    /// Ends all normal pools.
    void ClearPool() { m_ObjectPool.clear(); }

    /// Active, at the root of the scene. Empty for a kind that is unknown or has no template, and when `onlyPooled` and
    /// none is free.
    Ref<SceneObject> GetObjectForType(const std::string& objectType, bool onlyPooled = false);
    Ref<SceneObject> GetObjectForType(const std::string& objectType, const Vector3& position, const Vector3& turn,
                                      bool onlyPooled = false);
    void PoolObject(SceneObject* prefab);
    /// Returns it after seconds of game time, unless it has come back until then.
    void PoolObject(SceneObject* prefab, float m_Delay);
    void DeActivateObjectsByType(const std::string& type);

    /// The one taken last comes first.
    std::vector<SceneObject*> GetUsePoolObject(const std::string& type) const;
    SceneObject* GetUsePoolFirstObject(const std::string& type) const;
    int GetUsePoolObjectsCount(const std::string& type) const;
    int GetFreePoolObjectsCount(const std::string& type) const;

protected:
    void Created() override;
    void Destroyed() override;

private:
    using Pools = std::map<std::string, ObjectPool>;

    void Load(Pools& pools, const std::string& category, const std::string& type, int amountToBuffer,
              const LoadCallback& callback);
    void Add(Pools& pools, SceneObject& prefab, const std::string& type, int amountToBuffer,
             const LoadCallback& callback);
    /// Null when there was one already.
    ObjectPool* AddPool(Pools& pools, const std::string& type, int amountToBuffer, const LoadCallback& callback);
    void Remove(Pools& pools, const std::string& type, const SceneObject* prefab);
    void OnLoadComplete(std::string type, SceneObject* prefab);
    /// Normal pools come first. Null for an unknown kind.
    ObjectPool* Find(const std::string& type);
    const ObjectPool* Find(const std::string& type) const { return const_cast<PoolManager*>(this)->Find(type); }
    Routine ReturnLater(Ref<SceneObject> object, int taking, float delay);

    Ref<SceneObject> m_ListContainerRoot;
    Pools m_ObjectPool;
    Pools m_StaticObjectPool;
};

}  // namespace voyage
