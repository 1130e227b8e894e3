/*
 * Opens the window that comes before a level and checks what it shows, what it takes from the
 * player and whether the game begins. The tests press its buttons by the names of their handlers.
 * A start is recognised by the request for the next scene, so the board itself is not needed.
 */
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

class LevelPreviewTest : public MapTest {
protected:
    // The level is selected before the window is added, because the window shows the selected
    // level. The 30 frames give it half a second to come up.
    LevelPreviewPopup& Open(int level) {
        m_Levels->SetSelectedLevel(level);
        WindowManager::Instance()->AddWindow(WindowID::LevelPreviewPopup);
        Frames(30);
        return *WindowManager::Instance()->GetWindow<LevelPreviewPopup>();
    }
    static std::string TextOf(const LevelPreviewPopup& popup, const char* part) {
        return popup.Object().Find(part)->GetBelow<Text>()->GetText();
    }
    static bool IsStarting() { return TransitionWindow::Request().m_NextScene == SceneID::Gameplay; }
    // Looks the price up by the tier of the level in the first world, so the tests hold whatever
    // the tables say.
    int PriceOf(int level) {
        return LeanplumManager::Instance()->GetTuningCost(World(1).FindLevel(level, false)->m_Tier).m_Play;
    }

    PlayerData& m_Player = Player();
};

// The coins are exactly the price of one game. Two presses and a direct StartGame must together
// take it once, and the cost of the start is kept for the board.
TEST_F(LevelPreviewTest, StartsALevelOnceAndIsPaidOnce) {
    m_Player.SetCoinsValue(PriceOf(7));
    LevelPreviewPopup& popup = Open(7);
    popup.Call("OnClickStart");
    popup.Call("OnClickStart");
    popup.StartGame(0);
    EXPECT_TRUE(IsStarting());
    EXPECT_EQ(m_Player.Coins(), 0);
    EXPECT_EQ(*GameplayEventManager::m_StartCost, PriceOf(7));
}

// One coin short, the press opens the store and takes nothing. The refused press must not use up
// the window: with the missing coin added, the same popup starts the level.
TEST_F(LevelPreviewTest, WithoutEnoughCoinsOnlyTheStoreOpens) {
    m_Player.SetCoinsValue(PriceOf(7) - 1);
    LevelPreviewPopup& popup = Open(7);
    popup.Call("OnClickStart");
    Frames(30);
    EXPECT_FALSE(IsStarting());
    EXPECT_EQ(m_Player.Coins(), PriceOf(7) - 1);
    EXPECT_TRUE(WindowManager::Instance()->GetWindow(WindowID::ShopPopup));
    m_Player.SetCoinsValue(PriceOf(7));
    popup.Call("OnClickStart");
    EXPECT_TRUE(IsStarting());
}

TEST_F(LevelPreviewTest, FreeGamesComeBeforeCoins) {
    m_Player.SetCoinsValue(5000);
    LevelPreviewPopup& popup = Open(7);
    EXPECT_NE(TextOf(popup, "m_PriceText"), "");
    // The free games arrive while the window is open, so it has to notice them by itself within a
    // frame and replace the price with their number.
    m_Player.SetFreeGamesValue(2);  // from the store
    Frames(1);
    EXPECT_EQ(TextOf(popup, "m_PriceText"), "");
    EXPECT_EQ(TextOf(popup, "m_FreemGameAmount"), "2");
    popup.Call("OnClickStart");
    EXPECT_TRUE(IsStarting());
    EXPECT_EQ(m_Player.Coins(), 5000);
    EXPECT_EQ(m_Player.FreeGames(), 1);
}

// The goals come in the order completion, score, time. The active booster adds 30 seconds to the
// 150, which makes 180 and reads 03:00. Only the score star was unlocked, so only the middle icon
// is on.
TEST_F(LevelPreviewTest, TellsWhatTheStarsAskFor) {
    LevelInfos& level = *World(1).FindLevel(7, false);
    level.m_ScoreForStar = 14000;
    level.m_TimeForStar = 150;
    level.UnlockStar(LevelInfos::StarFlag::ScoreStar);
    SavedGame().m_BoosterData.SetActive(BoosterData::BoosterType::ExtraTime, true);
    LevelPreviewPopup& popup = Open(7);
    EXPECT_EQ(TextOf(popup, "m_TitleText"), "Paris - 07");
    std::vector<std::string> texts, stars;
    for (const auto* goal : popup.Object().GetAllBelow<Text>())
        if (goal->Object().Name() == "m_StarText")
            texts.push_back(goal->GetText());
    for (const auto* star : popup.Object().GetAllBelow<Image>())
        if (star->Object().Name() == "m_StarIcon")
            stars.push_back(star->GetSprite().Name());
    EXPECT_EQ(texts, (std::vector<std::string>{"Finish", "14,000", "03:00"}));
    EXPECT_EQ(stars, (std::vector<std::string>{"ui/star_off", "ui/star_on", "ui/star_off"}));
}

}  // namespace
}  // namespace voyage
