/*
 * Keeps two maps from kind to pool, normal and static. The first request for a kind makes its
 * pool, with a template given directly or loaded through `ResourcesManager`; later requests for
 * that map only add an owner. Objects go out through `GetObjectForType` and come back through
 * `PoolObject`, at once or after a delay. Adding and removing name their map, while the other
 * calls use `Find`, where a normal pool hides a static one of the same kind. `Created` must have
 * run before a pool is added, because each pool is built below `m_ListContainerRoot`.
 */
#include "game/core/pools/pool_manager.h"

#include "engine/scene/scene_object.h"
#include "game/storage/resources_manager.h"

namespace voyage {

void PoolManager::Created() {
    Singleton::Created();
    // The roots of all pools go below this one. As a child of the manager's object, it is kept
    // along with it when scenes change.
    m_ListContainerRoot = &SceneObject::Make("PoolManagerList", &Object());
}

void PoolManager::Destroyed() {
    // Clearing the maps destroys the objects, taken ones too, before the base call marks the
    // manager as gone.
    m_ObjectPool.clear();
    m_StaticObjectPool.clear();
    Singleton::Destroyed();
}

void PoolManager::AddPrefabToPool(const std::string& category, const std::string& type, int amountToBuffer,
                                  const LoadCallback& callbackOnLoadComplete) {
    Load(m_ObjectPool, category, type, amountToBuffer, callbackOnLoadComplete);
}
void PoolManager::AddPrefabToStaticPool(const std::string& category, const std::string& type, int amountToBuffer,
                                        const LoadCallback& callbackOnLoadComplete) {
    Load(m_StaticObjectPool, category, type, amountToBuffer, callbackOnLoadComplete);
}
void PoolManager::AddLoadedPrefabToPool(SceneObject& prefab, const std::string& type, int amountToBuffer,
                                        const LoadCallback& callbackOnLoadComplete) {
    Add(m_ObjectPool, prefab, type, amountToBuffer, callbackOnLoadComplete);
}
void PoolManager::AddLoadedPrefabToStaticPool(SceneObject& prefab, const std::string& type, int amountToBuffer,
                                              const LoadCallback& callbackOnLoadComplete) {
    Add(m_StaticObjectPool, prefab, type, amountToBuffer, callbackOnLoadComplete);
}

ObjectPool* PoolManager::AddPool(Pools& pools, const std::string& type, int amountToBuffer,
                                 const LoadCallback& callback) {
    // A new pool is built with one owner and the callback in it; an existing one gets both from
    // `AddOwner`. The amount counts only for a new pool: with 5 asked for first and 10 later, 5
    // are made.
    const auto [pool, isNew] = pools.try_emplace(type, type, *m_ListContainerRoot, amountToBuffer, callback);
    if (!isNew)
        pool->second.AddOwner(callback);
    // Null tells the caller that the template is already set or asked for, so it isn't set or
    // loaded again.
    return isNew ? &pool->second : nullptr;
}

void PoolManager::Add(Pools& pools, SceneObject& prefab, const std::string& type, int amountToBuffer,
                      const LoadCallback& callback) {
    // An existing pool keeps its own template, and `prefab` goes unused.
    if (ObjectPool* pool = AddPool(pools, type, amountToBuffer, callback))
        pool->SetPrefab(&prefab);
}

void PoolManager::Load(Pools& pools, const std::string& category, const std::string& type, int amountToBuffer,
                       const LoadCallback& callback) {
    if (AddPool(pools, type, amountToBuffer, callback))
        ResourcesManager::Instance()->GetResource(category, type, {this, &PoolManager::OnLoadComplete}, type);
}

void PoolManager::OnLoadComplete(std::string type, SceneObject* prefab) {
    // Looked up by kind, because the pool may have been removed while the load was under way; the
    // result is then dropped.
    if (ObjectPool* pool = Find(type))
        pool->SetPrefab(prefab);
}

void PoolManager::RemovePrefabFromPool(const std::string& type, const SceneObject* i_Prefab) {
    Remove(m_ObjectPool, type, i_Prefab);
}
void PoolManager::RemovePrefabFromStaticPool(const std::string& type, const SceneObject* i_Prefab) {
    Remove(m_StaticObjectPool, type, i_Prefab);
}
void PoolManager::Remove(Pools& pools, const std::string& type, const SceneObject* prefab) {
    const auto pool = pools.find(type);
    // An unknown kind is ignored. False means that no owner is left, and erasing the entry runs
    // the pool's destructor, which destroys free and taken objects alike.
    if (pool != pools.end() && !pool->second.RemoveOwner(prefab))
        pools.erase(pool);
}

Ref<SceneObject> PoolManager::GetObjectForType(const std::string& objectType, bool onlyPooled) {
    return GetObjectForType(objectType, {}, {}, onlyPooled);
}
Ref<SceneObject> PoolManager::GetObjectForType(const std::string& objectType, const Vector3& position,
                                               const Vector3& turn, bool onlyPooled) {
    ObjectPool* pool = Find(objectType);
    return pool ? pool->Take(position, turn, onlyPooled) : nullptr;
}

void PoolManager::PoolObject(SceneObject* prefab) {
    if (!prefab)
        return;
    // Only the name links an object to its pool, and without a match nothing happens. `Find`
    // prefers normal pools, so the second argument is true just when the pool found is a static
    // one: that adopts foreign objects, a normal one merely parks them.
    if (ObjectPool* pool = Find(prefab->Name()))
        pool->Return(*prefab, !m_ObjectPool.contains(prefab->Name()));
}

void PoolManager::PoolObject(SceneObject* prefab, float m_Delay) {
    // Notes which taking the delay is meant for. An object that the pool didn't hand out has 0,
    // and if that is still so after the wait, it is put away too.
    if (const ObjectPool* pool = prefab ? Find(prefab->Name()) : nullptr)
        StartRoutine(ReturnLater(prefab, pool->TakingOf(*prefab), m_Delay));
}

Routine PoolManager::ReturnLater(Ref<SceneObject> object, int taking, float delay) {
    co_await Seconds(delay);
    // Object and pool may both have ended during the wait, so neither is used before it is checked
    // anew.
    const ObjectPool* pool = object ? Find(object->Name()) : nullptr;
    // If the object came back early and was taken again, its number has moved on, say from 3 to 7,
    // and the new use is left alone.
    if (pool && pool->TakingOf(*object) == taking)
        PoolObject(object.Get());
}

void PoolManager::DeActivateObjectsByType(const std::string& type) {
    if (ObjectPool* pool = Find(type))
        pool->ReturnAll();
}

std::vector<SceneObject*> PoolManager::GetUsePoolObject(const std::string& type) const {
    const ObjectPool* pool = Find(type);
    return pool ? pool->TakenObjects() : std::vector<SceneObject*>();
}
SceneObject* PoolManager::GetUsePoolFirstObject(const std::string& type) const {
    const auto objects = GetUsePoolObject(type);
    return objects.empty() ? nullptr : objects.front();
}
int PoolManager::GetUsePoolObjectsCount(const std::string& type) const {
    // Counts the filtered list, so objects that ended with a scene are left out even before the
    // next `Take` sweeps them away.
    return static_cast<int>(GetUsePoolObject(type).size());
}
int PoolManager::GetFreePoolObjectsCount(const std::string& type) const {
    const ObjectPool* pool = Find(type);
    return pool ? pool->FreeCount() : 0;
}

ObjectPool* PoolManager::Find(const std::string& type) {
    // This order gives normal pools precedence, and `PoolObject` relies on it. The pointer stays
    // good until that pool is removed, because map entries don't move.
    for (Pools* pools : {&m_ObjectPool, &m_StaticObjectPool})
        if (const auto pool = pools->find(type); pool != pools->end())
            return &pool->second;
    return nullptr;
}

}  // namespace voyage
