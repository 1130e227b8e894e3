/*
 * Checks that quests survive saving and loading. ReadQuest turns a JSON record into a quest and
 * Serialize turns it back; the tests compare text, kinds and single fields after such a trip, and
 * feed in damaged values to see what they fall back to. The last test goes through the whole game
 * instead, letting hours pass before it saves and loads.
 */
#include "game/core/values/enum_utils.h"
#include "game/quests/quest_pool.h"
#include "tests/quests/quest_fixture.h"

namespace voyage {
namespace {

using QuestSavingTest = QuestTest;

TEST_F(QuestSavingTest, ARecordIsWrittenAsItWasRead) {
    // Compared as text, so the order of the keys and the form of each number, date and span count
    // too.
    const std::string saved =
        R"({"TokenQuestType":11,"TokenQuestDifficulty":2,"TokenCity":5,"TokenTrackingUID":"u","TokenObjectif":7,)"
        R"("Rewards":"coin,100;joker,2;","TokenCurrentCount":3,"TokenFirstView":false,"TokenCountStartLevel":2,)"
        R"("TokenStartingTime":"03/01/2026 13:04:05","TokenPauseTime":"12/31/9999 23:59:59",)"
        R"("TokenTotalPausedTime":"1.02:03:04","TokenSuspended":false,"TokenDaysToComplete":600,)"
        R"("TokenIsSpecialQuest":false,"TokenNeverExpire":true,"QuestSeen":true,"LevelCompleted":4,"LevelStarted":6,)"
        R"("RequestLevelSuccess":true,"AlmostExpiredNotificationSent":true,"TokenProgressTrackSent":true,)"
        R"("TokenLevelWonCount":2,"TokenLevelWonData0":{"TokenWorldId":2,"TokenLevelId":3},)"
        R"("TokenLevelWonData1":{"TokenWorldId":4,"TokenLevelId":1}})";
    EXPECT_EQ(ReadQuest(*Json::Parse(saved), 2)->Serialize().Write(), saved);
}

TEST_F(QuestSavingTest, EveryKindComesBackAsItself) {
    for (std::string name : QuestPool::KindNames()) {
        // An enumerator can't hold the spaces of a listed name. A name without an enumerator
        // becomes Count, which is read back as Collect, so it fails the comparison too.
        std::erase(name, ' ');
        const QuestType kind = EnumUtils::GetValueOrDefault(name, QuestType::Count);
        EXPECT_EQ(ReadQuest(Record(kind, 1), 2)->m_QuestType, kind)
            << name << " lacks its word or its line in quest_kinds.cpp";
    }
}

TEST_F(QuestSavingTest, OldAndDamagedRecordsStayUsable) {
    EXPECT_EQ(ReadQuest(Json::Object({{"TokenObjectif", 3}}), 2), nullptr);
    EXPECT_EQ(ReadQuest(Record(QuestType::Count, 1), 2)->m_QuestType, QuestType::Collect);
    EXPECT_EQ(ReadQuest(Record(QuestType::WinLevels, 1).Write(), 1)->m_QuestType, QuestType::Collect);

    const auto reward = [](int kind) {
        // The count 2.9 is cut to 2, not rounded. The unknown kind 20 must still leave an entry,
        // or at(0) would throw.
        const Json record = Record(QuestType::Combo, 1, {{"TokenRewardType", kind}, {"TokenRewardCount", 2.9}});
        return ReadQuest(record, 1)->m_Rewards.at(0);
    };
    EXPECT_EQ(reward(4).StringifyReward(), Reward(Reward::REWARD_TYPE::joker, 0, 2).StringifyReward());
    EXPECT_EQ(reward(20).m_RewardType, Reward::REWARD_TYPE::none);

    // A start that can't be read becomes today; comparing midnights keeps the moments between both
    // readings out of it.
    const QuestPtr quest = ReadQuest(Record(QuestType::PlayLevels, 1,
                                            {{"TokenStartingTime", "soon"},
                                             {"TokenTotalPausedTime", "long"},
                                             {"TokenLevelPlayedCount", 2'000'000'000}}),
                                     2);
    EXPECT_EQ(quest->GetRelativeStartingTime().Midnight(), ServerTime::UtcNow().Midnight());
}

TEST_F(QuestSavingTest, TimeThatRunsOutWhileTheGameIsClosedEndsOnlyUnfinishedQuests) {
    // TokenDaysToComplete works as seconds: 86400 is one day, which 48 hours outlast. With 5 of 5
    // done a quest no longer expires, with 4 of 5 it does.
    const auto forADay = [](int count) {
        return Record(QuestType::Combo, 5,
                      {{"TokenNeverExpire", false}, {"TokenDaysToComplete", 86400}, {"TokenCurrentCount", count}});
    };
    Have({forADay(5), forADay(4), Record(QuestType::Cards, 5)});
    PassHours(48);
    SaveAndLoad();
    EXPECT_FALSE(Quest(0).IsExpired());
    EXPECT_TRUE(Quest(1).IsExpired());
    EXPECT_FALSE(Quest(2).IsExpired());
}

}  // namespace

}  // namespace voyage
