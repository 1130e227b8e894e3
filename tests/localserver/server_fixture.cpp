/*
 * Plays the game's part towards a real server over HTTP. Send is the one way out for Get and Post,
 * and on top of them Solve, LogIn and MakeGuest build puzzles, tokens and players. The client's
 * secret in MakeSettings has to match the one that Post signs with.
 */
#include "tests/localserver/server_fixture.h"

#include "localserver/message.h"
#include "localserver/puzzles.h"
#include "localserver/signature.h"

namespace voyage {

// Database and bundles share one folder, so the destructor of the fixture clears both by removing
// it. Calling this again with the same folder gives a second server the same data.
ServerSettings ServerTest::MakeSettings(const std::filesystem::path& folder) {
    ServerSettings settings;
    settings.m_Database = folder / "server.db";
    settings.m_Bundles = folder;
    settings.m_ClientSecret = "client secret";
    settings.m_SocialKey = "social key";
    settings.m_SocialAppToken = "app";
    settings.m_IdentitySecret = "Identity Secret";
    settings.m_HasAdministration = true;
    return settings;
}

// Blocks until the answer is there; Step then lets the client finish the call. A body that is not
// JSON becomes an empty Json, so the status can still be tested.
ServerTest::Answer ServerTest::Send(HttpRequest request) {
    request.m_Url = m_Server.Address() + request.m_Url;
    const auto call = m_Client.Send(request);
    m_Client.WaitForAnswers();
    m_Client.Step(m_Now);
    EXPECT_TRUE(call->IsDone()) << request.m_Url;
    return {call->Status(), Json::Parse(call->Body()).value_or(Json())};
}

ServerTest::Answer ServerTest::Get(const std::string& target, const std::string& token) {
    return Send({.m_Url = target, .m_Headers = {{"Authorization", "Bearer " + token}}});
}

ServerTest::Answer ServerTest::Post(const std::string& target, const Json& body, const std::string& token,
                                    const std::string& stamp) {
    ServerRequest signedRequest{"POST", target, "", {}, {}, body.IsNone() ? "{}" : body.Write()};
    // The time comes from the server's clock, since tests move it and a stamp from the real clock
    // would drift away.
    signedRequest.m_Headers["x-hmac-timestamp"] = std::to_string(m_Server.GetClock().Now());
    HttpRequest request{target, "POST", {}, signedRequest.m_Body};
    if (!token.empty()) {
        // The token has to be in place before SignatureOf runs, so that the signature is made from
        // the request as it is sent.
        signedRequest.m_Headers["authorization"] = "Bearer " + token;
        request.m_Headers.emplace_back("Authorization", "Bearer " + token);
    }
    request.m_Headers.emplace_back("X-Hmac-Timestamp", signedRequest.m_Headers["x-hmac-timestamp"]);
    request.m_Headers.emplace_back("X-Hmac", SignatureOf(signedRequest, "client secret"));
    request.m_Headers.emplace_back("X-Hashcash", stamp);
    request.m_Headers.emplace_back("X-Operation", m_Operation);
    request.m_Headers.emplace_back("content-type", "application/json");
    return Send(request);
}

// Tries counters from 0 upwards. With 15 zero bits about 32768 stamps are needed on average, so
// each solved post costs noticeable time.
std::string ServerTest::Solve(int zeroBits) {
    const std::string puzzle = Get("/generate-hashcash-puzzle?n=" + std::to_string(zeroBits)).m_Body["puzzle"].AsText();
    for (int counter = 0;; ++counter)
        if (const std::string stamp = puzzle + ":" + std::to_string(counter); Puzzles::CountZeroBits(stamp) >= zeroBits)
            return stamp;
}

std::string ServerTest::LogIn(const std::string& key, const std::string& device) {
    const Json credentials = Json::Object({{"loginKey", key}, {"deviceIDFV", device}});
    return PostSolved("/guest-login", credentials).m_Body["token"].AsText();
}

ServerTest::Player ServerTest::MakeGuest(const std::string& device) {
    const std::string key = PostSolved("/create-guest-account", Json::Object()).m_Body["loginKey"].AsText();
    // Logs in here instead of through LogIn, because the user id is needed along with the token.
    const Json credentials = Json::Object({{"loginKey", key}, {"deviceIDFV", device}});
    const Json token = PostSolved("/guest-login", credentials).m_Body;
    return {key, token["userId"].AsText(), token["token"].AsText()};
}

}  // namespace voyage
