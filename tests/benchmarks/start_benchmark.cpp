#include <SDL.h>

#include "engine/scene/scenes.h"
#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

/// From main() on.
Figures Now() {
    Figures figures = Memory();
    figures["processor_ms"] = ProcessorSeconds() * 1000;
    return figures;
}

/// The curtain, in the very first frame.
Figures FirstPicture() {
    MeasuredGame game;
    game.Frames(1);
    return Now();
}

/// The game's name before it, when all managers stand.
Figures Splash() {
    MeasuredGame game;
    while (!Scenes::Find("SplashWindow"))
        game.Frames(1);
    return Now();
}

/// What the graphics driver alone takes, whoever uses it.
Figures EmptyWindow() {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    SDL_Window* window = SDL_CreateWindow("", 0, 0, 1280, 720, 0);
    SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, 0);
    SDL_RenderClear(renderer);
    SDL_RenderPresent(renderer);
    return Now();
}

void Start(benchmark::State& state, Figures (*measure)()) {
    MeasureApart(state, measure);  // draws what is then kept
    state.counters.clear();
    for (auto step : state)
        MeasureApart(state, measure);
}
BENCHMARK_CAPTURE(Start, EmptyWindow, EmptyWindow)->Iterations(10);
BENCHMARK_CAPTURE(Start, FirstPicture, FirstPicture)->Iterations(10);
BENCHMARK_CAPTURE(Start, Splash, Splash)->Iterations(10);

}  // namespace
}  // namespace voyage
