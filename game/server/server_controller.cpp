/*
 * Runs the queue of server calls, one step a frame: waiting operations are executed, finished ones
 * dropped. When the game quits, `WaitForCalls` drives the same step by hand, along with the
 * routines, the HTTP client and the delivery of answers. The kinds of the queued operations also
 * decide on the back button, and a counter keeps the loading window open.
 */
#include "game/server/server_controller.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/data/http_client.h"
#include "engine/scene/routines.h"
#include "engine/scene/time.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "game/server/sc_async_operation.h"
#include "game/server/server_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {
// The farewell has its own, shorter limit, so quitting is held up for about 2.5 seconds at most,
// plus the last round of each wait.
constexpr double PATIENCE_AT_QUIT = 2, PATIENCE_FOR_FAREWELL = 0.5;  ///< seconds
}  // namespace

void ServerController::Describe(Members& members) {
    members.State("m_NumLoading", m_NumLoading);
}

void ServerController::FrameStep() {
    // What is queued meanwhile waits for the next frame.
    const auto operations = m_OperationList;
    // Goes through a copy, because an operation that fails at once may queue others or empty the
    // list through `RemoveAllServerCall`. One that was killed meanwhile is no longer pending and
    // is skipped.
    for (const auto& operation : operations)
        if (operation->IsPending())
            operation->Execute();
    std::erase_if(m_OperationList, [](const auto& operation) { return operation->Finished(); });
}

void ServerController::ApplicationQuit() {
    GameDataManager::Instance()->TryFailedSaveAgain();
    if (LoginManager::Instance()->IsLoggedIn()) {
        if (GameBoardManager::Exists())  // whatever comes of it, the rest must be saved
            Guarded("ending the level", [] { GameBoardManager::Instance()->EndAtOnce(); });
        GameDataManager::Instance()->PromiseSaveGame();  // what a level has earned so far was not asked for yet
    }
    // The farewell is queued only when nothing waits any more, so that it can't overtake a save.
    if (WaitForCalls(PATIENCE_AT_QUIT) && LoginManager::Instance()->IsLoggedIn()) {
        PromiseStopPlaying();
        WaitForCalls(PATIENCE_FOR_FAREWELL);
    }
}

bool ServerController::WaitForCalls(double patience) {
    const double start = Time::SinceStart();
    bool isBusy = true;
    for (double waited = 0; isBusy && waited < patience;) {
        // Asked before the round's work, so the loop ends after a round that began with nothing to
        // do. Without a login the queue doesn't count.
        isBusy = GameDataManager::Instance()->SaveWhatWaits() ||
                 (LoginManager::Instance()->IsLoggedIn() && !m_OperationList.empty());
        FrameStep();
        Routines::Get().StepWithoutFrame(*this);  // a login that has run out is renewed first
        FacebookManager::Instance()->StepOperations();
        HttpClient::Get().WaitForAnswers(Time::FIXED_STEP);
        // The frame clock stands still here, so the time waited is added to let the client's own
        // time go on.
        HttpClient::Get().Step(Time::UnscaledNow() + waited);
        ServerManager::Instance()->DeliverAnswers();
        // A round may last longer than a frame, and a stepped clock stands still.
        waited = std::max(waited + Time::FIXED_STEP, Time::SinceStart() - start);
    }
    return !isBusy;
}

void ServerController::RemoveAllServerCall() {
    // The list is emptied first: what a rejected promise queues in turn lands in the new list and
    // is not killed.
    const auto operations = std::exchange(m_OperationList, {});
    for (const auto& operation : operations)
        if (operation->IsPending())
            operation->Kill();
}

bool ServerController::CanUseBackButton() const {
    const auto isLogin = [](const auto& operation) { return operation->GetKind() == SCAsyncOperation::Kind::LOGIN; };
    // An empty queue passes as well.
    return GameBoardManager::Exists() || std::ranges::all_of(m_OperationList, isLogin);
}

bool ServerController::IsSaveGameBeingLoaded() const {
    return std::ranges::any_of(
        m_OperationList, [](const auto& operation) { return operation->GetKind() == SCAsyncOperation::Kind::LOAD; });
}

void ServerController::AddLoading() {
    ++m_NumLoading;
    const Window* open = WindowManager::Instance()->GetWindow(WindowID::LoadingWindow);
    // A window that is closing already counts as gone and gets a successor.
    if (!open || open->IsClosing())
        WindowManager::Instance()->AddWindow(WindowID::LoadingWindow);
}

void ServerController::RemoveLoading() {
    // Stops at 0, because after a surplus call a count of -1 would let the next `AddLoading` reach
    // just 0.
    m_NumLoading = std::max(0, m_NumLoading - 1);
    if (m_NumLoading == 0)
        WindowManager::Instance()->RemoveWindow(WindowID::LoadingWindow);
}

}  // namespace voyage
