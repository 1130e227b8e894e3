#pragma once

#include <filesystem>

#include <gtest/gtest.h>

#include "engine/data/bytes.h"
#include "engine/data/http_client.h"
#include "engine/data/json.h"
#include "localserver/local_server.h"

namespace voyage {

/// A running server with an empty database, and a client that signs, solves puzzles and logs in as the game does.
class ServerTest : public testing::Test {
protected:
    struct Player {
        std::string m_Key;
        std::string m_Id;
        std::string m_Token;
    };
    struct Answer {
        int m_Status;
        Json m_Body;
    };

    ServerTest() { m_Server.Start(); }
    ~ServerTest() override {
        m_Server.Stop();
        std::filesystem::remove_all(m_Folder);
    }

    static ServerSettings MakeSettings(const std::filesystem::path& folder);
    Answer Send(HttpRequest request);
    Answer Get(const std::string& target, const std::string& token = "");
    /// Signed; the stamp is sent when there is one.
    Answer Post(const std::string& target, const Json& body, const std::string& token = "",
                const std::string& stamp = "");
    std::string Solve(int zeroBits = 15);
    Answer PostSolved(const std::string& target, const Json& body) { return Post(target, body, "", Solve()); }
    Player MakeGuest(const std::string& device = "device");
    std::string LogIn(const std::string& key, const std::string& device);
    static std::string SocialToken(const std::string& id) { return id + "." + ToHex(HmacSha256("social key", id)); }

    std::filesystem::path m_Folder = std::filesystem::temp_directory_path() / ("voyage-" + NewGuid());
    LocalServer m_Server{MakeSettings(m_Folder)};
    HttpClient m_Client{true};
    std::string m_Operation;  ///< goes out with every post
    double m_Now = 0;
};

}  // namespace voyage
