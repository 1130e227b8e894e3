/*
 * Checks which touches the manager passes on, when it does so and what its locks hold back. The
 * fixture listens to the three touch events and writes each down as a word, with "!" for a forced
 * one. The tests then press, release and lock, and compare the words heard within a number of
 * frames.
 */
#include "game/board/table/touch_manager.h"

#include <gmock/gmock.h>

#include "engine/input/input.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using Lock = TouchManager::LockLocation;

class TouchManagerTest : public GameTest {
protected:
    TouchManagerTest() {
        const auto hear = [&](TouchManager::TouchCallback& event, const char* name) {
            event.Add({m_Touches.Get(), [this, name](Vector2, bool isForced) {
                           m_Heard.emplace_back(std::string(name) + (isForced ? "!" : ""));
                       }});
        };
        hear(m_Touches->m_TouchBegin, "begin");
        hear(m_Touches->m_TouchDrag, "drag");
        hear(m_Touches->m_TouchEnd, "end");
        Frames(1);
    }
    std::vector<std::string> HeardIn(int frames) {
        // Forgets what was heard before, so each call reports only its own frames.
        m_Heard.clear();
        Frames(frames);
        return m_Heard;
    }

    Ref<TouchManager> m_Touches = TouchManager::Instance();
    std::vector<std::string> m_Heard;
};

TEST_F(TouchManagerTest, APressIsHeardAtOnceAndLaterAsDrags) {
    using testing::Each, testing::ElementsAre, testing::IsEmpty, testing::SizeIs;
    Input::Get().Press({0, 0});
    EXPECT_THAT(HeardIn(1), ElementsAre("begin"));
    EXPECT_THAT(HeardIn(14), IsEmpty());
    // A press turns into a drag only after it has been held for about 15 frames. From then on each
    // frame brings one, and 9 out of 10 leaves room for the first.
    EXPECT_THAT(HeardIn(10), testing::AllOf(SizeIs(testing::Ge(9)), Each("drag")));
    Input::Get().Release({0, 0});
    EXPECT_THAT(HeardIn(5), ElementsAre("end"));
}

TEST_F(TouchManagerTest, NothingIsHeardWhileSomethingHoldsALock) {
    using testing::ElementsAre, testing::IsEmpty;
    m_Touches->Lock(Lock::Pause);
    // Locked twice on purpose: the single Unlock below is enough, so locks of one place are not
    // counted.
    m_Touches->Lock(Lock::Pause);
    m_Touches->Lock(Lock::Undo);
    Input::Get().Press({0, 0});
    Input::Get().Release({0, 0});
    EXPECT_THAT(HeardIn(5), IsEmpty());
    m_Touches->ForceTouch({0, 0});
    // Read directly, since the forced touch is heard within the call and HeardIn would clear it.
    EXPECT_THAT(m_Heard, ElementsAre("begin!"));

    m_Touches->Unlock(Lock::Pause);
    EXPECT_TRUE(m_Touches->Locked());
    m_Touches->Unlock(Lock::Undo);
    EXPECT_FALSE(m_Touches->Locked());
    Input::Get().Press({0, 0});
    // Just one "begin" shows that the press made under the locks was dropped and not kept for
    // later.
    EXPECT_THAT(HeardIn(1), ElementsAre("begin"));
    m_Touches->Lock(Lock::Undo);
    Input::Get().Release({0, 0});
    EXPECT_THAT(HeardIn(5), IsEmpty());
    m_Touches->ClearAllLocks();
    // The end of a touch that had begun is only delayed by the lock, so whoever heard the "begin"
    // also gets its "end".
    EXPECT_THAT(HeardIn(5), ElementsAre("end"));
}

TEST_F(TouchManagerTest, ThePressForTheNextCardMayBeginWhileThisOneFlies) {
    Input::Get().Press({0, 0});
    Frames(1);
    m_Touches->Lock(Lock::CardMoveToStack);
    Input::Get().Release({0, 0});
    Frames(5);
    Input::Get().Press({0, 0});
    Frames(5);
    m_Touches->Unlock(Lock::CardMoveToStack);
    // Unlike the locks above, this one keeps a new press for later, and the old touch ends before
    // the new one begins.
    EXPECT_THAT(HeardIn(5), testing::ElementsAre("end", "begin"));
}

}  // namespace
}  // namespace voyage
