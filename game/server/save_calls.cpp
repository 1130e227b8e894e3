/*
 * Loads and stores the player's save document on the game server, and tells the server when play
 * begins and stops. Each method wraps one API call in an operation that `Add` queues, so the
 * sending happens later and may be repeated. What a send needs is therefore either copied into its
 * lambda or, as the authorization, read at that moment. The handlers attached afterwards show
 * popups, send more data or turn failures into `SaveGameException`.
 */
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/data/utf.h"
#include "game/core/run/device_utils.h"
#include "game/core/run/log_flow_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/save_game_exception.h"
#include "game/server/async_call.h"
#include "game/server/server_api.h"
#include "game/server/server_error.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"

namespace voyage {
namespace {

// Called inside the sending lambdas and not when a call is queued, so that an attempt after a
// renewed login carries the new authorization.
std::string Authorization() {
    return LoginManager::Instance()->GetAuthorization();
}

const SaveGameApi& Api() {
    return ServerManager::Instance()->Api().m_SaveGame;
}

/// A login that is renewed between two attempts may bring another account, which needs a document of its own.
void RequireUser(const std::string& user) {
    // `SCAsyncOperation::Start` catches the throw and ends the call with `HTTPREQUEST_UNKNOWN`, so
    // the document never goes out under the other account.
    if (LoginManager::Instance()->GetUserID() != user)
        throw std::runtime_error("another player has logged in");
}

/// The log travels in the address, where it grows up to threefold, and servers refuse addresses over 8 KB.
std::string NewestThatFits(std::string_view log) {
    // Escaping turns one byte into up to three, so 2500 bytes become at most 7500, which leaves
    // room for the rest of the address below 8 KB.
    constexpr std::size_t MOST_BYTES = 2500;
    // Drops whole characters from the front, the oldest part, so that none is cut in two. A log of
    // 2600 plain letters loses its first 100.
    while (log.size() > MOST_BYTES)
        Utf::Next(log);
    return std::string(log);
}

/// For a call to which the server may answer that there is nothing.
ApiAnswer UnlessNotFound(const std::function<void()>& notFound, const ApiAnswer& failure) {
    // Both callbacks are captured by value, because the answer arrives long after this function
    // has returned.
    return [=](const ServerResponse& response) {
        if (response.m_StatusCode == ServerController::HTTPREQUEST_NOTFOUND)
            notFound();
        else
            failure(response);
    };
}

}  // namespace

Promise<std::optional<SaveGame>> ServerController::PromiseLoadGame() {
    using Result = std::optional<SaveGame>;
    // A 404 and a bypassed server both succeed with an empty optional, so a new player is no
    // failure. `IsSaveGameBeingLoaded` recognises the call by its kind, `LOAD`.
    const auto loaded = Add<Result>(
        {.m_Name = "Load Game",
         .m_Send =
             [](const Attempt<Result>& attempt) {
                 Api().MeGetSaveGame(Authorization(), attempt.m_Success,
                                     UnlessNotFound([attempt] { attempt.m_Success({}); }, attempt.m_Failure));
             },
         .m_Bypass = [](const Attempt<Result>& attempt) { attempt.m_Success({}); },
         .m_Kind = SCAsyncOperation::Kind::LOAD});
    loaded.Catch(this, [](const std::exception& failure) {
        PushServerError(failure, "QV311-", LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc);
    });
    // The promise itself is returned, not the result of `Catch`, so the caller has to deal with
    // the failure beyond the popup.
    return loaded;
}

Promise<> ServerController::PromiseBeginToPlay(const SaveGame& loaded, bool isUnasked) {
    if (loaded.revision.empty())  // on such a server it plays since the document was sent
        return Promise<>::Resolved();
    // The revision is copied, since `loaded` may be gone by the frame in which the call is sent.
    return Add<>(
        {.m_Name = "Begin To Play", .m_Send = [revision = loaded.revision, isUnasked](const Attempt<>& attempt) {
             Api().MeBeginToPlay(revision, isUnasked, Authorization(), attempt.m_Success, attempt.m_Failure);
         }});
}

Promise<> ServerController::PromiseStopPlaying() {
    return Add<>({.m_Name = "Stop Playing",
                  .m_Send =
                      [](const Attempt<>& attempt) {
                          Api().MeStopPlaying(Authorization(), attempt.m_Success, attempt.m_Failure);
                      }})
        .Catch(this, SaveIfGameIsUnknown);
}

// A 400 is taken to mean that the server doesn't know the game, and the whole document is sent
// instead of a diff. Other failures, such as a time-out with 408, start no upload, and neither
// does a player who has signed out meanwhile.
void ServerController::SaveIfGameIsUnknown(const std::exception& failure) {
    if (HttpStatusOf(failure) == HTTPREQUEST_BADREQUEST && LoginManager::Instance()->IsLoggedIn())
        GameDataManager::Instance()->PromiseWholeSaved();
}

Promise<> ServerController::PromiseSaveGame(const std::string& i_SaveGame) {
    // The user is noted when the save is asked for; `RequireUser` compares him with whoever is
    // logged in at each attempt.
    const std::string user = LoginManager::Instance()->GetUserID();
    const auto sent =
        Add<>({.m_Name = "Save Game", .m_Send = [=](const Attempt<>& attempt) {
                   RequireUser(user);
                   Api().MeStoreSaveGame(i_SaveGame, Authorization(), attempt.m_Success, attempt.m_Failure);
               }});
    return FailingAsSave(sent);
}

Promise<> ServerController::PromiseSaveGameDiff(const SaveGameDiff& i_SaveGameDiff) {
    const std::string user = LoginManager::Instance()->GetUserID();
    const auto sent =
        Add<>({.m_Name = "Save Game Diff", .m_Send = [=](const Attempt<>& attempt) {
                   RequireUser(user);
                   Api().MeStoreSaveGameDiff(i_SaveGameDiff, Authorization(), attempt.m_Success, attempt.m_Failure);
               }});
    // Hangs on `sent` and not on the promise that is returned, because there the failure still has
    // its HTTP status. A 400 means that the diff was refused, and then the history follows as a
    // call of its own.
    sent.Catch(this, [this](const std::exception& failure) {
        if (HttpStatusOf(failure) == HTTPREQUEST_BADREQUEST)
            PromiseSendHistory(LogFlowManager::Instance()->GetHistoryToLog());
    });
    return FailingAsSave(sent);
}

Promise<> ServerController::FailingAsSave(const Promise<>& sent) {
    // The handler answers with another rejected promise, so a failed upload stays failed and just
    // changes its type. Both kinds of upload pass through here, which spares their callers the
    // HTTP codes.
    return sent.Recover(this, [](const std::exception& failure) {
        return std::optional(Promise<>::Rejected(SaveGameException::FromHttpCode(HttpStatusOf(failure))));
    });
}

Promise<> ServerController::PromiseSendHistory(const std::string& i_Log) {
    // The log is shortened once, when the call is queued, so a repeated attempt sends the same
    // text. A 404 counts as success here, and no popup appears for it.
    const auto sent =
        Add<>({.m_Name = "Send History", .m_Send = [log = NewestThatFits(i_Log)](const Attempt<>& attempt) {
                   Api().MeStoreRefusedSaveLog(log, Authorization(), attempt.m_Success,
                                               UnlessNotFound(attempt.m_Success, attempt.m_Failure));
               }});
    sent.Catch(this, [](const std::exception& failure) {
        PushServerError(failure, "QV311-", LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc);
    });
    return sent;
}

Promise<> ServerController::SendUndeserializableSaveGame(const std::string& message, const std::string& stackTrace) {
    CorruptSaveGame save;
    save.message = message;
    save.stacktrace = stackTrace;
    save.deviceIDFV = DeviceUtils::IDFV();
    const auto sent =
        Add<>({.m_Name = "Send Undeserializable Save Game", .m_Send = [save](const Attempt<>& attempt) {
                   Api().MeStoreUndeserializableSave(save, Authorization(), attempt.m_Success, attempt.m_Failure);
               }});
    // The player sees nothing of this failure. A killed call isn't even logged, since it was
    // dropped on purpose or its player has left.
    sent.Catch(this, [](const std::exception& failure) {
        if (HttpStatusOf(failure) != HTTPREQUEST_KILLED)
            Log::Warning(failure.what());
    });
    return sent;
}

Promise<std::vector<PublicSaveGame>> ServerController::PromiseGetFriendsInfos() {
    using Result = std::vector<PublicSaveGame>;
    const auto fetched = Add<Result>(
        {.m_Name = "Get Friends Infos",
         .m_Send =
             [](const Attempt<Result>& attempt) {
                 // The friends are gathered when the call is sent, so the list is the one of that
                 // moment and not of the request.
                 std::vector<std::string> ids;
                 for (const FacebookUserPtr& user : FacebookManager::Instance()->GetFriendList())
                     ids.push_back(user->m_FacebookID);
                 Api().GetPublicSaveGamesByFbids(ids, Authorization(), attempt.m_Success, attempt.m_Failure);
             },
         .m_Bypass = [](const Attempt<Result>& attempt) { attempt.m_Success({}); }});
    fetched.Catch(this, [](const std::exception& failure) {
        PushServerError(failure, "QV307-", LocID::id_ServerError_FetchFriends_title,
                        LocID::id_ServerError_FetchFriends_desc);
    });
    // Runs for a bypassed server too, with an empty list.
    fetched.Then(this, [](const Result& saves) { FacebookManager::Instance()->RefreshFriendInfos(saves); });
    return fetched;
}

}  // namespace voyage
