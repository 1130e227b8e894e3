/*
 * Feeds quests with the events of played levels and checks how far each kind gets. Play sends one
 * fixed series of events, so an expected count can be worked out from its list and the quest's
 * record. With RequestLevelSuccess the counts take effect when the level is won; without it they
 * count at once, even in a level that is lost. Kinds that count levels or stars remember where
 * they have counted, and saving between plays checks that this memory is kept.
 */
#include "tests/quests/quest_fixture.h"

namespace voyage {
namespace {

using enum QuestType;
using Suit = CardInfos::Symbol;
using Rank = CardInfos::Type;

class QuestProgressTest : public QuestTest {
protected:
    /// The same things happen in every level.
    void Play(int world, int level, bool isWon) {
        Select(world, level);
        m_Quests->LevelStart();
        m_Quests->OnStartGame();
        // Three plain queens are matched and one is taken back, which leaves 2 for a quest that
        // wants queens. The gold one counts where TokenGoldCard asks for it.
        m_Quests->MatchCard(Suit::Spade, Rank::Queen, false);
        m_Quests->MatchCard(Suit::Heart, Rank::Queen, false);
        m_Quests->MatchCard(Suit::Spade, Rank::Queen, true);
        m_Quests->MatchCard(Suit::Spade, Rank::None, false);  // a trolley
        m_Quests->MatchCard(Suit::Spade, Rank::Queen, false);
        m_Quests->TakeBackCard({Suit::Spade, Rank::Queen, ObstacleKind::None, CardInfos::Special::None});
        // Sums to 50, the last being an undo. A quest for 60 is complete at 75 before the undo
        // arrives and stays at 60.
        for (const int score : {25, 50, -25})
            m_Quests->Scored(score);
        // A quest for a combo of 3 counts the 3 and the 4, so it gains 2.
        for (const int combo : {2, 3, 4})
            m_Quests->Combo(combo);
        m_Quests->ClearCard(ObstacleKind::Box);
        m_Quests->ClearCard(ObstacleKind::Cloud);
        m_Quests->Collect(nullptr, "shells");
        m_Quests->Collect(nullptr, "bells");
        if (!isWon)
            return m_Quests->OnLevelFailed();
        // Five cards are left: enough for a minimum of 5, one short for a minimum of 6.
        m_Quests->OnLevelSuccess(5);
        // The star has to be unlocked before the next call, which lets quests for stars find it on
        // the level.
        PlayedLevel().UnlockStar(LevelInfos::StarFlag::TimeStar);
        m_Quests->OnLevelSuccessAfterStarUnlock();
    }
};

TEST_F(QuestProgressTest, EachKindCountsItsOwnEventAndOnlyWhereItCounts) {
    // Each goal is beyond what two levels can bring, so no count is cut off at it. Quests for
    // stars and for won levels gain nothing from winning the same level again.
    const struct {
        Json m_Record;
        int m_PerLevel;
        bool m_CountsReplays = true;
    } cases[] = {
        {Record(GlobalMatch, 99, {{"TokenCardSymbol", 0}, {"TokenCardType", 15}}), 1},
        {Record(GlobalMatch, 99, {{"TokenCardSymbol", 4}, {"TokenCardType", 12}}), 2},
        {Record(GlobalMatch, 99, {{"TokenCardSymbol", 4}, {"TokenCardType", 15}, {"TokenGoldCard", true}}), 1},
        {Record(ScoreMatch, 999), 50},
        {Record(Combo, 99, {{"TokenComboMultiplier", 3}}), 2},
        {Record(Clear, 99, {{"TokenCards", 2}}), 1},
        {Record(Collect, 99, {{"TokenObjectName", "shells"}}), 1},
        {Record(Cards, 99, {{"TokenMinCardsLeft", 5}}), 1},
        {Record(Cards, 99, {{"TokenMinCardsLeft", 6}}), 0},
        {Record(StarCollection, 99), 2, false},
        {Record(WinLevels, 99), 1, false},
    };
    for (auto [record, perLevel, countsReplays] : cases) {
        SCOPED_TRACE(record.Write());
        record.Set("TokenCity", static_cast<int>(BaseQuest::City::Paris));
        record.Set("RequestLevelSuccess", true);
        Have({record});
        // Neither play may count: the first is lost although the quest requires a win, and the
        // second is in another city.
        Play(1, 1, false);
        Play(2, 1, true);
        EXPECT_EQ(Quest().m_CurrentCount, 0);
        Play(1, 1, true);
        EXPECT_EQ(Quest().m_CurrentCount, perLevel);
        // The last play repeats the same level after loading, so a kind that ignores replays must
        // have saved which level it counted.
        SaveAndLoad();
        Play(1, 1, true);
        EXPECT_EQ(Quest().m_CurrentCount, countsReplays ? 2 * perLevel : perLevel);
    }
}

TEST_F(QuestProgressTest, WithoutTheRuleALostLevelCountsAndCompletesAQuestOnce) {
    Have({Record(ScoreMatch, 60), Record(PlayLevels, 3),
          Record(GlobalMatch, 9, {{"TokenCardSymbol", 0}, {"TokenCardType", 15}})});
    Play(1, 1, false);
    EXPECT_EQ(Quest(2).m_CurrentCount, 1);
    EXPECT_EQ(Quest(0).m_CurrentCount, 60);  // the undo came too late
    m_Quests->CheckForQuestCompleted();
    // The flag is read and cleared together. It must stay down after the second play, because the
    // quest that raised it was complete already.
    EXPECT_TRUE(std::exchange(m_Quests->QuestCompleted, false));
    Play(1, 1, false);
    m_Quests->CheckForQuestCompleted();
    EXPECT_FALSE(m_Quests->QuestCompleted);
    // The same level played twice counts once.
    EXPECT_EQ(Quest(1).m_CurrentCount, 1);
}

TEST_F(QuestProgressTest, WhatAnUndoTakesBackMayBeOlderThanTheQuest) {
    Have({Record(ScoreMatch, 60), Record(GlobalMatch, 9, {{"TokenCardSymbol", 4}, {"TokenCardType", 15}})});
    // Nothing has been counted yet, so both undo steps would lead below zero; the counts stop at
    // 0.
    m_Quests->Scored(-25);
    m_Quests->TakeBackCard({Suit::Spade, Rank::Queen, ObstacleKind::None, CardInfos::Special::None});
    EXPECT_EQ(Quest(0).m_CurrentCount, 0);
    EXPECT_EQ(Quest(1).m_CurrentCount, 0);
}

TEST_F(QuestProgressTest, ALandmarksLevelIsAnotherThanTheCitysOfThatNumber) {
    Have({Record(PlayLevels, 9), Record(WinLevels, 9, {{"RequestLevelSuccess", true}}),
          Record(StarCollection, 9, {{"RequestLevelSuccess", true}})});
    // Level 3 is played twice in the city and twice at the landmark. That makes two different
    // levels, each counted once, with two stars apiece. Saving after each play shows that the
    // record keeps the two apart.
    for (const bool isLandmark : {false, true, false, true}) {
        m_Levels->SetIsAirportMode(isLandmark);
        Play(1, 3, true);
        SaveAndLoad();
    }
    EXPECT_EQ(Quest(0).m_CurrentCount, 2);
    EXPECT_EQ(Quest(1).m_CurrentCount, 2);
    EXPECT_EQ(Quest(2).m_CurrentCount, 4);
}

TEST_F(QuestProgressTest, TheJourneysQuestsEndWithTheLevelThatTheyName) {
    // Level 0 of Rio stands for the last level before it, hence "level 40 in Paris" in the
    // description. Winning that level completes the first two quests together.
    Have({Record(Unlock, 1, {{"TokenTargetWorld", 2}}),
          Record(SpecificLevel, 1, {{"TokenTargetWorld", 2}, {"TokenTargetLevel", 0}}),
          Record(SpecificLevel, 1, {{"TokenTargetWorld", 1}, {"TokenTargetLevel", 15}})});
    EXPECT_EQ(Quest(0).GetDescription(), "Travel on to Rio");
    EXPECT_EQ(Quest(1).GetDescription(), "Win level 40 in Paris");
    EXPECT_EQ(Quest(2).GetDescription(), "Win level 15 in Paris");
    const auto completed = [&] {
        return std::vector{Quest(0).IsCompleted(), Quest(1).IsCompleted(), Quest(2).IsCompleted()};
    };
    // Level 15 of a landmark is not the one named, and neither is level 14 of the city.
    m_Levels->SetIsAirportMode(true);
    Play(1, 15, true);
    m_Levels->SetIsAirportMode(false);
    Play(1, 14, true);
    EXPECT_EQ(completed(), (std::vector{false, false, false}));
    Play(1, 15, true);
    EXPECT_EQ(completed(), (std::vector{false, false, true}));
    Play(1, 40, true);
    EXPECT_EQ(completed(), (std::vector{true, true, true}));
}

TEST_F(QuestProgressTest, ACityThatWasReachedBySkippingALevelIsReached) {
    Have({Record(Unlock, 1, {{"TokenTargetWorld", 2}})});
    // Level 40 is not played through Play, so no event tells the quest that Paris is finished.
    // Winning a level in Rio itself has to be enough.
    Win(World(1), 1, 40);
    m_Data.RefreshProgression();
    Play(2, 1, true);
    EXPECT_TRUE(Quest().IsCompleted());
}

TEST_F(QuestProgressTest, TheWayLeadsToALevelThatBringsTheQuestOn) {
    Have({Record(ScoreMatch, 9999), Record(PlayLevels, 9), Record(StarCollection, 9, {{"RequestLevelSuccess", true}})});
    const auto levels = [&](int world) {
        // Brings the progression up to date with the latest wins before the quests are asked.
        m_Data.RefreshProgression();
        return std::vector{Quest(0).GetLevelToPlay(World(world)), Quest(1).GetLevelToPlay(World(world)),
                           Quest(2).GetLevelToPlay(World(world))};
    };
    Win(World(1), 1, 12);
    EXPECT_EQ(levels(1), (std::vector{13, 13, 13}));
    // Level 13 is still the next to win, which suits the quests for score and stars. For
    // PlayLevels it is used up, so that quest leads back to level 1, which it has not counted.
    Play(1, 13, false);  // which counts as played
    EXPECT_EQ(levels(1), (std::vector{13, 1, 13}));
    Win(World(1), 13, 40);
    EXPECT_EQ(levels(1), (std::vector{1, 1, 1}));
    // With the city finished, score can be earned again in level 1. The other two have counted it
    // and move on to 2, while in Rio all three begin at 1.
    Play(1, 1, true);
    EXPECT_EQ(levels(1), (std::vector{1, 2, 2}));
    EXPECT_EQ(levels(2), (std::vector{1, 1, 1}));
}

}  // namespace

}  // namespace voyage
