#include "engine/data/files.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

TEST_F(ServerTest, FailsAsItIsTold) {
    m_Server.GetFaults().Set("/get-server-info", {.m_Status = 500, .m_Count = 2});
    for (const int expected : {500, 500, 200})
        EXPECT_EQ(Get("/get-server-info").m_Status, expected);
    const HttpRequest fault{"/administration/fault", "POST", {}, R"({"status":408,"count":0})"};
    EXPECT_EQ(Send(fault).m_Status, 200);
    EXPECT_EQ(Get("/get-server-info").m_Status, 408);
    EXPECT_EQ(Post("/guest-login", {}).m_Status, 408);
    m_Server.GetFaults().Clear();
    EXPECT_EQ(Get("/get-server-info").m_Status, 200);
}

TEST_F(ServerTest, SteppedClientsCountTheDelaysThemselves) {
    m_Server.GetFaults().Set("/get-server-info", {.m_DelaySeconds = 2.5});
    const auto slow = m_Client.Send({.m_Url = m_Server.Address() + "/get-server-info"});
    m_Client.WaitForAnswers();
    m_Client.Step(2.4);
    EXPECT_FALSE(slow->IsDone());
    m_Client.Step(2.5);
    EXPECT_EQ(slow->Status(), 200);

    m_Server.GetFaults().Set("/get-server-info", {.m_DelaySeconds = Fault::FOR_EVER});
    const auto silent = m_Client.Send({.m_Url = m_Server.Address() + "/get-server-info"});
    m_Client.WaitForAnswers();
    m_Client.Step(1000);
    EXPECT_FALSE(silent->IsDone());
}

TEST_F(ServerTest, IsSilentToOthersUntilItIsStopped) {
    m_Server.GetFaults().Set("*", {.m_DelaySeconds = Fault::FOR_EVER, .m_Count = 0});
    HttpClient client;
    const auto call = client.Send({.m_Url = m_Server.Address() + "/get-server-info"});
    for (int i = 0; i < 20; ++i)
        client.Step(i);
    EXPECT_FALSE(call->IsDone());
    m_Server.Stop();
}

TEST_F(ServerTest, MovesItsClock) {
    const std::int64_t before = Get("/get-server-info").m_Body["timeMs"].AsLong();
    Send({"/administration/move-clock", "POST", {}, R"({"seconds":90000})"});
    EXPECT_GE(Get("/get-server-info").m_Body["timeMs"].AsLong(), before + 90000000);
}

TEST_F(ServerTest, ServesBundlesAndNothingElse) {
    Files::Write(m_Folder / "26000/android/rio/gameplay", R"("a bundle")");
    EXPECT_EQ(Get("/bundles/26000/android/rio/gameplay").m_Body.AsText(), "a bundle");
    for (const char* target :
         {"/bundles/26000/android/rio/none", "/bundles/../../etc/passwd", "/bundles/%2e%2e/%2e%2e/etc/passwd"})
        EXPECT_EQ(Get(target).m_Status, 404) << target;
}

TEST_F(ServerTest, KeepsDevelopersOutUnlessStartedForThem) {
    ServerSettings settings = MakeSettings(m_Folder / "other");
    settings.m_HasAdministration = false;
    LocalServer closed(settings);
    closed.Start();
    for (const char* path : {"/administration/fault", "/add-joker", "/debug.delete-account"}) {
        const auto call = m_Client.Send({closed.Address() + path, "POST", {}, "{}"});
        m_Client.WaitForAnswers();
        m_Client.Step(0);
        EXPECT_EQ(call->Status(), 403) << path;
    }
    EXPECT_EQ(Get("/debug.nuke-db?token=").m_Status, 403);  // without a token in the settings nobody may
}

}  // namespace
}  // namespace voyage
