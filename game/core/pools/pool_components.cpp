/*
 * Ties scenes to the pools with components. One asks for its listed pools at the start and gives
 * up the normal ones at the end; another returns its own object once its time is over. That timer
 * depends on the pool's messages, which start and stop it. The creator of copies works without a
 * pool and sets up its copy once, at the start.
 */
#include "game/core/pools/pool_components.h"

#include "engine/scene/time.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {

void PoolManagerInfo::PoolInfo::Describe(Members& members) {
    members.Field("m_Asset", m_Asset);
    members.Field("m_Nb", m_Nb);
    members.Field("m_Persistent", m_Persistent);
}

void PoolManagerInfo::Describe(Members& members) {
    members.Field("m_ObjectPoolInfo", m_ObjectPoolInfo);
}

void PoolManagerInfo::Started() {
    const auto pools = PoolManager::Instance();
    // The asset's name serves as the kind, and `Destroyed` must use the same name to give the pool
    // up.
    for (const auto& [asset, count, isPersistent] : m_ObjectPoolInfo)
        if (isPersistent)
            pools->AddPrefabToStaticPool(asset.GetPoolPath(), asset.GetName(), count);
        else
            pools->AddPrefabToPool(asset.GetPoolPath(), asset.GetName(), count);
}

void PoolManagerInfo::Destroyed() {
    // Without this check, `Instance` could give an empty reference or make a new manager just for
    // the removal.
    if (!PoolManager::Exists())
        return;
    // Persistent entries are passed over, so their pools keep this owner after the scene.
    for (const auto& info : m_ObjectPoolInfo)
        if (!info.m_Persistent)
            PoolManager::Instance()->RemovePrefabFromPool(info.m_Asset.GetName());
}

void ReturnToPool::Describe(Members& members) {
    members.Field("m_ReturnIn", m_ReturnIn);
    // These names must match the ones that `ObjectPool` sends.
    members.Method("PoolOnStart", &ReturnToPool::PoolOnStart);
    members.Method("PoolOnDestroy", &ReturnToPool::PoolOnDestroy);
}

void ReturnToPool::PoolOnStart() {
    m_Timer = Time::Now();
}

void ReturnToPool::FrameStep() {
    // Taken at 10.0 with the default of 1.5, the object goes back in the first frame at 11.5 or
    // later. The return sends `PoolOnDestroy`, which resets the timer, so this doesn't fire again
    // before the next taking.
    if (m_Timer != NOT_TAKEN && Time::Now() - m_Timer >= m_ReturnIn)
        PoolManager::Instance()->PoolObject(&Object());
}

void PrefabCreator::Describe(Members& members) {
    members.Optional("m_Prefab", m_Prefab);
    members.Optional("m_Parent", m_Parent);
    members.Field("m_SiblingPosition", m_SiblingPosition);
    members.Field("m_SiblingIndex", m_SiblingIndex);
    members.State("m_Object", m_Object);
}

void PrefabCreator::Started() {
    if (!m_Prefab)
        return;
    SceneObject& object = Instantiate(*m_Prefab, m_Parent.Get());
    m_Object = &object;
    // `LastSibling` has no branch: the copy stays where `Instantiate` put it.
    if (m_SiblingPosition == SiblingPosition::FirstSibling)
        object.SetSiblingIndex(0);
    else if (m_SiblingPosition == SiblingPosition::SiblingIndex)
        object.SetSiblingIndex(m_SiblingIndex);
    object.SetScale({1, 1, 1});
    object.SetTurn({0, 0, 0});
    // Without a layout the plain position is cleared. With one, only `m_Place` is, and the other
    // values are written back as they were.
    if (!object.HasLayout())
        return object.SetPosition({0, 0, 0});
    LayoutRect layout = object.Layout();
    layout.m_Place = {0, 0};
    object.SetLayout(layout);
}

const std::vector<EnumerationWord>& WordsOf(const PrefabCreator::SiblingPosition*) {
    using enum PrefabCreator::SiblingPosition;
    static const std::vector<EnumerationWord> words{
        {"FirstSibling", FirstSibling}, {"LastSibling", LastSibling}, {"SiblingIndex", SiblingIndex}};
    return words;
}

}  // namespace voyage
