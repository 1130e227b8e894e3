/*
 * Drives the window manager, its popups and the error handler through a running game, moving it on
 * by a set number of frames and then reading the stack of window IDs, whose last entry is the
 * window in front. Callbacks leave letters in a shared string, so one comparison shows which of
 * them ran and in what order. Most checks depend on how many frames have passed, because opening
 * and closing take time while some changes to the stack are seen at once. The last test does the
 * same over a running level and watches the time scale.
 */
#include <gmock/gmock.h>

#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/run/log_flow_manager.h"
#include "game/core/windows/confirmation_popup.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/hud/table/pause_popup.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class WindowsTest : public GameTest {
protected:
    std::vector<WindowID> Stack() const { return m_Windows->GetActiveWindowIDs(); }
    // The 30 frames give the window that took the key time to leave, so that Stack() can be read
    // straight after.
    void Back() {
        Input::Get().Back();
        Frames(30);
    }
    /// A call that leaves its letter in `m_Calls`.
    Callback<> Call(char letter) {
        // The lambda holds the fixture itself, so a callback made here must not run after the test
        // has ended.
        return {m_Windows.Get(), [this, letter] { m_Calls += letter; }};
    }
    // Passes on the handler's answer: true when the error is accepted, false when it is refused
    // and its letter will not appear.
    bool PushError(const std::string& code, char letter, bool isForced) {
        return ErrorHandlerManager::Instance()->PushError(LocID::id_NoInternet_Title, LocID::id_NoInternet_Desc, code,
                                                          Call(letter), isForced, LocID::NONE);
    }
    // Needs an open message popup, since the window and its label are used without a check.
    std::string Message() const {
        return m_Windows->GetWindow(WindowID::MessagePopup)->Object().Find("m_MessageLabel")->Get<Text>()->GetText();
    }

    Ref<WindowManager> m_Windows = WindowManager::Instance();
    std::string m_Calls;
};

TEST_F(WindowsTest, StackByLayerAndAgeAndTakeTheBackKeyFromTheTop) {
    // Game time stands still for the whole test, so windows have to come and go without it.
    Time::SetScale(0);
    m_Windows->AddWindow(WindowID::LoadingWindow);
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    m_Windows->AddWindow(WindowID::ConfirmationPopup);
    // The same ID may be on the stack twice. This one goes above the loading window, while the two
    // popups added after the loading window stay beneath it: layer counts before age.
    m_Windows->AddWindow(WindowID::ConfirmationPopup, 100);
    Frames(30);
    EXPECT_THAT(Stack(), ElementsAre(WindowID::ComingSoonPopup, WindowID::ConfirmationPopup, WindowID::LoadingWindow,
                                     WindowID::ConfirmationPopup));
    Back();
    Back();  // the loading window keeps it
    EXPECT_THAT(Stack(), ElementsAre(WindowID::ComingSoonPopup, WindowID::ConfirmationPopup, WindowID::LoadingWindow));
    // With the loading window gone, the confirmation popup beneath it is in front and takes the
    // next back key.
    m_Windows->RemoveWindow(WindowID::LoadingWindow);
    Frames(30);
    Back();
    EXPECT_THAT(Stack(), ElementsAre(WindowID::ComingSoonPopup));
    // The history names a window closed by RemoveWindow and one closed by the back key in the same
    // way, in the order in which they went.
    EXPECT_TRUE(LogFlowManager::Instance()->GetHistoryToLog().ends_with(
        "Close Window LoadingWindow;Close Window ConfirmationPopup;"));
}

TEST_F(WindowsTest, AWindowIsUsedAgainUnlessItIsClosing) {
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    Window& first = *m_Windows->GetWindow(WindowID::ComingSoonPopup);
    // Being inactive is not the same as closing: this window is still there, so the next AddWindow
    // takes it again and the count stays 1.
    first.Activate(false);
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    EXPECT_EQ(m_Windows->GetWindowCount(), 1);
    first.Activate(false);
    first.Close();
    // The first window is on its way out now. Were it taken again, its close would finish within
    // the 30 frames and leave the stack empty.
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    Frames(30);
    EXPECT_THAT(Stack(), ElementsAre(WindowID::ComingSoonPopup));
}

TEST_F(WindowsTest, APopupThatIsOpenComesToTheFrontInstead) {
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    m_Windows->AddWindow(WindowID::ConfirmationPopup);
    Frames(1);
    Window* given = nullptr;
    // No frame passes before the checks, so both the new order and the call with the existing
    // window have to happen inside AddWindow.
    m_Windows->AddWindow(WindowID::ComingSoonPopup, {m_Windows.Get(), [&](Window* window) { given = window; }});
    EXPECT_THAT(Stack(), ElementsAre(WindowID::ConfirmationPopup, WindowID::ComingSoonPopup));
    EXPECT_EQ(given, m_Windows->GetWindow(WindowID::ComingSoonPopup));
}

TEST_F(WindowsTest, ThePopupThatFollowsTakesOverTheShade) {
    const SceneObject& root = *m_Windows->GetWindowRoot();
    // Multiplies what each child of the root that isn't a window lets through: 1 means no shade,
    // and two shades of opacity 0.5 would leave 0.25.
    const auto light = [&root] {
        float light = 1;
        for (int i = 0; i < root.ChildCount(); ++i)
            if (const SceneObject& child = root.Child(i); !child.Get<Window>())
                light *= 1 - child.Opacity();
        return light;
    };
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    // The shade starts from nothing and darkens over the following frames.
    EXPECT_EQ(light(), 1);
    Frames(30);
    const float dark = light();
    EXPECT_LT(dark, 0.5f);
    m_Windows->RemoveWindow(WindowID::ComingSoonPopup);
    // The second popup is added once the first has left the stack. The light has to stay within
    // 0.05 of the dark value in every frame, so the shade may neither fade in between nor be laid
    // twice.
    for (int frame = 0; frame < 60; ++frame) {
        if (m_Windows->GetWindowCount() == 0)
            m_Windows->AddWindow(WindowID::ConfirmationPopup);
        Frames(1);
        ASSERT_NEAR(light(), dark, 0.05f) << frame;
    }
    m_Windows->RemoveWindow(WindowID::ConfirmationPopup);
    Frames(60);
    EXPECT_EQ(light(), 1);
}

TEST_F(WindowsTest, TheCurtainFallsBeforeCoinsThatFly) {
    PoolManager::Instance()->AddPrefabToStaticPool("", "fxTrail_Coins");
    const auto placeOf = [this](WindowID id) { return m_Windows->GetWindow(id)->Object().SiblingIndex(); };
    m_Windows->AddWindow(WindowID::ComingSoonPopup);
    const FxTrailCoins& coins = FxTrailCoins::TakeAt({});
    m_Windows->AddWindow(WindowID::TransitionWindow);
    // One trail is taken before the curtain exists and one after. Both must lie between the popup
    // and the curtain, whichever came first.
    const FxTrailCoins& later = FxTrailCoins::TakeAt({});
    for (const FxTrailCoins* trail : {&coins, &later}) {
        EXPECT_GT(trail->Object().SiblingIndex(), placeOf(WindowID::ComingSoonPopup));
        EXPECT_LT(trail->Object().SiblingIndex(), placeOf(WindowID::TransitionWindow));
    }
}

Routine CloseAfterTheNextStep() {
    // The wait puts the close inside the frame loop, one step after the routine starts, and not
    // between two calls of the test.
    co_await NextFrame();
    WindowManager::Instance()->RemoveWindow(WindowID::ComingSoonPopup);
}

TEST_F(WindowsTest, ACloseCountsInEveryFrameOfTheEntrance) {
    // Tries each moment from 0 to 29 frames after opening. A close that was lost during the
    // entrance would leave the popup on the stack, and the assertion stops there because the next
    // round needs an empty one.
    for (int frames = 0; frames < 30; ++frames) {
        m_Windows->AddWindow(WindowID::ComingSoonPopup);
        Frames(frames);
        m_Windows->StartRoutine(CloseAfterTheNextStep());
        Frames(30);
        ASSERT_THAT(Stack(), IsEmpty()) << frames;
    }
}

TEST_F(WindowsTest, OneErrorAtATimeUnlessItIsForced) {
    EXPECT_TRUE(PushError("QV302", 'a', false));
    MessagePopup::LoadPopup({});  // nobody fills it, so it leaves again
    Frames(30);
    // Refused while QV302 is showing, so the letter b is never written.
    EXPECT_FALSE(PushError("QV303", 'b', false));
    EXPECT_TRUE(Message().ends_with(" (QV302)"));
    // A forced error takes the place of the one showing: there is still one popup, its text has no
    // code in brackets, and the replaced error's callback is not called, which leaves "c" alone.
    EXPECT_TRUE(PushError("", 'c', true));
    EXPECT_FALSE(Message().ends_with(")"));
    EXPECT_THAT(Stack(), ElementsAre(WindowID::MessagePopup));
    Back();
    EXPECT_EQ(m_Calls, "c");
    EXPECT_FALSE(ErrorHandlerManager::Instance()->IsErrorMessageShowing());
}

TEST_F(WindowsTest, AnErrorThatComesWhileAnotherClosesIsShownNext) {
    const auto errors = ErrorHandlerManager::Instance();
    PushError("QV302", 'a', false);
    Frames(30);
    m_Windows->GetWindow(WindowID::MessagePopup)->OnBackButton();
    // Five frames into the close the error no longer counts as showing, so the next one is
    // accepted. It then holds the place, and a third is refused.
    Frames(5);
    EXPECT_FALSE(errors->IsErrorMessageShowing());
    EXPECT_TRUE(PushError("QV303", 'b', false));
    EXPECT_FALSE(PushError("QV304", 'c', false));
    // Long enough for the old popup to leave and the waiting one to open. So far only the first
    // callback has run.
    Frames(60);
    EXPECT_EQ(m_Calls, "a");
    EXPECT_TRUE(Message().ends_with(" (QV303)"));
    Back();
    EXPECT_EQ(m_Calls, "ab");
    EXPECT_THAT(Stack(), IsEmpty());
}

TEST_F(WindowsTest, AQuestionGetsOneAnswer) {
    const ConfirmationPopup::LoadedCallback fill(
        m_Windows.Get(), [this](auto* popup) { popup->SetInfoPopup("Title", "Sure?", Call('y'), Call('n')); });
    EXPECT_TRUE(ConfirmationPopup::LoadPopup(fill));
    // Refused because the first question is still open.
    EXPECT_FALSE(ConfirmationPopup::LoadPopup(fill));
    Frames(30);
    Back();
    EXPECT_TRUE(ConfirmationPopup::LoadPopup(fill));
    Frames(30);
    // The back key counts as a no, as the first round shows. After an accept it must add nothing,
    // so the letters are "ny" and not "nyn".
    m_Windows->GetWindow<ConfirmationPopup>()->OnClickAccept();
    Back();
    EXPECT_EQ(m_Calls, "ny");
}

using MessageInALevel = BoardTest;

TEST_F(MessageInALevel, HoldsItAndLeavesItAsItWas) {
    const auto windows = WindowManager::Instance();
    // Shows an error over the level, checks that time is held, closes it and returns the scale
    // that is left behind.
    const auto showAndClose = [&] {
        ErrorHandlerManager::Instance()->PushError(LocID::id_NoInternet_Title, LocID::id_NoInternet_Desc, "", {}, false,
                                                   LocID::NONE);
        Seconds(1);
        EXPECT_EQ(Time::Scale(), 0);
        windows->GetWindow(WindowID::MessagePopup)->OnBackButton();
        Seconds(1);
        return Time::Scale();
    };
    EXPECT_EQ(showAndClose(), 1);
    // The pause popup already holds time at 0, and closing the message must not start the level
    // again beneath it.
    windows->AddWindow(WindowID::PausePopup);
    EXPECT_EQ(showAndClose(), 0);
    windows->GetWindow<PausePopup>()->OnClickQuit();
    EXPECT_EQ(showAndClose(), 0);
}

}  // namespace
}  // namespace voyage
