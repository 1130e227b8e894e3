/*
 * Sets up the real scenes and plays whole levels in them, either with care or in haste. The
 * constructor loads the launcher scene and the assets, after which OpenTable or StartLevel brings
 * up a table. PlayToTheEnd then makes one considered move at a time, while PlayInAHurry mixes
 * random actions in bursts and checks the table after each. Both look at the board through a fresh
 * TableView and rely on Wait to let animations finish. Time passes only in frames that the test
 * itself runs.
 */
#pragma once

#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "game/board/cards/card.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/rules/plain_level.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/table_view.h"
#include "game/core/application/application_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_hud_extra_card.h"
#include "game/hud/table/in_game_hud_power_up_btn.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {

/// The gameplay scene with everybody who acts in it, but without the way there.
class LevelSceneTest : public GameTest {
protected:
    static constexpr int MOST_FRAMES = 3000;      ///< that anything may take
    static constexpr int FRAMES_OF_A_MOVE = 126;  ///< of a person; who is quicker catches more marked cards

    explicit LevelSceneTest(const std::filesystem::path& content = "content") : GameTest(content) {
        Scenes::Load("ApplicationLauncher");
        Frames(5);
        AssetBundleManager::Instance()->LoadAssetBundle("generic", {});
        Frames(5);
        ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
        CharactersManager::Instance()->InitCharacters();
        TutorialManager::Instance()->m_IsEnable = false;
    }

    // Leaves the scene loaded, but not necessarily playing. Windows and characters of the level
    // before are cleared first, since tests open several tables in a row.
    void OpenTable(int level, int world) {
        WindowManager::Instance()->RemoveAllWindows();
        CharactersManager::Instance()->ResetAllCharacters();
        LevelManager::Instance()->SetSelectedWorld(world);
        LevelManager::Instance()->SetSelectedLevel(level);
        Scenes::Load("Gameplay");
        Frames(2);
    }
    void StartLevel(int level, int world = 1) {
        OpenTable(level, world);
        Wait([] { return GameBoardManager::Instance()->IsPlaying(); });
    }
    void Seconds(int seconds) { Frames(60 * seconds); }
    // A failed ASSERT_LT returns from Wait alone, not from its caller, so loops around it have to
    // check for failures themselves. With 60 frames to a second, as in Seconds, the limit of 3000
    // is 50 seconds.
    template <class Condition>
    void Wait(const Condition& condition) {
        for (int frames = 0; !condition(); ++frames) {
            ASSERT_LT(frames, MOST_FRAMES) << "it hangs";
            Frames(1);
        }
    }
    /// True when it is won, false when it is lost or nothing is left to play.
    bool PlayToTheEnd() {
        const auto board = GameBoardManager::Instance();
        while (!HasFatalFailure()) {
            Wait([&] { return TableView::IsReady() || !board->IsPlaying(); });
            if (!board->IsPlaying())
                return board->IsGameOver();
            // Built anew for each move, after the wait, so that the choice rests on the table as
            // it is now.
            const TableView table;
            const Ref<Component> place = table.PlaceOf(ChooseNextCard(table, PlainLevel::SLIPS));
            if (!place)
                return false;
            place->Call("OnClickCard");
            Frames(FRAMES_OF_A_MOVE);
        }
        return false;
    }
    /// Before a level starts: all helpers are there, and coins enough.
    static void Equip() {
        LevelData& levels = LevelManager::Instance()->m_LevelData;
        for (const int world : {1, 2})
            levels.UnlockLevelsUpTo(levels.FindWorld(world), false);
        // Comes after both worlds are unlocked, so that the progression takes them into account.
        levels.RefreshProgression();
        Player().SetCoinsValue(100000000);
    }
    /// Until it is over. The table is looked at whenever the hands rest.
    void PlayInAHurry() {
        const auto board = GameBoardManager::Instance();
        // HasFailure also sees failed EXPECTs, so a broken order ends the level after the burst
        // that caused it.
        for (int bursts = 0; board->IsPlaying() && !HasFailure(); ++bursts) {
            ASSERT_LT(bursts, 500) << "it cannot be won";
            for (int i = 0; i < 30 && board->IsPlaying(); ++i) {
                DoAnything();
                Frames(Random::Looks().Int(1, 12));
            }
            Seconds(1);
            // A sister can still have an action queued when the view is ready, so both are asked.
            // The second after it gives late effects time to start, which is why readiness is
            // checked again before the order is.
            Wait([&] { return (TableView::IsReady() && !IsSisterAtWork()) || !board->IsPlaying(); });
            Seconds(1);
            if (TableView::IsReady())
                ExpectOrder();
        }
    }
    static bool IsSisterAtWork() {
        using enum CharactersManager::CHARACTERS_ACTIONS;
        const auto characters = CharactersManager::Instance();
        return characters->IsActionInQueues(ShellyAttack) || characters->IsActionInQueues(SelmaAttack) ||
               characters->IsActionInQueues(SandraAttack);
    }
    /// Whatever goes on at the table.
    static void DoAnything() {
        const auto board = GameBoardManager::Instance();
        SceneObject& hud = board->Hud()->Object();
        // Goes through the input, so that locks and whatever lies on top have their say, unlike
        // the buttons below, which are called directly. Without a thing, such as when no card was
        // chosen, nothing is pressed.
        const auto tap = [](const Ref<Component>& thing) {
            if (!thing)
                return;
            const Vector2 place = Camera::Main()->WorldToView(thing->Object().WorldPosition());
            Input::Get().Press(place);
            Input::Get().Release(place);
        };
        const TableView table;
        // The limits are cumulative: below 25 is a card, about half of all actions, and 25 to 29
        // is the pile. A new action needs its own slice, and moves the limits after it.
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
        // The plan is made from the cards that are left, so those already gone cover nothing in
        // it. Its cards are in the order of m_CardsOnBoard, which lets one index serve both.
        LevelCardInfos layout;
        for (const Ref<Card>& card : board->m_CardsOnBoard)
            layout.m_BoardCardsInfo.push_back(card->m_CardInfos);
        const LevelPlan plan(layout);
        for (std::size_t i = 0; i < plan.m_Cards.size(); ++i)
            EXPECT_EQ(board->m_CardsOnBoard[i]->Plain().IsOpen(), plan.m_Cards[i].m_CountAbove == 0);
        // With 10 cards on the board, 5 in the pile and an empty bank slot, 17 objects must be in
        // use. More would mean that a card was never given back to the pool, fewer that one was
        // given back too early.
        const std::size_t shown = board->m_BankSlot->m_BankCard ? 3 : 2;  // by the stack and the bank slot
        EXPECT_EQ(PoolManager::Instance()->GetUsePoolObject("Card").size(),
                  board->m_CardsOnBoard.size() + board->m_CardPile->m_CardQueue.size() + shown);
    }
};

}  // namespace voyage
