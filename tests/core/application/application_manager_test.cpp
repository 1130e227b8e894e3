/*
 * Tests how the application manager treats deep links, sharing and refused preferences. The
 * fixture poses as a device that was opened through a link and keeps the manager disabled, so the
 * tests call its steps by hand and run frames for the windows to follow. Results are read from the
 * pending CustomURL and from the popups.
 */
#include "game/core/application/application_manager.h"

#include "engine/data/preferences.h"
#include "engine/scene/scenes.h"
#include "engine/ui/text.h"
#include "game/core/windows/window_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/device/device.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class ApplicationTest : public GameTest {
protected:
    ApplicationTest() { m_Application->SetEnabled(false); }  // it would open the first window

    // Declared before m_Application, so the device and its link exist when the manager is asked
    // for.
    Device m_Device{"voyagesolitaire://Store"};
    Ref<ApplicationManager> m_Application = ApplicationManager::Instance();
};

TEST_F(ApplicationTest, ALinkIsActedOnOnceAndAnotherWaitsItsTurn) {
    const auto windows = WindowManager::Instance();
    LeanplumManager::Instance();  // reads what the maps ask for
    Frames(2);
    m_Application->CheckConsumeDeepLink();
    m_Application->CheckConsumeDeepLink();
    Frames(2);
    EXPECT_EQ(m_Application->CustomURL(), "Store");  // there is no map yet
    windows->AddWindow(WindowID::WorldSelectorWindow);
    Frames(2);
    EXPECT_EQ(windows->GetTopPopup(), WindowID::ShopPopup);
    m_Application->SetCustomURL("PLAY");
    m_Application->CheckConsumeDeepLink();
    Frames(2);
    EXPECT_EQ(m_Application->CustomURL(), "PLAY");
    // No further CheckConsumeDeepLink() follows: closing the popup is enough for the waiting link
    // to be taken up within two frames.
    windows->GetWindow(WindowID::ShopPopup)->Close(true);
    Frames(2);
    EXPECT_EQ(m_Application->CustomURL(), "");
    EXPECT_NE(windows->GetTopPopup(), WindowID::ShopPopup);

    m_Application->SetCustomURL("atlantis");
    // A link with a foreign scheme must not push out the one that waits.
    m_Application->SetCustomURL(m_Application->ParseCustomURL("other://store", true));
    EXPECT_EQ(m_Application->CustomURL(), "atlantis");
}

TEST_F(ApplicationTest, OnlyTheFirstShareIsExplained) {
    std::vector<std::string> results;
    const ApplicationManager::ShareCallback note(m_Application.Get(),
                                                 [&](std::string result, std::string) { results.push_back(result); });
    Player().m_FirstTimeShare = true;
    m_Application->Share(ApplicationManager::ShareEntryPoint::Voyage, note);
    Frames(30);
    EXPECT_TRUE(results.empty());
    // The first share holds its result back until the explanation is gone. The second one reports
    // within the call, as no frame runs before the check.
    WindowManager::Instance()->RemoveWindow(WindowID::MessagePopup);
    Frames(30);
    m_Application->Share(ApplicationManager::ShareEntryPoint::City, note);
    EXPECT_EQ(results, std::vector<std::string>(2, "cancelled"));  // without a display there is no clipboard
}

TEST_F(ApplicationTest, TellsWhyPreferencesArentKept) {
    // Raising the error by hand stands in for a disk that is really full.
    Preferences::Get().m_Refused(std::make_error_code(std::errc::no_space_on_device));
    Frames(2);
    EXPECT_EQ(Scenes::Find("MessagePopup")->GetBelow<Text>()->GetText(), "The disk is full");
}

}  // namespace
}  // namespace voyage
