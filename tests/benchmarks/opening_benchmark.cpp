#include <cstdlib>
#include <filesystem>

#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

constexpr const char* WINDOWS[] = {"ConfirmationPopup",  "OptionPopup",           "HelpPopup",
                                   "ShopPopup",          "DailyRewardWheelPopup", "DynamicMeterPopup",
                                   "TravelJournalPopup", "WorldSelectorWindow"};

/// The processor time of the heaviest frame while a window opens for the first time, and once more a while later. An
/// idle machine shares it out among its processors.
Figures Openings() {
    MeasuredGame game;
    game.ShowMap();
    Figures figures;
    for (const std::string time : {"", "_again"})
        for (const std::string window : WINDOWS) {
            FrameMeter meter;
            meter.Measure([&] { game.Play("open " + window); });
            for (int i = 0; i < 60; ++i)
                meter.Measure([&] { game.Frames(1); });
            figures[window + time] = meter.Result()["heaviest_ms"];
            game.Play("back\nrun 1s");
        }
    return figures;
}

/// Drawings are kept in a folder. Cold: it is empty, as for the first start on a machine.
void Opening(benchmark::State& state, bool isCold) {
    const auto folder = std::filesystem::absolute("build/benchmark-drawings");
    std::filesystem::remove_all(folder);
    setenv("XDG_CACHE_HOME", folder.c_str(), 1);
    if (!isCold)
        MeasureApart(state, Openings);
    for (auto step : state)
        MeasureApart(state, Openings);
    unsetenv("XDG_CACHE_HOME");
}
BENCHMARK_CAPTURE(Opening, Cold, true)->Iterations(1);
BENCHMARK_CAPTURE(Opening, Warm, false)->Iterations(1);

}  // namespace
}  // namespace voyage
