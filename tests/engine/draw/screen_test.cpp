#include <SDL.h>

#include "engine/input/input.h"
#include "tests/engine/draw/drawing_fixture.h"

namespace voyage {
namespace {

using ScreenTest = DrawingTest;

TEST_F(ScreenTest, AFrameTakesAllThatHasComeWhileTheGameWaited) {
    SDL_WaitEventTimeout(nullptr, 1);
    SDL_Event event{.type = SDL_MOUSEWHEEL};
    event.wheel.preciseY = 1;
    SDL_PushEvent(&event);
    Frames(1);
    EXPECT_EQ(Input::Get().Scrolled(), 1);
}

}  // namespace
}  // namespace voyage
