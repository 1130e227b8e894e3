#include "localserver/call.h"
#include "localserver/faults.h"

namespace voyage {
namespace {

/// {"path": "/me.store-save-game", "status": 500, "delay": 2.5, "silent": false, "count": 2}; all but the path may be
/// left out.
Json SetFault(Call& call) {
    const Json& body = call.m_Body;
    const double delay = body["silent"].AsBool() ? Fault::FOR_EVER : body["delay"].AsDouble();
    call.m_Server.m_Faults.Set(body["path"].AsText("*"), {body["status"].AsInt(), delay, body["count"].AsInt(1)});
    return Json::Object();
}

Json ClearFaults(Call& call) {
    call.m_Server.m_Faults.Clear();
    return Json::Object();
}

/// {"seconds": 90000} sets the clock forward, a negative number back.
Json MoveClock(Call& call) {
    call.m_Server.m_Clock.Move(TimeSpan::FromSeconds(call.m_Body["seconds"].AsDouble()));
    return Json::Object({{"timeMs", call.m_Server.m_Clock.Now()}});
}

constexpr Endpoint ENDPOINTS[] = {
    {"POST", "/administration/fault", Needs::DEVELOPER, SetFault},
    {"POST", "/administration/clear-faults", Needs::DEVELOPER, ClearFaults},
    {"POST", "/administration/move-clock", Needs::DEVELOPER, MoveClock},
};

}  // namespace

std::span<const Endpoint> AdministrationEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
