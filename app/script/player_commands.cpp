/*
 * Lets a script set a player's progress, lessons and rewards directly through the game's managers,
 * without playing for them, and bring up the map of a world. The commands that change something
 * finish with the same saving step, which holds the script until nothing waits to be saved, so the
 * next line starts from a stored state. Names that are not known fail before anything is saved.
 */
#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// The limit for one wait, used for saving and for each of the two waits in Map.
constexpr float SECONDS_FOR_A_JOURNEY = 20;

// The condition drives the saving itself: each time it is asked it calls SaveWhatWaits, and the
// wait ends when that returns false.
void Save(Stage& stage) {
    stage.RequireLogin();
    const auto data = GameDataManager::Instance();
    data->PromiseSaveGame();
    stage.Wait("the game was not saved", SECONDS_FOR_A_JOURNEY, [&] { return !data->SaveWhatWaits(); });
}

// Scripts count worlds from 1, the level data from 0. "progress 2 5 3" sets levels 0 to 4 of world
// index 1 with both star flags true; 2 stars set only the first flag, and the default of 1 sets
// neither.
void Progress(Stage& stage, const Arguments& arguments) {
    const int world = arguments.Whole(0), count = arguments.Whole(1);
    const int stars = arguments.Count() > 2 ? arguments.Whole(2) : 1;
    const auto levels = LevelManager::Instance();
    if (!levels->GetWorld(world))
        throw ScriptError("there is no world " + arguments.Text(0));
    levels->UnlockWorld(world - 1, count, false);
    for (int level = 0; level < count; ++level)
        levels->SetLevelInfo(world - 1, level, false, true, stars > 1, stars > 2);
    // Runs after all levels are set and before Save, so that what is stored includes the refreshed
    // progression, items and rewards.
    levels->m_LevelData.RefreshProgression();
    for (WorldInfos& each : levels->m_LevelData.m_WorldInfos)
        each.UpdateItemsState();
    SavedGame().UpdateRewardsAvailable(false);
    Save(stage);
}

// Differs from Progress in passing true as the third argument of SetLevelInfo, and in unlocking no
// world. A count of 0 changes no level but still saves.
void LandmarkProgress(Stage& stage, const Arguments& arguments) {
    for (int level = 0; level < arguments.Whole(1); ++level)
        LevelManager::Instance()->SetLevelInfo(arguments.Whole(0) - 1, level, true, true, false, false);
    Save(stage);
}

// The word "lessons" fits each entry and so marks them all; another word marks only the lesson of
// that name.
void Seen(Stage& stage, const Arguments& arguments) {
    const auto tutorials = TutorialManager::Instance();
    bool isKnown = false;
    // The null pointer carries only a type, by which the word list of TutorialId is chosen.
    for (const auto& [name, id] : WordsOf(static_cast<const TutorialId*>(nullptr)))
        if (arguments.Text(0) == "lessons" || arguments.Text(0) == name) {
            tutorials->SetTutorialDone(static_cast<TutorialId>(id), true);
            isKnown = true;
        }
    if (!isKnown)
        throw ScriptError("there is no lesson " + arguments.Text(0));
    HUDManager::Instance()->RefreshMenuState();
    Save(stage);
}

// An unknown name turns into TutorialId{}, so that value serves as "not found" and cannot be named
// here itself.
void Unseen(Stage& stage, const Arguments& arguments) {
    const TutorialId id = EnumUtils::GetValueOrDefault(arguments.Text(0), TutorialId{});
    if (id == TutorialId{})
        throw ScriptError("there is no lesson " + arguments.Text(0));
    TutorialManager::Instance()->SetTutorialDone(id, false);
    Save(stage);
}

// One text may hold several rewards; all are given before the single save.
void Give(Stage& stage, const Arguments& arguments) {
    for (const Reward& reward : Reward::ParseReward(arguments.Text(0), false))
        Reward::GiveReward(reward, GameLocation::ID::None, {}, {}, true, false);
    Save(stage);
}

void Map(Stage& stage, const Arguments& arguments) {
    stage.RequireLogin();
    const auto windows = WindowManager::Instance();
    const auto hasArrived = [&] { return !windows->GetWindow(WindowID::TransitionWindow); };
    stage.Wait("the last journey did not end", SECONDS_FOR_A_JOURNEY, hasArrived);
    // Windows are removed only after an earlier journey has ended, so its TransitionWindow is not
    // torn away halfway.
    windows->RemoveAllWindows();
    LevelManager::Instance()->SetSelectedWorld(arguments.Whole(0));
    LevelManager::Instance()->GoToNormalLevels();
    // Both are needed: the TransitionWindow must be gone and VoyageWindow must be usable before
    // the next line may tap on it.
    stage.Wait("the map did not come", SECONDS_FOR_A_JOURNEY,
               [&] { return hasArrived() && OnScreen::IsReady("VoyageWindow"); });
}

constexpr Command COMMANDS[] = {{"progress", Progress}, {"progress landmark", LandmarkProgress},
                                {"seen", Seen},         {"unseen", Unseen},
                                {"give", Give},         {"map", Map}};

}  // namespace

std::span<const Command> PlayerCommands() {
    return COMMANDS;
}

}  // namespace voyage
