#include "game/core/application/application_manager.h"

#include "game/core/run/log_flow_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/device/device.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class ApplicationTest : public GameTest {
protected:
    ApplicationTest() { m_Application->SetEnabled(false); }  // it would open the first window

    Device m_Device{"voyagesolitaire://Store"};
    Ref<ApplicationManager> m_Application = ApplicationManager::Instance();
};

TEST_F(ApplicationTest, ALinkIsActedOnOnceAndAnotherWaitsItsTurn) {
    m_Application->CheckConsumeDeepLink();
    m_Application->CheckConsumeDeepLink();
    m_Application->SetCustomURL("PLAY");
    m_Application->CheckConsumeDeepLink();
    EXPECT_EQ(LogFlowManager::Instance()->GetHistoryToLog(), "ConsumeDeepLink : store;");
    Frames(90);
    EXPECT_EQ(WindowManager::Instance()->GetWindowCount(), 1);
    EXPECT_EQ(m_Application->CustomURL(), "PLAY");

    m_Application->CheckConsumeDeepLink();
    EXPECT_EQ(m_Application->CustomURL(), "");
    m_Application->SetCustomURL("london");  // not before the player chooses a city
    m_Application->SetCustomURL(m_Application->ParseCustomURL("other://store", true));
    m_Application->CheckConsumeDeepLink();
    EXPECT_EQ(m_Application->CustomURL(), "london");
}

TEST_F(ApplicationTest, OnlyTheFirstShareIsExplained) {
    std::vector<std::string> results;
    const ApplicationManager::ShareCallback note(m_Application.Get(),
                                                 [&](std::string result, std::string) { results.push_back(result); });
    Player().m_FirstTimeShare = true;
    m_Application->Share(ApplicationManager::ShareEntryPoint::Voyage, note);
    Frames(30);
    EXPECT_TRUE(results.empty());
    WindowManager::Instance()->RemoveWindow(WindowID::MessagePopup);
    Frames(30);
    m_Application->Share(ApplicationManager::ShareEntryPoint::City, note);
    EXPECT_EQ(results, std::vector<std::string>(2, "cancelled"));  // without a display there is no clipboard
}

}  // namespace
}  // namespace voyage
