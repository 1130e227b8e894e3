#include "engine/scene/time.h"
#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

/// What the game takes while nobody touches anything: `core_percent` is the share of one core.
Figures Rest(MeasuredGame& game) {
    constexpr std::chrono::seconds SPAN(36);  // one round of the rays, which turn and then rest
    game.Frames(12 * 60);  // until what the last screen showed has been forgotten
    Engine::Get().RunFor(std::chrono::seconds(2));
    const double before = ProcessorSeconds();
    const int frames = Time::FrameCount();
    Engine::Get().RunFor(SPAN);
    Figures figures = Memory();
    figures["frames_per_second"] = static_cast<double>(Time::FrameCount() - frames) / static_cast<double>(SPAN.count());
    figures["core_percent"] = (ProcessorSeconds() - before) * 100 / static_cast<double>(SPAN.count());
    return figures;
}

Figures Title() {
    MeasuredGame game;
    game.Play("await LoginWindow 15s");
    return Rest(game);
}

Figures Board() {
    MeasuredGame game;
    game.ShowFullestBoard();
    return Rest(game);
}

Figures FirstLesson() {
    MeasuredGame game;
    game.Play(
        "calm but lessons\n"
        "await LoginWindow 15s\n"
        "run 0.5s\n"
        "tap LoginWindow/GreenButton\n"
        "await m_Phylactere 30s\n"
        "follow 1\n"
        "await step");
    return Rest(game);
}

/// With several countdowns.
Figures Map() {
    MeasuredGame game;
    game.ShowMap();
    return Rest(game);
}

/// Rays turn behind "Take now".
Figures MapWithBonus() {
    MeasuredGame game;
    game.ShowMap();
    game.Play("clock +4h");
    return Rest(game);
}

Figures DailyCoins() {
    MeasuredGame game;
    game.ShowMap();
    game.Play(
        "clock +4h\n"
        "open DailyRewardCollectPopup");
    return Rest(game);
}

/// Nothing moves in it, but the rays go on turning below.
Figures Options() {
    MeasuredGame game;
    game.ShowMap();
    game.Play(
        "clock +4h\n"
        "open OptionPopup");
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
BENCHMARK_CAPTURE(Resting, Title, Title)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Board, Board)->Iterations(1);
BENCHMARK_CAPTURE(Resting, FirstLesson, FirstLesson)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Map, Map)->Iterations(1);
BENCHMARK_CAPTURE(Resting, MapWithBonus, MapWithBonus)->Iterations(1);
BENCHMARK_CAPTURE(Resting, DailyCoins, DailyCoins)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Options, Options)->Iterations(1);
BENCHMARK_CAPTURE(Resting, Traveller, Traveller)->Iterations(1);

}  // namespace
}  // namespace voyage
