#include <benchmark/benchmark.h>

#include "app/level_lab.h"

namespace voyage {
namespace {

/// Plays a level of middling size by the plain rules, without a screen.
void PlainLevels(benchmark::State& state) {
    const LevelLab lab;
    const LevelTrial level = lab.Open("content/levels/World_1_Level_20.json");
    for (auto step : state)
        benchmark::DoNotOptimize(level.GetClearRate(1));
    state.counters["levels"] = benchmark::Counter(static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
}
BENCHMARK(PlainLevels);

}  // namespace
}  // namespace voyage
