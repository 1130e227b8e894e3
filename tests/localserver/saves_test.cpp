/*
 * Checks how saves are stored, changed by differences and handed from one device to another. A
 * game belongs to the device that began it last: a plain load takes it over, while a load with
 * beginsLater leaves it until /me.begin-to-play names the revision that was read. Two devices are
 * two logins with the same key. The last tests restart the server or open its folder with a second
 * LocalServer to see that saves last.
 */
#include "engine/data/json_difference.h"
#include "localserver/server_state.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

// value() throws on malformed text, so a slip in a literal stops the test at once.
Json Read(const char* text) {
    return Json::Parse(text).value();
}
// The user id in the body is deliberately wrong: the server has to take the player from the token,
// as the first test checks.
Json SaveOf(const Json& data) {
    return Json::Object({{"data", data}, {"userId", "someone else"}, {"deviceIDFV", "device"}});
}

TEST_F(ServerTest, StoresSavesWholeAndAsDifferences) {
    const Player guest = MakeGuest(), other = MakeGuest();
    // Date is an odd number far above 2^53, so passing through a double would round it and the
    // comparison of the written text would fail.
    const Json first = Read(R"({"SaveVersion":2,"PlayerData":{"Coins":20000,"Date":5248820354427387905}})");
    const Json second =
        Read(R"({"SaveVersion":2,"PlayerData":{"Coins":20500,"Date":5248820354427387905},"IsInLevel":true})");
    const Json difference = SaveOf(MakeDifference(first, second));
    // A difference needs a stored save to apply to. The same one is accepted after the whole save
    // has arrived.
    EXPECT_EQ(Post("/me.store-save-game-diff", difference, guest.m_Token).m_Status, 404);
    EXPECT_EQ(Post("/me.store-save-game", SaveOf(first), guest.m_Token).m_Status, 200);
    EXPECT_EQ(Post("/me.store-save-game-diff", difference, guest.m_Token).m_Status, 200);

    const Json loaded = Get("/me.get-save-game", guest.m_Token).m_Body;
    EXPECT_EQ(loaded["data"].Write(), second.Write());
    EXPECT_EQ(loaded["userId"].AsText(), guest.m_Id);
    EXPECT_EQ(Get("/me.get-save-game", other.m_Token).m_Status, 404);

    // This difference does not fit the stored save, and the next body has no data at all. Both are
    // refused, and the last line shows that neither touched the save or its revision.
    EXPECT_EQ(Post("/me.store-save-game-diff", SaveOf(Read(R"({"No":{"a":{"b":[1]}}})")), guest.m_Token).m_Status, 400);
    EXPECT_EQ(Post("/me.store-save-game", Read("{}"), guest.m_Token).m_Status, 400);
    EXPECT_EQ(Get("/me.get-save-game", guest.m_Token).m_Body, loaded);
}

TEST_F(ServerTest, TheDeviceThatLoadedTheGameLastGoesOnWithIt) {
    const Player first = MakeGuest("one");
    const Json game = SaveOf(Read(R"({"a":1})")),
               change = SaveOf(MakeDifference(Read(R"({"a":1})"), Read(R"({"a":2})")));
    EXPECT_EQ(Post("/me.store-save-game", game, first.m_Token).m_Status, 200);
    const std::string second = LogIn(first.m_Key, "two");
    // A login alone takes nothing away.
    EXPECT_EQ(Post("/me.store-save-game-diff", change, first.m_Token).m_Status, 200);
    // This load hands the game to the second device, so the first is refused from here on.
    EXPECT_EQ(Get("/me.get-save-game", second).m_Body["data"]["a"].AsInt(), 2);
    for (const char* call : {"/me.store-save-game", "/me.store-save-game-diff"}) {
        // Logging in again on the first device does not help, since the refusal holds for the
        // device and not just for its old token.
        const Answer refused = Post(call, game, LogIn(first.m_Key, "one"));
        EXPECT_EQ(refused.m_Status, 401);
        EXPECT_NE(refused.m_Body["error"].AsText().find("revoked"), std::string::npos);
    }
    EXPECT_EQ(Get("/v2/me.get-events", first.m_Token).m_Status, 401);
    EXPECT_EQ(Get("/v2/me.get-events", second).m_Status, 200);
    EXPECT_EQ(Post("/me.store-save-game", game, second).m_Status, 200);
}

// Follows the revision: the second device reads 1, the first saves 2, so beginning with the old
// revision gives 409. After save 3 it reads again and begins, and only then is save 4 refused.
TEST_F(ServerTest, ADeviceBeginsToPlayWhenItHasReadTheGame) {
    const Player first = MakeGuest("one");
    const auto save = [&](int value) {
        return Post("/me.store-save-game", SaveOf(Json::Object({{"a", value}})), first.m_Token).m_Status;
    };
    EXPECT_EQ(save(1), 200);
    const std::string second = LogIn(first.m_Key, "two");
    // With beginsLater the load alone takes nothing, so the first device can still save after it.
    const auto load = [&] { return Get("/me.get-save-game?beginsLater=true", second).m_Body; };
    const auto begin = [&](const Json& loaded) {
        return Post("/me.begin-to-play", Json::Object({{"revision", loaded["revision"]}}), second).m_Status;
    };
    const Json loaded = load();
    EXPECT_EQ(save(2), 200);
    EXPECT_EQ(begin(loaded), 409);  // what it has read is old
    EXPECT_EQ(save(3), 200);
    EXPECT_EQ(begin(load()), 200);
    EXPECT_EQ(save(4), 401);
}

TEST_F(ServerTest, ADeviceThatNobodyAskedLeavesTheGameWhereItIsOpen) {
    const Player first = MakeGuest("one");
    Post("/me.store-save-game", SaveOf(Json::Object()), first.m_Token);
    const std::string second = LogIn(first.m_Key, "two");
    const auto begin = [&](const std::string& token) {
        const Json revision = Get("/me.get-save-game?beginsLater=true", token).m_Body["revision"];
        // isUnasked makes the call give way with 423 while another device has the game open.
        // Without it, as in the test above, the game changes hands.
        return Post("/me.begin-to-play", Json::Object({{"revision", revision}, {"isUnasked", true}}), token).m_Status;
    };
    // Lets the first device be heard from just before the second tries.
    Get("/v2/me.get-events", first.m_Token);
    EXPECT_EQ(begin(second), 423);
    Post("/me.stop-playing", Json::Object(), first.m_Token);
    EXPECT_EQ(begin(second), 200);
    // The roles are now exchanged: the second device plays, so the first has to wait.
    EXPECT_EQ(begin(first.m_Token), 423);
    m_Server.GetClock().Move(TimeSpan::FromMinutes(1));  // the second has lost its power
    EXPECT_EQ(begin(first.m_Token), 200);
}

// Loading nothing gives neither device a claim, though the second asked last. The first save
// decides.
TEST_F(ServerTest, OfTwoDevicesThatFindNoGameTheFirstToSaveBeginsIt) {
    const Player first = MakeGuest("one");
    const std::string second = LogIn(first.m_Key, "two");
    EXPECT_EQ(Get("/me.get-save-game", first.m_Token).m_Status, 404);
    EXPECT_EQ(Get("/me.get-save-game", second).m_Status, 404);
    EXPECT_EQ(Post("/me.store-save-game", SaveOf(Read(R"({"a":1})")), first.m_Token).m_Status, 200);
    EXPECT_EQ(Post("/me.store-save-game", SaveOf(Read(R"({"a":2})")), second).m_Status, 401);
    // The refused device may still load, and finds the other's game rather than its own.
    EXPECT_EQ(Get("/me.get-save-game", second).m_Body["data"]["a"].AsInt(), 1);
}

TEST_F(ServerTest, SavesOutliveTheServer) {
    const Player guest = MakeGuest();
    Post("/me.store-save-game", SaveOf(Read(R"({"a":1})")), guest.m_Token);
    const int port = m_Server.Port();
    m_Server.Stop();
    // Status 0 means that no HTTP answer came, so the server has really stopped.
    EXPECT_EQ(Get("/get-server-info").m_Status, 0);
    LocalServer again(MakeSettings(m_Folder));
    m_Server.Start();
    // The port must stay the same, or a client that remembers the address would lose the server.
    EXPECT_EQ(m_Server.Port(), port);
    EXPECT_EQ(Get("/me.get-save-game", guest.m_Token).m_Body["data"], Read(R"({"a":1})"));
}

TEST_F(ServerTest, FriendsSeeThePublicPartOnly) {
    const Player guest = MakeGuest();
    // Ties the social id "ann" to the guest's account through the login key, so the save below can
    // be found by that id.
    PostSolved("/create-facebook-account",
               Json::Object({{"fbToken", SocialToken("ann")}, {"baseLoginKey", guest.m_Key}}));
    Post("/me.store-save-game",
         SaveOf(Read(R"({"SaveVersion":2,"PlayerData":{"Coins":5,"HighestPurchase":1},"PrivateData":{}})")),
         guest.m_Token);
    // HighestPurchase and PrivateData are missing here because others must not see them. The
    // unknown id in the query gets no entry, not even an empty one.
    const std::string ann =
        R"([{"data":{"SaveVersion":2,"PlayerData":{"Coins":5}},"userId":")" + guest.m_Id + R"(","fbId":"ann"}])";
    const auto seen = [&] {
        return Get("/get-public-save-games-by-fbids?fbids=ann%2Cnobody", guest.m_Token).m_Body.Write();
    };
    EXPECT_EQ(seen(), ann);
    m_Server.Use(
        [](ServerState& state) { state.m_Database.Run("ALTER TABLE saves DROP COLUMN seen"); });  // as in older files
    // Opening the folder again has to restore the dropped column and fill it from the stored save.
    // The question still goes to m_Server, which is running on the same database.
    LocalServer again(MakeSettings(m_Folder));
    EXPECT_EQ(seen(), ann);
}

}  // namespace
}  // namespace voyage
