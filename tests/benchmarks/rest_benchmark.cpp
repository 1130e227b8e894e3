#include <chrono>
#include <thread>

#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

/// What the game takes while nobody touches anything.
Figures Rest(MeasuredGame& game) {
    constexpr int SECONDS = 10;
    constexpr int FRAMES_PER_SECOND = 11;  // of the loop at rest, when a countdown moves once a second
    game.Frames(12 * 60);                  // until what the last screen showed has been forgotten
    const double before = ProcessorSeconds();
    for (int i = 0; i < SECONDS * FRAMES_PER_SECOND; ++i) {
        std::this_thread::sleep_for(std::chrono::duration<double>(1) / FRAMES_PER_SECOND);
        Engine::Get().Frame(1.0f / FRAMES_PER_SECOND);
    }
    Figures figures = Memory();
    figures["processor_s_per_minute"] = (ProcessorSeconds() - before) * 60 / SECONDS;
    return figures;
}

Figures Menu() {
    MeasuredGame game;
    game.Play("await LoginWindow 15s");
    return Rest(game);
}

Figures Board() {
    MeasuredGame game;
    game.ShowFullestBoard();
    return Rest(game);
}

/// With several countdowns.
Figures Map() {
    MeasuredGame game;
    game.ShowMap();
    return Rest(game);
}

/// A player sees all cities, and comes back to the first.
Figures Traveller() {
    MeasuredGame game;
    game.ShowMap();
    const auto look = [&](int city) {
        game.Play("level " + std::to_string(city) + " 40\nrun 9s\nmap " + std::to_string(city) + "\nrun 12s");
        return Memory()["memory_MB"];
    };
    Figures figures{{"at_first_MB", look(1)}};
    for (int city = 2; city <= 18; ++city)
        look(city);
    figures["at_last_MB"] = look(1);
    return figures;
}

void Resting(benchmark::State& state, Figures (*measure)()) {
    for (auto step : state)
        MeasureApart(state, measure);
}
BENCHMARK_CAPTURE(Resting, Menu, Menu)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Board, Board)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Map, Map)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Traveller, Traveller)->Iterations(1);

}  // namespace
}  // namespace voyage
