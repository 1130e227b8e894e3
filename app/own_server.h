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
    explicit OwnServer(const std::filesystem::path& data);
    ~OwnServer();

    LocalServer& Get() { return *m_Server; }
    /// What a session needs to find it.
    RunSettings Settings() const;

private:
    std::string m_Secret;
    std::unique_ptr<LocalServer> m_Server;
};

}  // namespace voyage
