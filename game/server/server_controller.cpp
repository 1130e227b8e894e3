#include "game/server/server_controller.h"

#include <algorithm>

#include "engine/data/http_client.h"
#include "game/core/window_manager.h"
#include "game/server/sc_async_operation.h"

namespace voyage {
namespace {
/// How long the end of the game may wait for the last saves.
constexpr double PATIENCE_AT_QUIT = 2;
}  // namespace

void ServerController::Describe(Members& members) {
    members.State("m_NumLoading", m_NumLoading);
}

void ServerController::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}

void ServerController::FrameStep() {
    // What is queued meanwhile waits for the next frame.
    const auto operations = m_OperationList;
    for (const auto& operation : operations)
        if (operation->IsPending())
            operation->Execute();
    std::erase_if(m_OperationList, [](const auto& operation) { return operation->Finished(); });
}

void ServerController::ApplicationQuit() {
    for (std::size_t i = 0; i < m_OperationList.size(); ++i)
        if (const auto operation = m_OperationList[i]; operation->IsPending())
            operation->Execute();
    HttpClient::Get().WaitForAnswers(PATIENCE_AT_QUIT);
}

void ServerController::RemoveAllServerCall() {
    const auto operations = std::exchange(m_OperationList, {});
    for (const auto& operation : operations)
        if (operation->IsPending())
            operation->Kill();
}

bool ServerController::CanUseBackButton() const {
    return std::ranges::all_of(
        m_OperationList, [](const auto& operation) { return operation->GetKind() == SCAsyncOperation::Kind::LOGIN; });
}

bool ServerController::IsSaveGameBeingLoaded() const {
    return std::ranges::any_of(
        m_OperationList, [](const auto& operation) { return operation->GetKind() == SCAsyncOperation::Kind::LOAD; });
}

void ServerController::AddLoading() {
    ++m_NumLoading;
    if (!WindowManager::Instance()->GetWindow(WindowID::LoadingWindow))
        WindowManager::Instance()->AddWindow(WindowID::LoadingWindow);
}

void ServerController::RemoveLoading() {
    m_NumLoading = std::max(0, m_NumLoading - 1);
    if (m_NumLoading == 0)
        WindowManager::Instance()->RemoveWindow(WindowID::LoadingWindow);
}

}  // namespace voyage
