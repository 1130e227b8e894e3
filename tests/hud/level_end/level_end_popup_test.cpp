/*
 * Opens the popups for a won and a lost level, calls their click handlers directly and checks what
 * the player gets and where the way leads. The fixture starts on level 20, so 21 in the notes for
 * the map means the next level. Popups come in and count up over time, so Seconds runs them to the
 * moment a check is about. A way out shows as a requested transition, which IsLeaving reads.
 */
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/game_lose_popup.h"
#include "game/hud/level_end/game_win_popup.h"
#include "game/player/game_data_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {
namespace {

class LevelEndPopupTest : public BoardTest {
protected:
    LevelEndPopupTest() : BoardTest(20) {}

    template <class Popup>
    Popup& Open(WindowID id) {
        WindowManager::Instance()->AddWindow(id);
        return *WindowManager::Instance()->GetWindow<Popup>();
    }
    GameWinPopup& OpenWin() { return Open<GameWinPopup>(WindowID::GameWinPopup); }
    /// Lost so many times.
    GameLosePopup& OpenLose(int failures) {
        auto& popup = Open<GameLosePopup>(WindowID::GameLosePopup);
        // One loss less is stored, since the loss that SetAsGameLost stands for makes up the
        // number. It has to be in place before that call.
        m_Levels->GetSelectedLevel()->m_TotalCountFail = failures - 1;
        popup.SetAsGameLost();
        Seconds(1);
        return popup;
    }
    /// 1,200 coins for the win and 34 for the time.
    static void Earn() {
        TuningGain gain;
        gain.m_LevelCompBonus = 1200;
        // Multiplied by the 17 passed to OnGameEnded, this makes the 34 coins.
        gain.m_TimeBonus = 2;
        GameplayEventManager::Instance()->StartLevel(gain, "");
        GameplayEventManager::Instance()->OnGameEnded(17, true);
    }
    bool IsLeaving() const { return TransitionWindow::Request().m_NextScene == SceneID::LevelSelector_Paris; }
    static std::string TextOf(const Window& popup, const char* name) {
        return popup.Object().Find(name)->GetBelow<Text>()->GetText();
    }

    Ref<GameDataManager> m_Data = GameDataManager::Instance();
    PlayerData& m_Player = m_Data->PlayerData();
};

TEST_F(LevelEndPopupTest, OnlyTheFirstWayOutCounts) {
    GameWinPopup& popup = OpenWin();
    Frames(5);
    popup.OnBackButton();  // it is still on its way in
    EXPECT_FALSE(IsLeaving());
    Seconds(1);
    popup.OnClickQuit();
    EXPECT_TRUE(IsLeaving());
    EXPECT_EQ(NotesForMap().ShowNextLevel(), 21);
    // A way out is already taken, so these calls may not change the next level, ask for the
    // preview or open a second transition.
    popup.OnClickRetry();
    popup.OnBackButton();
    EXPECT_EQ(NotesForMap().ShowNextLevel(), 21);
    EXPECT_FALSE(NotesForMap().ShowPreview());
    EXPECT_EQ(WindowManager::Instance()->GetWindows(WindowID::TransitionWindow).size(), 1u);
}

TEST_F(LevelEndPopupTest, WinCountsUpWhatTheLevelEarned) {
    Earn();
    const auto pools = PoolManager::Instance();
    pools->AddPrefabToStaticPool("", "fxTrail_Coins");
    const GameWinPopup& popup = OpenWin();
    // After 3.2 seconds the 1,200 have been counted and the total has yet to start. By 4.7 seconds
    // it has reached 1,200 + 34.
    Seconds(3.2f);
    EXPECT_EQ(TextOf(popup, "completion/data"), "1,200");
    EXPECT_EQ(TextOf(popup, "total/data"), "0");
    Seconds(1.5f);
    EXPECT_EQ(TextOf(popup, "total/data"), "1,234");
    EXPECT_EQ(popup.Object().Find("m_CoinsFx")->Position().x, 60);

    Seconds(1.2f);
    // At 5.9 seconds the coin trail is out of its pool, and at 7.2 seconds it is back.
    EXPECT_EQ(pools->GetUsePoolObjectsCount("fxTrail_Coins"), 1);
    Seconds(1.3f);
    EXPECT_EQ(pools->GetUsePoolObjectsCount("fxTrail_Coins"), 0);
}

TEST_F(LevelEndPopupTest, WhoLeavesBeforeTheCoinsFlyStillSeesThemCounted) {
    m_Player.SetCoinsValue(100);
    Earn();
    GameWinPopup& popup = OpenWin();
    Seconds(0.5f);
    // Starts below the 100 coins owned, so only a call with a higher number can pass the check.
    int shown = 0;
    m_Data->m_CoinsChangeCallback.Add({m_Data.Get(), [&](int coins) { shown = coins; }});
    popup.OnClickNext();
    Frames(2);
    EXPECT_GT(shown, 100);  // on their way
}

TEST_F(LevelEndPopupTest, LandmarkLevelsShowHowHardTheyAre) {
    m_Levels->SetIsAirportMode(true);
    m_Levels->SetSelectedLevel(1);
    m_Levels->GetSelectedLevel()->m_DifficultyLevel = 3;
    const GameWinPopup& popup = OpenWin();
    Frames(2);
    EXPECT_EQ(popup.Object().Find("m_BG")->Get<Image>()->GetSprite().Name(), "windows/difficulty_3");
}

TEST_F(LevelEndPopupTest, OffersToSkipALevelThatIsTooHard) {
    const int enough = Remote<int>("Economy.Levels.Skip Level.Coins Prompt Count");
    // The second case meets the three conditions: enough losses, no skip yet today and a level not
    // won before. The others break one condition each.
    const struct {
        int m_Failures;
        int m_SkipsToday;
        bool m_WasWonBefore;
        bool m_IsOffered;
    } cases[] = {
        {enough - 1, 0, false, false}, {enough, 0, false, true}, {enough, 1, false, false}, {enough, 0, true, false}};
    for (const auto& c : cases) {
        m_Data->m_GameInfos.m_UserAttributesData.SetValue("TicketViewsPerDayCount", c.m_SkipsToday);
        // The star is not taken back afterwards, so this case has to stay the last.
        if (c.m_WasWonBefore)
            m_Levels->GetSelectedLevel()->UnlockStar(LevelInfos::StarFlag::CompletionStar);
        EXPECT_EQ(OpenLose(c.m_Failures).Object().Find("BlueButton")->IsActive(), c.m_IsOffered);
        WindowManager::Instance()->RemoveWindows(WindowID::GameLosePopup);
        Seconds(1);
    }
}

TEST_F(LevelEndPopupTest, SkippingALevelIsPaidOnce) {
    const int price = Remote<int>("Economy.Levels.Skip Level.Coins");
    // Exactly the price is not enough: the skip needs at least one coin more.
    m_Player.SetCoinsValue(price);
    GameLosePopup& popup = OpenLose(9);
    popup.OnClickSkipWithCurrency();  // the last coin stays with the player
    EXPECT_FALSE(IsLeaving());
    EXPECT_EQ(m_Player.Coins(), price);

    // Enough for a second charge to go through, so it would show: one payment leaves 3 - 1 = 2
    // prices.
    m_Player.SetCoinsValue(3 * price);
    popup.OnClickSkipWithCurrency();
    popup.OnClickSkipWithCurrency();
    EXPECT_TRUE(IsLeaving());
    EXPECT_EQ(m_Player.Coins(), 2 * price);
    EXPECT_EQ(NotesForMap().ShowNextLevel(), 21);
    EXPECT_TRUE(m_Levels->GetSelectedLevel()->HasStarJustUnlocked(LevelInfos::StarFlag::CompletionStar));
}

}  // namespace
}  // namespace voyage
