#include "game/server/check_network.h"

#include "engine/data/http_client.h"
#include "engine/scene/scene_object.h"
#include "game/server/game_servers.h"

namespace voyage {
namespace {
constexpr int FIRST_ERROR_STATUS = 400;
}

void CheckNetwork::CheckConnectivity(const Callback<>& OnSuccess, const Callback<std::string>& OnFailure) {
    auto& probe = SceneObject::Make("CheckNetwork.I - temporary!").AddComponent<CheckNetwork>();
    probe.StartRoutine(probe.Probe(OnSuccess, OnFailure));
}

Routine CheckNetwork::Probe(Callback<> onSuccess, Callback<std::string> onFailure) {
    const auto request = HttpClient::Get().Send({.m_Url = GameServers::Load().m_ProbePage});
    while (!request->IsDone())
        co_await NextFrame();
    Destroy(Object());
    if (!request->Error().empty())
        onFailure(request->Error());
    else if (request->Status() >= FIRST_ERROR_STATUS)
        onFailure(request->StatusLine());
    else
        onSuccess();
}

}  // namespace voyage
