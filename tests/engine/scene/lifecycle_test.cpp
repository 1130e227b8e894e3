#include "engine/base/per_run.h"
#include "engine/scene/scenes.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

PerRun<std::string> heard;

struct Teller : Component {
    void Tell(const std::string& what) { *heard += Object().Name() + " " + what + "; "; }

protected:
    void Created() override { Tell("created"); }
    void Enabled() override { Tell("enabled"); }
    void Started() override { Tell("started"); }
    void FixedStep() override { Tell("fixed"); }
    void FrameStep() override { Tell("frame"); }
    void LateStep() override { Tell("late"); }
    void Disabled() override { Tell("disabled"); }
    void Destroyed() override { Tell("destroyed"); }
};

using Lifecycle = EngineTest;

TEST_F(Lifecycle, OrderOfHooks) {
    SceneObject::Make("a").AddComponent<Teller>();
    EXPECT_EQ(*heard, "a created; a enabled; ");
}

}  // namespace
}  // namespace voyage
