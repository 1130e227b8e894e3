#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/promise.h"
#include "game/core/managers/singleton.h"
#include "game/server/api/api_models.h"
#include "game/server/api/save_game.h"
#include "game/server/api/server_event_v2.h"
#include "game/server/hashcash_solver.h"

namespace voyage {

class SCAsyncOperation;
enum class SupportItem;
template <class... Result>
class AsyncCall;
template <class... Result>
struct ServerCall;

/// Through this the game talks to its server. Each call is an operation that waits for the next frame in a queue, runs
/// beside the others, and settles the promise that the caller got; failures are `KestraHttpException`. Expired logins,
/// time-outs and their popups are handled here for all. Lives as long as the game.
class ServerController : public Singleton<ServerController, Lifetime::GAME> {
public:
    static constexpr int HTTPREQUEST_KILLED = -2;   ///< dropped before it was sent, or the player has left
    static constexpr int HTTPREQUEST_UNKNOWN = -1;  ///< no answer, or one that can't be read
    static constexpr int HTTPREQUEST_OK = 200;
    static constexpr int HTTPREQUEST_BADREQUEST = 400;
    static constexpr int HTTPREQUEST_UNAUTHORIZED = 401;
    static constexpr int HTTPREQUEST_NOTFOUND = 404;
    static constexpr int HTTPREQUEST_TIMEOUT = 408;
    static constexpr int HTTPREQUEST_CONFLICT = 409;  ///< another device has saved since
    static constexpr int HTTPREQUEST_SEMENTICERROR = 422;
    static constexpr int HTTPREQUEST_LOCKED = 423;       ///< the player's game is open on another device
    static constexpr int HTTPREQUEST_UNAVAILABLE = 480;  ///< the social account exists already
    static constexpr int HTTPREQUEST_DONOTEXIST = 481;
    static constexpr int HTTPREQUEST_DISKFULL = 507;
    static constexpr int HTTPREQUEST_READONLY = 580;  ///< the server may not write its files
    static constexpr float TIMEOUT_DELAY = 20;        ///< seconds
    static constexpr int TIMEOUT_RETRY = 3;

    /// The server's information sets the game's clock. With the flag a failure shows a popup, unless nobody
    /// answered at all.
    Promise<> PromiseGetServerInfos(bool i_ShowErrors, const Callback<>& onErrorClosed = {});

    // Accounts
    Promise<GuestCredentials> PromiseCreateGuest();
    Promise<KestraToken> PromiseLoginGuest(const std::string& i_GuestKey);
    /// Also when the social account exists already.
    Promise<FacebookCreation> PromiseCreateFacebookAccount(const std::string& i_FbToken, const std::string& i_GuestKey);
    Promise<KestraToken> PromiseFacebookLogin(const std::string& i_FbToken);

    // The save document. Uploads fail with `SaveGameException`.
    /// Nothing when the server has none for this player.
    Promise<std::optional<SaveGame>> PromiseLoadGame();
    /// From here on this device plays, with the document that it has loaded, and no other. Unless the player has asked
    /// for it, a device on which his game is open keeps it.
    Promise<> PromiseBeginToPlay(const SaveGame& loaded, bool isUnasked);
    /// The player quits, or signs out.
    Promise<> PromiseStopPlaying();
    Promise<> PromiseSaveGame(const std::string& i_SaveGame);
    Promise<> PromiseSaveGameDiff(const SaveGameDiff& i_SaveGameDiff);
    /// What the player did before the server refused a save.
    Promise<> PromiseSendHistory(const std::string& i_Log);
    Promise<> SendUndeserializableSaveGame(const std::string& message, const std::string& stackTrace);
    Promise<std::vector<PublicSaveGame>> PromiseGetFriendsInfos();

    // Server events
    /// Nothing while the server is bypassed.
    Promise<std::optional<std::vector<ServerEventV2>>> PromiseGetServerEventsV2();
    /// Shows no errors: whoever has paid the event tries again.
    Promise<> PromiseConsumeEvent(const std::string& i_EventID);
    Promise<> PromiseThankYouGiftV2(const std::string& i_Recipient, const Json& i_GiftObj);
    Promise<> PromiseTransformTransferData();

    // For developers, and only on a server that allows it. What support gives or sets arrives as a server event.
    Promise<> PromiseDebugCustomerSupportAdd(SupportItem i_Item, int i_Amount);
    Promise<> PromiseDebugCustomerSupportSet(SupportItem i_Item, int i_Amount);
    Promise<> PromiseDebugCustomerSupportSetProgression(int i_WorldIndex);
    /// That user's document takes the place of the player's on the server.
    Promise<> PromiseDebugCustomerSupportCopySave(const std::string& userId);
    Promise<> PromiseDebugClearNotifications();
    /// Afterwards the player is a new guest.
    Promise<> PromiseDebugDeleteAccount();

    /// Drops the queue. What was not sent yet fails with `HTTPREQUEST_KILLED`; what was is still answered.
    void RemoveAllServerCall();
    /// False while anything but a login is under way, except in a level, which goes on without the server.
    bool CanUseBackButton() const;
    bool IsSaveGameBeingLoaded() const;

    /// Pairs of these keep the loading window open.
    void AddLoading();
    void RemoveLoading();

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void ApplicationQuit() override;

private:
    template <class... Result>
    friend class AsyncCall;

    template <class... Result>
    Promise<Result...> Add(ServerCall<Result...> call);

    /// There are no frames any more when the game quits, so the last calls of a player get theirs here. False when some
    /// still wait after so many seconds.
    bool WaitForCalls(double patience);

    /// The answer to a new puzzle of the server, which a login brings along.
    Promise<std::string> PromiseSolvedLoginHash();
    Promise<HashCashPuzzle> PromiseLoginHashCash();
    Promise<std::string> PromiseSolve(const std::string& i_Puzzle);
    /// Failures become `SaveGameException`.
    Promise<> FailingAsSave(const Promise<>& sent);
    /// A server that has started since the last save may have another file, and refuses until it has got the game.
    static void SaveIfGameIsUnknown(const std::exception& failure);

    std::vector<std::shared_ptr<SCAsyncOperation>> m_OperationList;
    HashcashSolver m_HashCashSolver;
    int m_NumLoading = 0;
};

}  // namespace voyage
