#pragma once

#include <functional>
#include <mutex>

#include "localserver/message.h"
#include "localserver/server_state.h"

namespace voyage {

/// Answers requests: finds the endpoint, checks what the request must bring along, and keeps the endpoint's changes
/// only when all went well. Threads may call it side by side; it takes one after the other.
class Api {
public:
    Api(const ServerSettings& settings, ServerClock& clock, Faults& faults) : m_State(settings, clock, faults) {}

    ServerAnswer Answer(const ServerRequest& request);
    /// Between two calls, and whole or not at all.
    void Use(const std::function<void(ServerState&)>& work);

private:
    ServerAnswer Serve(const ServerRequest& request);

    std::mutex m_Mutex;
    ServerState m_State;
};

}  // namespace voyage
