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

Figures Rest() {
    const auto& meter = SceneObject::Make("Meter").AddComponent<RestMeter>();
    Engine::Get().Run();
    return meter.m_Figures;
}

Figures Menu() {
    MeasuredGame game(false);
    game.Play("await LoginWindow 15s");
    return Rest();
}

Figures Board() {
    MeasuredGame game(false);
    game.ShowFullestBoard();
    return Rest();
}

/// With several countdowns.
Figures Map() {
    MeasuredGame game(false);
    game.ShowMap();
    return Rest();
}

/// A player sees all cities, and comes back to the first.
Figures Traveller() {
    MeasuredGame game;
    game.ShowMap();
    const auto look = [&](int city) {
        game.Play("level " + std::to_string(city) + " 40\nrun 9s\nmap " + std::to_string(city) + "\nrun 12s");
        return Memory()["own_MB"];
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
