/*
 * Checks the player's coins, the ledger of their changes, purchases, the tuning of the cards,
 * daily limits and gifts between friends. Much of this depends on time, so the tests hold the
 * device clock at chosen moments or let frames pass. RefreshCoinsValue changes the balance at
 * once, while the balance that is shown follows over many frames and is reported through the
 * callbacks of the GameDataManager. Saved forms are checked by way of Serialize and DeserializeV2.
 */
#include "game/core/run/server_time.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class PlayerDataTest : public GameTest {
protected:
    void SetClock(int day, int hour, int second = 0) {
        DeviceClock::Hold(DateTime(2026, 3, day, hour, 0, second, DateKind::UTC));
    }
    PlayerData& m_Player = Player();
};

TEST_F(PlayerDataTest, WhoHasNoCoinsYetGetsTheFirstOnes) {
    const int seed = Remote<int>("Economy.Seed");
    // With a seed of 0 the checks below would pass even if no coins were given.
    ASSERT_GT(seed, 0);
    GameDataManager::Instance()->ResetGame();
    EXPECT_EQ(m_Player.Coins(), seed);
    // A stored balance of -1 means that there are no coins yet, and it is replaced by the seed as
    // well.
    SavedGame().Deserialize(Json::Object({{"SaveVersion", 2}, {"PlayerData", Json::Object({{"Coins", -1}})}}));
    EXPECT_EQ(m_Player.Coins(), seed);
}

TEST_F(PlayerDataTest, CoinsStayWithinTheirLimits) {
    struct {
        int m_Before, m_Change, m_After;
    } cases[] = {{20, -50, 0}, {999'999'998, 5, 999'999'999}, {100, 25, 125}, {5, -2'147'483'647, 0}};
    // The balance is held between 0 and 999,999,999: 20 less 50 gives 0, and 999,999,998 plus 5
    // stops at the top.
    for (const auto& [before, change, after] : cases) {
        m_Player.SetCoinsValue(before);
        m_Player.RefreshCoinsValue(change, "Test", "Joker");
        EXPECT_EQ(m_Player.Coins(), after) << before << " " << change;
    }
}

TEST_F(PlayerDataTest, TheShownBalanceRunsToTheNewOne) {
    struct Listener : Linked {
        std::vector<int> m_Shown;
        int m_Ends = 0;
    } listener;
    const auto manager = GameDataManager::Instance();
    m_Player.SetCoinsValue(100);
    manager->m_CoinsChangeCallback.Add({&listener, [&](int coins) { listener.m_Shown.push_back(coins); }});
    manager->m_CoinsDoneChangingCallback.Add({&listener, [&] { ++listener.m_Ends; }});

    // The last argument keeps this change from being shown. The balance is 1000 now, but the
    // listener hears nothing until a later change sets the display going, even one of 0.
    m_Player.RefreshCoinsValue(900, {}, {}, 1, false);
    Frames(10);
    EXPECT_TRUE(listener.m_Shown.empty());  // it waits for a change that asks for it

    m_Player.RefreshCoinsValue(0, {}, {});
    // Moves the game's clock while the balance is running. The run has to end all the same, so it
    // must not be timed by that clock.
    ServerTime::Initialize(0);  // the clock that the game goes by was years fast
    Frames(59);
    EXPECT_EQ(listener.m_Ends, 0);
    Frames(3 * 60);
    EXPECT_EQ(listener.m_Ends, 1);
    EXPECT_TRUE(std::is_sorted(listener.m_Shown.begin(), listener.m_Shown.end()));
    // The display goes from 100 to 1000, quickly at first: by the 31st report more than 700 of the
    // 900 coins have been shown.
    EXPECT_GT(listener.m_Shown[30], 800);  // most of the way comes first
    EXPECT_EQ(listener.m_Shown.back(), 1000);
}

TEST_F(PlayerDataTest, APriceIsSeenToGoBeforeThePrizeIsSeenToCome) {
    struct Listener : Linked {
        int m_Shown = 0;
    } listener;
    m_Player.SetCoinsValue(100);
    GameDataManager::Instance()->m_CoinsChangeCallback.Add({&listener, [&](int coins) { listener.m_Shown = coins; }});
    m_Player.RefreshCoinsValue(-40, {}, {});
    m_Player.RefreshCoinsValue(900, {}, {}, 1, false);
    Frames(2 * 60);
    // The balance is 960 already, but the display stops at 100 - 40 = 60, because the prize has
    // not asked to be shown. The change of 0 below releases it.
    EXPECT_EQ(listener.m_Shown, 60);

    m_Player.RefreshCoinsValue(0, {}, {});
    Frames(4 * 60);
    EXPECT_EQ(listener.m_Shown, 960);
}

TEST_F(PlayerDataTest, TheLedgerKeepsTheLastHundredChanges) {
    // Makes one change more than the ledger holds, +0 to +100, each in a second of its own, since
    // changes of the same second are written as one. Number 60, for example, falls on 01:00:00.
    // The first that is kept is +1.
    for (int i = 0; i <= CoinLedger::MAX_COINSINFO_COUNT; ++i) {
        SetClock(1, i / 60, i % 60);
        m_Player.AddCoinsChangeInfo("GAME WIN", i);
    }
    Json ledger = m_Player.Serialize()["CoinsLedgerChange"];
    EXPECT_EQ(ledger["CoinInfoCount"].AsInt(), 100);
    EXPECT_EQ(ledger["CoinsChangeInfo0"]["m_Origin"].AsText(), "GAME WIN: +1");

    m_Player.AddCoinsChangeInfo("UNDO", -5);  // in the same second as the last
    ledger = m_Player.Serialize()["CoinsLedgerChange"];
    EXPECT_EQ(ledger["CoinInfoCount"].AsInt(), 100);
    // The count tells how many changes are held, still 100, but the two of the same second are
    // written as one, so the last number, 99, is not used.
    EXPECT_FALSE(ledger.Has("CoinsChangeInfo99"));

    m_Player.DeserializeV2(Json::Object({{"CoinsLedgerChange", ledger}}));  // nothing comes twice
    EXPECT_EQ(m_Player.Serialize()["CoinsLedgerChange"]["CoinInfoCount"].AsInt(), 99);
}

TEST_F(PlayerDataTest, TheLedgerTellsWhatSupportHasTaken) {
    SetClock(1, 12);
    m_Player.SetCoinsValue(100);
    // An hour later, so that the two changes do not share a second and get written as one. The
    // second sets 70 after 100 and is entered as -30.
    SetClock(1, 13);
    m_Player.SetCoinsValue(70);
    EXPECT_EQ(m_Player.Serialize()["CoinsLedgerChange"]["CoinsChangeInfo1"]["m_Origin"].AsText(),
              "CUSTOMER SUPPORT: -30");
}

TEST_F(PlayerDataTest, StoredLedgersLoseTheirRepetitions) {
    const auto change = [](const char* hour, int balance) {
        return Json::Object({{"m_DateText", "03/14/2026"},
                             {"m_HourText", hour},
                             {"m_AccountType", "Guest"},
                             {"m_Origin", "UNDO: -5"},
                             {"m_CoinBalance", balance}});
    };
    // The stored count is far too high on purpose: the cleanup has to go by the entries that exist
    // and write the count anew. Entries 0 and 1 differ just in their balance and count as the same
    // change; the first stays and entry 2 moves up to 1.
    Json section = Json::Object({{"CoinsLedgerChange", Json::Object({{"CoinInfoCount", 2'000'000'000},
                                                                     {"CoinsChangeInfo0", change("10:00:00", 1)},
                                                                     {"CoinsChangeInfo1", change("10:00:00", 2)},
                                                                     {"CoinsChangeInfo2", change("11:00:00", 3)}})}});
    PlayerData::CleanupPlayerDataCoinInfoJsonFromDuplicates(section);
    EXPECT_EQ(section["CoinsLedgerChange"].Write(), Json::Object({{"CoinsChangeInfo0", change("10:00:00", 1)},
                                                                  {"CoinsChangeInfo1", change("11:00:00", 3)},
                                                                  {"CoinInfoCount", 2}})
                                                        .Write());
}

TEST_F(PlayerDataTest, SumsUpPurchases) {
    // Without purchases the date is the word null and the average is 0, not a division by zero.
    EXPECT_EQ(m_Player.GetLastTransactionDate(), "null");
    EXPECT_EQ(m_Player.GetAverageLastPurchases(5), 0);
    SetClock(1, 12);
    m_Player.AddTransaction("coins_2", 8, 5000);
    SetClock(14, 12);
    m_Player.AddTransaction("coins_1", 2, 1000);
    SetClock(15, 12);
    m_Player.AddTransaction("coins_1", 4, 1000);
    // The last two cost 2 and 4, on average 3. The revenues of one day reach back exactly 24 hours
    // and so include both, 6 together, but not the 8 of two weeks before.
    EXPECT_EQ(m_Player.GetAverageLastPurchases(2), 3);
    EXPECT_EQ(m_Player.GetRevenues(1), 6);
    EXPECT_EQ(m_Player.GetHighestPurchase(), 8);
    EXPECT_EQ(m_Player.GetLastTransactionDate(), "Sunday, 15 March 2026 12:00:00");
}

TEST_F(PlayerDataTest, WhoTriesOftenIsDealtKindlyCards) {
    using enum PlayerGroup;
    LevelManager::Instance()->SetSelectedLevel(3);
    m_Player.CalculateATWTuningGroup();
    for (int i = 0; i < 14; ++i)
        m_Player.SetATWTuning(false);
    // The count starts at 1 and is 15 after 14 more tries, yet the group does not change during
    // the level. Calculating again for the same level keeps the count; moving on to another level
    // turns it into a group and starts again at 1.
    EXPECT_EQ(m_Player.ATWLevelTuningGroup(), Group1);
    m_Player.CalculateATWTuningGroup();  // the same level again
    EXPECT_EQ(m_Player.ATWLevelTuning(), 15);

    LevelManager::Instance()->SetSelectedLevel(4);
    m_Player.CalculateATWTuningGroup();
    EXPECT_EQ(m_Player.ATWLevelTuningGroup(), Group5);
    EXPECT_EQ(m_Player.ATWLevelTuning(), 1);
}

TEST_F(PlayerDataTest, ExtraCardsAreCountedForADay) {
    struct {
        int m_Day, m_Hour, m_Count;
    } cases[] = {{14, 13, 3}, {14, 12, 0}};  // a day before now, less an hour and to the second
    SetClock(15, 12);
    for (const auto& [day, hour, count] : cases) {
        const DateTime start(2026, 3, day, hour, 0, 0, DateKind::UTC);
        m_Player.DeserializeV2(Json::Object({{"ExtraMoveEverUsed", 3}, {"LastDailyCapReset", start.Pack()}}));
        EXPECT_EQ(m_Player.m_ExtraMoveEverUsed, count);
    }

    // A start that lies ahead must not keep the count alive until April: one day after this load
    // it has to be 0.
    const DateTime aheadOfTime(2026, 4, 15, 12, 0, 0, DateKind::UTC);  // the computer's clock was wrong
    m_Player.DeserializeV2(Json::Object({{"ExtraMoveEverUsed", 3}, {"LastDailyCapReset", aheadOfTime.Pack()}}));
    const Json saved = m_Player.Serialize();
    SetClock(16, 12);
    m_Player.DeserializeV2(saved);
    EXPECT_EQ(m_Player.m_ExtraMoveEverUsed, 0);

    m_Player.m_ExtraMoveEverUsed = 6;
    SetClock(17, 13);  // the game stayed open
    // Nothing is loaded here, so counting itself has to notice that 25 hours have passed. It drops
    // the 6 and counts this one.
    m_Player.CountExtraMove();
    EXPECT_EQ(m_Player.m_ExtraMoveEverUsed, 1);
}

TEST_F(PlayerDataTest, FriendsKeepTheirLastSession) {
    SetClock(15, 12);
    PlayerData player;
    const DateTime lastSession(2026, 3, 2, 0, 0, 0, DateKind::UTC);
    // The last argument marks a friend's data: the start of the session stays as written. The
    // gifts are pairs of id and time; those with no time, with a word or with -1 must not stop the
    // reading.
    player.DeserializeV2(
        Json::Object({{"TokenSessionStartTime", lastSession.Pack()},
                      {"SendLifeLastTime", "anna," + std::to_string(lastSession.Pack()) + ";ben;carl,soon;dora,-1;"}}),
        true);
    EXPECT_EQ(player.m_SessionStartTime, lastSession);
    // From 2 March 0:00 to 15 March 12:00 are 13.5 days, so within 14 but not within 13. An
    // unreadable time, as for carl, counts as no gift, however many days are asked for.
    EXPECT_TRUE(player.HasSentCoinsToUserInLastDays("anna", 14));
    EXPECT_FALSE(player.HasSentCoinsToUserInLastDays("anna", 13));
    EXPECT_FALSE(player.HasSentCoinsToUserInLastDays("carl", 1'000'000));
}

}  // namespace
}  // namespace voyage
