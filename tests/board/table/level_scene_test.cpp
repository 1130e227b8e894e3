#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "game/board/cards/card.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/levels/level_trial.h"
#include "game/board/obstacles/obstacle_clock.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/rules/plain_level.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/table_view.h"
#include "game/core/application/application_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_hud_extra_card.h"
#include "game/hud/table/in_game_hud_power_up_btn.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

/// The gameplay scene with everybody who acts in it, but without the way there.
class LevelSceneTest : public GameTest {
protected:
    static constexpr int MOST_FRAMES = 3000;      ///< that anything may take
    static constexpr int FRAMES_OF_A_MOVE = 126;  ///< of a person; who is quicker catches more marked cards

    LevelSceneTest() {
        Scenes::Load("ApplicationLauncher");
        Frames(5);
        AssetBundleManager::Instance()->LoadAssetBundle("generic", {});
        Frames(5);
        ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
        CharactersManager::Instance()->InitCharacters();
    }

    void StartLevel(int level) {
        WindowManager::Instance()->RemoveAllWindows();
        CharactersManager::Instance()->ResetAllCharacters();
        LevelManager::Instance()->SetSelectedLevel(level);
        Scenes::Load("Gameplay");
        Frames(2);
        Wait([] { return GameBoardManager::Instance()->IsPlaying(); });
    }
    void Seconds(int seconds) { Frames(60 * seconds); }
    template <class Condition>
    void Wait(const Condition& condition) {
        for (int frames = 0; !condition(); ++frames) {
            ASSERT_LT(frames, MOST_FRAMES) << "it hangs";
            Frames(1);
        }
    }
    /// True when it is won, false when nothing is left to play.
    bool PlayToTheEnd() {
        const auto board = GameBoardManager::Instance();
        while (!HasFatalFailure()) {
            Wait([&] { return TableView::IsReady() || !board->IsPlaying(); });
            if (!board->IsPlaying())
                return true;
            const TableView table;
            const Ref<Component> place = table.PlaceOf(ChooseNextCard(table, PlainLevel::SLIPS));
            if (!place)
                return false;
            place->Call("OnClickCard");
            Frames(FRAMES_OF_A_MOVE);
        }
        return false;
    }
    /// Whatever goes on at the table.
    static void DoAnything() {
        const auto board = GameBoardManager::Instance();
        SceneObject& hud = board->Hud()->Object();
        const auto tap = [](const Ref<Component>& thing) {
            if (!thing)
                return;
            const Vector2 place = Camera::Main()->WorldToView(thing->Object().WorldPosition());
            Input::Get().Press(place);
            Input::Get().Release(place);
        };
        const TableView table;
        const int dice = Random::Looks().Int(0, 50);
        if (dice < 25)
            tap(table.PlaceOf(ChooseNextCard(table)));
        else if (dice < 30)
            tap(board->m_CardPile);
        else if (dice < 35)
            tap(board->m_BankSlot);
        else if (dice < 44)
            hud.GetBelow<HudUndoView>()->Call("OnClickUndo");
        else if (dice < 49)
            hud.GetBelow<InGameHUDExtraCard>(true)->Call("OnClickMoreCards");
        else
            hud.GetAllBelow<InGameHUDPowerUpBtn>().at(Random::Looks().Int(0, 3))->Call("OnClickUnlockedPowerUp");
        UndoManager::Instance()->StartGame();  // keeps undo cheap
    }
    /// Just the free cards can be played, and no card object is lost.
    static void ExpectOrder() {
        const auto board = GameBoardManager::Instance();
        LevelCardInfos layout;
        for (const Ref<Card>& card : board->m_CardsOnBoard)
            layout.m_BoardCardsInfo.push_back(card->m_CardInfos);
        const LevelPlan plan(layout);
        for (std::size_t i = 0; i < plan.m_Cards.size(); ++i)
            EXPECT_EQ(board->m_CardsOnBoard[i]->IsPlayable(), plan.m_Cards[i].m_CountAbove == 0);
        const std::size_t shown = board->m_BankSlot->m_BankCard ? 3 : 2;  // by the stack and the bank slot
        EXPECT_EQ(PoolManager::Instance()->GetUsePoolObject("Card").size(),
                  board->m_CardsOnBoard.size() + board->m_CardPile->m_CardQueue.size() + shown);
    }
};

TEST_F(LevelSceneTest, ParisIsPlayedAsDesigned) {
    float planned = 0;
    int won = 0;
    for (int level = 1; level <= 40 && !HasFatalFailure(); ++level) {
        SCOPED_TRACE(level);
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
        EXPECT_EQ(GameBoardManager::Instance()->m_CardPile->m_CardQueue.size() + 1,
                  trial.Plan().m_Tuning.Level().m_HouseCard);
        planned += trial.GetClearRate(200);
        won += PlayToTheEnd();
    }
    EXPECT_NEAR(won, planned, 8);
}

TEST_F(LevelSceneTest, HurriedHandsLeaveTheTableInOrder) {
    LevelData& journey = LevelManager::Instance()->m_LevelData;
    journey.m_WorldProgression = 3;  // all helpers are there
    GameDataManager::Instance()->PlayerData().SetCoinsValue(100000000);
    for (int level = 31; level <= 40 && !HasFailure(); ++level) {
        SCOPED_TRACE(level);
        StartLevel(level);
        const auto board = GameBoardManager::Instance();
        for (int bursts = 0; board->IsPlaying() && !HasFailure(); ++bursts) {
            ASSERT_LT(bursts, 500) << "it cannot be won";
            for (int i = 0; i < 30 && board->IsPlaying(); ++i) {
                DoAnything();
                Frames(Random::Looks().Int(1, 12));
            }
            Seconds(1);
            Wait([&] { return TableView::IsReady() || !board->IsPlaying(); });
            Seconds(1);
            if (TableView::IsReady())
                ExpectOrder();
        }
        Wait([] { return WindowManager::Instance()->GetWindow(WindowID::GameWinPopup) != nullptr; });
    }
}

TEST_F(LevelSceneTest, NoSpecialCardSavesFromABomb) {
    StartLevel(1);
    const auto board = GameBoardManager::Instance();
    for (const bool isTooLate : {true, false}) {
        ObstacleClock::m_BombWillExplode = isTooLate;
        board->CreateBoughtCard(
            {CardInfos::Symbol::Random, CardInfos::Type::None, CardInfos::Obstacle::None, CardInfos::Special::FlyBy});
        Seconds(8);
        EXPECT_EQ(board->NumCardsLeftOnBoard() == board->NumCardsOnBoard(), isTooLate);
    }
}

TEST_F(LevelSceneTest, ARestartForgetsTheResultThatIsOnItsWay) {
    StartLevel(1);
    const auto board = GameBoardManager::Instance();
    board->CheckWin(true, false);
    Wait([] { return CharactersManager::Instance()->CurrentActiveLeftCharacter() != nullptr; });
    GameModeManager::Instance()->PlayMode();
    Wait([&] { return board->IsPlaying(); });
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::GameWinPopup));
}

}  // namespace
}  // namespace voyage
