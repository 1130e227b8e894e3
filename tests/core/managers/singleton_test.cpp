/*
 * Tests the life of a Singleton component: it is made when first asked for, a second one is
 * removed, and after its end it comes back only when somebody adds a new one. The fixture
 * registers the sample class with the engine's types first.
 */
#include "game/core/managers/singleton.h"

#include "engine/scene/scene_object.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class BoardManager : public Singleton<BoardManager> {};

class SingletonTest : public GameTest {
protected:
    SingletonTest() { m_Engine->Types().Add<BoardManager>(); }
};

TEST_F(SingletonTest, IsFoundOrMadeOnDemand) {
    EXPECT_FALSE(BoardManager::Exists());
    const auto made = BoardManager::Instance();
    EXPECT_EQ(made->Object().Name(), "BoardManager");
    EXPECT_EQ(BoardManager::Instance(), made);
    EXPECT_TRUE(BoardManager::Exists());
}

TEST_F(SingletonTest, RemovesASecondOneWithItsObject) {
    const auto first = BoardManager::Instance();
    const Ref<SceneObject> second = &SceneObject::Make("Second");
    second->AddComponent<BoardManager>();
    // The second one goes within a frame and takes its whole object along, not just the component.
    Frames(1);
    EXPECT_FALSE(second);
    EXPECT_EQ(BoardManager::Instance(), first);
}

TEST_F(SingletonTest, IsGoneUntilASceneBringsANewOne) {
    Destroy(BoardManager::Instance()->Object());
    Frames(1);
    // Once destroyed it isn't made again on demand, so callers can get null here.
    EXPECT_FALSE(BoardManager::Instance());
    EXPECT_FALSE(BoardManager::Exists());
    EXPECT_TRUE(BoardManager::IsDestroyed());

    BoardManager& next = SceneObject::Make("Board").AddComponent<BoardManager>();
    // The new component counts at once, before a frame has run.
    EXPECT_EQ(BoardManager::Instance().Get(), &next);
    EXPECT_FALSE(BoardManager::IsDestroyed());
}

}  // namespace
}  // namespace voyage
