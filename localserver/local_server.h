#pragma once

#include <functional>
#include <memory>
#include <string>

#include "localserver/faults.h"
#include "localserver/server_clock.h"
#include "localserver/server_settings.h"

namespace voyage {

struct ServerAnswer;
struct ServerRequest;
struct ServerState;

/// A game server for one machine. It listens on loopback only and works in a thread of its own, so that the game that
/// started it, or a test, can talk to it like to any other.
class LocalServer {
public:
    /// Throws std::runtime_error when the database cannot be opened or a secret is missing.
    explicit LocalServer(ServerSettings settings);
    ~LocalServer();

    /// Throws std::runtime_error when the port is taken, or none is free. After a stop it takes the same port again.
    void Start();
    /// For a program that tells the address itself: takes any free port when its own is taken.
    void StartAnywhere();
    /// Open calls go without an answer.
    void Stop();

    int Port() const { return m_Settings.m_Port; }
    std::string Address() const { return "http://127.0.0.1:" + std::to_string(Port()); }
    Faults& GetFaults() { return m_Faults; }
    ServerClock& GetClock() { return m_Clock; }
    /// For whoever runs the server: works on what it keeps, also while it is stopped.
    void Use(const std::function<void(ServerState&)>& work);

private:
    ServerAnswer Answer(const ServerRequest& request);
    ServerAnswer Serve(const ServerRequest& request);

    ServerSettings m_Settings;
    ServerClock m_Clock;
    Faults m_Faults;
    std::unique_ptr<class Api> m_Api;
    std::unique_ptr<class HttpListener> m_Listener;  ///< while it runs
};

}  // namespace voyage
