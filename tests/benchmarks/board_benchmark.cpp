/*
 * Measures the time of single frames while a full board is in motion. A server and a game session
 * are set up once, the level is started and stepped until it can be played, and then each round
 * turns the cards and steps one frame. The times are collected apart from the benchmark's own
 * clock, so that a median and a 99th percentile can be given.
 */
#include <algorithm>
#include <chrono>
#include <filesystem>

#include <benchmark/benchmark.h>

#include "app/content_folder.h"
#include "app/game_session.h"
#include "app/own_server.h"
#include "app/play_cards.h"
#include "engine/scene/scene_object.h"
#include "game/board/card.h"
#include "game/board/game_board_manager.h"

namespace voyage {
namespace {

/// The level with the most cards, each of which moves in every frame, drawn without a graphics card.
void FullestBoard(benchmark::State& state) {
    Engine::Options options;
    options.m_Display = Engine::Display::OFFSCREEN;
    options.m_Content = FindContentFolder();
    options.m_Data = std::filesystem::absolute("build/benchmark-data");
    options.m_IsStepped = true;
    options.m_Seed = 1;
    const OwnServer server(options.m_Data);
    GameSession session(options, server.Settings());
    // The game needs frames to get through its start before a level can be asked for.
    for (int i = 0; i < 300; ++i)
        session.GetEngine().Frame();
    PlayCards::StartLevel(1, 40);
    // Exists() is asked first, so Instance() is not called before there is a board.
    while (!GameBoardManager::Exists() || !GameBoardManager::Instance()->IsPlaying())
        session.GetEngine().Frame();

    std::vector<double> milliseconds;
    for (auto step : state) {
        for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
            card->Object().SetTurn(card->Object().Turn() + Vector3(0, 0, 0.1f));
        const auto begin = std::chrono::steady_clock::now();
        session.GetEngine().Frame();
        milliseconds.push_back(
            std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count());
    }
    std::ranges::sort(milliseconds);
    // With the 600 rounds set below, these are entries 300 and 594 of the sorted times, so five
    // frames are slower than the second.
    state.counters["median_ms"] = milliseconds[milliseconds.size() / 2];
    state.counters["99th_ms"] = milliseconds[milliseconds.size() * 99 / 100];
}
BENCHMARK(FullestBoard)->Iterations(600)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace voyage
