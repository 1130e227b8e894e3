/*
 * Measures what saving costs when the saved game is large. The fixture builds an engine and fills
 * the game before each run, and takes the engine down afterwards. One benchmark turns the whole
 * game into a document, the other compares two such documents that differ little.
 */
#include <filesystem>

#include <benchmark/benchmark.h>

#include "engine/data/json_difference.h"
#include "engine/engine.h"
#include "game/components.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

/// A game in which everything is finished, and the ledger full.
class SaveGameBenchmark : public benchmark::Fixture {
public:
    void SetUp(benchmark::State&) override {
        Engine::Options options;
        options.m_IsStepped = true;
        options.m_Content = "content";
        options.m_Data = std::filesystem::temp_directory_path() / "voyage_benchmark";
        m_Engine = std::make_unique<Engine>(options);
        RegisterGameComponents(m_Engine->Types());

        // Starts from an empty game, whatever the data folder holds, and then fills it step by
        // step: worlds opened, levels unlocked, scores set, coins entered.
        GameDataManager::Instance()->ResetGame();
        LevelData& levels = LevelManager::Instance()->m_LevelData;
        for (WorldInfos& world : levels.m_WorldInfos)
            world.m_IsComingSoon = false;
        levels.UnlockAllGameLevels(true);
        for (WorldInfos& world : levels.m_WorldInfos)
            for (const bool isAirport : {false, true})
                for (LevelInfos& level : world.GetLevelInfos(isAirport))
                    level.SetScoreTime(12345, 67);
        for (int i = 0; i < CoinLedger::MAX_COINSINFO_COUNT; ++i) {
            // Without a step of time between them, the entries would not all be kept and the
            // ledger would not fill up.
            m_Engine->Frame(1);  // the ledger keeps one entry a second
            Infos().m_PlayerData.AddCoinsChangeInfo("GAME WIN", i);
        }
    }
    void TearDown(benchmark::State&) override { m_Engine.reset(); }

protected:
    // A reference to the saved game itself, so changes made through it appear in the next
    // document.
    static GameInfos& Infos() { return SavedGame(); }

private:
    std::unique_ptr<Engine> m_Engine;
};

BENCHMARK_DEFINE_F(SaveGameBenchmark, Document)(benchmark::State& state) {
    for (auto _ : state)
        benchmark::DoNotOptimize(Infos().Serialize());
    // Written out once after the loop, so the time covers the building of the document but not its
    // text.
    state.counters["bytes"] = static_cast<double>(Infos().Serialize().Write().size());
}
BENCHMARK_REGISTER_F(SaveGameBenchmark, Document)->Unit(benchmark::kMillisecond);

BENCHMARK_DEFINE_F(SaveGameBenchmark, Difference)(benchmark::State& state) {
    // Both documents are made before the loop, so the comparison alone is timed. Between them lie
    // 100 coins and the last level's new score, 23456 instead of 12345.
    const Json before = Infos().Serialize();
    Infos().m_PlayerData.AddCoinsValue(-100);
    LevelManager::Instance()->m_LevelData.m_WorldInfos.back().m_LevelsInfos.back().SetScoreTime(23456, 60);
    const Json after = Infos().Serialize();
    for (auto _ : state)
        benchmark::DoNotOptimize(MakeDifference(before, after));
}
BENCHMARK_REGISTER_F(SaveGameBenchmark, Difference)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace voyage
