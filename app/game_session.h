#pragma once

#include <string>

#include "engine/engine.h"
#include "game/core/run/run_settings.h"
#include "platform/device/device.h"

namespace voyage {

/// One run of the game, from the first scene to the end of the process. A new session on the same data folder is what a
/// player calls starting the game again.
class GameSession {
public:
    /// `link` is what opened the game, or empty.
    explicit GameSession(const Engine::Options& options, std::string link = {});
    /// Wanted from the second frame on. The first one shows the curtain, and need not wait for a server.
    void Begin(const RunSettings& settings);

    Engine& GetEngine() { return m_Engine; }

private:
    Engine m_Engine;
    Device m_Device;
};

}  // namespace voyage
