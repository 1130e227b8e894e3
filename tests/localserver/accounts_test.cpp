/*
 * Checks the local server's account calls, from the parts they rest on up to whole sign-ins.
 * Creating an account takes a solved puzzle, calls are signed, and a saved game needs a token
 * obtained by logging in. ServerTest supplies helpers that do these steps, and a test goes round
 * them where it wants a refusal. The longest test follows guest profiles as they are joined to
 * social accounts, where each step depends on the ones before.
 */
#include "engine/data/files.h"
#include "localserver/message.h"
#include "localserver/puzzles.h"
#include "localserver/signature.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

TEST(Signature, AsTheGameMakesIt) {
    const ServerRequest request{"POST", "/guest-login", "", {}, {{"x-hmac-timestamp", "1500000000000"}}, "{}"};
    // A fixed request and key must give exactly this text. Any change in what is signed, or in how
    // it is put together, would part the server from the game.
    EXPECT_EQ(SignatureOf(request, "abcdefghij0123456789"), "e575957bf2af4ec8f1a727cd06b581461b41eb61");
}

TEST(ServerClock, KnowsTheTimeOfClientsThatMissedACorrection) {
    ServerClock clock;
    const std::int64_t before = clock.Now();
    // The clock jumps 300 days ahead, yet stamps by the old time still count as near, for clients
    // that go on using it. Sixteen hours before that old time is too far.
    clock.Hold(DateTime::FromUnixMilliseconds(before) + TimeSpan::FromDays(300));
    EXPECT_TRUE(clock.IsNear(before));
    EXPECT_TRUE(clock.IsNear(clock.Now()));
    EXPECT_FALSE(clock.IsNear(before - 16 * 3600 * 1000));
}

TEST(Puzzles, CountsTheBitsOfASolution) {
    // Both stamps claim 15 bits in their second field and differ only in the last character. What
    // counts is the number found in the hash, not the claim.
    EXPECT_GE(Puzzles::CountZeroBits("1:15:210101:test::abc:BM4"), 15);
    EXPECT_LT(Puzzles::CountZeroBits("1:15:210101:test::abc:BM3"), 15);
}

TEST_F(ServerTest, AGuestCreatesAnAccountAndLogsIn) {
    const Json nobody = Json::Object({{"loginKey", ""}, {"deviceIDFV", "device"}});
    // The puzzle is solved, so the 422 is due to the empty login key alone.
    EXPECT_EQ(PostSolved("/guest-login", nobody).m_Status, 422);
    const Player guest = MakeGuest();
    EXPECT_FALSE(guest.m_Token.empty());
    // 404 means that the token was accepted and no game is stored yet.
    EXPECT_EQ(Get("/me.get-save-game", guest.m_Token).m_Status, 404);

    m_Server.GetClock().Move(TimeSpan::FromHours(25));
    // After 25 hours the token has run out. The login key has not, and brings a new one.
    EXPECT_EQ(Get("/me.get-save-game", guest.m_Token).m_Status, 401);
    EXPECT_EQ(Get("/me.get-save-game", LogIn(guest.m_Key, "device")).m_Status, 404);
}

TEST_F(ServerTest, AGuestsGameGoesAlongWithTheProfileThatPlaysIt) {
    /// "yes" or "no" for whether the guest's game came along, or the status of a refusal.
    const auto create = [&](const std::string& id, const std::string& key) {
        const Answer answer =
            PostSolved("/create-facebook-account", Json::Object({{"fbToken", SocialToken(id)}, {"baseLoginKey", key}}));
        return answer.m_Status != 200                    ? std::to_string(answer.m_Status)
               : answer.m_Body["hasGuestsGame"].AsBool() ? "yes"
                                                         : "no";
    };
    const auto logIn = [&](const std::string& token) {
        return PostSolved("/facebook-login", Json::Object({{"fbToken", token}, {"deviceIDFV", "device"}}));
    };
    const Json save = Json::Object({{"data", Json::Object({{"a", 1}})}});
    const Player guest = MakeGuest(), other = MakeGuest();
    // 403 is for a token that does not prove who signs in, 481 for a proven person without an
    // account.
    EXPECT_EQ(logIn("ann.0000").m_Status, 403);
    EXPECT_EQ(logIn(SocialToken("ann")).m_Status, 481);
    EXPECT_EQ(create("ann", guest.m_Key), "yes");
    // The profile moves from Ann to Bob, which is why Ann gets 481 again below and Bob has the
    // guest's id.
    EXPECT_EQ(create("bob", guest.m_Key), "yes");  // Ann's sign-in had failed, and he chose another profile
    EXPECT_EQ(logIn(SocialToken("ann")).m_Status, 481);
    const Json bob = logIn(SocialToken("bob")).m_Body;
    EXPECT_EQ(bob["userId"].AsText(), guest.m_Id);

    // Until Bob has saved he may not know that he is connected, and the key leads to the game as before.
    EXPECT_EQ(Post("/me.store-save-game", save, LogIn(guest.m_Key, "device")).m_Status, 200);
    EXPECT_EQ(create("bob", other.m_Key), "no");  // but whoever signs in as Bob elsewhere keeps his own game besides
    EXPECT_NE(LogIn(other.m_Key, "device"), "");
    EXPECT_EQ(create("bob", guest.m_Key), "yes");
    EXPECT_EQ(Post("/me.store-save-game", save, bob["token"].AsText()).m_Status, 200);
    // Bob's save in his own name settles the matter: the guest's key can no longer be joined (480)
    // and no longer logs in.
    EXPECT_EQ(create("bob", guest.m_Key), "480");
    EXPECT_EQ(LogIn(guest.m_Key, "device"), "");

    // Carl's first sign-in was cut off. He has played as a guest since.
    EXPECT_EQ(create("carl", ""), "no");
    // Carl's account was made without a guest's game and has stored nothing, so the profile he
    // played as a guest can still take its place.
    EXPECT_EQ(create("carl", other.m_Key), "yes");
    EXPECT_EQ(logIn(SocialToken("carl")).m_Body["userId"].AsText(), other.m_Id);
}

TEST_F(ServerTest, RefusesWhatIsNotProved) {
    const Json nothing = Json::Object();
    const std::string stamp = Solve();
    EXPECT_EQ(Post("/create-guest-account", nothing, "", stamp).m_Status, 200);
    // A stamp is good for one request only.
    EXPECT_EQ(Post("/create-guest-account", nothing, "", stamp).m_Status, 403);     // used
    EXPECT_EQ(Post("/create-guest-account", nothing, "", Solve(3)).m_Status, 403);  // too easy
    // This stamp has enough zero bits, as the puzzle test shows, but that alone is not accepted.
    EXPECT_EQ(Post("/create-guest-account", nothing, "", "1:15:210101:test::abc:BM4").m_Status, 403);
    EXPECT_EQ(Post("/create-guest-account", nothing).m_Status, 403);

    const Player guest = MakeGuest();
    const HttpRequest unsignedRequest{
        "/me.store-save-game", "POST", {{"Authorization", "Bearer " + guest.m_Token}}, "{}"};
    // Goes through Send, which adds no signature, so even a valid token is refused. The next call
    // is the reverse: signed but without a token, it gets 401.
    EXPECT_EQ(Send(unsignedRequest).m_Status, 403);
    EXPECT_EQ(Post("/me.store-save-game", nothing).m_Status, 401);
    EXPECT_EQ(Get("/no-such-call").m_Status, 404);
    EXPECT_EQ(Get("/generate-hashcash-puzzle").m_Status, 400);
}

TEST_F(ServerTest, KeepsItsFileToItsOwner) {
    const Player guest = MakeGuest();
    for (const auto& file : std::filesystem::directory_iterator(m_Folder)) {
        // Octal 0600 lets the owner read and write, and nobody else do anything.
        EXPECT_EQ(file.status().permissions(), std::filesystem::perms(0600)) << file.path();
        const std::string content = Files::Read(file.path()).value_or("");
        // Neither the login key nor the token may stand in a file as plain text.
        EXPECT_EQ(content.find(guest.m_Key) == content.npos && content.find(guest.m_Token) == content.npos, true);
    }
}

}  // namespace
}  // namespace voyage
