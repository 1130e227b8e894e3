/*
 * Plays real levels in the gameplay scene and compares them with their design and with the
 * simulated trials. One test plays the first 40 levels with care, another plays ten of them in
 * haste, and the rest cover a bomb and a restart at awkward moments. They all start through
 * StartLevel and let Wait or Seconds carry the scene on.
 */
#include "game/board/levels/level_trial.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/table/game_mode_manager.h"
#include "tests/board/table/level_scene_fixture.h"

namespace voyage {
namespace {

TEST_F(LevelSceneTest, ParisIsPlayedAsDesigned) {
    float planned = 0;
    int won = 0;
    for (int level = 1; level <= 40 && !HasFatalFailure(); ++level) {
        SCOPED_TRACE(level);
        // As in a trial, the player has come so far: which special cards are dealt depends on it.
        LevelManager::Instance()->m_LevelData.m_WorldInfos.front().SetLevelProgression(level);
        StartLevel(level);
        std::vector<std::string> problems;
        const std::string name = LevelCardInfos::GetName(1, level, false);
        const LevelCardInfos layout =
            LevelCardInfos::Read(ApplicationManager::Instance()->LoadLevelJson(name), problems);
        const LevelTrial trial(1, level, false, layout);
        const auto& cards = GameBoardManager::Instance()->m_CardsOnBoard;
        ASSERT_EQ(cards.size(), layout.m_BoardCardsInfo.size());
        for (std::size_t i = 0; i < cards.size(); ++i) {
            EXPECT_EQ(Vector2(cards[i]->Object().WorldPosition()), layout.m_BoardCardsInfo[i].m_CardPos);
            EXPECT_EQ(cards[i]->IsPlayable(), trial.Plan().m_Cards[i].m_CountAbove == 0);
        }
        // The tuning counts one house card that no longer waits in the queue: 20 house cards leave
        // 19 there.
        EXPECT_EQ(GameBoardManager::Instance()->m_CardPile->m_CardQueue.size() + 1,
                  trial.Plan().m_Tuning.Level().m_HouseCard);
        planned += trial.GetClearRate(200);
        won += PlayToTheEnd();
    }
    // The sum of the clear rates is the expected number of wins, and luck may shift it by 8: if 24
    // are planned, 16 to 32 pass.
    EXPECT_NEAR(won, planned, 8);
}

TEST_F(LevelSceneTest, HurriedHandsLeaveTheTableInOrder) {
    Equip();
    for (int level = 31; level <= 40 && !HasFailure(); ++level) {
        SCOPED_TRACE(level);
        StartLevel(level);
        PlayInAHurry();
        Wait([] { return WindowManager::Instance()->GetWindow(WindowID::GameWinPopup) != nullptr; });
    }
}

TEST_F(LevelSceneTest, NoSpecialCardSavesFromABomb) {
    StartLevel(1);
    const auto board = GameBoardManager::Instance();
    // The round without success has to come first, because it expects a full board and the other
    // one clears cards. This order also leaves the static flag false for later tests.
    for (const bool isTooLate : {true, false}) {
        ObstacleClock::m_BombWillExplode = isTooLate;
        board->CreateBoughtCard(
            {CardInfos::Symbol::Random, CardInfos::Type::None, ObstacleKind::None, CardInfos::Special::FlyBy});
        Seconds(8);
        EXPECT_EQ(board->NumCardsLeftOnBoard() == board->NumCardsOnBoard(), isTooLate);
    }
}

TEST_F(LevelSceneTest, ARestartForgetsTheResultThatIsOnItsWay) {
    StartLevel(1);
    const auto board = GameBoardManager::Instance();
    board->CheckWin(true, false);
    // The character shows that the ending is under way, so the restart falls between the win and
    // its popup.
    Wait([] { return CharactersManager::Instance()->CurrentActiveLeftCharacter() != nullptr; });
    GameModeManager::Instance()->PlayMode();
    Wait([&] { return board->IsPlaying(); });
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::GameWinPopup));
}

}  // namespace
}  // namespace voyage
