/*
 * Leads a login from its token to a game that can be played. LoadDocument stores the token,
 * PromiseDocument fetches the document and announces the play to the server, and
 * PromisifiedOnSaveGameLoaded reads it or starts a new game. These steps need m_RunningLogin,
 * which PromiseStartLogin fills. ReloadDocument shares only the reading and needs no running
 * login. Failures travel on through the returned promise, to be handled by whoever began.
 */
#include <stdexcept>
#include <utility>

#include "game/analytics/metrics_manager.h"
#include "game/core/run/device_utils.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/player/forget_player.h"
#include "game/player/game_data_manager.h"
#include "game/player/new_game.h"
#include "game/server/server_controller.h"
#include "game/server/server_error.h"
#include "game/social/login_manager.h"

namespace voyage {

Promise<> LoginManager::LoadDocument(const Promise<KestraToken>& token, LoginState i_State) {
    return token
        .Then(this,
              [this](const KestraToken& newToken) {
                  // The token is stored first, because GetAuthorization and GetUserID answer from
                  // it during the steps that follow.
                  SetKestraToken(newToken);
                  return PromiseDocument();
              })
        .Then(this, [this, i_State](const std::optional<SaveGame>& saveGame) {
            return PromisifiedOnSaveGameLoaded(saveGame, i_State);
        });
}

Promise<std::optional<SaveGame>> LoginManager::PromiseDocument() {
    using Document = std::optional<SaveGame>;
    return ServerController::Instance()->PromiseLoadGame().Then(this, [this](const Document& loaded) {
        // An account without a document resolves to an empty optional and skips the begin of play.
        if (!loaded)
            return Promise<Document>::Resolved({});
        GameInfos::GetSaveVersion(loaded->data);  // throws for a game that this version can't go on with
        return ServerController::Instance()
            ->PromiseBeginToPlay(*loaded, m_AutoLogin)
            .Then(this, [loaded] { return loaded; })
            .Recover(this, [this](const std::exception& failure) -> std::optional<Promise<Document>> {
                // A locked game is told to the player here and the failure still goes on. After a
                // conflict the document is fetched anew and play begins with that one. An empty
                // answer passes the failure along unchanged.
                const int status = HttpStatusOf(failure);
                if (status == ServerController::HTTPREQUEST_LOCKED)
                    OnPlayedElsewhere();
                if (status != ServerController::HTTPREQUEST_CONFLICT)
                    return {};
                return PromiseDocument();
            });
    });
}

Promise<> LoginManager::PromisifiedOnSaveGameLoaded(const std::optional<SaveGame>& i_SaveGame, LoginState i_State) {
    // Without a document, an empty game marked with this device stands in, so the steps below run
    // the same way for both cases.
    SaveGame saveGame = i_SaveGame.value_or(SaveGame{.userId = {}, .deviceIDFV = DeviceUtils::IDFV()});
    // Read before any state changes, so a version that throws leaves m_HasTakenDocument unset and
    // the game before can be resumed.
    const int version = GameInfos::GetSaveVersion(saveGame.data);
    if (!i_SaveGame && m_RunningLogin->m_Guest.hasGuestsGame == false)
        ForgetUnknownGuest(m_RunningLogin->m_Guest.hasGuestGoneAlong);
    SetLoginState(i_State);
    // From here on the game before is being replaced in memory. OnLoginErrorOccured reads this
    // mark and then sends the player to the login window instead of back into his game.
    m_RunningLogin->m_HasTakenDocument = true;
    ForgetPlayerBefore();
    GameDataManager::Instance()->OnGameLoaded(saveGame);  // as the server has it
    // Cleaned only after the handover above, so GameDataManager has received the document
    // unchanged while the reading below works on the cleaned copy.
    saveGame.CleanDuplicateCoinLedgerData();
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Load);
    if (i_State == LoginState::Guest)
        m_GuestSaveGame = saveGame.data;
    if (!i_SaveGame) {  // a new player
        // AccountID depends on the login state, which is why the state had to be set before this.
        m_NewAccounts.insert(AccountID());
        StartNewGame();
        GiveFirstConnectReward();
        GameDataManager::Instance()->OnDeserializationCompleted();
        // The login completes only when the new game has been saved in full.
        return GameDataManager::Instance()->PromiseSaveGameFullSave();
    }
    try {
        // The catch sees what ReadDocument throws while reading. A save or an upgrade that fails
        // later rejects the promise and is not reported as an unreadable document.
        return ReadDocument(saveGame.data, version);
    } catch (const std::exception& failure) {
        ReportDocument(failure);
        throw;
    }
}

void LoginManager::ForgetPlayerBefore() {
    // Works only after the new token is stored, as GetUserID answers from it. From "a" to "b" the
    // data of the player before is forgotten, from "a" to "a" or from nobody to "a" it is kept.
    const std::string before = std::exchange(m_PlayerID, GetUserID());
    if (!before.empty() && before != m_PlayerID)
        ForgetPlayer();
}

Promise<> LoginManager::ReloadDocument() {
    GameDataManager::Instance()->OnStartLoadSave();
    const Promise<> read =
        ServerController::Instance()->PromiseLoadGame().Then(this, [this](const std::optional<SaveGame>& loaded) {
            // A missing document throws here, so it counts as a failed reload.
            const SaveGame& saveGame = loaded.value();
            GameDataManager::Instance()->OnGameLoaded(saveGame);
            return ReadDocument(saveGame.data, GameInfos::GetSaveVersion(saveGame.data));
        });
    // The handler hangs on a branch of its own, and the caller receives the same promise and
    // learns of the failure too.
    read.Catch(this, [this](const std::exception&) { GoToLoginWindow(); });
    return read;
}

Promise<> LoginManager::ReadDocument(const Json& document, int version) {
    if (version <= 0)
        throw std::runtime_error("there is no save version " + std::to_string(version));
    const auto gameData = GameDataManager::Instance();
    // Cleared before reading, so the document does not mix with the game before.
    gameData->ResetGame();
    gameData->m_GameInfos.Deserialize(document);
    GiveFirstConnectReward();
    gameData->OnDeserializationCompleted();
    // A document of the current version needs no rewriting. An older one is first saved in full in
    // its new form, and only after that are the old inbox items converted.
    if (version == GameInfos::SAVE_GAME_VERSION)
        return PromiseUpgradeV1InboxItems();
    return gameData->PromiseSaveGameFullSave().Then(this, [this] { return PromiseUpgradeV1InboxItems(); });
}

void LoginManager::ReportDocument(const std::exception& failure) {
    ServerController::Instance()->SendUndeserializableSaveGame(failure.what(), "");
    // Replaces the document that was handed over before the reading failed with an empty one.
    GameDataManager::Instance()->OnGameLoaded({});
    ErrorHandlerManager::Instance()->PushError(LocID::id_SaveGame_Unreadable_Title, LocID::id_SaveGame_Unreadable_Desc,
                                               "QV323", {}, false, LocID::NONE);
}

Promise<> LoginManager::PromiseUpgradeV1InboxItems() {
    EventData& events = SavedGame().m_PrivateData.m_EventData;
    // The transfers are reset only after the server has converted them. If that fails they stay in
    // the event data and are there for another try.
    if (!events.m_AllTransferData.empty())
        return ServerController::Instance()->PromiseTransformTransferData().Then(
            this, [] { SavedGame().m_PrivateData.m_EventData.Reset(); });
    return Promise<>::Resolved();
}

}  // namespace voyage
