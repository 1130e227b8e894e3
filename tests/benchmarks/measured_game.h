#pragma once

#include "app/game_session.h"
#include "app/own_server.h"

namespace voyage {

/// The whole game with its server, on a screen of 1280 x 720 that nobody sees.
class MeasuredGame {
public:
    /// Goes on to the menu. Without stepped time, `Run` lets real time pass.
    explicit MeasuredGame(bool isStepped = true);

    Engine& GetEngine() { return m_Session.GetEngine(); }
    void Frames(int count);
    void ShowFullestBoard();  ///< all its cards are dealt
    void ShowMap();

private:
    static Engine::Options Options(bool isStepped);

    Engine::Options m_Options;
    OwnServer m_Server;
    GameSession m_Session;
};

}  // namespace voyage
