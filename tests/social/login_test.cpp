/*
 * Plays out how a person gets into the game, as a guest or with a social profile, against a server
 * that runs inside the test, and checks whose game is open afterwards. A test acts as the player
 * through LogInAsGuest, Connect and DisconnectFB, and changes the server through faults, SQL or
 * stored documents. RestartGame then shows what the device and the server have kept, as opposed to
 * what was just in memory. Saves run in the background, so a test waits for them before it touches
 * the server's copy or restarts with a game that it wants back. Errors are told apart by the code
 * that ShownError reads from the screen.
 */
#include "engine/data/preferences.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/server/server_controller.h"
#include "game/settings/data_bag.h"
#include "game/settings/privacy/erasure.h"
#include "game/social/facebook_manager.h"
#include "game/storage/save_game_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/social/social_fixture.h"

namespace voyage {
namespace {

class LoginTest : public SocialTest {
protected:
    // Waits twice: for the outcome of this save, and then for whatever other saves are still under
    // way. A test may therefore restart or change the server's file right after it. It needs a
    // player who is logged in.
    void SaveCoins(int coins) {
        Player().SetCoinsValue(coins);
        EXPECT_EQ(Outcome(GameDataManager::Instance()->PromiseSaveGame()), "done");
        AwaitSaves();
    }
    /// As older versions have numbered them. Answers the name.
    std::string AddOldProfile(int number) {
        // Number 1 gives "Player 1". The profile is in the list before anybody connects, so
        // Connect with this name picks it instead of adding a new one.
        const std::string name = "Player " + std::to_string(number);
        m_Server.Use([&](ServerState& state) { state.m_Profiles.Add(name, "", number); });
        return name;
    }
    /// As if the server had another one now.
    void ChangeServerFile(std::initializer_list<const char*> changes) {
        // The statements run in the given order within one use of the state. Nothing here waits
        // for saves, so a test with one under way calls AwaitSaves first, or the upload could put
        // back what was deleted.
        m_Server.Use([&](ServerState& state) {
            for (const char* change : changes)
                state.m_Database.Run(change);
        });
    }
    bool IsToldOfProfile() {
        // The message may open some frames after the login is through. Another message in the same
        // popup answers false, since a part of the wording is compared, and so does no popup at
        // all.
        Frames(60);
        const Window* popup = WindowManager::Instance()->GetWindow(WindowID::MessagePopup);
        return popup &&
               popup->Object().Find("m_MessageLabel")->Get<Text>()->GetText().find("TO A PROFILE") != std::string::npos;
    }
    /// Behind the game's back.
    void StoreDocument(const Json& document) {
        // A save of the game that is still under way could otherwise arrive later and replace the
        // document. It is stored for whoever is logged in, so the login has to come first.
        AwaitSaves();
        EXPECT_EQ(Outcome(ServerController::Instance()->PromiseSaveGame(SaveGame{document, "", ""}.ToJsonString())),
                  "done");
    }
};

TEST_F(LoginTest, ACancelledSocialLoginLeavesTheGuestPlaying) {
    LogInAsGuest();
    const std::string guest = Login().GetAuthorization();
    // The empty name makes the sheet answer with neither a known profile nor a new name.
    EXPECT_EQ(Connect(""), "Facebook login failed. Result Cancelled ; Error ");
    EXPECT_EQ(ShownError(), "QV400");
    EXPECT_EQ(Login().m_LoginState, LoginState::Guest);
    // The same authorization shows that the guest was not quietly logged in anew, and the save
    // after it that the server still accepts it.
    EXPECT_EQ(Login().GetAuthorization(), guest);
    SaveCoins(77);
}

TEST_F(LoginTest, AFailedLoginToAnotherAccountLeavesNoTrace) {
    LogInAsGuest();
    EXPECT_EQ(Connect("ann"), "done");
    RestartGame();
    // Without the key the device no longer knows the guest who went along with ann, so the next
    // guest login makes another one, whose game is not hers.
    Login().m_LoginData.SetGuestKey("");
    LogInAsGuest();
    const std::string guest = Login().GetUserID();
    // The sign-in itself works and the failure comes when ann's game is fetched. By then the login
    // may already carry her ID, so both the login and the persistent ID have to be back at the
    // guest's.
    m_Server.GetFaults().Set("/me.get-save-game", {.m_Status = 500});
    EXPECT_NE(Connect("ann"), "done");
    EXPECT_EQ(Login().GetUserID(), guest);
    EXPECT_EQ(DataBag::Get("PlayerState/PersistentID").Text(), guest);
    SaveCoins(77);
}

TEST_F(LoginTest, ASocialPlayerIsLoggedInByHimselfUntilHeLogsOut) {
    EXPECT_EQ(Connect("ann"), "done");
    // No login is called for after the restart. Whatever state is reached within these frames is
    // the game's own doing.
    const auto startAgain = [this] {
        RestartGame();
        Frames(240);
    };
    startAgain();
    EXPECT_EQ(Login().m_LoginState, LoginState::Facebook);
    EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
    startAgain();
    EXPECT_EQ(Login().m_LoginState, LoginState::None);
}

TEST_F(LoginTest, AGuestTakesHisGameAlong) {
    LogInAsGuest();
    SaveCoins(1000);
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_EQ(Login().m_LoginState, LoginState::Facebook);
    // 1000 coins of the guest and 2000 for connecting make 3000. The second Connect below must
    // find 3000 again and not 5000: the reward is paid once.
    EXPECT_EQ(Player().Coins(), 3000);  // with the reward for it
    EXPECT_TRUE(Login().ConnectsByItself());
    const std::string ann = Login().m_LoginData.UserFbId();
    EXPECT_EQ(LiveOperations::Get().UserId(), ann);

    RestartGame();
    EXPECT_EQ(Login().m_LoginData.UserFbId(), ann);
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_EQ(Player().Coins(), 3000);
}

TEST_F(LoginTest, AGuestsGameGoesAlongWithTheProfileThatHeGetsInto) {
    LogInAsGuest();
    SaveCoins(1000);
    // The attempt breaks off after the guest has chosen ann. His game must not be tied to her by
    // that, so bob gets it with the reward: 1000 + 2000 = 3000.
    m_Server.GetFaults().Set("/facebook-login", {.m_Status = 500});
    EXPECT_NE(Connect("ann"), "done");
    EXPECT_EQ(ShownError(), "QV305-500");
    CloseError();
    EXPECT_EQ(Connect("bob"), "done");
    EXPECT_EQ(Player().Coins(), 3000);
    Frames(120);
    EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
    LogInAsGuest();
    // The old game now belongs to bob, so the guest begins a new one with 20000 coins and sees
    // neither the 1000 nor the 3000.
    EXPECT_EQ(Player().Coins(), 20000);
}

TEST_F(LoginTest, AGuestBesideASocialPlayerKeepsHisOwnGame) {
    LogInAsGuest();
    EXPECT_EQ(Connect("ann"), "done");
    Frames(120);  // until the title is gone
    EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
    // The first guest's game went along with ann. This login makes a second guest, and no error
    // may be shown, as nothing has been lost.
    LogInAsGuest();
    EXPECT_EQ(ShownError(), "");
    const std::string guest = Login().GetUserID();
    // Ann already has a game, so this time the guest's is not taken along. Erasing her login
    // afterwards must leave the guest's key on the device, which the same user ID after the
    // restart proves.
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_NE(Login().GetUserID(), guest);
    Erasure::Begin();
    Login().EndErasedLogin();
    RestartGame();
    LogInAsGuest();
    EXPECT_EQ(Login().GetUserID(), guest);
}

TEST_F(LoginTest, NobodyIsSignedInUnaskedWhomTheServersFileDoesntKnow) {
    int number = 0;
    // Three ways in which the server can fail to know the player: the social profile is gone, the
    // user is gone, or the user has another ID. Each round takes a new profile, since the round
    // before has spoilt the data of its own.
    for (const char* change :
         {"DELETE FROM social_profiles", "DELETE FROM users", "UPDATE users SET id = 'somebody else'"}) {
        const std::string name = AddOldProfile(++number);
        EXPECT_EQ(Connect(name), "done");
        // The changes must come after the last upload, or it would meet a file that has already
        // been altered.
        AwaitSaves();
        ChangeServerFile({change});
        RestartGame();
        // Time enough for a sign-in unasked, which must be refused here. IsProfileUnknown then
        // tells this from a player who has simply logged out.
        Frames(300);
        EXPECT_EQ(Login().m_LoginState, LoginState::None) << change;
        EXPECT_TRUE(Login().IsProfileUnknown()) << change;
    }
}

TEST_F(LoginTest, AnOpenGameGoesAlongToAnotherFileOfTheServer) {
    const auto useEmptyFile = [this] {
        ChangeServerFile(
            {"DELETE FROM logins", "DELETE FROM saves", "DELETE FROM users", "DELETE FROM social_profiles"});
    };
    LogInAsGuest();
    SaveCoins(1000);
    // The guest's login and save are gone from the server while his game is still open. Connecting
    // has to work from the open game, hence 1000 + 2000 = 3000 and no error.
    useEmptyFile();
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_EQ(ShownError(), "");
    EXPECT_EQ(Player().Coins(), 3000);

    useEmptyFile();
    // SaveCoins expects the save to succeed although the file is empty: the player is entered anew
    // and told so by the code. The restart proves that the 3001 coins arrived and that the profile
    // can sign in by itself again.
    SaveCoins(3001);
    EXPECT_EQ(ShownError(), "QV326");
    CloseError();
    RestartGame();
    Frames(300);
    EXPECT_EQ(Login().m_LoginState, LoginState::Facebook);
    EXPECT_EQ(Player().Coins(), 3001);
}

TEST_F(LoginTest, AnOpenGameIsNeverSavedOverThatOfSomebodyElse) {
    EXPECT_EQ(Connect(AddOldProfile(1)), "done");
    SaveCoins(77);
    // The save with 77 coins stays, but under another user, and the open login is no longer valid.
    // Had SaveCoins not waited, the 77 might not be there to be compared.
    ChangeServerFile({"DELETE FROM logins", "UPDATE users SET id = 'else'", "UPDATE saves SET user = 'else'"});
    Player().SetCoinsValue(78);
    // The 78 coins must be turned away, not stored as a new game or over the other user's. The
    // player is logged out and told why.
    EXPECT_NE(Outcome(GameDataManager::Instance()->PromiseSaveGame()), "done");
    Frames(300);
    EXPECT_EQ(ShownError(), "QV325");
    EXPECT_EQ(Login().m_LoginState, LoginState::None);
    // Looked up in the server's own state, as nobody is logged in who could load it.
    m_Server.Use(
        [](ServerState& state) { EXPECT_EQ(state.m_Saves.Find("else")->m_Data["PlayerData"]["Coins"].AsInt(), 77); });
}

TEST_F(LoginTest, AGuestWhomTheServerDoesntKnowIsToldAlsoWhenHeConnects) {
    LogInAsGuest();
    AwaitSaves();
    // The device still has the guest's key, but no user belongs to it now. Connecting succeeds all
    // the same, so the loss would go unnoticed without the error, which is the one that a refused
    // guest login shows in the last test.
    ChangeServerFile({"DELETE FROM users"});
    RestartGame();
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_EQ(ShownError(), "QV322");
}

TEST_F(LoginTest, AGuestIsToldWhereHisGameIsWhenHisDeviceCouldNotNoteIt) {
    LogInAsGuest();
    const std::string key = Login().m_LoginData.GuestKey();
    EXPECT_EQ(Connect("ann"), "done");
    SaveCoins(500);
    // Puts the login data back to the guest's key alone and stops the game from reconnecting.
    // After the restart the device is as if it had never heard of the connection that the server
    // knows of.
    const auto restartWithOldFile = [&] {
        Login().m_LoginData.LoadFromSaveGame(false, "", key);
        Login().m_ShouldAutoReconnectToFB = false;
        RestartGame();
    };
    restartWithOldFile();
    LogInAsGuest();
    EXPECT_TRUE(IsToldOfProfile());
    restartWithOldFile();
    // Connecting to somebody else must not hide where the game went, while ann, who has it, simply
    // gets her 500 coins with no second reward.
    EXPECT_EQ(Connect("bob"), "done");
    EXPECT_TRUE(IsToldOfProfile());

    restartWithOldFile();
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_EQ(Player().Coins(), 500);
    Frames(120);  // until the title is gone
    EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
    LogInAsGuest();
    EXPECT_EQ(ShownError(), "");
}

TEST_F(LoginTest, AProfileWhoseSignInWasOnlyNotedInPartIsNotSignedInUnasked) {
    // Gives the note "1" below a profile that exists but isn't ann's. The empty note names nobody.
    AddOldProfile(1);
    for (const char* noted : {"", "1"}) {
        EXPECT_EQ(Connect("ann"), "done");
        AwaitSaves();
        // The guest's key and the network's note are both spoilt before the restart, so what is
        // left does not agree on a profile. The game then stays logged out, and a guest login
        // tells of the profile instead.
        Login().m_LoginData.SetGuestKey("");
        Preferences::Get().Set("SocialNetwork_Profile", noted);
        RestartGame();
        Frames(300);
        EXPECT_EQ(Login().m_LoginState, LoginState::None);
        LogInAsGuest();
        EXPECT_TRUE(IsToldOfProfile());
    }
}

TEST_F(LoginTest, NothingOfOnePlayerPassesToAnother) {
    LogInAsGuest();
    EXPECT_EQ(Connect("ann"), "done");
    SaveCoins(500);
    RestartGame();
    Login().m_LoginData.SetGuestKey("");
    int news = 0;
    GameInfos& infos = SavedGame();
    // Added before the logins, because it must outlast the change of players: the same GameInfos
    // is filled with the next player's game.
    infos.m_NotificationCallback.Add({&Login(), [&] { ++news; }});
    LogInAsGuest();
    // Two kinds of leftovers, an entry in the ledger and a counter. Ann's game has neither, so
    // after Connect no free games and no such entry may be found.
    Player().AddCoinsChangeInfo("of the guest", 1);
    Player().AddFreeGamesValue(3);
    EXPECT_EQ(Connect("ann"), "done");
    EXPECT_EQ(Player().FreeGames(), 0);
    EXPECT_EQ(infos.m_PlayerData.Serialize()["CoinsLedgerChange"].Write().find("of the guest"), std::string::npos);
    // The logins may have called back too. Counting from 0 shows that a single change is reported
    // exactly once.
    news = 0;
    infos.SetNbNotifDeck(1);
    EXPECT_EQ(news, 1);  // whoever looks at the game still does
}

TEST_F(LoginTest, AnUnreadableGameLeadsBackToTheLoginWindow) {
    LogInAsGuest();
    EXPECT_EQ(Connect("ann"), "done");
    StoreDocument(Json::Object({{"SaveVersion", 0}, {"PlayerData", Json::Object()}}));
    RestartGame();
    Login().m_LoginData.SetGuestKey("");
    // Otherwise ann would be signed in by the game itself, and the test could not look at the
    // outcome of Connect.
    Login().m_ShouldAutoReconnectToFB = false;
    LogInAsGuest();  // somebody else
    EXPECT_EQ(Connect("ann"), "there is no save version 0");
    EXPECT_EQ(ShownError(), "QV323");
    Frames(300);
    EXPECT_EQ(Login().m_LoginState, LoginState::None);
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::LoginWindow));
}

TEST_F(LoginTest, AGameOfTheFirstVersionIsBroughtUpToDate) {
    LogInAsGuest();
    SaveCoins(1234);
    // The event is JSON inside a string, and PrivateData is written as a string once more below,
    // so the upgrade has to parse twice to reach it.
    const std::string event =
        R"({"TokenAllTransferData":[{"TokenTransferState":"LifeToTake","TokenUserID":"a friend"}]})";
    // The tickets are marked as converted, so the 1234 coins must come out unchanged.
    Json old = Json::Object({{"SaveVersion", 1}, {"ConvertedTicketsToCoins", true}});
    const Json document = SavedGame().Serialize();
    // Version 1 holds its sections as text. Written back as version 2 they are objects, which is
    // what IsObject checks after the login.
    for (const char* section : {"PlayerData", "BoosterData", "ProgressionData", "UserAttributes"})
        old.Set(section, document[section].Write());
    old.Set("PrivateData", Json::Object({{"TokenEventData", event}}).Write());
    StoreDocument(old);

    RestartGame();
    LogInAsGuest();
    EXPECT_EQ(Player().Coins(), 1234);
    const auto saved = ServerController::Instance()->PromiseLoadGame();
    EXPECT_EQ(Outcome(saved), "done");
    saved.Then(&Login(), [](const std::optional<SaveGame>& now) {
        EXPECT_EQ(now->data["SaveVersion"].AsInt(), 2);
        EXPECT_TRUE(now->data["PlayerData"].IsObject());
    });
    // The gift that lay in the private data has to wait among the server's events now, once and
    // not twice.
    const auto events = ServerController::Instance()->PromiseGetServerEventsV2();
    EXPECT_EQ(Outcome(events), "done");
    events.Then(&Login(), [](const auto& waiting) { EXPECT_EQ(waiting->size(), 1u); });
}

TEST_F(LoginTest, TicketsOfOldGamesBecomeCoins) {
    LogInAsGuest();
    LevelData& levels = LevelManager::Instance()->m_LevelData;
    for (const std::size_t world : {0, 3})
        levels.UnlockLevelsUpTo(&levels.m_WorldInfos[world], false);
    Player().m_Tickets = 40;
    // Has to be set before SaveCoins, since the conversion at the next login goes by what was
    // saved.
    SavedGame().m_MigratedFromTicketToCoins = false;
    SaveCoins(5);
    RestartGame();
    LogInAsGuest();
    // 10000 + 4000 + 1000 + 1500 = 16500, where the 40 tickets count 100 coins each. The 5 saved
    // coins don't show in the sum.
    EXPECT_EQ(Player().Coins(), 10000 + 40 * 100 + 1000 + 1500);
    // Asked for again through Instance, as the game has been restarted since levels was taken.
    const WorldInfos& paris = LevelManager::Instance()->m_LevelData.m_WorldInfos[0];
    EXPECT_EQ(paris.m_LastSeenStarAmount, paris.m_CollectionItem.m_ItemsInfo[0].m_UnlockAt);
}

TEST_F(LoginTest, ASecondLoginIsRefused) {
    int refusals = 0;
    // Holds the first login at its last step, so that the second refusal meets it during the
    // upload and not just at its beginning.
    m_Server.GetFaults().Set("/me.store-save-game", {.m_DelaySeconds = 5});
    const Promise<> first = Login().AttemptToLoginAsGuest();
    const Callback<> onFailure(&Login(), [&] { ++refusals; });
    EXPECT_EQ(Outcome(Login().AttemptToLoginAsGuest({}, onFailure)), "Already logging in");
    Frames(120);  // up to the upload of the new game
    EXPECT_EQ(Outcome(Login().AttemptToLoginAsGuest({}, onFailure)), "Already logging in");
    // The callback and the promise both report a refusal. Neither may disturb the first login,
    // which still ends well.
    EXPECT_EQ(refusals, 2);
    EXPECT_EQ(Outcome(first), "done");
    EXPECT_EQ(Login().m_LoginState, LoginState::Guest);
}

TEST_F(LoginTest, WhoIsSentToTheTitleWhileHeConnectsCanPlayAtOnce) {
    LogInAsGuest();
    AwaitSaves();
    m_Server.GetFaults().Set("/me.store-save-game", {.m_DelaySeconds = 15});
    // Called directly, because Connect would wait for the outcome and the test has to step in
    // halfway.
    const Promise<> connected = Login().AttemptToLoginToFacebook(LoginManager::LoginEntryPoint::Settings, false);
    Frames(30);
    Login().Logout(true);
    // The logout must settle the promise at once instead of leaving it to the slow answer. That
    // answer may come later, and no loading window may be left over the guest who plays by then.
    EXPECT_FALSE(connected.IsPending());
    Frames(300);
    LogInAsGuest();
    Frames(60);
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::LoadingWindow));
}

TEST_F(LoginTest, WhoReadsTwiceThatHeWasErasedCostsNoGuestHisGame) {
    EXPECT_EQ(Connect("ann"), "done");
    Frames(120);  // until the title is gone
    EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
    // The first guest went along with ann, so this one is new, and his key is what the erasure
    // must spare.
    LogInAsGuest();
    const std::string guest = Login().m_LoginData.GuestKey();
    EXPECT_EQ(Connect("ann"), "done");
    Login().OnErasedByServer();
    Frames(60);
    static_cast<MessagePopup*>(WindowManager::Instance()->GetWindow(WindowID::MessagePopup))->OnClickResume();
    // The first notice has logged ann out by now. If the second were taken for whoever is here
    // next, it would cost the guest his key.
    Login().OnErasedByServer();  // the game has asked for news just then
    Frames(120);
    EXPECT_EQ(Login().m_LoginState, LoginState::None);
    CloseError();
    EXPECT_EQ(Login().m_LoginData.GuestKey(), guest);
}

TEST_F(LoginTest, TheFirstSaveOfANewPlayerIsEnoughToGoOn) {
    // Differences fail from the beginning, so the server has no more than the full save of the new
    // game. Later full saves fail as well, until the faults are cleared after the restart.
    m_Server.GetFaults().Set("/me.store-save-game-diff", {.m_Status = 500, .m_Count = 0});
    LogInAsGuest();
    const int coins = Player().Coins();
    m_Server.GetFaults().Set("/me.store-save-game", {.m_Status = 500, .m_Count = 0});
    RestartGame();
    m_Server.GetFaults().Clear();
    LogInAsGuest();
    EXPECT_EQ(Player().Coins(), coins);
    EXPECT_TRUE(TutorialManager::Instance()->IsTutorialDone(TutorialId::CONVERT_COINS));  // he never had tickets
}

TEST_F(LoginTest, ANewPlayerStaysNewUntilHeIsIn) {
    m_Server.GetFaults().Set("/me.get-save-game", {.m_Status = 500});
    EXPECT_NE(Outcome(Login().AttemptToLoginAsGuest()), "done");
    EXPECT_EQ(Login().m_LoginState, LoginState::None);
    // A failed attempt must not use up the first session: the flag is false here and true once the
    // login has gone through.
    EXPECT_FALSE(Login().m_IsFirstSession);
    CloseError();
    LogInAsGuest();
    EXPECT_TRUE(Login().m_IsFirstSession);
}

TEST_F(LoginTest, AGameOfANewerVersionWaitsForTheUpdate) {
    LogInAsGuest();
    StoreDocument(Json::Object({{"SaveVersion", GameInfos::SAVE_GAME_VERSION + 1}}));
    RestartGame();
    EXPECT_EQ(Outcome(Login().AttemptToLoginAsGuest()), "Save game is more recent than this build's version.");
    // This is a message for the player and no error, so there is no code.
    EXPECT_EQ(ShownError(), "");
    const auto close = [this] {
        static_cast<MessagePopup*>(WindowManager::Instance()->GetWindow(WindowID::MessagePopup))->OnClickResume();
        Frames(60);
    };
    // Without a page the message only says what to do. Whoever else plays here can go on.
    std::string page;
    Device::Get().OpenPagesWith([&](const std::string& address) { page = address; });
    close();
    EXPECT_EQ(page, "");
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::MessagePopup));

    // With a page set, the same button leads there. The login has to be refused again to bring the
    // message back.
    GetRunSettings().m_StorePageURL = "https://store.test/voyage";
    EXPECT_NE(Outcome(Login().AttemptToLoginAsGuest()), "done");
    close();
    EXPECT_EQ(page, "https://store.test/voyage");
}

TEST_F(LoginTest, AFirstStartThatWasCutOffHadNoAccountToLose) {
    SaveGameManager::Instance()->Unregister("LoginManager");  // or it would write them at the end
    // The file and its backup both go. No guest has ever logged in here, so there is nothing to
    // report, unlike at the end of the next test.
    for (const char* file : {"LoginManager.svg", "LoginManager.bkg"})
        std::filesystem::remove(m_Engine->GetOptions().m_Data / "savegame" / file);
    RestartGame();
    EXPECT_EQ(ShownError(), "");
}

TEST_F(LoginTest, AGuestIsNeverLostWithoutAWord) {
    const auto folder = m_Engine->GetOptions().m_Data / "savegame";
    const auto restartWithout = [&](std::vector<std::string> files) {
        SaveGameManager::Instance()->Unregister("LoginManager");  // or it would write them at the end
        for (const std::string& file : files)
            std::filesystem::remove(folder / file);
        RestartGame();
    };
    LogInAsGuest();
    const std::string key = Login().m_LoginData.GuestKey();
    // The backup alone is enough to get the key back, and nothing needs to be said.
    restartWithout({"LoginManager.svg"});
    EXPECT_EQ(Login().m_LoginData.GuestKey(), key);
    EXPECT_EQ(ShownError(), "");

    // The server refuses the key. The guest is told, and the old login file is put aside rather
    // than overwritten.
    m_Server.GetFaults().Set("/guest-login", {.m_Status = 422});
    LogInAsGuest();
    EXPECT_EQ(ShownError(), "QV322");
    EXPECT_TRUE(std::filesystem::exists(folder / "LoginManager.svg.aside-1"));

    // With both files gone the key can't be recovered, yet the error still comes: that a guest has
    // played here is known from outside these two files.
    restartWithout({"LoginManager.svg", "LoginManager.bkg"});
    EXPECT_EQ(ShownError(), "QV320");
}

}  // namespace
}  // namespace voyage
