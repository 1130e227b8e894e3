/*
 * Sends one request to the probe page from a temporary scene object and waits for it frame by
 * frame. The outcome then goes to one of the two callbacks, after the object was told to go.
 */
#include "game/server/check_network.h"

#include "engine/data/http_client.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/server/game_servers.h"

namespace voyage {
namespace {
// 399 still passes as a connection, 400 is the first failure.
constexpr int FIRST_ERROR_STATUS = 400;
constexpr float TIME_LIMIT = 10;
}  // namespace

void CheckNetwork::CheckConnectivity(const Callback<>& OnSuccess, const Callback<std::string>& OnFailure) {
    auto& probe = SceneObject::Make("CheckNetwork.I - temporary!").AddComponent<CheckNetwork>();
    probe.StartRoutine(probe.Probe(OnSuccess, OnFailure));
}

Routine CheckNetwork::Probe(Callback<> onSuccess, Callback<std::string> onFailure) {
    const auto request = HttpClient::Get().Send({.m_Url = GameServers::Load().m_ProbePage});
    // Unscaled time keeps the limit at ten real seconds even while the game is paused or slowed.
    for (float waited = 0; !request->IsDone() && waited <= TIME_LIMIT; waited += Time::UnscaledDelta())
        co_await NextFrame();
    Destroy(Object());
    // The order matters: error and status are looked at only once the request is done, and the
    // status only if there was no error.
    if (!request->IsDone())
        onFailure("there is no answer");
    else if (!request->Error().empty())
        onFailure(request->Error());
    else if (request->Status() >= FIRST_ERROR_STATUS)
        onFailure(request->StatusLine());
    else
        onSuccess();
}

}  // namespace voyage
