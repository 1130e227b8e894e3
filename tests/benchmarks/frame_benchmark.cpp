#include <algorithm>
#include <chrono>

#include <benchmark/benchmark.h>

#include "engine/scene/scenes.h"
#include "samples/sample.h"
#include "samples/table_card.h"

namespace voyage {
namespace {

/// The card table at 1280 x 720 with every card moving and turning in every frame, drawn without a graphics card.
void AllCardsMoving(benchmark::State& state) {
    Sample sample("CardTable", Engine::Display::OFFSCREEN);
    const auto cards = Scenes::FindComponent<CardTable>()->Object().GetAllBelow<TableCard>();
    std::vector<double> milliseconds;
    for (auto step : state) {
        for (TableCard* card : cards)
            card->Object().SetTurn(card->Object().Turn() + Vector3(0, 0, 1));
        const auto begin = std::chrono::steady_clock::now();
        sample.Frames(1);
        milliseconds.push_back(
            std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count());
    }
    std::ranges::sort(milliseconds);
    state.counters["median_ms"] = milliseconds[milliseconds.size() / 2];
    state.counters["99th_ms"] = milliseconds[milliseconds.size() * 99 / 100];
}
BENCHMARK(AllCardsMoving)->Iterations(600)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace voyage
