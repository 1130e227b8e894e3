/*
 * Sends the diagnostic calls through the server manager and compares the status that comes back.
 */
#include "game/server/server_api.h"
#include "game/server/server_manager.h"
#include "tests/server/server_game_fixture.h"

namespace voyage {
namespace {

class DebugApiTest : public ServerGameTest {
protected:
    // Turns either answer into a number: 200 for success, the response's code for failure, and 0
    // if neither arrives within ten frames. The callbacks write to a local variable, so the answer
    // must come before the return.
    template <class Call, class... Arguments>
    int StatusOf(Call call, Arguments... arguments) {
        int status = 0;
        (ServerManager::Instance()->Api().m_Debug.*call)(
            arguments..., [&] { status = 200; },
            [&](const ServerResponse& response) { status = response.m_StatusCode; });
        Frames(10);
        return status;
    }
};

TEST_F(DebugApiTest, TheDiagnosticCallsReachTheServer) {
    EXPECT_EQ(StatusOf(&DebugApi::DebugValidateHmac), 200);
    EXPECT_EQ(StatusOf(&DebugApi::DebugHttpError, 418), 418);
    EXPECT_EQ(StatusOf(&DebugApi::DebugNukeDb, "guessed"), 403);
    EXPECT_EQ(StatusOf(&DebugApi::DebugSendNotification, DebugSendPushNotifTokenInfo{"token", "linux"}), 501);
    EXPECT_THROW(StatusOf(&DebugApi::DebugValidateHashcash, ""), ApiException);
}

}  // namespace
}  // namespace voyage
