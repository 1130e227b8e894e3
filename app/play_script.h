#pragma once

#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "app/game_session.h"
#include "app/own_server.h"
#include "engine/data/date.h"

namespace voyage {

struct ScriptError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Drives the whole game as a player does, one command a line. The first line that does not come true ends it.
class PlayScript {
public:
    PlayScript(std::filesystem::path file, Engine::Options options);
    ~PlayScript();

    /// Prints the first failed line and why; answers whether there was none.
    bool Run();

private:
    struct Line {
        int m_Number;
        std::string m_Text;
        std::vector<std::string> m_Words;
    };
    using Words = const std::vector<std::string>&;
    using Command = void (PlayScript::*)(Words words);
    static Command Find(const std::string& name);

    void RunTime(Words words);
    void Tap(Words words);
    void Tap(Vector2 place);
    void Drag(Words words);
    void Back(Words words);
    void Type(Words words);
    void Open(Words words);
    void Level(Words words);
    void Play(Words words);
    void Await(Words words);
    void Gone(Words words);
    void Expect(Words words);
    void Show(Words words);
    void Shot(Words words);
    void Server(Words words);
    void Clock(Words words);
    void Live(Words words);
    void Restart(Words words);

    void Frame();
    void Frames(float seconds);
    /// Frames until the condition holds; fails after the time.
    void Wait(const std::string& what, const std::string& time, const std::function<bool()>& condition);

    std::vector<Line> m_Lines;
    Engine::Options m_Options;
    /// Plays always take place on the same day, and a restart doesn't turn back time.
    DateTime m_Date{2026, 3, 2, 10, 0, 0, DateKind::UTC};
    OwnServer m_Server;
    std::string m_Link;  ///< that starts the game next time
    std::unique_ptr<GameSession> m_Session;
};

}  // namespace voyage
