/*
 * Drives the server's privacy and support calls over HTTP and checks what they leave in the
 * database. The fixture makes two players and fetches an application token, which the tests send
 * with a player's id and device to ask for consent, a copy or an erasure. Later tests also call
 * PersonalData::EraseFrom and AttendSupport, which open the same server.db that the running server
 * uses. Mostly Ann is the player acted upon, while Ben shows that others keep their data.
 */
#include <gmock/gmock.h>

#include "engine/data/date.h"
#include "engine/data/utf.h"
#include "localserver/conversations.h"
#include "localserver/privacy/personal_data.h"
#include "localserver/server_state.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

// The base constructor has started the server before the members below are initialised, so their
// initialisers can already send requests.
class PrivacyTest : public ServerTest {
protected:
    // Signs the values of the query joined by commas, with key and text both as UTF-16 bytes. The
    // default key is in lower case while MakeSettings writes it with capitals, so these tests also
    // need the server to disregard that difference.
    Answer AskForToken(const std::string& nonce, const std::string& secret = "identity secret") {
        const std::string signature =
            ToBase64(HmacSha256(Utf::ToUtf16Bytes(secret), Utf::ToUtf16Bytes("app,1.0.0.0,key," + nonce)));
        // Base64 may contain plus, slash and equals signs, which would change their meaning in a
        // query if they were not escaped.
        return Get("/ApplicationToken?applicationId=app&semanticVersion=1.0.0.0&sharedKey=key&nonce=" + nonce +
                   "&signature=" + EscapeUrl(signature));
    }
    // Player and device are separate arguments so that a test can pair one player's id with the
    // other's device.
    Answer Ask(const std::string& path, const std::string& user, const std::string& device) {
        const Json identifiers = Json::List({Json::Object({{"type", "AccountSystemId"}, {"value", user}}),
                                             Json::Object({{"type", "IDFV"}, {"value", device}})});
        return Send(
            {path, "POST", {{"ApplicationToken", m_Token}}, Json::Object({{"identifiers", identifiers}}).Write()});
    }
    // Talks to the client directly because Send parses the body as JSON and would lose an HTML
    // page. Any status but 200 becomes "none".
    std::string Page(const std::string& code) {
        const auto call = m_Client.Send({m_Server.Address() + "/claim?code=" + code});
        m_Client.WaitForAnswers();
        m_Client.Step(m_Now);
        return call->Status() == 200 ? call->Body() : "none";
    }
    // The letter's id is the same in each call, so a second call for one player repeats the
    // letter, and the expected count stays 1.
    void Write(const Player& player, const std::string& text) {
        const Json letter =
            Json::Object({{"id", "one"}, {"text", text}, {"metadata", Json::Object({{"Max Level", 7}})}});
        EXPECT_EQ(Post("/support/write", letter, player.m_Token).m_Body.Count(), 1u);
    }

    Player m_Ann = MakeGuest("hers"), m_Ben = MakeGuest("his");
    // Uses up the nonce "first" before a test body runs, and needs no player.
    std::string m_Token = AskForToken("first").m_Body["token"].AsText();
};

TEST_F(PrivacyTest, WantsASignatureANewNonceAFreshTokenAndThePlayersDevice) {
    // The nonce is new here, so only the signature can be the reason for the refusal. In the next
    // line the signature is right and the nonce is used.
    EXPECT_EQ(AskForToken("second", "another secret").m_Status, 403);
    EXPECT_EQ(AskForToken("first").m_Status, 403);
    for (const char* path : {"/api/consent", "/api/portability", "/api/rtbf"})
        EXPECT_EQ(Ask(path, m_Ann.m_Id, "his").m_Status, 403) << path;
    EXPECT_EQ(Ask("/api/consent", m_Ann.m_Id, "hers").m_Status, 200);
    // Eleven minutes are enough for the token to lapse. The device is now the right one, yet the
    // answer is 401 and no longer 403.
    m_Server.GetClock().Move(TimeSpan::FromMinutes(11));
    for (const char* path : {"/api/consent", "/api/portability", "/api/rtbf"})
        EXPECT_EQ(Ask(path, m_Ann.m_Id, "hers").m_Status, 401) << path;
}

TEST_F(PrivacyTest, ACopyShowsOnePlayerUnderItsCodeForAWeek) {
    Write(m_Ann, "<script>of Ann");
    Write(m_Ben, "of Ben");
    const std::string code = Ask("/api/portability", m_Ann.m_Id, "hers").m_Body["claimCode"].AsText();
    const std::string page = Page(code);
    // The angle brackets must arrive as character references, so that the text of a letter cannot
    // become markup in the page.
    EXPECT_NE(page.find("&#60;script&#62;of Ann"), page.npos);
    EXPECT_EQ(page.find("of Ben"), page.npos);
    // A player's id is no substitute for the claim code.
    EXPECT_EQ(Page(m_Ann.m_Id), "none");
    m_Server.GetClock().Move(TimeSpan::FromDays(8));
    EXPECT_EQ(Page(code), "none");
}

TEST_F(PrivacyTest, AnErasureLeavesNoRowOfThePlayerAndAllOfOthers) {
    std::int64_t annsProfile = 0;
    // Gives both players the same kinds of rows, so that the erasure of one can be compared with
    // what remains of the other.
    for (const auto& [player, device] : {std::pair(m_Ann, "hers"), std::pair(m_Ben, "his")}) {
        Write(player, "hello");
        Post("/register-notifications", Json::Object({{"token", "t"}, {"platform", "p"}}), player.m_Token);
        Ask("/api/consent", player.m_Id, device);
        Ask("/api/portability", player.m_Id, device);
        m_Server.Use([&annsProfile, &player = player](ServerState& state) {
            state.m_Saves.Store(player.m_Id, {Json::Object(), ""});
            state.m_Mailbox.AddFromSupport(player.m_Id, Json::Object());
            const std::string profile = state.m_Profiles.Add(player.m_Id.substr(0, 8) + " Profile", "");
            // Only the first pass, which is Ann's, finds zero here; Ben's pass keeps her number.
            annsProfile = annsProfile ? annsProfile : std::stoll(profile);
            // This row belongs to a profile number and holds the player's id only in its text. The
            // update below links the profile to the account.
            state.m_Profiles.Leave(profile, "notification", "for " + player.m_Id);
            state.m_Database.Run("UPDATE users SET social_id = ? WHERE id = ?", {profile, player.m_Id});
        });
    }
    // Takes the table names from SQLite itself, so a table added later is searched too. A row
    // counts once however often it contains the word.
    const auto rowsWith = [this](const std::string& word) {
        int count = 0;
        m_Server.Use([&](ServerState& state) {
            for (const auto& table : state.m_Database.Run("SELECT name FROM sqlite_master WHERE type = 'table'"))
                for (const auto& row : state.m_Database.Run(("SELECT * FROM " + table[0].AsText()).c_str()))
                    count += Json::List(row).Write().find(word) != std::string::npos;
        });
        return count;
    };
    const int ofBen = rowsWith(m_Ben.m_Id);
    const std::string laptop = LogIn(m_Ann.m_Key, "laptop");
    EXPECT_EQ(Ask("/api/rtbf", m_Ann.m_Id, "hers").m_Status, 200);
    // Asking again for a finished erasure still succeeds.
    EXPECT_EQ(Ask("/api/rtbf", m_Ann.m_Id, "hers").m_Status, 200);
    EXPECT_EQ(rowsWith(m_Ann.m_Id), 0);
    EXPECT_EQ(rowsWith(m_Ben.m_Id), ofBen);
    // A profile's name holds just the first eight characters of the id, so the search for whole
    // ids misses it. The one left is Ben's.
    EXPECT_EQ(rowsWith("Profile"), 1);
    m_Server.Use([&](ServerState& state) {
        // The number of an erased profile stays barred, even for a new name.
        EXPECT_THROW(state.m_Profiles.Add("Back again", "", annsProfile), std::runtime_error);
    });
    const auto isToldOfIt = [this](const std::string& token) {
        return Get("/v2/me.get-events", token).m_Body.Write().find("erased") != std::string::npos;
    };
    EXPECT_TRUE(isToldOfIt(laptop));
    EXPECT_FALSE(isToldOfIt(m_Ann.m_Token));  // there she has asked for it

    const auto file = m_Folder / "server.db";
    // She is already gone, and naming a player who is not there is an error.
    EXPECT_THROW(PersonalData::EraseFrom(file, {m_Ann.m_Id}), std::runtime_error);
    PersonalData::EraseFrom(file, {m_Ben.m_Id});  // as whoever runs the server does
    EXPECT_EQ(rowsWith(m_Ben.m_Id) + rowsWith("Profile"), 0);
}

TEST_F(PrivacyTest, WhoeverRunsTheServerChoosesAPlayerByNameAndLastDayOfPlay) {
    m_Server.Use([&](ServerState& state) {
        const Json begun = DateTime(2026, 5, 4, 9, 0, 0, DateKind::UTC).Pack();
        const Json player = Json::Object({{"TokenSessionStartTime", begun}});
        state.m_Saves.Store(m_Ann.m_Id, {Json::Object({{"PlayerData", player}}), ""});
        state.m_Accounts.ConnectSocial(m_Ann.m_Id, state.m_Profiles.Add("Ann Lee", ""));
        state.m_Profiles.Add("Newcomer", "", 7);
        state.m_Profiles.Add("Another", "", 8);
    });
    // With no player named, EraseFrom throws, and its message is the list to choose from. The
    // matcher compares the whole text.
    const auto list = [&] { PersonalData::EraseFrom(m_Folder / "server.db", {}); };
    const std::string played = "name one of these players with --player:\n  " + m_Ann.m_Id +
                               "  Ann Lee, last played 2026-05-04\n  " + m_Ben.m_Id + "  a guest, has not played yet";
    EXPECT_THAT(list, testing::ThrowsMessage<std::runtime_error>(played + "\n  7  Newcomer, has not played yet"
                                                                          "\n  8  Another, has not played yet"));
    // One unknown name stops the whole call: "7" must still be there for the next line to erase
    // it.
    EXPECT_THROW(PersonalData::EraseFrom(m_Folder / "server.db", {"7", "nobody"}), std::runtime_error);
    PersonalData::EraseFrom(m_Folder / "server.db", {"7"});
    m_Server.Use([](ServerState& state) { EXPECT_FALSE(state.m_Accounts.FindSocial("8")); });
    PersonalData::EraseFrom(m_Folder / "server.db", {"8", m_Ben.m_Id});
    // Cutting at the last line break drops Ben's line and leaves the heading with Ann's.
    EXPECT_THAT(list, testing::ThrowsMessage<std::runtime_error>(played.substr(0, played.rfind("\n  "))));
}

TEST_F(PrivacyTest, WhoeverRunsTheServerReadsAndAnswersLetters) {
    Write(m_Ann, "Help");
    Write(m_Ann, "Help");  // the same letter again
    Write(m_Ben, "Hello");
    const auto file = m_Folder / "server.db";
    // An answer needs a player to go to.
    EXPECT_THROW(AttendSupport(file, "", "To whom?"), std::runtime_error);
    const std::string printed = AttendSupport(file, m_Ann.m_Id, "Here");
    for (const char* part : {"Max Level: 7", "player: Help", "support: Here"})
        EXPECT_NE(printed.find(part), printed.npos) << printed;
    // The line break and the long run of spaces try to put "Player" and Ann's id at the start of a
    // printed line, as if her letters began there.
    const std::string forged =
        "Thank you.\nPlayer you" + std::string(200, ' ') + "Player " + m_Ann.m_Id + std::string(200, 'x');
    // U+009B begins a control sequence on some terminals, and with 2J it would clear the screen.
    Post("/support/write", Json::Object({{"id", "two"}, {"text", forged + "\u009B2J"}}), m_Ben.m_Token);
    // An empty answer only prints, which is why Ben has nothing unread below while Ann has one.
    std::istringstream lines(AttendSupport(file, m_Ben.m_Id, ""));
    std::string line;
    // The first getline skips the heading; the loop then reads up to the first empty line. Each
    // line must carry its speaker's mark or end as a time stamp does.
    for (std::getline(lines, line); std::getline(lines, line) && !line.empty();) {
        EXPECT_TRUE(line.starts_with("  player: ") || line.starts_with("  game: ") || line.ends_with(" UTC")) << line;
        EXPECT_LE(line.size(), 60u);
        EXPECT_EQ(line.find("\u009B"), line.npos);
    }
    EXPECT_EQ(Get("/support/unread", m_Ann.m_Token).m_Body["count"].AsInt(), 1);
    EXPECT_EQ(Get("/support/unread", m_Ben.m_Token).m_Body["count"].AsInt(), 0);
}

}  // namespace
}  // namespace voyage
