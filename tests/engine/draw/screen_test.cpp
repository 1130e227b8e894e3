/*
 * Pushes SDL events and window sizes at the running engine, then checks what a frame makes of them
 * in the input and in memory use.
 */
#include <SDL.h>
#include <malloc.h>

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

TEST_F(ScreenTest, ThePlayerPressesWhatHeSeesAndNotWhatTheCurtainsHide) {
    Screen::Get().SetSize(2048, 576);
    // The view is 1024 wide in the middle of 2048, so it begins at (2048 - 1024) / 2 = 512 and
    // ends with 1535.
    for (const auto& [x, isSeen] : {std::pair(500, false), {512, true}, {1535, true}, {1550, false}}) {
        SDL_Event event{.type = SDL_MOUSEBUTTONDOWN};
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = x;
        SDL_PushEvent(&event);
        Frames(1);
        EXPECT_EQ(Input::Get().WasPressed(), isSeen) << x;
    }
}

TEST_F(ScreenTest, NoMemoryStaysWithEarlierSizesOfTheWindow) {
    const auto count = [] { return mallinfo2().uordblks + mallinfo2().hblkhd; };
    // The frame runs before the count, so what the first one allocates is not taken for growth.
    Frames(1);
    const std::size_t before = count();
    for (int width = 1000; width < 1040; ++width) {
        Screen::Get().SetSize(width, 576);
        Frames(1);
    }
    EXPECT_LT(count(), before + (20 << 20));
}

}  // namespace
}  // namespace voyage
