#include "game/player/game_data_manager.h"

#include <stdexcept>
#include <utility>

#include "engine/data/json_difference.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/device_utils.h"
#include "game/core/error_handler_manager.h"
#include "game/player/save_game_exception.h"
#include "game/server/server_controller.h"
#include "game/social/login_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {
constexpr const char* SAVE_GAME_EXCEPTION = "QV306-";
}

void GameDataManager::Describe(Members& members) {
    members.State("m_GameInfos", m_GameInfos);
    members.State("m_ShowNextLevel", m_ShowNextLevel);
    members.State("m_NextFromLastLevel", m_NextFromLastLevel);
    members.State("m_ShowUnlockVoyage", m_ShowUnlockVoyage);
    members.State("m_IsSaving", m_IsSaving);
}

void GameDataManager::Created() {
    ms_Singleton->m_DontDestroyOnLoad = true;
    Singleton::Created();
}

void GameDataManager::FrameStep() {
    PlayerData().Update();
}

bool GameDataManager::SaveWhatWaits() {
    if (m_IsSaving)
        return true;
    if (m_HasFailed) {
        if (ErrorHandlerManager::Instance()->IsErrorMessageShowing())
            return false;
        m_HasFailed = false;
        if (LoginManager::Instance()->IsUserLoggedIn())
            PromiseSaveGame();
    }
    if (m_PendingSavePromise && m_DeserializationCompleted)
        ExecuteSave();
    return m_IsSaving;
}

Promise<> GameDataManager::PromiseSaveGame() {
    if (!m_LastSentSaveGame) {
        Promise<> refused;
        refused.Reject(std::runtime_error("No last sent save to base diff on."));
        return refused;
    }
    m_HasChangedSince = true;
    if (!m_PendingSavePromise)
        m_PendingSavePromise.emplace();
    return *m_PendingSavePromise;
}

void GameDataManager::ExecuteSave() {
    const Promise<> upload = Upload(&GameDataManager::SendChanges);
    upload.Then(this, [this] { OnSaved(); });
    upload.Catch(this, [this](const std::exception& failure) { OnSaveFailed(failure); });
}

Promise<> GameDataManager::PromiseSaveGameFullSave() {
    return Upload(&GameDataManager::SendAll);
}

Promise<> GameDataManager::Upload(Promise<> (GameDataManager::*send)(const SaveGame&) const) {
    m_IsSaving = true;
    m_HasChangedSince = false;
    Promise<> start;  // of a chain in which every error ends the upload
    start.Resolve();
    return start
        .Then(this,
              [this, send] {
                  m_SaveGameOnItsWay =
                      SaveGame{m_GameInfos.Serialize(), LoginManager::Instance()->GetUserID(), DeviceUtils::IDFV()};
                  KeepForGuest(m_SaveGameOnItsWay->data);
                  return (this->*send)(*m_SaveGameOnItsWay);
              })
        .Then(this,
              [this] {
                  if (m_SaveGameOnItsWay)
                      m_LastSentSaveGame = std::exchange(m_SaveGameOnItsWay, std::nullopt);
              })
        .Finally(this, [this] { m_IsSaving = false; });
}

Promise<> GameDataManager::SendAll(const SaveGame& saveGame) const {
    return ServerController::Instance()->PromiseSaveGame(saveGame.ToJsonString());
}

Promise<> GameDataManager::SendChanges(const SaveGame& saveGame) const {
    const SaveGame& last = *m_LastSentSaveGame;
    if (saveGame.userId != last.userId)  // the server had lost the account and has no document of the new one yet
        return SendAll(saveGame);
    SaveGameDiff changes{MakeDifference(last.data, saveGame.data), saveGame.userId, saveGame.deviceIDFV};
    if (!changes.data.IsNone())
        return ServerController::Instance()->PromiseSaveGameDiff(changes);
    if (saveGame.deviceIDFV != last.deviceIDFV)
        throw SaveGameException(SaveGameError::NoData);
    Promise<> nothingToSend;
    nothingToSend.Resolve();
    return nothingToSend;
}

/// Guests play on with this document when the server cannot be reached.
void GameDataManager::KeepForGuest(const Json& document) {
    const auto login = LoginManager::Instance();
    if (login->m_LoginState != LoginManager::LoginState::Guest)
        return;
    try {
        login->m_GuestSaveGame = document;
        SaveGameManager::Instance()->WriteSaveGame("LoginManager");
    } catch (const std::exception& failure) {
        throw SaveGameException(SaveGameError::CantWriteSaveGame, failure.what());
    }
}

void GameDataManager::OnSaved() {
    const bool isMoreToSave = m_HasChangedSince;
    std::exchange(m_PendingSavePromise, std::nullopt)->Resolve();
    if (isMoreToSave)
        PromiseSaveGame();
    if (!m_PendingSavePromise)
        SaveOccured.Raise();
}

void GameDataManager::OnSaveFailed(const std::exception& failure) {
    const auto* known = dynamic_cast<const SaveGameException*>(&failure);
    const std::string code = known ? known->GetErrorMessage() : "";
    MetricsManager::Instance()->TrackError("SaveDiff", known ? code : failure.what(), false, "GameDataManager",
                                           known ? 20000 : 20001);
    ErrorHandlerManager::Instance()->PushError(LocID::id_ServerError_Save_title, LocID::id_ServerError_Save_Retry_desc,
                                               SAVE_GAME_EXCEPTION + code, {}, false,
                                               LocID::id_ServerError_TrySavingAgain_btn);
    m_HasFailed = true;
    const Promise<> pending = *std::exchange(m_PendingSavePromise, std::nullopt);
    if (known)
        pending.Reject(*known);
    else
        pending.Reject(std::runtime_error(failure.what()));
}

void GameDataManager::OnGameLoaded(const SaveGame& i_SaveGame) {
    m_LastSentSaveGame = i_SaveGame;
    m_SaveGameOnItsWay.reset();
}

void GameDataManager::Initialize() {
    LoginManager::Instance()->ClearKestraToken();
    m_GameInfos.Reset();
}

void GameDataManager::ResetGame() {
    m_GameInfos = GameInfos();
    m_GameInfos.Reset();
}

}  // namespace voyage
