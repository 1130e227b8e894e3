/*
 * Script commands that start a level, play it and look at its cards. Play and Draw share PlayAs,
 * which lets a Player function choose from the table and has Move tap the choice. Win chains
 * Level, AwaitDeal and PlayOneGame until a game is won. The card commands read the board directly
 * and throw when no level is running.
 */
#include <iostream>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "app/script/start_level.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/table_view.h"
#include "game/core/values/enum_utils.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float SECONDS_FOR_A_MOVE = 10;
constexpr float SECONDS_FOR_A_GAME = 600;
constexpr int ATTEMPTS = 30;
constexpr const char* TASK_BUTTON = "m_ObjectivesReminder/GreenButton";

/// The journey would end before the first city that is closed.
void OpenCitiesUpTo(Stage& stage, int world) {
    for (WorldInfos& city : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        if (city.m_Index <= world && city.m_IsComingSoon) {
            // The live value and the city already loaded are both changed. With the flag cleared,
            // a later call passes over this city as long as the same data stays loaded.
            stage.SetLiveValue("Worlds." + city.GetSelectorName() + " Is Active", true);
            city.m_IsComingSoon = false;
        }
}

// "1 5" means world 1, level 5; the third word may only be "landmark", and its mere presence is
// what StartLevel gets. The cities have to be open before the level starts.
void Level(Stage& stage, const Arguments& arguments) {
    if (arguments.Count() > 2 && arguments.Text(2) != "landmark")
        throw ScriptError("write 1 5, or 1 5 landmark");
    stage.RequireLogin();
    OpenCitiesUpTo(stage, arguments.Whole(0));
    StartLevel(arguments.Whole(0), arguments.Whole(1), arguments.Count() > 2);
    stage.Frame();
}

/// Answers a card of the table, or `DRAW`.
using Player = int (*)(const PlayerView& table);

/// False while the player has to wait.
bool Move(Stage& stage, Player player) {
    // Move serves as a condition for Stage::Wait: false means that nothing was tapped and it
    // should be asked again, true that exactly one tap was made.
    if (!TableView::IsReady())
        return false;
    const TableView table;
    const Ref<Component> target = table.PlaceOf(player(table));
    // The player may choose something that has no place to tap at the moment; that counts as
    // waiting, not as an error.
    if (!target)
        return false;
    stage.Tap(OnScreen::PlaceOf(target->Object()));
    return true;
}

// Takes two forms. "3" makes three moves, each with its own time limit, and a count of zero or
// less makes none. "until", a name and a time go on playing until that name is ready on the
// screen.
void PlayAs(Player player, Stage& stage, const Arguments& arguments) {
    if (arguments.Text(0) != "until") {
        for (int moves = arguments.Whole(0); moves > 0; --moves)
            stage.Wait("there is no move to play", SECONDS_FOR_A_MOVE, [&] { return Move(stage, player); });
        return;
    }
    const std::string& name = arguments.Text(1);
    stage.Wait(name + " did not come", arguments.Seconds(2), [&] {
        // Looked up once before the move and returned afterwards, so no card is tapped once the
        // awaited thing is there. What this very move brings up is noticed at the next check.
        const bool isReady = OnScreen::IsReady(name);
        if (!isReady)
            Move(stage, player);
        return isReady;
    });
}

int Sensibly(const PlayerView& table) {
    return ChooseNextCard(table);
}

void Play(Stage& stage, const Arguments& arguments) {
    PlayAs(Sensibly, stage, arguments);
}

// Takes the same words as Level and checks that this level was really dealt. The manager may not
// exist yet while the level is starting, so that is asked before its state.
void AwaitDeal(Stage& stage, const Arguments& level) {
    stage.Wait("the level was not dealt", SECONDS_FOR_A_MOVE, [] {
        return GameBoardManager::Exists() &&
               GameBoardManager::Instance()->CurrentState() == GameBoardManager::BOARD_STATE::InitializeGameBoard;
    });
    const auto levels = LevelManager::Instance();
    // World, level and mode must all match the line; otherwise Win would play and count a
    // different level.
    if (levels->SelectedWorld() != level.Whole(0) || levels->SelectedLevel() != level.Whole(1) ||
        levels->IsAirportMode() != (level.Count() > 2))
        throw ScriptError("another level was dealt");
    if (GameBoardManager::Instance()->NumCardsOnBoard() == 0)
        throw ScriptError("the level has no cards");
}

/// To the sheet of the result, or until no move is left. True when it is won.
bool PlayOneGame(Stage& stage) {
    stage.Wait("the game came to no end", SECONDS_FOR_A_GAME, [&] {
        // The button can come up while the game is under way, so it is looked for at each check,
        // before a move is tried.
        if (OnScreen::IsReady(TASK_BUTTON))
            stage.Tap(OnScreen::PlaceOf(TASK_BUTTON));
        // As long as a move succeeds the game goes on. It ends here only when there is nothing to
        // tap and the button of the end view is ready; a missing move alone may just be an
        // animation or a wait.
        if (TableView::IsReady())
            return !Move(stage, Sensibly) && OnScreen::IsReady("m_EndGameView/m_Button");
        return !GameBoardManager::Instance()->IsPlaying() &&
               (OnScreen::IsReady("GameWinPopup") || OnScreen::IsReady("GameLosePopup"));
    });
    // Ending through the end view, with no win popup ready, is answered as not won.
    return OnScreen::IsReady("GameWinPopup");
}

void Win(Stage& stage, const Arguments& arguments) {
    // Each attempt starts the level anew and waits for its deal, so no attempt plays on with an
    // old board. The first win ends the loop; after 30 games without one the command fails.
    for (int attempt = 1; attempt <= ATTEMPTS; ++attempt) {
        Level(stage, arguments);
        AwaitDeal(stage, arguments);
        if (PlayOneGame(stage)) {
            std::cout << "won at attempt " << attempt << std::endl;
            return;
        }
    }
    throw ScriptError("lost " + std::to_string(ATTEMPTS) + " times");
}

void Draw(Stage& stage, const Arguments& arguments) {
    // The table is ignored and each move is DRAW. The lambda captures nothing, which is what lets
    // it be passed as a plain Player pointer.
    PlayAs([](const PlayerView&) { return DRAW; }, stage, arguments);
}

// Commands that look at the cards come through here, so that a script line without a running level
// gives a ScriptError instead of reaching for a missing manager.
const GameBoardManager& Board() {
    if (!GameBoardManager::Exists())
        throw ScriptError("no level is running");
    return *GameBoardManager::Instance();
}

Card& CardOnBoard(int number) {
    const auto& cards = Board().m_CardsOnBoard;
    // Scripts count cards from 1: with 5 cards, 1 is cards[0], 5 is cards[4], and 0 or 6 throws.
    if (number < 1 || number > std::ssize(cards))
        throw ScriptError("the board has " + std::to_string(cards.size()) + " cards");
    return *cards[number - 1];
}

/// "3 rank", "top suit"
std::string ReadCard(const Arguments& arguments) {
    // The card on top of the stack may be missing, hence the pointer and the check below; a bad
    // number on the board has already thrown in CardOnBoard.
    const CardInfos* card =
        arguments.Text(0) == "top" ? Board().m_CardsStack->GetTopCard() : &CardOnBoard(arguments.Whole(0)).m_CardInfos;
    if (!card)
        throw ScriptError("there is no card to match");
    const std::string& what = arguments.Text(1);
    return what == "rank"       ? EnumUtils::GetName(card->m_Type)
           : what == "suit"     ? EnumUtils::GetName(card->m_Symbol)
           : what == "obstacle" ? EnumUtils::GetName(card->m_Obstacle)
                                : throw ScriptError("\"" + what + "\": write rank, suit or obstacle");
}

void TapCard(Stage& stage, const Arguments& arguments) {
    stage.Tap(OnScreen::PlaceOf(CardOnBoard(arguments.Whole(0)).Object()));
}

void ExpectCard(Stage&, const Arguments& arguments) {
    // The first two words choose the value, as in "3 rank"; the comparison starts at the third.
    arguments.Compare(2, "its " + arguments.Text(1), ReadCard(arguments));
}

void ShowCard(Stage&, const Arguments& arguments) {
    std::cout << "card " << arguments.Text(0) << ": " << ReadCard(arguments) << std::endl;
}

constexpr Command COMMANDS[] = {
    {"level", Level},        {"play", Play}, {"draw", Draw}, {"tap card", TapCard}, {"expect card", ExpectCard},
    {"show card", ShowCard}, {"win", Win},
};

}  // namespace

std::span<const Command> CardCommands() {
    return COMMANDS;
}

}  // namespace voyage
