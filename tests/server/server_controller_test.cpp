/*
 * Plays the game against a local server that can be told to fail, stay silent, stop or change its
 * clock. A test logs in, sets a fault on a path, makes a call and looks at two things: how its
 * promise ended, and which error code the player was shown. Outcome waits for a promise, up to a
 * limit if one is given, and CloseError does what the player would do next. Several tests then
 * restart the game or load from the server to see what was really kept.
 */
#include "game/server/server_controller.h"

#include "engine/base/log.h"
#include "engine/data/http_client.h"
#include "game/player/game_data_manager.h"
#include "game/server/internet_reachability_manager.h"
#include "game/server/server_manager.h"
#include "game/server/server_response.h"
#include "localserver/server_state.h"
#include "tests/server/server_game_fixture.h"

namespace voyage {
namespace {

class ServerControllerTest : public ServerGameTest {
protected:
    using ServerGameTest::ServerGameTest;

    // A failed ASSERT ends only this helper, and the test that called it goes on.
    void LogIn() { ASSERT_EQ(Outcome(LoginManager::Instance()->AttemptToLoginAsGuest()), "done"); }
    // The fault meets the next count calls to the path, and then the server answers as usual. A
    // count of 0 keeps it in force.
    void Fail(const std::string& path, int status, int count = 1) {
        m_Server.GetFaults().Set(path, {.m_Status = status, .m_Count = count});
    }
};

TEST_F(ServerControllerTest, EveryRefusalSettlesItsCall) {
    LogIn();
    const auto controller = ServerController::Instance();
    const auto load = [&] { return Outcome(controller->PromiseLoadGame()); };
    const auto consume = [&] { return Outcome(controller->PromiseConsumeEvent("event")); };
    const auto history = [&] { return Outcome(controller->PromiseSendHistory("history")); };
    constexpr int NO_JSON = 200;  // a fault answers without a body
    // The outcome has to be a part of the promise's result, and an empty error means that no
    // message may appear. A missing save is no failure, so 404 ends well, while an answer of 200
    // without a body counts as status -1.
    const struct {
        std::function<std::string()> m_Call;
        const char* m_Path;
        int m_Status;
        const char* m_Outcome;
        const char* m_Error;
    } cases[] = {
        {load, "/me.get-save-game", 404, "done", ""},
        {load, "/me.get-save-game", 500, "Status 500", "QV311-500"},
        {load, "/me.get-save-game", NO_JSON, "Status -1", ""},
        {consume, "/v2/me.consume-event", 422, "Status 422", ""},
        {consume, "/v2/me.consume-event", 500, "Status 500", ""},
        {history, "/me.store-refused-save-log", 404, "done", ""},
    };
    for (const auto& [call, path, status, outcome, error] : cases) {
        Fail(path, status);
        EXPECT_NE(call().find(outcome), std::string::npos) << path << " " << status;
        EXPECT_EQ(ShownError(), error) << path << " " << status;
        // An open message would still be there for the next case and be taken for its own.
        if (*error)
            CloseError();
    }
}

TEST_F(ServerControllerTest, ACallWhoseAnswerCannotBeHandledHasFailed) {
    std::vector<int> answers;
    ServerManager::Instance()->SendRequest(HttpClient::Get().Send({m_Server.Address() + "/check-availability"}),
                                           [&](const ServerResponse& response) {
                                               // Noted before the throw, so both calls are
                                               // recorded: first the real 200, then the same
                                               // callback once more with the unknown status,
                                               // because handling the answer failed.
                                               answers.push_back(response.m_StatusCode);
                                               if (response.m_StatusCode == 200)
                                                   throw std::runtime_error("a fault");
                                           });
    Errors::Expect("a fault");
    Frames(10);
    EXPECT_EQ(answers, (std::vector{200, ServerController::HTTPREQUEST_UNKNOWN}));
}

TEST_F(ServerControllerTest, SendsWhatAnAddressHoldsOfALongHistory) {
    LogIn();
    // A percent sign takes three characters in an address, %25, so the whole history would need
    // 27000.
    const std::string history(9000, '%');
    EXPECT_EQ(Outcome(ServerController::Instance()->PromiseSendHistory(history)), "done");
}

TEST_F(ServerControllerTest, GivesUpAfterFourTimeouts) {
    LogIn();
    // Three timeouts are still forgiven: the fourth try meets no fault and succeeds.
    Fail("/v2/me.get-events", 408, 3);
    EXPECT_EQ(Outcome(ServerController::Instance()->PromiseGetServerEventsV2()), "done");
    m_Server.GetFaults().Set("/v2/me.get-events", {.m_DelaySeconds = Fault::FOR_EVER, .m_Count = 0});
    const auto silent = ServerController::Instance()->PromiseGetServerEventsV2();
    // Still waiting after 79 seconds and failed within 2 more, which fits four tries of 20 seconds
    // each.
    EXPECT_EQ(Outcome(silent, 79), "pending");
    EXPECT_NE(Outcome(silent, 2).find("Status 408"), std::string::npos);
    EXPECT_EQ(ShownError(), "QV300-408");
}

TEST_F(ServerControllerTest, RenewsALoginThatHasExpired) {
    LogIn();
    // Only the server's clock moves, so the game learns that its login has expired from the
    // refusal.
    m_Server.GetClock().Move(TimeSpan::FromHours(25));
    // Not awaited, so two calls run into the expired login together, and both must still succeed.
    const auto first = ServerController::Instance()->PromiseGetServerEventsV2();
    EXPECT_EQ(Outcome(ServerController::Instance()->PromiseGetServerEventsV2()), "done");
    EXPECT_EQ(Outcome(first), "done");

    // A renewed login is refused again here, so the call has to give up instead of renewing
    // without end.
    Fail("/v2/me.get-events", 401, 0);  // whatever the token
    EXPECT_NE(Outcome(ServerController::Instance()->PromiseGetServerEventsV2()).find("Status 401"), std::string::npos);
}

TEST_F(ServerControllerTest, LogsOutWhenAnotherDeviceGoesOnWithTheGame) {
    LogIn();
    // Lets the saves that follow the login finish, so none of them meets the other device first.
    AwaitSaves();
    m_Server.Use([](ServerState& state) {
        state.m_Accounts.BeginToPlay({LoginManager::Instance()->GetUserID(), "another device"});
    });
    m_Server.GetClock().Move(TimeSpan::FromHours(25));  // the login has to be renewed too
    Player().SetCoinsValue(1234);
    // The refusal reaches the player as a message; the login is checked only after that message is
    // closed.
    EXPECT_NE(Outcome(GameDataManager::Instance()->PromiseSaveGame()), "done");
    EXPECT_EQ(ShownError(), "QV301-401");
    CloseError();
    EXPECT_FALSE(LoginManager::Instance()->IsLoggedIn());
}

TEST_F(ServerControllerTest, ALateRefusalOfThePlayerBeforeConcernsNobody) {
    LogIn();
    AwaitSaves();
    m_Server.Use([](ServerState& state) {
        state.m_Accounts.BeginToPlay({LoginManager::Instance()->GetUserID(), "another device"});
    });
    // Holds back the answer to a call made under the first login, until long after the second.
    m_Server.GetFaults().Set("/v2/me.get-events", {.m_DelaySeconds = 10, .m_Count = 1});
    const auto late = ServerController::Instance()->PromiseGetServerEventsV2();
    // Gives the call time to leave before the player changes.
    Frames(2);
    LoginManager::Instance()->m_LoginData.SetGuestKey("");
    LogIn();
    // The old call is settled by the change of player and does not wait for its answer.
    EXPECT_FALSE(late.IsPending());
    // 600 frames are the 10 seconds of the delay, so the refusal has time to arrive and must not
    // show a message.
    Frames(600);
    EXPECT_EQ(ShownError(), "");
}

TEST_F(ServerControllerTest, TheGameGoesOnWhenTheServerHasLostTheAccount) {
    LogIn();
    const std::string lostUser = LoginManager::Instance()->GetUserID();
    Player().SetCoinsValue(1234);
    // Each fault strikes once: the save is refused, then so is the login meant to renew it. What
    // remains is a new account, and the different user ID shows that one was made.
    Fail("/me.store-save-game-diff", 401);
    Fail("/guest-login", 422);
    GameDataManager::Instance()->PromiseSaveGame();
    Frames(120);
    EXPECT_EQ(ShownError(), "");
    EXPECT_NE(LoginManager::Instance()->GetUserID(), lostUser);
    // Asks the server itself, since the coins in the running game would be 1234 anyway.
    const auto saved = ServerController::Instance()->PromiseLoadGame();
    int coins = 0;
    saved.Then(LoginManager::Instance().Get(),
               [&](const std::optional<SaveGame>& save) { coins = save.value().data["PlayerData"]["Coins"].AsInt(); });
    EXPECT_EQ(Outcome(saved), "done");
    EXPECT_EQ(coins, 1234);
}

TEST_F(ServerControllerTest, SavesWhatChangedWhileTheServerWasAway) {
    LogIn();
    Frames(60);
    m_Server.Stop();
    Player().SetCoinsValue(1234);
    EXPECT_NE(Outcome(GameDataManager::Instance()->PromiseSaveGame()), "done");
    EXPECT_EQ(ShownError(), "QV306-019-0");
    // The server has to be back before the message is closed, so that the next attempt finds it.
    m_Server.Start();
    CloseError();
    Frames(30);
    // The restart drops what the game holds in memory, so the coins below must come from a save.
    RestartGame();
    LogIn();
    EXPECT_EQ(Player().Coins(), 1234);
}

TEST_F(ServerControllerTest, ARefusedPuzzleFailsTheRenewalAndTheNextStartsAfresh) {
    LogIn();
    Frames(60);
    // The save is refused, and renewing the login for it fails at the puzzle, so the save must
    // fail too and not stay pending.
    Fail("/me.store-save-game-diff", 401);
    Fail("/generate-hashcash-puzzle", 401);
    Player().SetCoinsValue(1234);
    EXPECT_NE(Outcome(GameDataManager::Instance()->PromiseSaveGame()), "pending");
    EXPECT_EQ(ShownError(), "QV306-019-401");
    // Both faults are used up by now. The failed renewal must not be handed out again, or this one
    // would fail as well.
    EXPECT_EQ(Outcome(LoginManager::Instance()->PromiseRefreshLoginToken()), "done");
}

TEST_F(ServerControllerTest, SavesOnceMoreWhenTheGameEnds) {
    LogIn();
    GameDataManager::Instance()->PromiseSaveGame();
    // Lets the first save begin with the old coins, so 1234 can only be kept by saving again.
    Frames(1);
    Player().SetCoinsValue(1234);
    RestartGame();
    LogIn();
    EXPECT_EQ(Player().Coins(), 1234);
}

TEST_F(ServerControllerTest, TellsOfASilentServerAndFindsItAgain) {
    m_Server.GetFaults().Set("*", {.m_DelaySeconds = Fault::FOR_EVER, .m_Count = 0});
    const auto reachability = InternetReachabilityManager::Instance();
    const Promise<> check = reachability->IsServerReachable();
    // Pending at 11.5 seconds and failed one second later: the limit for a silent server lies in
    // between.
    EXPECT_EQ(Outcome(check, 11.5f), "pending");
    EXPECT_NE(Outcome(check, 1), "done");
    EXPECT_EQ(ShownError(), "QV201");
    EXPECT_FALSE(reachability->IsNetReachable());
    // Cleared before the message is closed, because closing it starts the next look at the server.
    m_Server.GetFaults().Clear();
    CloseError();
    Frames(10);
    EXPECT_TRUE(reachability->IsNetReachable());
}

TEST_F(ServerControllerTest, LooksForABrokenServerAgainWhenItsMessageIsClosed) {
    LogIn();
    Frames(300);
    const auto reachability = InternetReachabilityManager::Instance();
    // A fault with status 200 answers without a body, so it stands for a server that replies with
    // something unusable and gets a code of its own.
    for (const auto& [status, error] : {std::pair{500, "QV303-500"}, std::pair{200, "QV302"}}) {
        // Lasts for one call only, so the look that follows closing the message finds a healthy
        // server.
        Fail("/get-server-info", status);
        EXPECT_NE(Outcome(reachability->IsServerReachable()), "done");
        EXPECT_EQ(ShownError(), error);
        EXPECT_FALSE(reachability->IsNetReachable());
        Frames(30);
        CloseError();
        Frames(10);
        EXPECT_TRUE(reachability->IsNetReachable());
    }
}

// The same game against a server that names a newer version, 2.0.1.
class NewerServerTest : public ServerControllerTest {
protected:
    NewerServerTest() : ServerControllerTest("2.0.1") {}
};

TEST_F(NewerServerTest, HoldsTheGameAtTheUpdateMessage) {
    // The check neither succeeds nor fails, even after 20 seconds, so whatever waits for it is
    // held back.
    EXPECT_EQ(Outcome(InternetReachabilityManager::Instance()->IsServerReachable(), 20), "pending");
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::MessagePopup));
    EXPECT_EQ(ShownError(), "");
    GetRunSettings().m_StorePageURL = "https://store.test/voyage";
    CloseError();
    // With a store page set, closing the message does not let the player past it: two seconds
    // later it is there again.
    Frames(120);
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::MessagePopup));

    GetRunSettings().m_StorePageURL = "";  // then only the way out is left
    // Makes sure that the earlier closing did not already end the game, so the quitting below
    // comes from the last one.
    EXPECT_FALSE(m_Engine->IsQuitting());
    CloseError();
    EXPECT_TRUE(m_Engine->IsQuitting());
}

}  // namespace
}  // namespace voyage
