/*
 * Plays whole levels in the real gameplay scene and compares them with their design. Each level is
 * laid out by the game and also worked out by a trial from the same layout file; positions, free
 * cards and pile size must agree, and the number of games won must come near the number planned.
 * Starting a level clears away what the last one left, and every wait has a limit, so a game that
 * hangs fails.
 */
#include "engine/scene/scenes.h"
#include "game/board/card.h"
#include "game/board/card_pile.h"
#include "game/board/characters_manager.h"
#include "game/board/game_board_manager.h"
#include "game/board/game_mode_manager.h"
#include "game/board/level_trial.h"
#include "game/board/rules/plain_level.h"
#include "game/board/table_view.h"
#include "game/core/application_manager.h"
#include "game/core/window_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

/// The gameplay scene with everybody who acts in it, but without the way there.
class LevelSceneTest : public GameTest {
protected:
    static constexpr int MOST_FRAMES = 3000;  ///< that anything may take

    // The order matters: the launcher brings the managers, the bundle brings the puppets, and the
    // characters can be set up only after both.
    LevelSceneTest() {
        Scenes::Load("ApplicationLauncher");
        Frames(5);
        AssetBundleManager::Instance()->LoadAssetBundle("generic", {});
        Frames(5);
        ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
        CharactersManager::Instance()->InitCharacters();
    }

    void StartLevel(int level) {
        // Windows and characters outlive the gameplay scene, so those of the last level are sent
        // away before the next one loads.
        WindowManager::Instance()->RemoveAllWindows();
        CharactersManager::Instance()->ResetAllCharacters();
        LevelManager::Instance()->SetSelectedLevel(level);
        Scenes::Load("Gameplay");
        Frames(2);
        Wait([] { return GameBoardManager::Instance()->IsPlaying(); });
    }
    template <class Condition>
    void Wait(const Condition& condition) {
        for (int frames = 0; !condition(); ++frames) {
            // A failed assertion leaves only this function, not its caller. Callers that loop have
            // to look at HasFatalFailure themselves, as PlayToTheEnd does.
            ASSERT_LT(frames, MOST_FRAMES) << "it hangs";
            Frames(1);
        }
    }
    /// True when it is won, false when nothing is left to play.
    bool PlayToTheEnd() {
        const auto board = GameBoardManager::Instance();
        while (!HasFatalFailure()) {
            // The game may end while cards are still moving, and then the table never becomes
            // ready, so both are waited for.
            Wait([&] { return TableView::IsReady() || !board->IsPlaying(); });
            if (!board->IsPlaying())
                return true;
            const TableView table;
            // An empty place means that no move is left, neither a card to play nor one to draw.
            const Ref<Component> place = table.PlaceOf(ChooseNextCard(table, PlainLevel::SLIPS));
            if (!place)
                return false;
            place->Call("OnClickCard");
            Frames(1);
        }
        return false;
    }
};

TEST_F(LevelSceneTest, ParisIsPlayedAsDesigned) {
    // The sum of the chances to clear each level is the number of wins to expect: forty levels at
    // 0.7 each would give 28.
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
            // The board keeps the order of the layout file, so one index finds the same card in
            // the game and in the plan. A card is playable just when nothing lies above it.
            EXPECT_EQ(cards[i]->IsPlayable(), trial.Plan().m_Cards[i].m_CountAbove == 0);
        }
        // One of the house cards already lies on the stack, so 20 of them would leave 19 in the
        // pile.
        EXPECT_EQ(GameBoardManager::Instance()->m_CardPile->m_CardQueue.size() + 1,
                  trial.Plan().m_Tuning.Level().m_HouseCard);
        planned += trial.GetClearRate(200);
        won += PlayToTheEnd();
    }
    // Each level is played only once, so luck has its part. With 28 planned, 20 to 36 wins pass.
    EXPECT_NEAR(won, planned, 8);
}

TEST_F(LevelSceneTest, ARestartForgetsTheResultThatIsOnItsWay) {
    StartLevel(1);
    const auto board = GameBoardManager::Instance();
    board->CheckWin(true, false);
    // The restart has to come while the result is under way, so the test waits for the character
    // who brings it.
    Wait([] { return CharactersManager::Instance()->CurrentActiveLeftCharacter() != nullptr; });
    GameModeManager::Instance()->PlayMode();
    Wait([&] { return board->IsPlaying(); });
    EXPECT_FALSE(WindowManager::Instance()->GetWindow(WindowID::GameWinPopup));
}

}  // namespace
}  // namespace voyage
