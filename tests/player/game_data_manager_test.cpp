/*
 * Saves the progress of a guest through the real managers to a local server and compares what the
 * server has with what the game holds. Faults set on the save request delay it or make it fail.
 * The tests watch three things: the promise of a request, the count of SaveOccured and the
 * document in the database. Some change that document directly, as another device would.
 */
#include "game/player/game_data_manager.h"

#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/server/server_controller.h"
#include "localserver/database.h"
#include "localserver/saves.h"
#include "localserver/server_state.h"
#include "platform/liveops/live_operations.h"
#include "tests/server/server_game_fixture.h"

namespace voyage {
namespace {

/// A guest who has just begun to play.
class GameDataManagerTest : public ServerGameTest {
protected:
    // The first save is finished before the listener is added, so the count starts at 0 and the
    // server has a document. The listener holds its own share of the count, which therefore
    // outlives the fixture's member.
    GameDataManagerTest() {
        EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
        Manager().SaveOccured.Add({LoginManager::Instance().Get(), [count = m_SaveCount] { ++*count; }});
    }

    // This runs while m_Player is being initialised, before the body of the constructor and before
    // m_SaveCount exists, so it must not use either. What would ask for saves is switched off
    // before the login.
    std::string LogIn() {
        LiveOperations::Get().Change("Gift Box.Enabled", false);  // each change of scene would ask for a save
        Frames(2);
        LeanplumManager::Instance();  // the special quest would ask for saves of its own
        LiveOperations::Get().Change("Quest.Custom Special Quest.Collect Five Challenge.Enabled", false);
        EXPECT_EQ(Outcome(LoginManager::Instance()->AttemptToLoginAsGuest()), "done");
        return LoginManager::Instance()->GetUserID();
    }
    static GameDataManager& Manager() { return *GameDataManager::Instance(); }
    void FailSaves(Fault fault) { m_Server.GetFaults().Set("/me.store-save-game-diff", fault); }
    /// The document as the server has it now.
    Json OnServer() const {
        // The database is opened anew for each look, so the result is what was really stored. The
        // player must have a save, as the result of Find is used unchecked.
        Database database(m_Engine->GetOptions().m_Data / "server.db");
        return Saves(database).Find(m_Player)->m_Data;
    }

    const std::string m_Player = LogIn();
    const std::shared_ptr<int> m_SaveCount = std::make_shared<int>(0);  ///< the game saves once more when it ends
};

TEST_F(GameDataManagerTest, TenRequestsMakeOneUpload) {
    FailSaves({.m_DelaySeconds = 1, .m_Count = 0});
    std::vector<Promise<>> requests;
    for (int i = 0; i < 10; ++i) {
        Manager().m_GameInfos.m_UnlockedData.UnlockDeck(1000 + i);
        requests.push_back(Manager().PromiseSaveGame());
    }
    EXPECT_EQ(Outcome(requests.front(), 1.5), "done");
    for (const Promise<>& request : requests)
        EXPECT_FALSE(request.IsPending());
    EXPECT_EQ(*m_SaveCount, 1);
    EXPECT_EQ(OnServer(), Manager().m_GameInfos.Serialize());
}

TEST_F(GameDataManagerTest, WhatChangesDuringAnUploadFollows) {
    FailSaves({.m_DelaySeconds = 1});
    Manager().PlayerData().SetCoinsValue(100);
    const Promise<> first = Manager().PromiseSaveGame();
    Frames(10);
    // The upload with the 100 coins is still on its way here. The promises may be done before the
    // 200 have followed, but SaveOccured is held back and comes once for both.
    Manager().PlayerData().SetCoinsValue(200);
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_FALSE(first.IsPending());
    EXPECT_EQ(*m_SaveCount, 0);  // a purchase must not end before it is saved
    Frames(30);
    EXPECT_EQ(*m_SaveCount, 1);
    EXPECT_EQ(OnServer()["PlayerData"]["Coins"].AsInt(), 200);
}

// The flag says that low coins were already reported. Saving with enough coins clears it, so
// falling to 0 afterwards needs a report again.
TEST_F(GameDataManagerTest, LowCoinsAreReportedAgainOnceTheyWereEnough) {
    Manager().PlayerData().m_LastLowBalanceStatus = true;
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_FALSE(Manager().PlayerData().m_LastLowBalanceStatus);
    Manager().PlayerData().SetCoinsValue(0);
    EXPECT_TRUE(Manager().PlayerData().CheckIfNeedsLowBalanceUpdate());
}

TEST_F(GameDataManagerTest, NothingNewNeedsNoServer) {
    // Loading its own document makes the game take it for what the server has. The save then finds
    // no difference and is done although the server would answer 500, and SaveOccured still comes.
    Manager().OnGameLoaded({Manager().m_GameInfos.Serialize(), m_Player, "another device"});
    FailSaves({.m_Status = 500, .m_Count = 0});
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_EQ(*m_SaveCount, 1);
}

TEST_F(GameDataManagerTest, AFailedSaveIsTriedAgainOnceThePlayerHasReadOfIt) {
    FailSaves({.m_Status = 500});
    Manager().PlayerData().SetCoinsValue(100);
    EXPECT_NE(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_EQ(ShownError(), "QV306-019-500");
    // While the error is on the screen a new request stays pending. Closing it is enough to send
    // the save again; nobody has to ask once more.
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame(), 2), "pending");
    CloseError();
    Frames(30);
    EXPECT_EQ(*m_SaveCount, 1);
    EXPECT_EQ(OnServer()["PlayerData"]["Coins"].AsInt(), 100);
}

TEST_F(GameDataManagerTest, AnAnswerThatIsLostLosesNothing) {
    const auto receive = [&](const char* promotion) { Manager().PlayerData().PromoRewardReceived(promotion); };
    receive("a promotion whose name takes up rather more than fifty letters");
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
    receive("another");
    // The answer comes a second after the game has stopped waiting, so the game sends again what
    // the server already stored. If the second one added the promotion twice, the documents would
    // differ. The time allowed covers the lost try and the next.
    FailSaves({.m_DelaySeconds = ServerController::TIMEOUT_DELAY + 1});  // the server has it, but the game can't know
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame(), 2 * ServerController::TIMEOUT_DELAY), "done");
    EXPECT_EQ(OnServer(), Manager().m_GameInfos.Serialize());
}

// The 401 makes the game log in again and repeat the save. It sends only its own change, the
// coins, so the 7 cards that another device stored in the meantime remain.
TEST_F(GameDataManagerTest, ALoginThatIsRenewedSparesWhatAnotherDeviceSaved) {
    Json document = OnServer();
    document.Find("BoosterData")->Set("BoosterExtraCard", 7);
    {
        Database database(m_Engine->GetOptions().m_Data / "server.db");
        Saves(database).Store(m_Player, {document, "another device"});
    }
    FailSaves({.m_Status = 401});
    Manager().PlayerData().SetCoinsValue(100);
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_EQ(OnServer()["PlayerData"]["Coins"].AsInt(), 100);
    EXPECT_EQ(OnServer()["BoosterData"]["BoosterExtraCard"].AsInt(), 7);
}

TEST_F(GameDataManagerTest, ADifferenceThatDoesNotFitIsFollowedByTheWholeDocument) {
    // This time the other device changed the coins as well, so the game's difference starts from a
    // value the server no longer has. The whole document replaces the stored one, the 900 and
    // Foreign are gone, and the player sees no error.
    Json document = OnServer();
    document.Find("PlayerData")->Set("Coins", 900);
    document.Set("Foreign", 1);
    {
        Database database(m_Engine->GetOptions().m_Data / "server.db");
        Saves(database).Store(m_Player, {document, "another device"});
    }
    Manager().PlayerData().SetCoinsValue(100);
    EXPECT_EQ(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_EQ(ShownError(), "");
    EXPECT_EQ(OnServer(), Manager().m_GameInfos.Serialize());
}

TEST_F(GameDataManagerTest, AGiftIsPaidOnceThoughTheServerGoesBackToAnOlderCopy) {
    const Json before = OnServer();
    const int coins = Manager().PlayerData().Coins();
    m_Server.Use([&](ServerState& state) {
        state.m_Mailbox.AddFromSupport(m_Player, Json::Object({{"type", "gift"}, {"coins", 500}}));
    });
    // The wait of 31 seconds comes before each look into the mailbox, and the saves are awaited so
    // that the server knows of the gift before the test goes on.
    const auto lookForGifts = [&] {
        Frames(31 * 60);
        InboxManager::Instance()->CheckForCustomerSupport();
        Frames(60);
        AwaitSaves();
    };
    lookForGifts();
    m_Server.Use([&](ServerState& state) {
        EXPECT_EQ(state.m_Mailbox.Waiting(m_Player).Count(), 0u);
        // The server gets back the save from before the gift, and the gift counts as not
        // collected. The game must take it out of the mailbox a second time without paying: the
        // result is 500 more coins, not 1000.
        state.m_Saves.Store(m_Player, {before, "device"});
        state.m_Database.Run("UPDATE events SET is_consumed = 0");
    });
    lookForGifts();
    EXPECT_EQ(OnServer()["PlayerData"]["Coins"].AsInt(), coins + 500);
    m_Server.Use([&](ServerState& state) { EXPECT_EQ(state.m_Mailbox.Waiting(m_Player).Count(), 0u); });
}

// Another error is already on the screen when the save fails, so the error of the save is not the
// one shown. Closing the one that is there must still lead to another try.
TEST_F(GameDataManagerTest, AnotherErrorDoesNotKeepSavesFromBeingTriedAgain) {
    ErrorHandlerManager::Instance()->PushError(LocID::id_NoInternet_Title, LocID::id_NoInternet_Desc, "QV201", {}, true,
                                               LocID::NONE);
    FailSaves({.m_Status = 500});
    Manager().PlayerData().SetCoinsValue(100);
    EXPECT_NE(Outcome(Manager().PromiseSaveGame()), "done");
    EXPECT_EQ(ShownError(), "QV201");
    CloseError();
    Frames(30);
    EXPECT_EQ(OnServer()["PlayerData"]["Coins"].AsInt(), 100);
}

// The coins are a text where a number belongs. The document goes straight to the server, past the
// manager, and the next login cannot load it. A save after that must not succeed, or the progress
// of the running game would replace the damaged document.
TEST_F(GameDataManagerTest, ADamagedSaveIsNeverWrittenOver) {
    Json document = OnServer();
    document.Find("PlayerData")->Set("Coins", "many");
    const SaveGame damaged{document, m_Player, "another device"};
    EXPECT_EQ(Outcome(ServerController::Instance()->PromiseSaveGame(damaged.ToJsonString())), "done");
    EXPECT_NE(Outcome(LoginManager::Instance()->AttemptToLoginAsGuest()), "done");
    EXPECT_NE(Outcome(Manager().PromiseSaveGame(), 2), "done");
    EXPECT_EQ(OnServer(), document);
}

}  // namespace
}  // namespace voyage
