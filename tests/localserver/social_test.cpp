#include "localserver/server_state.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

TEST_F(ServerTest, TheSocialNetworkChecksWhoAsks) {
    m_Server.Use([](ServerState& state) {
        state.m_Profiles.Add("Ann Other", "");
        state.m_Profiles.Add("Bob", "");
        state.m_Profiles.AddRequest("1", "2", "come");
        state.m_Profiles.Add("Zoë Åberg", "");
        for (const char* taken : {" ann  other", "ZOË ÅBERG", "zoë\u00A0åberg"})
            EXPECT_THROW(state.m_Profiles.Add(taken, ""), std::runtime_error) << taken;
        EXPECT_THROW(state.m_Profiles.Add(" ", ""), std::runtime_error);
    });
    const struct {
        const char* m_Method;
        const char* m_Path;
        std::string m_Token;
        int m_Status;
    } cases[] = {
        {"GET", "/social/me", SocialToken("1"), 200},
        {"GET", "/social/me", "1.0000", 403},
        {"GET", "/social/me", SocialToken("4"), 404},
        {"GET", "/social/profiles", SocialToken("1"), 403},  // these three are for the app
        {"POST", "/social/login", SocialToken("1"), 403},
        {"POST", "/social/2/notifications", SocialToken("1"), 403},
        {"POST", "/social/me/feed", SocialToken("1"), 403},     // she has not allowed it
        {"POST", "/social/1_2/delete", SocialToken("1"), 404},  // that is Bob's
        {"POST", "/social/1_2/delete", SocialToken("2"), 200},
    };
    for (const auto& [method, path, token, status] : cases)
        EXPECT_EQ(Send({path, method, {{"X-Access-Token", token}}, "{}"}).m_Status, status) << method << path;
}

}  // namespace
}  // namespace voyage
