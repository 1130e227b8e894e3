#include "tests/benchmarks/measured_game.h"

#include <filesystem>

#include "app/content_folder.h"
#include "app/script/start_level.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/window_manager.h"

namespace voyage {

Engine::Options MeasuredGame::Options(bool isStepped) {
    Engine::Options options;
    options.m_Display = Engine::Display::OFFSCREEN;
    options.m_Content = FindContentFolder();
    options.m_Data = std::filesystem::absolute("build/benchmark-data");
    options.m_IsStepped = isStepped;
    options.m_Seed = 1;
    return options;
}

MeasuredGame::MeasuredGame(bool isStepped)
    : m_Options(Options(isStepped)),
      m_Server(m_Options.m_Data, OwnServer::Administration::OFF),
      m_Session(m_Options, m_Server.Settings()) {
    while (!WindowManager::Exists() || !WindowManager::Instance()->GetWindow(WindowID::LoginWindow))
        Frames(1);
    Frames(120);
}

void MeasuredGame::Frames(int count) {
    for (int i = 0; i < count; ++i)
        GetEngine().Frame(Time::FIXED_STEP);
}

void MeasuredGame::ShowFullestBoard() {
    StartLevel(1, 40);
    while (!GameBoardManager::Exists() || !GameBoardManager::Instance()->IsPlaying())
        Frames(1);
    Frames(60);
}

void MeasuredGame::ShowMap() {
    WindowManager::Instance()->RemoveAllWindows();
    Scenes::Load("LevelSelector_Paris");
    Frames(120);
}

}  // namespace voyage
