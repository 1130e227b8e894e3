/*
 * Takes special quests through their life: begun from live settings, fed with finds during levels,
 * ended by time or by a successor, and paid. Begin writes the settings and lets the quest manager
 * pick up the event; Play runs one level, whose finds count when it is won. The tracking UID tells
 * events apart, and Begin makes it from the kind, so a new word means a new event and a repeated
 * word the same one again. Settings written before Begin, such as rewards, stay in force for the
 * events that follow.
 */
#include "game/player/game_data_manager.h"
#include "game/quests/kinds/table_quests.h"
#include "tests/quests/quest_fixture.h"

namespace voyage {
namespace {

const std::string HUNT = "Quest.Custom Special Quest.", STEPS = HUNT + "Collect Five Challenge.";

class SpecialQuestTest : public QuestTest {
protected:
    /// Three steps of one find each; it began an hour ago.
    void Begin(const std::string& kind) {
        // Live dates are written in a time seven hours behind UTC. At 12:00 UTC the text says
        // 04:00, which stands for 11:00 UTC, an hour ago.
        Live(HUNT + "Timer.Start Date", (ServerTime::UtcNow() - TimeSpan::FromHours(7 + 1)).Text());
        Live(STEPS + "Type", kind);
        Live(STEPS + "Tracking UID", "event_" + kind);
        Live(STEPS + "StepCount", 3);
        for (const std::string number : {"1", "2", "3"}) {
            Live(STEPS + "Token " + number + ".Token Collect Goal", 1);
            Live(STEPS + "Token " + number + ".Token Name", number);
        }
        m_Quests->CheckToUpdateSpecialQuest();
    }
    void Play(const std::vector<std::string>& tokens, bool isWon) {
        m_Quests->LevelStart();
        for (const std::string& token : tokens)
            m_Quests->Collect(nullptr, token);
        isWon ? m_Quests->OnLevelSuccess(0) : m_Quests->OnLevelFailed();
    }
    /// The numbers of the steps that are open.
    std::string Open() const {
        // Needs a current special quest, so Begin has to come first. Steps count from 0 while the
        // settings number their tokens from 1, hence the + 1.
        const SpecialQuest& quest = *m_Quests->CurrentSpecialQuest();
        std::string open;
        for (const SpecialQuestStep& step : quest.m_Steps)
            open += quest.IsOpen(step) ? std::to_string(step.m_Index + 1) : "";
        return open;
    }
};

TEST_F(SpecialQuestTest, ItsKindSaysWhenTheStepsOpen) {
    // An unknown kind opens all the steps at once. With Days a step is open on its own day, with
    // ROLLING from its day onwards, and with Series once the one before it is done. That is why
    // token 2 changes nothing in the last case: its step is still closed.
    const struct {
        const char *m_Kind, *m_AtFirst, *m_NextDay, *m_AfterTheSecond;
    } cases[] = {{"whatever", "123", "123", "13"},
                 {"Days", "1", "2", ""},
                 {"ROLLING", "1", "12", "1"},
                 {"Series", "1", "1", "1"}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.m_Kind);
        Begin(each.m_Kind);
        EXPECT_EQ(Open(), each.m_AtFirst);
        // The event began an hour before, so this is its 25th hour and thus the second day.
        PassHours(24);
        EXPECT_EQ(Open(), each.m_NextDay);
        Play({"2"}, true);
        EXPECT_EQ(Open(), each.m_AfterTheSecond);
    }
}

TEST_F(SpecialQuestTest, AWonLevelBringsOneFindAndACompletedEventNeverComesAgain) {
    Begin("all");
    // The find of a lost level is dropped. Of the two in the won level just the first counts, so
    // step 2 is done and 1 and 3 stay open.
    Play({"1"}, false);
    Play({"2", "1"}, true);
    SaveAndLoad();
    EXPECT_EQ(Open(), "13");
    // The second "3" comes after the event is complete and must not enter its UID in the list
    // again.
    for (const char* token : {"1", "3", "3"})
        Play({token}, true);
    EXPECT_EQ(SavedGame().m_UserAttributesData.m_TrackingUIDListCustomQuest, "event_all;");
    Begin("day");
    // The event is in the list of completed ones, so it comes back with nothing open, nothing to
    // collect and no mark as new, even though another has run in between. The one named "day" was
    // interrupted but not completed, and therefore opens again below.
    Begin("all");
    EXPECT_EQ(Open(), "");
    EXPECT_TRUE(m_Quests->CurrentSpecialQuest()->CollectAll().empty());
    EXPECT_FALSE(m_Quests->IsCurrentSpecialQuestNew());
    Begin("day");
    EXPECT_EQ(Open(), "1");
}

TEST_F(SpecialQuestTest, AFindBeforeTheEndCountsWhenThatLevelIsWon) {
    for (const char* kind : {"all", "day", "serie"})
        for (const bool isLeft : {false, true}) {
            // The added "s" gives the two runs different UIDs; otherwise the second would continue
            // the first.
            Begin(std::string(kind) + (isLeft ? "" : "s"));
            m_Quests->LevelStart();
            m_Quests->Collect(nullptr, "1");
            // A week takes the clock past the end of the event while the level is still being
            // played. The find waits for the win, but starting another level discards it.
            PassHours(24 * 7);
            if (isLeft)
                m_Quests->LevelStart();
            m_Quests->OnLevelSuccess(0);
            EXPECT_EQ(m_Quests->CurrentSpecialQuest()->m_Steps[0].m_Quest->IsCompleted(), !isLeft) << kind;
        }
}

TEST_F(SpecialQuestTest, OneThatAFastClockHasInterruptedGoesOnAndPaysNothingTwice) {
    Live(STEPS + "Token 1.Reward", "FreePlay,5");
    Begin("all");
    Play({"1"}, true);
    // A successor interrupts the event after its first step. When it returns, step 1 is still done
    // and its reward is not offered again.
    Begin("next");
    SaveAndLoad();
    Begin("all");
    EXPECT_EQ(Open(), "23");
    EXPECT_TRUE(m_Quests->CurrentSpecialQuest()->CollectAll().empty());
}

TEST_F(SpecialQuestTest, WhatWasEarnedIsPaidAsPromisedWhenTheNextEventHasBegunOrIsAnnounced) {
    for (const std::string number : {"1", "2", "3"})
        Live(STEPS + "Token " + number + ".Reward", "FreePlay,5");
    Live(HUNT + "Completion Bonus.Reward", "FreePlay,70");
    Begin("all");
    for (const char* token : {"1", "2", "3"})
        Play({token}, true);
    // Taken when the three steps are done and nothing has been collected, so both passes below
    // start from the same unpaid state.
    const Json saved = m_Quests->Serialize();
    const PlayerData& player = Player();
    for (const int hoursToTheNext : {-1, 1}) {
        SCOPED_TRACE(hoursToTheNext);
        // Read anew in each pass, since the player keeps what the pass before has paid.
        const int before = player.FreeGames();
        Live(STEPS + "Tracking UID", "next");
        // The settings now describe the next event, with another reward and goal. Payment must
        // follow the saved promise instead: 3 * 5 + 70 = 85 free games, and a second call pays
        // nothing.
        Live(STEPS + "Token 1.Reward", "FreePlay,1000");
        Live(STEPS + "Token 1.Token Collect Goal", 9);
        Live(HUNT + "Timer.Start Date", (ServerTime::UtcNow() + TimeSpan::FromHours(hoursToTheNext - 7)).Text());
        m_Quests->DeserializeV2(saved);
        m_Quests->OnDeserializationFinished();
        EXPECT_FALSE(m_Quests->CollectEndedSpecialQuests().empty());
        EXPECT_TRUE(m_Quests->CollectEndedSpecialQuests().empty());
        EXPECT_EQ(player.FreeGames(), before + 3 * 5 + 70);
    }
}

TEST_F(SpecialQuestTest, TheRewardsOfTwoThatEndedUnseenAreToldTogether) {
    Live(STEPS + "Token 1.Reward", "FreePlay,5");
    // The third event is still running at the end, so two rewards are due from ended ones.
    for (const char* event : {"first", "second", "third"}) {
        Begin(event);
        Play({"1"}, true);
    }
    EXPECT_EQ(m_Quests->CollectEndedSpecialQuests().size(), 2u);
}

TEST_F(SpecialQuestTest, NoNewsOfItOutlivesIt) {
    for (const bool hasSuccessor : {false, true}) {
        Begin("first");
        m_Quests->QuestSpecialCompleted = m_Quests->m_ShowSpecialQuestModeTutorial = true;
        // While the event runs this call leaves the notices alone; once it has ended, the same
        // call clears them.
        m_Quests->EnableSpecialQuestIfPossible();
        EXPECT_TRUE(m_Quests->QuestSpecialCompleted);
        if (hasSuccessor)
            Begin("next");
        else
            PassHours(24 * 7);
        m_Quests->EnableSpecialQuestIfPossible();
        EXPECT_FALSE(m_Quests->QuestSpecialCompleted);
        EXPECT_EQ(m_Quests->m_ShowSpecialQuestModeTutorial, hasSuccessor);  // for the new one
    }
}

TEST_F(SpecialQuestTest, ItsBonusBringsEachCardBackAndFrameOnce) {
    // An id of 1000 brings the next one that the player lacks: four events give 1000 to 1003. In
    // the fifth none is left, so of the three rewards just the free games remain.
    Live(HUNT + "Completion Bonus.Reward", "deck,1000;frame,1000;FreePlay,5");
    for (const std::string event : {"first", "second", "third", "fourth", "fifth"}) {
        Begin(event);
        // Filling the counts directly makes the bonus due without playing any levels.
        for (const QuestPtr& step : m_Quests->CurrentSpecialQuest()->GetQuests())
            step->m_CurrentCount = step->m_Objectif;
        EXPECT_EQ(m_Quests->CurrentSpecialQuest()->CollectBonus().size(), event == "fifth" ? 1u : 3u);
    }
    EXPECT_EQ(SavedGame().m_UnlockedData.GetSpecialUnlockedDecks(), "1000,1001,1002,1003");
    EXPECT_EQ(SavedGame().m_UnlockedData.GetSpecialUnlockedFrames(), "1000,1001,1002,1003");
}

TEST_F(SpecialQuestTest, OneRollServesTheMeterThenTheSpecialQuestThenTheOthers) {
    // One roll out of a hundred is held against the chances in turn, and each includes its own
    // number. Up to 9 goes to the meter (10 %), 10 to 29 to the special quest (20 %) and 30 to 59
    // to the ordinary quest (30 %). Separate rolls would give other shares.
    const auto seeker = [](const char* name, int chance) {
        return Record(QuestType::Collect, 9, {{"TokenObjectName", name}, {"TokenNewLevelChance", chance}});
    };
    Have({seeker("shells", 59)});
    Live(STEPS + "Token 1.Chance New Level", 29);
    Begin("serie");
    m_Quests->DynamicMeter().DeserializeV2(
        Json::Object({{"TokenDynamicMeterQuest", Json::Object({{"TokenQuestStarted", true},
                                                               {"TokenTrackingUID", "mail"},
                                                               {"TokenQuestCount", 1},
                                                               {"TokenQuestData0", seeker("planes", 9)}})}}));
    std::map<std::string, int> found;
    for (int card = 0; card < 2000; ++card)
        ++found[m_Quests->GetActiveCollectToken()];
    // The margins are more than three standard deviations wide; for 10 % of 2000 cards one
    // deviation is about 13.
    EXPECT_NEAR(found["planes"], 200, 50);
    EXPECT_NEAR(found["1"], 400, 60);
    EXPECT_NEAR(found["shells"], 600, 70);
}

}  // namespace

}  // namespace voyage
