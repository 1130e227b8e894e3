/*
 * Runs the content checker over the game's real content folder and fails with the list of problems
 * it returns.
 */
#include <gmock/gmock.h>

#include "engine/content/content_check.h"
#include "game/components.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

class ContentTest : public EngineTest {
protected:
    static Engine::Options RealContent() {
        Engine::Options options;
        options.m_Content = "content";
        return options;
    }
    ContentTest() : EngineTest(RealContent()) {}
};

TEST_F(ContentTest, IsWithoutFault) {
    // The component types go in first, because the check below judges the content by them.
    RegisterGameComponents(m_Engine->Types());
    EXPECT_THAT(CheckContent(ContentFolder("content"), m_Engine->Types()).m_Problems, testing::IsEmpty());
}

}  // namespace
}  // namespace voyage
