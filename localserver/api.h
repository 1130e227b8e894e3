#pragma once

#include <functional>
#include <mutex>

#include "localserver/database_copy.h"
#include "localserver/http/request_reader.h"
#include "localserver/message.h"
#include "localserver/server_state.h"

namespace voyage {

struct Call;
struct Endpoint;

/// Answers requests: finds the endpoint, checks what the request must bring along before it reads the body, and keeps
/// the endpoint's changes only when all went well. Threads may call it side by side; what it keeps is locked for one at
/// a time.
class Api {
public:
    Api(const ServerSettings& settings, ServerClock& clock, Faults& faults)
        : m_Copy(settings.m_Database, settings.m_DatabaseCopy), m_State(settings, clock, faults) {
        m_Copy.MendSaves(m_State.m_Database);
        m_State.m_Saves.RenewWhatFriendsSee();
    }
    ~Api() { m_Copy.Renew(m_State.m_Database); }

    ServerAnswer Answer(const ServerRequest& request);
    /// No body may follow a head that is refused, and only a saved game may be larger than a few KB.
    Admission Judge(const ServerRequest& head);
    /// Between two calls, and whole or not at all.
    void Use(const std::function<void(ServerState&)>& work);

private:
    /// Checks all that stands in the head.
    const Endpoint& Admit(Call& call);
    ServerAnswer Serve(const ServerRequest& request);

    std::mutex m_Mutex;
    DatabaseCopy m_Copy;  ///< first: it brings the database back before that is opened
    ServerState m_State;
};

}  // namespace voyage
