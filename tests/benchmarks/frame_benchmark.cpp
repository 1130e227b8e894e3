/*
 * Measures frames in four situations: a board of turning cards, a dragged map, a dragged journal
 * and a spinning wheel. Each function builds a game of its own, brings it to the right screen and
 * passes its frames through a meter. The functions are handed to MeasureApart, which runs each in
 * a separate process and keeps the least of the three results.
 */
#include <algorithm>

#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"
#include "tests/benchmarks/measured_game.h"
#include "tests/benchmarks/measuring.h"

namespace voyage {
namespace {

constexpr int FRAMES = 600;

/// Each card turns in every frame.
Figures Board() {
    MeasuredGame game;
    game.ShowFullestBoard();
    FrameMeter meter;
    for (int i = 0; i < FRAMES; ++i)
        meter.Measure([&] {
            // The turning stands inside the measured part, so its cost counts as part of the
            // frame.
            for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
                card->Object().SetTurn(card->Object().Turn() + Vector3(0, 0, 1));
            game.Frames(1);
        });
    return meter.Result();
}

/// The pointer moves to and fro.
Figures Drag(MeasuredGame& game, Vector2 from, Vector2 way) {
    FrameMeter meter;
    // Pressed once and held through the loop, so that the moves act as one long drag.
    Input::Get().Press(from);
    for (int i = 0; i < FRAMES; ++i)
        meter.Measure([&] {
            // The part rises from 0 to 1 in 100 frames and falls again in the next 100. At i = 50
            // it is 0.5, at 150 it is min(1.5, 0.5) = 0.5. The 600 frames make three rounds.
            const float part = static_cast<float>(i % 200) / 100;
            Input::Get().Move(from + way * std::min(part, 2 - part));
            game.Frames(1);
        });
    return meter.Result();
}

Figures Map() {
    MeasuredGame game;
    game.ShowMap();
    return Drag(game, {300, 200}, {0, -400});
}

/// The card backs of its collection.
Figures Journal() {
    MeasuredGame game;
    game.ShowMap();
    game.Play(
        "tap JournalButton\n"
        "await TravelJournalPopup 2s\n"
        "tap m_TabParent/Tab[2]\n"
        "run 1s\n");
    return Drag(game, {-122, 2}, {-170, 0});
}

Figures Wheel() {
    MeasuredGame game;
    game.ShowMap();
    game.Play(
        "open DailyRewardWheelPopup\n"
        "await m_SpinAgainButtonWithFreeSpins 2s\n"
        "tap m_SpinAgainButtonWithFreeSpins\n");
    FrameMeter meter;
    // 200 frames, counted from the tap that starts the wheel.
    for (int i = 0; i < FRAMES / 3; ++i)
        meter.Measure([&] { game.Frames(1); });
    return meter.Result();
}

void Frames(benchmark::State& state, Figures (*measure)()) {
    for (auto step : state)
        MeasureApart(state, measure);
}
BENCHMARK_CAPTURE(Frames, Board, Board)->Iterations(3);
BENCHMARK_CAPTURE(Frames, Map, Map)->Iterations(3);
BENCHMARK_CAPTURE(Frames, Journal, Journal)->Iterations(3);
BENCHMARK_CAPTURE(Frames, Wheel, Wheel)->Iterations(3);

}  // namespace
}  // namespace voyage
