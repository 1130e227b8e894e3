/*
 * Tests the pools that hand out copies of a template by name and take them back. The fixture puts
 * one free "Spark" into its pool, so a second taking has to make a new copy. Free copies are
 * inactive and taken ones active, and the pool counts both groups.
 */
#include "game/core/pools/pool_manager.h"

#include "engine/scene/scene_object.h"
#include "game/core/pools/pool_components.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class PoolManagerTest : public GameTest {
protected:
    PoolManagerTest() { m_Pools->AddLoadedPrefabToPool(m_Template, "Spark", 1); }

    SceneObject& m_Template = SceneObject::Make("Template");
    Ref<PoolManager> m_Pools = PoolManager::Instance();
};

TEST_F(PoolManagerTest, TakesTheObjectThatCameBackLast) {
    const auto first = m_Pools->GetObjectForType("Spark", {1, 2, 3}, {});
    EXPECT_EQ(first->Name(), "Spark");
    EXPECT_TRUE(first->IsActive());
    EXPECT_EQ(first->WorldPosition(), Vector3(1, 2, 3));
    // With `true` only a free copy will do. The single one is out, so the answer is null, while
    // the next call makes another.
    EXPECT_FALSE(m_Pools->GetObjectForType("Spark", true));
    const auto second = m_Pools->GetObjectForType("Spark");
    EXPECT_EQ(m_Pools->GetUsePoolFirstObject("Spark"), second.Get());

    m_Pools->PoolObject(second.Get());
    m_Pools->PoolObject(first.Get());
    // Returning an object twice must not list it twice, or two takers would later share it; the
    // count stays at 2.
    m_Pools->PoolObject(first.Get());
    EXPECT_FALSE(first->IsActive());
    EXPECT_EQ(m_Pools->GetFreePoolObjectsCount("Spark"), 2);
    EXPECT_EQ(m_Pools->GetObjectForType("Spark"), first);
    EXPECT_FALSE(m_Pools->GetObjectForType("Unknown"));
}

TEST_F(PoolManagerTest, ADelayedReturnCountsOnlyForItsOwnTaking) {
    const auto spark = m_Pools->GetObjectForType("Spark");
    m_Pools->PoolObject(spark.Get(), 0.5f);
    // The early return and the new taking make the pending delay void. Otherwise it would switch
    // the object off under its new user after half a second.
    m_Pools->PoolObject(spark.Get());
    m_Pools->GetObjectForType("Spark");
    Frames(60);
    EXPECT_TRUE(spark->IsActive());
    m_Pools->PoolObject(spark.Get(), 0.5f);
    Frames(60);
    EXPECT_FALSE(spark->IsActive());
}

TEST_F(PoolManagerTest, LivesUntilItsLastOwnerGoes) {
    const auto spark = m_Pools->GetObjectForType("Spark");
    // This adds a second owner, so the first removal below leaves the pool alive and the second
    // one ends it, taken copies included.
    m_Pools->AddLoadedPrefabToPool(m_Template, "Spark");
    m_Pools->RemovePrefabFromPool("Spark", &m_Template);
    Destroy(m_Template);
    Frames(1);
    // With the template gone and no copy free, an object in use has to serve as the pattern.
    EXPECT_TRUE(m_Pools->GetObjectForType("Spark"));  // a copy of the one that is in use
    m_Pools->RemovePrefabFromPool("Spark");
    Frames(1);
    EXPECT_FALSE(spark);
}

TEST_F(PoolManagerTest, StaticPoolsStayAndServeSecond) {
    m_Pools->AddLoadedPrefabToStaticPool(m_Template, "Spark", 3);
    // As long as the ordinary pool exists it answers for the name, with its 1 free copy; once
    // cleared, the static pool's 3 show.
    EXPECT_EQ(m_Pools->GetFreePoolObjectsCount("Spark"), 1);
    m_Pools->ClearPool();
    EXPECT_EQ(m_Pools->GetFreePoolObjectsCount("Spark"), 3);
}

TEST_F(PoolManagerTest, ForgetsTakenObjectsThatEndedWithTheirScene) {
    // The object never comes back to the pool, which has to drop it from the objects in use by
    // itself.
    Destroy(*m_Pools->GetObjectForType("Spark"));
    Frames(1);
    EXPECT_EQ(m_Pools->GetUsePoolObjectsCount("Spark"), 0);
    EXPECT_TRUE(m_Pools->GetObjectForType("Spark"));
}

TEST_F(PoolManagerTest, ObjectsThatReturnByThemselves) {
    // The component goes onto the template before the pool is filled, so that the copies have it.
    // Its preset delay ends between frame 85 and frame 95.
    m_Template.AddComponent<ReturnToPool>();
    m_Pools->AddLoadedPrefabToPool(m_Template, "Flash");
    const auto flash = m_Pools->GetObjectForType("Flash");
    Frames(85);
    EXPECT_TRUE(flash->IsActive());
    Frames(10);
    EXPECT_FALSE(flash->IsActive());
}

}  // namespace
}  // namespace voyage
