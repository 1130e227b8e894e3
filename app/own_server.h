#pragma once

#include <filesystem>
#include <memory>

#include "game/core/run/run_settings.h"

namespace voyage {

class LocalServer;

/// The game server that the program brings along, so that the game works without an account anywhere. It keeps its
/// accounts beside the player's data and outlives the sessions of a play script.
class OwnServer {
public:
    enum class Administration { OFF, ON };
    OwnServer(const std::filesystem::path& data, Administration administration);
    ~OwnServer();

    LocalServer& Get() { return *m_Server; }
    /// What a session needs to find it.
    const RunSettings& Settings() const { return m_Settings; }

private:
    RunSettings m_Settings;
    std::unique_ptr<LocalServer> m_Server;
};

}  // namespace voyage
