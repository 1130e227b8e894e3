/*
 * Checks when a tutorial may appear, how it steps, what is saved of it and which level it belongs
 * to. A request passes the manager's refusals first, then waits for its delay and for the level
 * clock, and only then opens the popup; a scene change or RemoveTutorial drops it on the way. The
 * tests work on a small list of tutorials that the fixture puts into the manager, with just enough
 * content written for the popup to open.
 */
#include "game/hud/tutorials/tutorial_manager.h"

#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "game/board/scoring/time_manager.h"
#include "game/components.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/player/level_manager.h"
#include "tests/engine/content/content_files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using enum TutorialId;

/// Some tutorials, and a popup for them that says nothing.
class TutorialManagerTest : public ContentFiles, public EngineTest {
protected:
    // ContentFiles is the first base and so is built before the engine. The order of the Add calls
    // counts, too: one test reaches MATCHING_CARDS as entry 1, and another expects the saved keys
    // in this order.
    TutorialManagerTest() : EngineTest(EngineOptions()) {
        Write("templates/Windows.xml", "<InterfaceRoot/>");
        Write("templates/WindowsNotif.xml", "<InterfaceRoot/>");
        Write(
            "windows/TutorialPopup.xml",
            R"(<TutorialPopup m_HandTemplate="." m_Papers="- - -" m_TowardsSpeaker="0 0 0"><Image with="Text" animator="still"
            fills="m_Phylactere m_Paper m_Title m_AnimatedDownArrow m_GradientAnimator m_Places"/></TutorialPopup>)");
        Write("templates/styles.xml", "<Styles/>");
        Write("animations/still.xml", R"(<Animator><Clip name="Still"/></Animator>)");
        RegisterGameComponents(m_Engine->Types());
        m_Tutorials = TutorialManager::Instance();
        Add(UNDO);
        Add(MATCHING_CARDS).m_DoOnce = true;
        Add(STAR_BOOSTER).m_Trigger = TutorialManager::Trigger::preview;
    }
    // Gives the tutorial one default step. The reference points into the list, so finish with it
    // before the next Add makes the list grow.
    TutorialManager::TutorialInfo& Add(TutorialId id) {
        auto& tutorial = m_Tutorials->m_Tutorials.emplace_back();
        tutorial.m_Id = id;
        tutorial.m_Actions.resize(1);
        return tutorial;
    }
    // The true makes the manager apply its refusals. RefusesWhatIsNotDue passes false there and
    // gets STAR_BOOSTER shown in spite of the airport mode.
    bool Ask(TutorialId id, float delay = 0) { return m_Tutorials->ShowTutorial(id, delay, {}, true, false); }
    static bool IsOpen() { return WindowManager::Instance()->GetWindow(WindowID::TutorialPopup); }

    Ref<TutorialManager> m_Tutorials;
};

TEST_F(TutorialManagerTest, ShowsOneAtATime) {
    EXPECT_TRUE(Ask(UNDO, 0.5f));
    EXPECT_FALSE(Ask(MATCHING_CARDS));
    EXPECT_FALSE(EventSystem::Get().IsEnabled());
    // The half second ends between the 25th and the 35th frame. Until then input is off, and the
    // popup turns it on again.
    Frames(25);
    EXPECT_FALSE(IsOpen());
    Frames(10);
    EXPECT_TRUE(IsOpen());
    EXPECT_TRUE(EventSystem::Get().IsEnabled());
}

TEST_F(TutorialManagerTest, RefusesWhatIsNotDue) {
    EXPECT_FALSE(Ask(CHALLENGE1));  // unknown
    // UNDO is not a once-only tutorial, but being done still keeps it away until the manager is
    // reset.
    m_Tutorials->SetTutorialDone(UNDO, true);
    EXPECT_FALSE(Ask(UNDO));
    m_Tutorials->m_Tutorials[1].m_EnablingConstraintLeanplumCode = "No such switch";
    EXPECT_FALSE(Ask(MATCHING_CARDS));
    LevelManager::Instance()->SetIsAirportMode(true);
    EXPECT_FALSE(Ask(STAR_BOOSTER));
    // A refusal must not leave the manager busy, or it could turn down the next request as a
    // second one.
    EXPECT_FALSE(m_Tutorials->m_IsInTuto);
    EXPECT_TRUE(m_Tutorials->ShowTutorial(STAR_BOOSTER, 0, {}, false, false));
}

TEST_F(TutorialManagerTest, ADroppedRequestStaysDropped) {
    Ask(UNDO, 0.5f);
    m_Tutorials->RemoveTutorial(false);
    EXPECT_TRUE(EventSystem::Get().IsEnabled());
    EXPECT_TRUE(Ask(MATCHING_CARDS, 1));
    // 40 frames are past the half second of the dropped UNDO but short of the full second of
    // MATCHING_CARDS, so a popup here could only be the dropped one.
    Frames(40);
    EXPECT_FALSE(IsOpen());
    // The scene change comes while MATCHING_CARDS still waits. After 80 frames in all its second
    // is over, and it must be gone instead of merely late.
    TransitionWindow::Request().m_NextScene = SceneID::Gameplay;
    Frames(40);
    EXPECT_FALSE(IsOpen());
    EXPECT_FALSE(m_Tutorials->m_IsInTuto);

    // Whoever is signed out during the pause, too, gets no lesson about cards at the title.
    TransitionWindow::Request().m_NextScene = SceneID::None;
    TimeManager::Instance()->Pause(TimeManager::PauseLocation::Popup);
    // The request has no delay, so only the paused clock keeps it waiting until the scene changes.
    EXPECT_TRUE(Ask(UNDO));
    Frames(5);
    TransitionWindow::Request().m_NextScene = SceneID::Menu;
    Frames(5);
    TransitionWindow::Request().m_NextScene = SceneID::None;
    TimeManager::Instance()->Unpause(TimeManager::PauseLocation::Popup);
    Frames(5);
    EXPECT_FALSE(IsOpen());
}

TEST_F(TutorialManagerTest, WaitsForTheClockOfTheLevel) {
    TimeManager::Instance()->Pause(TimeManager::PauseLocation::Popup);
    Time::SetScale(0);
    Ask(UNDO, 0.1f);
    Frames(10);
    EXPECT_FALSE(IsOpen());
    EXPECT_TRUE(EventSystem::Get().IsEnabled());  // or nobody could close the popup
    Time::SetScale(1);
    TimeManager::Instance()->Unpause(TimeManager::PauseLocation::Popup);
    // Two frames are much less than the delay of 0.1 seconds, so the delay must have run out while
    // the time scale was 0. Only the level clock was still holding the popup back.
    Frames(2);
    EXPECT_TRUE(IsOpen());
}

TEST_F(TutorialManagerTest, GoesThroughTheStepsOfOne) {
    auto& tutorial = Add(BANK_SLOT);
    tutorial.m_Actions.resize(2);
    tutorial.m_Actions[1].m_Target = TutorialTarget::bank;
    EXPECT_FALSE(tutorial.IsLastAction());
    EXPECT_TRUE(tutorial.NextAction());
    EXPECT_TRUE(tutorial.IsLastAction());
    EXPECT_EQ(tutorial.CurrentAction().m_Target, TutorialTarget::bank);
    // At the last step NextAction reports false, and ResetAction leads back to the first, whose
    // target is still the default.
    EXPECT_FALSE(tutorial.NextAction());
    tutorial.ResetAction();
    EXPECT_EQ(tutorial.CurrentAction().m_Target, TutorialTarget::none);
}

TEST_F(TutorialManagerTest, TheCheckNamesWhatALessonLacks) {
    const auto expectFault = [this](const char* words) {
        EXPECT_NE(m_Tutorials->FindFault().find(words), std::string::npos) << m_Tutorials->FindFault();
    };
    // The fixture's tutorials have steps without text and would be reported themselves. With one
    // lesson left, each mended fault brings up the next, until nothing is found.
    m_Tutorials->m_Tutorials.clear();
    auto& tutorial = Add(BANK_SLOT);
    tutorial.m_Actions.clear();
    expectFault("BANK_SLOT: it has no steps");
    auto& step = tutorial.m_Actions.emplace_back();
    step.m_LocId = "id_Tutorial_Misspelt";
    expectFault("step 1 has no text");
    step.m_LocId = "id_Tutorial_BankSlot_01";
    step.m_Char = CharactersManager::CHARACTER::Rezu;
    step.m_CharacterAction = CharactersManager::CHARACTERS_ACTIONS::AceTuto;
    expectFault("no action");
    step.m_CharacterAction = CharactersManager::CHARACTERS_ACTIONS::RezuTuto;
    step.m_Click = TutorialManager::ClickType::tap;
    expectFault("no place to tap");
    step.m_Target = TutorialTarget::bank;
    EXPECT_EQ(m_Tutorials->FindFault(), "");
    // A lesson triggered by the game needs a world and a level, and none is set here.
    tutorial.m_Trigger = TutorialManager::Trigger::game;
    expectFault("no place in the journey");
}

TEST_F(TutorialManagerTest, KeepsWhatIsDoneOnce) {
    for (const TutorialId id : {UNDO, MATCHING_CARDS})
        m_Tutorials->SetTutorialDone(id, true);
    const Json saved = m_Tutorials->Serialize();
    // Both were marked as done, but only the one with m_DoOnce is saved as true.
    EXPECT_EQ(saved.Write(), R"({"TUTO_UNDO":false,"TUTO_MATCHING_CARDS":true,"TUTO_STAR_BOOSTER":false})");
    m_Tutorials->Reset();
    // Keys that no tutorial owns are skipped, so data from another version can be read.
    m_Tutorials->DeserializeV1(R"({"TUTO_MATCHING_CARDS":true,"TUTO_OF_ANOTHER_VERSION":true})");
    EXPECT_TRUE(m_Tutorials->IsTutorialDone(MATCHING_CARDS));
    EXPECT_FALSE(m_Tutorials->IsTutorialDone(UNDO));
}

TEST_F(TutorialManagerTest, FindsThoseOfALevel) {
    constexpr int RIO = 2;
    using enum TutorialManager::Trigger;
    // Only STAR_BOOSTER is found, by its preview trigger. It was given no place of its own, yet it
    // comes up in Rio and not in world 1.
    EXPECT_EQ(m_Tutorials->GetTutorialAtLevelWithTrigger(RIO, 8, {game, preview}).size(), 1u);
    EXPECT_TRUE(m_Tutorials->GetTutorialAtLevelWithTrigger(RIO, 8, {game}).empty());
    EXPECT_TRUE(m_Tutorials->GetTutorialAtLevelWithTrigger(1, 8, {preview}).empty());

    auto& box = Add(BOX_OBSTACLE);
    box.m_Trigger = game;
    box.m_World = AssetBundleUtility::City::Paris;
    box.m_Level = 28;
    box.m_LaterWorld = AssetBundleUtility::City::Rio;
    box.m_LaterLevel = 4;
    EXPECT_EQ(m_Tutorials->GetTutorialAtLevelWithTrigger(1, 28, {game}).size(), 1u);
    EXPECT_EQ(m_Tutorials->GetTutorialAtLevelWithTrigger(RIO, 4, {game}).size(), 1u);
    // The two places count as pairs: world 1 with level 28 or Rio with level 4, but not the world
    // of one with the level of the other.
    EXPECT_TRUE(m_Tutorials->GetTutorialAtLevelWithTrigger(1, 4, {game}).empty());
}

}  // namespace
}  // namespace voyage
