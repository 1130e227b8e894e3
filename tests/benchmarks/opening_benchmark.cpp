#include <cstdlib>
#include <filesystem>

#include "game/core/windows/window_manager.h"
#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

double LongestFrame(const std::function<void()>& begin, MeasuredGame& game) {
    FrameMeter meter;
    begin();
    for (int i = 0; i < 90; ++i)
        meter.Measure([&] { game.Frames(1); });
    return meter.Result()["longest_ms"];
}

/// The longest frame while something is on the screen for the first time.
Figures FirstOpenings() {
    MeasuredGame game;
    Figures figures;
    figures["worlds_ms"] =
        LongestFrame([] { WindowManager::Instance()->AddWindow(WindowID::WorldSelectorWindow); }, game);
    figures["confirmation_ms"] =
        LongestFrame([] { WindowManager::Instance()->AddWindow(WindowID::ConfirmationPopup); }, game);
    game.ShowFullestBoard();
    figures["pause_ms"] = LongestFrame([] { WindowManager::Instance()->AddWindow(WindowID::PausePopup); }, game);
    return figures;
}

/// Drawings are kept in a folder. Cold: it is empty, as for the first start on a machine.
void Opening(benchmark::State& state, bool isCold) {
    const auto folder = std::filesystem::absolute("build/benchmark-drawings");
    std::filesystem::remove_all(folder);
    setenv("XDG_CACHE_HOME", folder.c_str(), 1);
    if (!isCold)
        MeasureApart(state, FirstOpenings);
    for (auto step : state)
        MeasureApart(state, FirstOpenings);
    unsetenv("XDG_CACHE_HOME");
}
BENCHMARK_CAPTURE(Opening, Cold, true)->Iterations(1);
BENCHMARK_CAPTURE(Opening, Warm, false)->Iterations(1);

}  // namespace
}  // namespace voyage
