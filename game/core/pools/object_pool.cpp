/*
 * Moves objects between a free and a taken list. `SetPrefab` fills the free list in advance,
 * `Take` prefers it to a new copy, and `Return` switches objects off and parks them below the
 * pool's root. The lists hold references that turn empty when an object ends, and `Take` sweeps
 * those out. Owners are only counted here: `RemoveOwner` reports when none is left, and the caller
 * ends the pool.
 */
#include "game/core/pools/object_pool.h"

#include <algorithm>

#include "engine/scene/scene_object.h"

namespace voyage {

constexpr Vector3 OFF_SCREEN{-1000, -1000, -1000};

// `m_Root` takes its name from `m_Kind`, which must stay declared before it; `kind` is already
// moved from.
ObjectPool::ObjectPool(std::string kind, SceneObject& parent, int amountToBuffer,
                       const Callback<std::string>& onLoadComplete)
    : m_Kind(std::move(kind)), m_Root(&SceneObject::Make(m_Kind, &parent)), m_AmountToBuffer(amountToBuffer) {
    m_OnLoadComplete.Add(onLoadComplete);
}

ObjectPool::~ObjectPool() {
    // Taken objects stand outside `m_Root`, so destroying the root wouldn't reach them.
    for (const auto& taken : m_UsePooledObjects)
        if (taken.m_Object)
            Destroy(*taken.m_Object);
    if (m_Root)
        Destroy(*m_Root);  // and the free ones in it
}

void ObjectPool::SetPrefab(SceneObject* prefab) {
    m_Prefab = prefab;
    for (int i = 0; m_Prefab && i < m_AmountToBuffer; ++i) {
        SceneObject& copy = MakeCopy();
        copy.SetActive(false);
        Park(copy);
        m_FreePooledObjects.push_back(&copy);
    }
    m_OnLoadComplete.Raise(m_Kind);
}

void ObjectPool::AddOwner(const Callback<std::string>& onLoadComplete) {
    // The count starts at 1 for the owner that made the pool, so only further owners come through
    // here.
    ++m_Refcount;
    if (m_Prefab)
        onLoadComplete(m_Kind);
    else
        m_OnLoadComplete.Add(onLoadComplete);
}

bool ObjectPool::RemoveOwner(const SceneObject* prefab) {
    // The leaving owner may take its object along, so a copy becomes the template. It stays in its
    // list and can still be taken or returned.
    if (prefab && m_Prefab.Get() == prefab) {
        if (!m_FreePooledObjects.empty())
            m_Prefab = m_FreePooledObjects.back();
        else if (const auto taken = TakenObjects(); !taken.empty())
            m_Prefab = taken.front();
    }
    // With two owners the first removal leaves 1 and gives true, the second leaves 0 and gives
    // false.
    return --m_Refcount > 0;
}

SceneObject* ObjectPool::Take(const Vector3& position, const Vector3& turn, bool onlyPooled) {
    // Without these sweeps, the last free entry could be an empty reference when it is
    // dereferenced below.
    std::erase_if(m_UsePooledObjects, [](const auto& taken) { return !taken.m_Object; });
    std::erase_if(m_FreePooledObjects, [](const auto& free) { return !free; });
    SceneObject* object;
    if (!m_FreePooledObjects.empty()) {
        object = &*m_FreePooledObjects.back();
        m_FreePooledObjects.pop_back();
    } else if (onlyPooled || !m_Prefab)
        return nullptr;
    else
        object = &MakeCopy();
    // Counted up before use, so the first taking is 1 and 0 stays free to mean not taken.
    m_UsePooledObjects.push_back({object, ++m_TakingCount});
    object->SetActive(true);
    object->SetParent(nullptr);
    object->SetPosition(position);
    object->SetTurn(turn);
    // Sent last, so that receivers find the object active and in its place.
    object->Send("PoolOnStart");
    return object;
}

void ObjectPool::Return(SceneObject& object, bool adopts) {
    // A second return has no effect; listed twice, the object could be handed out to two users at
    // once.
    if (std::find(m_FreePooledObjects.begin(), m_FreePooledObjects.end(), Ref(&object)) != m_FreePooledObjects.end())
        return;
    const auto removed =
        std::erase_if(m_UsePooledObjects, [&](const auto& taken) { return taken.m_Object == &object; });
    if (removed > 0 || adopts)
        m_FreePooledObjects.push_back(&object);  // first, because what hears of its end may return it once more
    // Sent while the object is still active and where it was used.
    object.Send("PoolOnDestroy");
    object.SetActive(false);
    Park(object);
}

void ObjectPool::ReturnAll() {
    // Walks a separate list, because `Return` erases from `m_UsePooledObjects`.
    for (SceneObject* object : TakenObjects())
        Return(*object, false);
}

int ObjectPool::TakingOf(const SceneObject& object) const {
    for (const auto& taken : m_UsePooledObjects)
        if (taken.m_Object.Get() == &object)
            return taken.m_Taking;
    return 0;
}

std::vector<SceneObject*> ObjectPool::TakenObjects() const {
    std::vector<SceneObject*> objects;
    for (auto taken = m_UsePooledObjects.rbegin(); taken != m_UsePooledObjects.rend(); ++taken)
        if (taken->m_Object)
            objects.push_back(taken->m_Object.Get());
    return objects;
}

SceneObject& ObjectPool::MakeCopy() const {
    SceneObject& copy = Instantiate(*m_Prefab);
    // `PoolManager` finds the pool of a returning object by this name, so it must be the kind.
    copy.SetName(m_Kind);
    return copy;
}

void ObjectPool::Park(SceneObject& object) const {
    object.SetParent(m_Root.Get());
    object.SetPosition(OFF_SCREEN);
}

}  // namespace voyage
