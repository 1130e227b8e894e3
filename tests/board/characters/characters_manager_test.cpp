/*
 * Checks how characters come on, act and leave. Actions are queued for the left or the right side,
 * and one is shown only when its side is free and its character is not standing elsewhere. A tap,
 * a call to CallOff, a reset or a result can end it early. Some actions also hold the touch lock
 * or the clock, and these must be given back however the action ends.
 */
#include "game/board/characters/characters_manager.h"

#include "engine/animation/puppet.h"
#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "game/board/characters/character.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using Character = CharactersManager::CHARACTER;
using Action = CharactersManager::CHARACTERS_ACTIONS;
using QueueType = CharactersManager::QUEUE_TYPE;

class CharactersManagerTest : public LevelTest {
protected:
    // Only the people of the launcher scene are set up, not the rest of it. Their puppets are
    // still missing until LoadPuppets is called, which the last test makes use of.
    CharactersManagerTest() {
        Instantiate(*Content::Scene("ApplicationLauncher")->Find("People"));
        m_People = CharactersManager::Instance();
        m_Levels->SetSelectedLevel(1);
    }

    // The puppets come with the bundle, so it gets some frames to load before the characters are
    // built from it.
    void LoadPuppets() {
        AssetBundleManager::Instance()->LoadAssetBundle("generic", {});
        Frames(10);
        m_People->InitCharacters();
    }
    void Seconds(double seconds) { Frames(static_cast<int>(seconds * 60)); }
    bool IsResultOpen() const { return WindowManager::Instance()->GetWindow(WindowID::GameLosePopup); }

    Ref<CharactersManager> m_People;
};

TEST_F(CharactersManagerTest, EveryActionCanBePlayed) {
    LoadPuppets();
    // The null pointer serves only to name the enumeration whose words are wanted.
    for (const EnumerationWord& word : WordsOf(static_cast<const Action*>(nullptr))) {
        const std::string name = word.m_Word;
        const auto action = static_cast<Action>(word.m_Value);
        const CharactersManager::CharacterActionInfos* infos = nullptr;
        // An action does not tell whose it is, so the characters are asked in turn until one knows
        // it.
        for (int who = 0; who < 6 && !infos; ++who)
            infos = m_People->GetCharacterActionInfos(static_cast<Character>(who), action);
        if (action == Action::None)
            continue;
        ASSERT_TRUE(infos) << name;
        const SceneObject* model = Content::Template(EnumUtils::GetName(infos->m_CharacterToTakeAction));
        const AnimatorGraph& graph = *model->GetBelow<Puppet>()->Plan()->Graph();
        const bool isResult = name.ends_with("Win") || name.ends_with("Lose");
        // The names of the states are made from the word itself: AceTuto needs both AceTutoIN and
        // AceTutoOUT. A new action without them fails here.
        EXPECT_TRUE(graph.Find(name + "IN")) << name;
        EXPECT_TRUE(graph.Find(name + "OUT")) << name;
        EXPECT_TRUE(!isResult || infos->m_Queue == QueueType::Left) << name;  // its sheet lies to the right
        EXPECT_LT(infos->m_ActionPercentage, 0.98f) << name;
    }
}

TEST_F(CharactersManagerTest, ActionsWaitForTheirPlaceAndTheirPerson) {
    LoadPuppets();
    m_People->AddAction(Character::Ace, Action::AceTuto);
    m_People->AddAction(Character::Ace, Action::AceTuto);
    m_People->AddAction(Character::Rezu, Action::RezuTuto);
    Seconds(2);
    EXPECT_TRUE(m_People->IsActionInQueues(Action::AceTuto));
    // An action that is still waiting does not count as being in the queues. This one was added,
    // but it answers true only at the end of the test, when it has its place.
    EXPECT_FALSE(m_People->IsActionInQueues(Action::RezuTuto));

    m_People->AddAction(Character::Rezu, Action::RezuTutoRight);
    // One tap is enough to send Ace away although her action was added twice, so the repeated
    // request has left nothing behind.
    m_People->TriggerClick();
    Seconds(2);
    EXPECT_FALSE(m_People->CurrentActiveLeftCharacter());  // he cannot stand on both sides
    EXPECT_TRUE(m_People->IsActionInQueues(Action::RezuTutoRight));

    m_People->TriggerClick();
    Seconds(2);
    EXPECT_FALSE(m_People->CurrentActiveRightCharacter());
    EXPECT_TRUE(m_People->IsActionInQueues(Action::RezuTuto));
}

TEST_F(CharactersManagerTest, NobodyKeepsALessonWaiting) {
    LoadPuppets();
    m_People->AddAction(Character::Rezu, Action::RezuDailyRewardOrTravelBonus);  // until his window closes
    Seconds(2);
    m_People->AddAction(Character::Rezu, Action::RezuTutoRight);
    Seconds(3);
    // His first action does not end with a tap, so the lesson on the other side would wait for
    // ever if it did not cut that action short.
    EXPECT_TRUE(m_People->IsActionInQueues(Action::RezuTutoRight));
}

TEST_F(CharactersManagerTest, NobodyStaysWhoIsCalledOffBeforeHeArrives) {
    LoadPuppets();
    m_People->AddAction(Character::Ace, Action::AceTuto);
    m_People->AddAction(Character::Rezu, Action::RezuTuto);
    // Short enough that Ace is still on her way in while Rezu waits behind her, so both stages are
    // called off.
    Seconds(0.3);
    m_People->CallOff(Action::AceTuto);
    m_People->CallOff(Action::RezuTuto);
    Seconds(3);
    EXPECT_FALSE(m_People->CurrentActiveLeftCharacter());

    m_People->AddAction(Character::Sandra, Action::SandraPreview);
    Seconds(1);
    EXPECT_TRUE(m_People->CurrentActiveRightCharacter());
    m_People->CallOff(Action::SandraPreview);  // before anybody has seen her
    // No frame passes after the call, so someone who has not been seen has to vanish at once,
    // without walking off.
    EXPECT_FALSE(m_People->CurrentActiveRightCharacter());
}

TEST_F(CharactersManagerTest, AnActionTakesEffectAtItsPoint) {
    LoadPuppets();
    const auto touches = TouchManager::Instance();
    m_People->AddAction(Character::Ace, Action::AceNoMoreMoves);
    Seconds(1);
    EXPECT_TRUE(touches->Locked());
    Seconds(0.5);
    // The lock falls between 1 and 1.5 seconds, in the middle of the action and not at its end.
    EXPECT_FALSE(touches->Locked());
    Seconds(3);
    EXPECT_TRUE(m_People->IsActionInQueues(Action::AceNoMoreMoves));  // until the player taps
}

TEST_F(CharactersManagerTest, BoughtCardsWaitUntilTheTableHasSettled) {
    LoadPuppets();
    // Stands for a table that is still being dealt. While this lock is held the action stays back,
    // and it starts by itself once the lock is gone.
    TouchManager::Instance()->Lock(TouchManager::LockLocation::Intro);
    m_People->AddAction(Character::Rezu, Action::RezuFeedCards);
    Seconds(1);
    EXPECT_FALSE(m_People->CurrentActiveLeftCharacter());
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::Intro);
    Seconds(1);
    EXPECT_TRUE(m_People->IsActionInQueues(Action::RezuFeedCards));
}

TEST_F(CharactersManagerTest, TheClockStandsWhileTheAceFlies) {
    LoadPuppets();
    const auto clock = TimeManager::Instance();
    // Remembered because the clock may already be paused by something else. The flight must
    // restore that state and not simply start the clock.
    const bool wasPaused = clock->IsPaused();
    for (const bool isInterrupted : {false, true}) {
        m_People->AddAction(Character::Ace, Action::AcePower2);
        Seconds(1);
        EXPECT_TRUE(clock->IsPaused());
        if (isInterrupted)
            m_People->ResetAllCharacters();
        else
            Seconds(2);
        EXPECT_EQ(clock->IsPaused(), wasPaused);
    }
}

TEST_F(CharactersManagerTest, AResultSendsEverybodyElseAway) {
    LoadPuppets();
    m_People->AddAction(Character::Rezu, Action::RezuTuto);
    Frames(2);
    // A result does not queue behind the others: Rezu is neither tapped nor called off, and yet
    // the window opens.
    m_People->AddResultAction(Character::Ace, Action::AceLose);  // while he is still on his way in
    Seconds(4);
    EXPECT_TRUE(IsResultOpen());
    EXPECT_TRUE(m_People->IsActionInQueues(Action::AceLose));  // she stays beside the sheet
}

TEST_F(CharactersManagerTest, AResultOpensWithoutAnybody) {
    m_People->AddResultAction(Character::Ace, Action::AceLose);  // there are no puppets
    // With no puppet there is no animation to reach its point, so the window must open without one
    // or the level would never end.
    Seconds(4);
    EXPECT_TRUE(IsResultOpen());
}

}  // namespace
}  // namespace voyage
