/*
 * Gathers requests to save into one pending promise and uploads the game as a difference from the
 * last save the server took. PromiseSaveGame() only asks. OnTurnEnds() or SaveWhatWaits() starts
 * the upload, and OnSaved() or OnSaveFailed() settles the promise. The whole game goes instead
 * when the account changed or when it isn't certain what the server holds. A loaded game becomes
 * the new base and makes an upload still on its way irrelevant to it.
 */
#include "game/player/game_data_manager.h"

#include <stdexcept>
#include <utility>

#include "engine/data/json_difference.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/run/device_utils.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/player/level_manager.h"
#include "game/player/save_game_exception.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/social/login_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {
constexpr const char* SAVE_GAME_EXCEPTION = "QV306-";
}

void GameDataManager::Describe(Members& members) {
    members.State("m_GameInfos", m_GameInfos);
    // The notes add their members to those of this object, with no name of their own around them.
    m_MapNotes.Describe(members);
    members.State("m_UploadCount", m_UploadCount);
}

void GameDataManager::FrameStep() {
    PlayerData().Update();
}

// Starts at once what would otherwise wait for the end of the turn, a failed save included. True
// means that an upload is under way. While the error message is still open nothing is tried again.
bool GameDataManager::SaveWhatWaits() {
    if (m_UploadCount > 0)
        return true;
    if (m_HasFailed && !ErrorHandlerManager::Instance()->IsErrorMessageGone())
        return false;
    TryFailedSaveAgain();
    if (m_PendingSavePromise && m_DeserializationCompleted)
        ExecuteSave();
    return m_UploadCount > 0;
}

void GameDataManager::TryFailedSaveAgain() {
    // The exchange clears the flag first, so one failure leads to one new attempt.
    if (std::exchange(m_HasFailed, false) && LoginManager::Instance()->IsUserLoggedIn())
        PromiseSaveGame();
}

// Needs a loaded game as the base, else it is rejected at once. Callers share one promise until it
// is settled, so ten requests in a turn make one upload.
Promise<> GameDataManager::PromiseSaveGame() {
    if (!m_LastSentSaveGame)
        return Promise<>::Rejected(std::runtime_error("No last sent save to base diff on."));
    // Matters during an upload: the game may have been written out already, so OnSaved() has to
    // ask for another.
    m_HasChangedSince = true;
    if (!m_PendingSavePromise)
        m_PendingSavePromise.emplace();
    return *m_PendingSavePromise;
}

Promise<> GameDataManager::PromiseAllSaved() {
    // Works because OnSaved() asks for the next save before it resolves this one. The chain ends
    // when no promise is pending.
    return PromiseSaveGame().Then(this, [this] {  // what was asked for during an upload follows it
        return m_PendingSavePromise ? PromiseAllSaved() : Promise<>::Resolved();
    });
}

void GameDataManager::OnTurnEnds() {
    if (!m_PendingSavePromise || m_UploadCount > 0)
        return;
    if (m_DeserializationCompleted)
        ExecuteSave();
    else
        std::exchange(m_PendingSavePromise, std::nullopt)->Reject(std::runtime_error("There is no game to save"));
}

Promise<> GameDataManager::PromiseWholeSaved() {
    // Stays set until an upload succeeds or a game is loaded, so a failed attempt is followed by a
    // whole one again.
    m_MustSendAll = true;
    return PromiseAllSaved();
}

// A promise has to be pending, as both outcomes take it out without a check.
void GameDataManager::ExecuteSave() {
    const Promise<> upload = Upload();
    upload.Then(this, [this] { OnSaved(); });
    upload.Catch(this, [this](const std::exception& failure) { OnSaveFailed(failure); });
}

// Goes past the pending promise and starts at once, even beside another upload. Its failure
// reaches only the caller, not OnSaveFailed().
Promise<> GameDataManager::PromiseSaveGameFullSave() {
    m_MustSendAll = true;
    return Upload();
}

Promise<> GameDataManager::Upload() {
    // A count and not a flag, since a full save may overlap with an ordinary one.
    ++m_UploadCount;
    m_HasChangedSince = false;
    const auto saveGame = std::make_shared<SaveGame>();
    m_SaveGameOnItsWay = saveGame;
    return Promise<>::Resolved()  // the start of a chain in which every error ends the upload
        .Then(this,
              [this, saveGame] {
                  if (!PlayerData().CurrentLowBalanceStatus())
                      PlayerData().m_LastLowBalanceStatus = false;
                  *saveGame = {m_GameInfos.Serialize(), LoginManager::Instance()->GetUserID(), DeviceUtils::IDFV()};
                  // Before the sending, so a guest's copy is kept even if the server can't be
                  // reached.
                  KeepForGuest(saveGame->data);
                  return Send(saveGame);
              })
        .Recover(this, [this, saveGame](const std::exception& failure) { return SendWholeInstead(*saveGame, failure); })
        .Then(this,
              [this, saveGame] {
                  if (saveGame != m_SaveGameOnItsWay)  // another game was loaded since
                      return;
                  // The next difference is reckoned from here, so only a save that went through
                  // may become the base.
                  m_LastSentSaveGame = saveGame;
                  m_MustSendAll = false;
              })
        .Finally(this, [this] { --m_UploadCount; });
}

// m_MustSendAll is tested first, so a whole save works even without an earlier one to compare
// with.
Promise<> GameDataManager::Send(const std::shared_ptr<const SaveGame>& saveGame) const {
    // With another id the server had lost the account, and has no document of the new one yet.
    if (m_MustSendAll || saveGame->userId != m_LastSentSaveGame->userId)
        return ServerController::Instance()->PromiseSaveGame(saveGame->ToJsonString());
    const SaveGame& last = *m_LastSentSaveGame;
    SaveGameDiff changes{MakeDifference(last.data, saveGame->data), saveGame->userId, saveGame->deviceIDFV};
    if (changes.data.IsNone())  // another device may have saved just the same
        return Promise<>::Resolved();
    return ServerController::Instance()->PromiseSaveGameDiff(changes);
}

// An empty result lets the failure stand. A second attempt is made only for an HTTP refusal of the
// newest upload while someone is logged in, and then only if the account's id has changed or the
// server called the request bad.
std::optional<Promise<>> GameDataManager::SendWholeInstead(SaveGame& saveGame, const std::exception& failure) const {
    const auto login = LoginManager::Instance();
    const auto* refusal = dynamic_cast<const SaveGameException*>(&failure);
    if (!refusal || refusal->m_ID != SaveGameError::HttpCode || &saveGame != m_SaveGameOnItsWay.get() ||
        !login->IsLoggedIn())
        return {};
    const bool isAccountReplaced = saveGame.userId != login->GetUserID();
    if (!isAccountReplaced && refusal->m_HttpCode != ServerController::HTTPREQUEST_BADREQUEST)
        return {};
    // This is the object that Upload() then keeps as the base, so the next save finds the same id
    // and can send a difference again.
    saveGame.userId = login->GetUserID();
    return ServerController::Instance()->PromiseSaveGame(saveGame.ToJsonString());
}

/// The device keeps a copy of a guest's game.
void GameDataManager::KeepForGuest(const Json& document) {
    const auto login = LoginManager::Instance();
    if (login->m_LoginState != LoginManager::LoginState::Guest)
        return;
    login->m_GuestSaveGame = document;
    SaveGameManager::Instance()->WriteSaveGame("LoginManager");
}

void GameDataManager::OnSaved() {
    // Taken out first, so that the request below creates a new promise and doesn't join the one
    // about to be resolved.
    const Promise<> saved = *std::exchange(m_PendingSavePromise, std::nullopt);
    if (m_HasChangedSince)
        PromiseSaveGame();
    saved.Resolve();
    // Raised only when nothing more waits, so a row of saves that follow each other reports once,
    // at its end.
    if (!m_PendingSavePromise)
        SaveOccured.Raise();
}

void GameDataManager::OnSaveFailed(const std::exception& failure) {
    const auto* known = dynamic_cast<const SaveGameException*>(&failure);
    const std::string code = known ? known->GetErrorMessage() : "";
    MetricsManager::Instance()->TrackError("SaveDiff", known ? code : failure.what(), false, "GameDataManager",
                                           known ? 20000 : 20001);
    const int status = known ? known->m_HttpCode : 0;
    // A player who has logged out, with nothing stored, gets no message and no new attempt.
    const bool hasLeft = known && known->IsNothingStored() && !LoginManager::Instance()->IsUserLoggedIn();
    if (!hasLeft) {  // else he has been told, and cannot try again
        const auto [title, description] =
            ErrorTextsFor(status, {LocID::id_ServerError_Save_title, LocID::id_ServerError_Save_Retry_desc});
        ErrorHandlerManager::Instance()->PushError(title, description, SAVE_GAME_EXCEPTION + code, {}, false,
                                                   LocID::id_ServerError_TrySavingAgain_btn);
        m_HasFailed = true;
    }
    // If the server may have stored the save although it failed, the old base is in doubt and a
    // difference from it could be wrong. If nothing was stored the base still holds. An earlier
    // demand for the whole game is kept.
    m_MustSendAll |= !known || !known->IsNothingStored();
    // Taken out before it is rejected, so a handler that asks to save again gets a fresh promise.
    const Promise<> pending = *std::exchange(m_PendingSavePromise, std::nullopt);
    // Rejected with its own type, so callers can still read the HTTP code.
    if (known)
        pending.Reject(*known);
    else
        pending.Reject(std::runtime_error(failure.what()));
}

void GameDataManager::OnGameLoaded(const SaveGame& i_SaveGame) {
    m_LastSentSaveGame = std::make_shared<SaveGame>(i_SaveGame);
    m_MustSendAll = false;
    // An upload that ends later no longer matches, so it can't replace the loaded game as the
    // base.
    m_SaveGameOnItsWay.reset();
}

void GameDataManager::Initialize() {
    LoginManager::Instance()->ClearKestraToken();
    ResetGame();
}

// Empties the game in memory and what hangs on it. The base for differences stays until
// OnGameLoaded() sets another.
void GameDataManager::ResetGame() {
    // Popups that still wait belong to the game that is being dropped.
    PopupQueue::Instance()->Forget();
    RewardManager::Instance()->Forget();
    m_GameInfos.Reset();
    m_MapNotes = {};
    const auto levels = LevelManager::Instance();
    levels->SetJustUnlockedFirstAirport(false);
    levels->SetShowFirstWorld(false);
}

}  // namespace voyage
