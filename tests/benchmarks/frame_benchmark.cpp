#include <algorithm>

#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"
#include "samples/sample.h"
#include "samples/table_card.h"
#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

constexpr int FRAMES = 600;

void Turn(SceneObject& card) {
    card.SetTurn(card.Turn() + Vector3(0, 0, 1));
}

/// The sample card table, of which every card turns in every frame.
Figures CardTableMoves() {
    Sample sample("CardTable", Engine::Display::OFFSCREEN);
    const auto cards = Scenes::FindComponent<CardTable>()->Object().GetAllBelow<TableCard>();
    FrameMeter meter;
    for (int i = 0; i < FRAMES; ++i)
        meter.Measure([&] {
            for (TableCard* card : cards)
                Turn(card->Object());
            sample.Frames(1);
        });
    return meter.Result();
}

/// The level with the most cards, each of which turns in every frame.
Figures FullestBoardMoves() {
    MeasuredGame game;
    game.ShowFullestBoard();
    FrameMeter meter;
    for (int i = 0; i < FRAMES; ++i)
        meter.Measure([&] {
            for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
                Turn(card->Object());
            game.Frames(1);
        });
    return meter.Result();
}

/// A city, dragged to and fro.
Figures MapMoves() {
    MeasuredGame game;
    game.ShowMap();
    FrameMeter meter;
    Input::Get().Press({300, 200});
    for (int i = 0; i < FRAMES; ++i)
        meter.Measure([&] {
            const float way = static_cast<float>(i % 200);
            Input::Get().Move({300, 200 - std::min(way, 200 - way) * 4});
            game.Frames(1);
        });
    return meter.Result();
}

void Frames(benchmark::State& state, Figures (*measure)()) {
    for (auto step : state)
        MeasureApart(state, measure);
}
BENCHMARK_CAPTURE(Frames, CardTableMoves, CardTableMoves)->Iterations(1);
BENCHMARK_CAPTURE(Frames, FullestBoardMoves, FullestBoardMoves)->Iterations(1);
BENCHMARK_CAPTURE(Frames, MapMoves, MapMoves)->Iterations(1);

}  // namespace
}  // namespace voyage
