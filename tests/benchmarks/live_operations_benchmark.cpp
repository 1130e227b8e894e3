/*
 * Times how long the live operations take to start in an engine that already runs. Each round
 * builds a new engine with the level and save managers, and the clock stands still meanwhile. Then
 * the manager is created and two frames are stepped under the clock.
 */
#include <filesystem>

#include <benchmark/benchmark.h>

#include "engine/engine.h"
#include "game/components.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

/// From nothing to all remote variables and tables in force.
void LiveOperationsStart(benchmark::State& state) {
    Engine::Options options;
    options.m_IsStepped = true;
    options.m_Content = "content";
    options.m_Data = std::filesystem::temp_directory_path() / "voyage_benchmark";
    for (auto step : state) {
        state.PauseTiming();
        auto engine = std::make_unique<Engine>(options);
        RegisterGameComponents(engine->Types());
        LevelManager::Instance();
        SaveGameManager::Instance();
        engine->Frame();
        state.ResumeTiming();

        LeanplumManager::Instance();
        engine->Frame();
        engine->Frame();

        state.PauseTiming();
        // Taken down while the clock is paused, and before the next round makes its own engine.
        engine.reset();
        state.ResumeTiming();
    }
    std::filesystem::remove_all(options.m_Data);
}
BENCHMARK(LiveOperationsStart)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace voyage
