#include "game/server/server_controller.h"

namespace voyage {

class SCAsyncOperation {};

Promise<> ServerController::PromiseGetServerInfos(bool) {
    return {};
}
Promise<std::optional<SaveGame>> ServerController::PromiseLoadGame() {
    return {};
}
Promise<> ServerController::PromiseSaveGame(const std::string&) {
    return {};
}
Promise<> ServerController::PromiseSaveGameDiff(const SaveGameDiff&) {
    return {};
}
Promise<std::vector<ServerEventV2>> ServerController::PromiseGetServerEventsV2() {
    return {};
}
Promise<> ServerController::PromiseConsumeEvent(const std::string&) {
    return {};
}
Promise<> ServerController::PromiseTransformTransferData() {
    return {};
}

void ServerController::RemoveAllServerCall() {}
bool ServerController::CanUseBackButton() const {
    return true;
}
bool ServerController::IsSaveGameBeingLoaded() const {
    return false;
}
void ServerController::AddLoading() {}
void ServerController::RemoveLoading() {}

void ServerController::Describe(Members& members) {
    members.State("m_NumLoading", m_NumLoading);
}
void ServerController::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}
void ServerController::FrameStep() {}
void ServerController::ApplicationQuit() {}

}  // namespace voyage
