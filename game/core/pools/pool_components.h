#pragma once

#include <vector>

#include "engine/scene/scene_object.h"
#include "game/storage/resources_asset.h"

namespace voyage {

/// Declares the pools that a scene needs. The normal ones lose this owner when the scene ends.
class PoolManagerInfo : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;
    void Destroyed() override;

private:
    struct PoolInfo : Record {
        ResourcesAsset m_Asset;
        int m_Nb = 1;
        bool m_Persistent = false;  ///< kept for the whole game

        void Describe(Members& members) override;
    };

    std::vector<PoolInfo> m_ObjectPoolInfo;
};

/// Returns its object to the pool some time after it was taken.
class ReturnToPool : public Component {
public:
    void Describe(Members& members) override;
    void PoolOnStart();
    void PoolOnDestroy() { m_Timer = NOT_TAKEN; }

protected:
    void FrameStep() override;

private:
    static constexpr double NOT_TAKEN = -1;

    float m_ReturnIn = 1.5f;
    double m_Timer = NOT_TAKEN;  ///< the game time at which it was taken
};

/// Puts a copy of a template into the scene when it starts.
class PrefabCreator : public Component {
public:
    enum class SiblingPosition { FirstSibling, LastSibling, SiblingIndex };

    void Describe(Members& members) override;
    /// Null before the start, and without such a component.
    template <class T>
    T* GetComponentOnOnjectInstance() const {
        return m_Object ? m_Object->Get<T>() : nullptr;
    }

protected:
    void Started() override;

private:
    Ref<SceneObject> m_Prefab;
    Ref<SceneObject> m_Parent;
    SiblingPosition m_SiblingPosition = SiblingPosition::FirstSibling;
    int m_SiblingIndex = 0;
    Ref<SceneObject> m_Object;
};
const std::vector<EnumerationWord>& WordsOf(const PrefabCreator::SiblingPosition*);

}  // namespace voyage
