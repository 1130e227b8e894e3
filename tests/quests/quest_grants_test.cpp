/*
 * Tests when quests are granted, when they end and which ones the pool offers. Grants build up
 * with the time that has passed: they fill the open places first, and the rest wait in a queue
 * that SkipQuest draws on. A test moves the clock and then lets the manager catch up, either
 * through OnDeserializationFinished, as after loading, or by letting seconds run. Tests of the
 * pool change the player's progression instead and must refresh it before loading.
 */
#include <algorithm>
#include <set>

#include "game/quests/kinds/journey_quests.h"
#include "game/quests/quest_pool.h"
#include "tests/quests/quest_fixture.h"

namespace voyage {
namespace {

using QuestGrantsTest = QuestTest;

Json ForADay(QuestType type) {
    // The duration is in seconds in spite of its name: 86400 is one day. The goal of 5 matters
    // where a test sets the count to 5 to make the quest complete.
    return Json::Object({{"TokenQuestType", static_cast<int>(type)},
                         {"TokenObjectif", 5},
                         {"TokenNeverExpire", false},
                         {"TokenDaysToComplete", 86400},
                         {"TokenStartingTime", ServerTime::UtcNow().Text()}});
}

TEST_F(QuestGrantsTest, AnAbsenceFillsThePlacesAndThenTheQueue) {
    Live("Quest.Settings.Cooldown Timer", "0h");  // which is no cool-down: the twelve hours hold
    // Two grants of twelve hours fit into 25, with one hour left over. After 10.9 more the third
    // stands at 11.9 hours, and 0.2 later it is due.
    PassHours(25);
    m_Quests->OnDeserializationFinished();
    EXPECT_EQ(m_Quests->CurrentQuests().size(), 2u);
    EXPECT_FALSE(m_Quests->SkipEnabled());
    PassHours(10.9);
    EXPECT_FALSE(m_Quests->NewQuestAvailable());
    PassHours(0.2);
    EXPECT_TRUE(m_Quests->NewQuestAvailable());  // the hour beyond the second twelve has counted

    // Ten days would bring far more grants than are kept: three quests are open and three more
    // wait. So three skips are refilled and the fourth leaves two. Comparing the number of kinds
    // also shows that no two open quests are of the same kind.
    PassHours(240);
    m_Quests->OnDeserializationFinished();
    EXPECT_TRUE(m_Quests->SkipEnabled());
    for (const std::size_t left : {3u, 3u, 3u, 2u}) {
        m_Quests->SkipQuest(m_Quests->CurrentQuests()[0]);
        std::set<QuestType> kinds;
        for (const QuestPtr& quest : m_Quests->CurrentQuests())
            kinds.insert(quest->m_QuestType);
        EXPECT_EQ(kinds.size(), left);
    }
    EXPECT_FALSE(m_Quests->SkipEnabled());
}

TEST_F(QuestGrantsTest, AGrantThatWaitsTakesThePlaceOfAQuestThatWasPaidJustBeforeTheGameEnded) {
    PassHours(33);
    m_Quests->OnDeserializationFinished();
    // A paid quest is dropped on loading, which frees its place. The waiting grant then fills it,
    // and nothing is left to skip with.
    Quest().m_IsPaid = true;
    SaveAndLoad();
    EXPECT_EQ(m_Quests->CurrentQuests().size(), 2u);
    m_Quests->OnDeserializationFinished();
    EXPECT_EQ(m_Quests->CurrentQuests().size(), 3u);
    EXPECT_FALSE(m_Quests->SkipEnabled());  // it was the last that waited
}

TEST_F(QuestGrantsTest, AMachineThatSleepsWithTheGameOpenMissesNone) {
    PassHours(72);
    // There is no loading here; the running game has to notice by itself that three days have
    // passed.
    Seconds(1.5f);
    EXPECT_EQ(m_Quests->CurrentQuests().size(), 3u);
    EXPECT_TRUE(m_Quests->SkipEnabled());
}

TEST_F(QuestGrantsTest, AGrantThatAFastClockHasNotedHoldsTheNextOneBackOnlyForTheCooldown) {
    PassHours(1000);
    // Notes a grant at a time that lies 1000 hours ahead once the clock is put back. Waiting for
    // that moment would block grants for weeks, so after loading the wait is no longer than a
    // normal one, and 13 hours suffice.
    m_Quests->CheckToReplaceExpiredQuests();
    const Json saved = m_Quests->Serialize();
    PassHours(-1000);
    m_Quests->DeserializeV2(saved);
    EXPECT_FALSE(m_Quests->NewQuestAvailable());
    PassHours(13);
    EXPECT_TRUE(m_Quests->NewQuestAvailable());
}

TEST_F(QuestGrantsTest, ClocksStandStillWhileQuestsAreSwitchedOff) {
    Have({ForADay(QuestType::Combo)});
    Live("Quest.Settings.Enabled", false);
    EXPECT_FALSE(m_Quests->IsQuestEnabled());
    // Far longer than the quest's single day, and with a save in between. The whole day must still
    // remain afterwards, give or take 0.01 days, or about a quarter of an hour.
    PassHours(100);
    SaveAndLoad();
    Live("Quest.Settings.Enabled", true);
    EXPECT_TRUE(m_Quests->IsQuestEnabled());
    EXPECT_NEAR(Quest().RemainingTime().TotalDays(), 1, 0.01);
    PassHours(24.1);
    Quest().UpdateIsExpired();
    EXPECT_TRUE(Quest().IsExpired());
}

TEST_F(QuestGrantsTest, AResetDateEndsTheOpenQuestsThatBeganBeforeIt) {
    // These two records take their start time now, two hours before the third. The reset date
    // falls an hour before the check, between them: the open early quest goes, while the early one
    // that is done stays to be paid.
    const Json early = ForADay(QuestType::Combo);
    Json earlyAndDone = ForADay(QuestType::Clear);
    earlyAndDone.Set("TokenCurrentCount", 5);
    PassHours(2);
    Have({early, earlyAndDone, ForADay(QuestType::Cards)});
    Live("Quest.Settings.Reset Date", (ServerTime::UtcNow() - TimeSpan::FromHours(7 + 1)).Text());
    Seconds(12);
    ASSERT_EQ(m_Quests->CurrentQuests().size(), 2u);
    EXPECT_EQ(Quest(0).m_QuestType, QuestType::Clear);
    EXPECT_EQ(Quest(1).m_QuestType, QuestType::Cards);
}

TEST_F(QuestGrantsTest, DevelopersCanHurryEachStep) {
    Have({ForADay(QuestType::Combo)});
    m_Quests->AddNewQuest();
    Seconds(1.5f);
    EXPECT_EQ(m_Quests->CurrentQuests().size(), 2u);
    m_Quests->CompleteAllQuests();
    // Both the quest given and the one added are complete, so the notification shows 2.
    EXPECT_EQ(m_Quests->GetQuestNotifAmount(), 2);
    m_Quests->CleanAllQuests();
    EXPECT_TRUE(m_Quests->CurrentQuests().empty());
    Have({ForADay(QuestType::Combo)});
    m_Quests->ExpireAllQuests();
    EXPECT_FALSE(m_Quests->HasActiveQuest());
}

TEST_F(QuestGrantsTest, ThePoolAsksOnlyForJourneysThatCanBeMade) {
    Live("Quest.Quest Types.Specific Level.Easy.Min Range", 4);
    Live("Quest.Quest Types.Specific Level.Easy.Max Range", 5);
    // Level 39 is next, and four levels further is 43. Paris has 40 levels, which makes that level
    // 3 in Rio.
    Win(World(1), 1, 38);
    m_Data.RefreshProgression();
    // Loads a new pool for each question, so that it reflects the cities open at that moment. An
    // empty text means that no quest of this type is offered.
    const auto firstOf = [](QuestType type) {
        const auto pool = QuestPool::Load();
        const auto quest = std::ranges::find(pool, type, &BaseQuest::m_QuestType);
        return quest == pool.end() ? "" : (*quest)->GetDescription();
    };
    for (WorldInfos& world : m_Data.m_WorldInfos)
        world.m_IsComingSoon = world.m_Index > 1;
    EXPECT_EQ(firstOf(QuestType::Unlock), "");
    EXPECT_EQ(firstOf(QuestType::SpecificLevel), "");
    World(2).m_IsComingSoon = false;
    EXPECT_EQ(firstOf(QuestType::Unlock), "Travel on to Rio");
    EXPECT_EQ(firstOf(QuestType::SpecificLevel), "Win level 3 in Rio");
}

TEST_F(QuestGrantsTest, NothingIsAskedForInACityThatHasClosedAgain) {
    // The settings ask for Rio by name. While it is closed the quest is still offered, but for any
    // city.
    Live("Quest.Quest Types.Score Match.Easy.Voyage List", "Rio");
    Win(World(1), 1, 40);
    m_Data.RefreshProgression();
    for (const bool isClosed : {false, true}) {
        World(2).m_IsComingSoon = isClosed;
        const auto pool = QuestPool::Load();
        const auto quest = std::ranges::find(pool, QuestType::ScoreMatch, &BaseQuest::m_QuestType);
        ASSERT_NE(quest, pool.end());
        EXPECT_EQ((*quest)->m_Voyage, isClosed ? BaseQuest::City::None : BaseQuest::City::Rio);
    }
}

TEST_F(QuestGrantsTest, TheNextCityIsAskedForWhenTheRoadThereIsShort) {
    UnlockQuest quest;
    quest.m_TargetWorld = 2;
    // With 29 of 40 levels won, 11 remain and the quest is not offered; with 30 won, 10 remain and
    // it is.
    for (const int won : {29, 30}) {
        Win(World(1), 1, won);
        m_Data.RefreshProgression();
        EXPECT_EQ(quest.QuestIsPossible(), won == 30) << won;
    }
}

}  // namespace

}  // namespace voyage
