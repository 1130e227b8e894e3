/*
 * Drives a whole game through play scripts, so that benchmarks start from the same screens. The
 * constructor opens the stage, and the methods build on each other: the fullest board is reached
 * by way of the map, and both go through Play.
 */
#include "tests/benchmarks/measured_game.h"

#include <filesystem>

#include "app/content_folder.h"
#include "app/script/play_script.h"

namespace voyage {
namespace {

Engine::Options MakeOptions() {
    Engine::Options options;
    options.m_Display = Engine::Display::OFFSCREEN;
    options.m_Content = FindContentFolder();
    options.m_Data = std::filesystem::absolute("build/benchmark-data");
    options.m_IsStepped = true;
    options.m_Seed = 1;
    // Runs before the stage is built from these options, so every game starts without the progress
    // of an earlier one.
    std::filesystem::remove_all(options.m_Data);
    return options;
}

}  // namespace

MeasuredGame::MeasuredGame() : m_Stage(MakeOptions(), false) {
    m_Stage.Open();
}

void MeasuredGame::Play(const std::string& lines) {
    RunPlayLines(m_Stage, lines);
}

void MeasuredGame::ShowMap() {
    Play(
        "calm\n"
        "await LoginWindow 15s\n"
        "run 0.5s\n"
        "tap LoginWindow/GreenButton\n"
        "await InGameHUDWindow 20s\n"
        "seen lessons\n"
        "give FreeSpin,1\n"
        "progress 2 12 2\n"
        "map 1\n"
        "run 2s\n");
}

void MeasuredGame::ShowFullestBoard() {
    ShowMap();
    Play(
        "level 3 34\n"
        "run 9s\n");
}

void MeasuredGame::Frames(int count) {
    for (int i = 0; i < count; ++i)
        m_Stage.Frame();
}

}  // namespace voyage
