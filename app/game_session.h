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
    GameSession(const Engine::Options& options, const RunSettings& settings, std::string link = {});

    Engine& GetEngine() { return m_Engine; }

private:
    Engine m_Engine;
    Device m_Device;
};

}  // namespace voyage
