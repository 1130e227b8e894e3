#pragma once

#include <memory>

#include "engine/engine.h"

namespace voyage {

/// One run of the game, from the first scene to the end of the process. A new session on the same data folder is what a
/// player calls starting the game again.
class GameSession {
public:
    explicit GameSession(Engine::Options options);
    ~GameSession();

    Engine& GetEngine() { return m_Engine; }

private:
    Engine m_Engine;
};

}  // namespace voyage
