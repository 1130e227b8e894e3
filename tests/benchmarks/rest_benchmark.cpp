#include <SDL.h>

#include "engine/scene/scenes.h"
#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

/// Measures what the game takes while nobody touches anything.
class RestMeter : public Component {
public:
    Figures m_Figures;

protected:
    void Created() override { Scenes::Keep(Object()); }
    void Started() override { StartRoutine(Measure()); }

private:
    Routine Measure() {
        constexpr float SECONDS = 10;
        co_await Seconds(12);  // until what the last screen showed has been forgotten
        const double before = ProcessorSeconds();
        co_await Seconds(SECONDS);
        m_Figures = Memory();
        m_Figures["processor_s_per_minute"] = (ProcessorSeconds() - before) * 60 / SECONDS;
        Engine::Get().Quit();
    }
};

Figures Rest(MeasuredGame& game) {
    const auto& meter = SceneObject::Make("Meter").AddComponent<RestMeter>();
    game.GetEngine().Run();
    return meter.m_Figures;
}

Figures Menu() {
    MeasuredGame game(false);
    return Rest(game);
}

Figures Board() {
    MeasuredGame game(false);
    game.ShowFullestBoard();
    return Rest(game);
}

Figures Map() {
    MeasuredGame game(false);
    game.ShowMap();
    return Rest(game);
}

/// What the graphics driver alone takes, whoever uses it.
Figures EmptyWindow() {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    SDL_Window* window = SDL_CreateWindow("", 0, 0, 1280, 720, 0);
    SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, 0);
    SDL_RenderClear(renderer);
    SDL_RenderPresent(renderer);
    return Memory();
}

void Resting(benchmark::State& state, Figures (*measure)()) {
    for (auto step : state)
        MeasureApart(state, measure);
}
BENCHMARK_CAPTURE(Resting, EmptyWindow, EmptyWindow)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Menu, Menu)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Board, Board)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Map, Map)->Iterations(1);

}  // namespace
}  // namespace voyage
