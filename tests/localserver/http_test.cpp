/*
 * The first tests feed a RequestReader by hand, and the later ones speak to the running server.
 * The reader collects pieces until a request is whole, asks its callback how large a body may be,
 * and throws a Refusal with a status for what it doesn't accept. The tests with a Stranger hold
 * many connections open that never finish, and measure that a real player is still served in time.
 */
#include <chrono>
#include <list>

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/data/files.h"
#include "localserver/http/request_reader.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

// Has an encoded blank in the path, both a plus and an encoded & in the query, a header with extra
// blanks, and a body of exactly the announced 4 bytes.
constexpr std::string_view REQUEST =
    "POST /a%20b?x=1+2&y=%26 HTTP/1.1\r\nHost: here\r\nContent-Length: 4\r\nX-Mixed:  Case \r\n\r\nbody";

TEST(RequestReader, PutsARequestTogetherFromAnyPieces) {
    // Single bytes split even the line ends, 7 cuts at odd places, and 1000 brings everything at
    // once.
    for (const std::size_t piece : {1u, 7u, 1000u}) {
        RequestReader reader([](const ServerRequest&) { return Admission{4}; });
        for (std::size_t start = 0; start < REQUEST.size(); start += piece) {
            EXPECT_FALSE(reader.IsWhole());
            reader.Take(REQUEST.substr(start, piece));
        }
        ASSERT_TRUE(reader.IsWhole());
        const ServerRequest& request = reader.Request();
        EXPECT_EQ(request.m_Target, "/a%20b?x=1+2&y=%26");
        EXPECT_EQ(request.m_Path, "/a b");
        // The query is split before it is decoded. Otherwise the %26 would become a separator and
        // y would be empty.
        EXPECT_EQ(request.m_Query, (std::map<std::string, std::string>{{"x", "1 2"}, {"y", "&"}}));
        EXPECT_EQ(request.Header("x-mixed"), "Case");
        EXPECT_EQ(request.m_Body, "body");
    }
}

TEST(RequestReader, KeepsNoBodyThatNobodyWants) {
    // One byte less than the body has. The request still becomes whole, so that it can be
    // answered, but it is marked as cut and its body is dropped.
    RequestReader reader([](const ServerRequest&) { return Admission{3}; });
    reader.Take(REQUEST);
    EXPECT_TRUE(reader.IsWhole());
    EXPECT_TRUE(reader.Request().m_IsCut);
    EXPECT_EQ(reader.Request().m_Body, "");
}

TEST(RequestReader, RefusesWhatTheGameNeverSends) {
    // The last case has no end of its headers: it must be refused as soon as it is too long,
    // without waiting for more.
    const struct {
        std::string m_Text;
        int m_Status;
    } cases[] = {
        {"\r\n\r\n", 400},
        {"GET http://elsewhere/ HTTP/1.1\r\n\r\n", 400},
        {"PUT / HTTP/1.1\r\n\r\n", 405},
        {"POST / HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n", 411},
        {"POST / HTTP/1.1\r\nContent-Encoding: gzip\r\n\r\n", 415},
        {"POST / HTTP/1.1\r\nContent-Length: -1\r\n\r\n", 400},
        {"GET / HTTP/1.1\r\nX: " + std::string(20000, 'x'), 431},
    };
    for (const auto& [text, status] : cases) {
        RequestReader reader([](const ServerRequest&) { return Admission{0}; });
        try {
            // The refusal has to come out of Take itself; getting past this call is the failure.
            reader.Take(text);
            ADD_FAILURE() << text;
        } catch (const Refusal& refusal) {
            EXPECT_EQ(refusal.m_Status, status) << text.substr(0, 60);
        }
    }
}

/// Somebody on this machine who sends a text and then waits.
class Stranger {
public:
    Stranger(int port, std::string_view text) : m_Socket(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_port = htons(static_cast<std::uint16_t>(port));
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        connect(m_Socket, reinterpret_cast<sockaddr*>(&address), sizeof(address));
        // Without MSG_NOSIGNAL, a server that has already closed the connection would end the
        // whole test program with SIGPIPE.
        send(m_Socket, text.data(), text.size(), MSG_NOSIGNAL);
    }
    // A copy would close the same socket a second time. The lists below build each Stranger in
    // place and need no copies.
    Stranger(const Stranger&) = delete;
    ~Stranger() { close(m_Socket); }

private:
    int m_Socket;
};

TEST_F(ServerTest, StrangersKeepNobodyElseOut) {
    const Player guest = MakeGuest();
    const Json save = Json::Object({{"data", Json::Object({{"Text", std::string(1 << 20, 'x')}})}});
    std::list<Stranger> strangers;
    // A hundred each of those who say nothing, who stop in the first line, and who announce a
    // large body and send one byte of it.
    for (const char* text : {"", "GET / HT", "POST /guest-login HTTP/1.1\r\nContent-Length: 9000000\r\n\r\n{"})
        for (int i = 0; i < 100; ++i)
            strangers.emplace_back(m_Server.Port(), text);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_EQ(Post("/me.store-save-game", save, guest.m_Token).m_Status, 200);
    EXPECT_EQ(Get("/me.get-save-game", guest.m_Token).m_Body["data"], save["data"]);
    // All 300 strangers are still connected here, and stopping must not wait for them; it counts
    // towards the 5 seconds.
    m_Server.Stop();
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5));
}

TEST_F(ServerTest, WhoTakesNothingKeepsNobodyElseOut) {
    const std::string large(8 << 20, 'x');
    Files::Write(m_Folder / "large", large);
    std::list<Stranger> idle;
    // They ask for 8 MiB and never read, so the server can't get rid of its answers once the
    // buffers of the sockets are full.
    for (int i = 0; i < 70; ++i)
        idle.emplace_back(m_Server.Port(), "GET /bundles/large HTTP/1.1\r\n\r\n");
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < 5; ++i) {
        // These connections last for one round and are closed at its end, so the server has to
        // cope with their coming and going too.
        std::list<Stranger> hasty;
        for (int j = 0; j < 60; ++j)
            hasty.emplace_back(m_Server.Port(), "");
        EXPECT_EQ(Get("/get-server-info").m_Status, 200);
    }
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5));
    // Somebody who does read still gets the whole bundle. The client has to be told to accept an
    // answer of that size.
    const auto call = m_Client.Send({.m_Url = m_Server.Address() + "/bundles/large", .m_LargestAnswer = large.size()});
    m_Client.WaitForAnswers();
    m_Client.Step(m_Now);
    // Compared inside EXPECT_TRUE, as EXPECT_EQ would print both texts of 8 MiB on a failure.
    EXPECT_TRUE(call->Body() == large);
}

TEST_F(ServerTest, OnlyTheSavedGameOfAPlayerMayBeLarge) {
    const Player guest = MakeGuest();
    const auto bodyOf = [](std::size_t size) {
        return Json::Object({{"data", Json::Object({{"a", std::string(size, 'x')}})}});
    };
    EXPECT_EQ(Post("/me.store-save-game", bodyOf(1 << 20), guest.m_Token).m_Status, 200);
    EXPECT_EQ(Post("/me.store-save-game", bodyOf(9 << 20), guest.m_Token).m_Status, 413);
    // The size was fine for a known player one test above, but whoever has no valid token gets 401
    // for it.
    EXPECT_EQ(Post("/me.store-save-game", bodyOf(1 << 20), "a made-up token").m_Status, 401);
    // 20 KiB is far less than a save may have, yet too much for these requests.
    EXPECT_EQ(Post("/register-notifications", bodyOf(20 << 10), guest.m_Token).m_Status, 413);
    EXPECT_EQ(PostSolved("/guest-login", bodyOf(20 << 10)).m_Status, 413);
}

TEST_F(ServerTest, RefusesThePagesOfOtherSites) {
    // Browsers send the origin of the page that makes a request. One from elsewhere is refused,
    // the server's own address is accepted.
    EXPECT_EQ(Send({.m_Url = "/get-server-info", .m_Headers = {{"Origin", "http://elsewhere"}}}).m_Status, 403);
    EXPECT_EQ(Send({.m_Url = "/get-server-info", .m_Headers = {{"Origin", m_Server.Address()}}}).m_Status, 200);
}

}  // namespace
}  // namespace voyage
