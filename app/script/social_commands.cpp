/*
 * Fills the local server with other travellers, either as bare profiles or as friends with a game
 * of their own, and checks what a profile has published. A friend's saved game is made with the
 * game's own level and player classes, so it has the form the game writes. Profile, account and
 * save are then joined inside one use of the server's state.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "engine/content/content.h"
#include "game/player/game_infos.h"
#include "game/player/level_manager.h"
#include "localserver/local_server.h"
#include "localserver/server_state.h"

namespace voyage {
namespace {

// The portraits are numbered from 1 to this, and AddProfileTo starts again at 1 after the last.
constexpr std::size_t PORTRAITS = 12;
constexpr int SECONDS_A_LEVEL = 90;

// The number of profiles so far picks the portrait: 0 gives 1, 11 gives 12, and 12 gives 1 again.
// A missing picture throws, through value().
std::string AddProfileTo(ServerState& state, const std::string& name) {
    const std::string number = std::to_string(state.m_Profiles.All().size() % PORTRAITS + 1);
    return state.m_Profiles.Add(name, Content::Read("art/portraits/traveller_" + number + ".svg").value());
}

/// Of somebody who has won so many levels of a world and all before, each with one star and the same score.
Json MakeSave(int lastWorld, int count, int score, int frame) {
    // Works on a copy that brings the list of worlds and levels along, so the progress of the
    // running game is not the one being reset.
    LevelData levels = LevelManager::Instance()->m_LevelData;
    levels.Reset();
    for (WorldInfos& world : levels.m_WorldInfos) {
        for (LevelInfos& level : world.m_LevelsInfos)
            if (std::pair(world.m_Index, level.m_Index) <= std::pair(lastWorld, count)) {
                level.UnlockStar(LevelInfos::StarFlag::CompletionStar);
                level.SetScoreTime(score, SECONDS_A_LEVEL);
            }
        // Follows the levels of this world, since their stars must be set before its items are
        // updated.
        world.UpdateItemsState();
    }
    PlayerData player;
    player.m_FrameIndex = frame;
    UnlockedData collection;
    collection.Reset();
    return Json::Object({{"SaveVersion", GameInfos::SAVE_GAME_VERSION},
                         {"ConvertedTicketsToCoins", true},
                         {"CurrentWorld", lastWorld},
                         {"PlayerData", player.Serialize()},
                         {"ProgressionData", levels.Serialize()},
                         {"UnlockedData", collection.Serialize()}});
}

void AddProfile(Stage& stage, const Arguments& arguments) {
    stage.Server().Use([&](ServerState& state) { AddProfileTo(state, arguments.Text(0)); });
}

void AddFriend(Stage& stage, const Arguments& arguments) {
    // Made before the server's state is taken, from the game's own data; without a fifth argument
    // the frame is 0.
    const Json save = MakeSave(arguments.Whole(1), arguments.Whole(2), arguments.Whole(3),
                               arguments.Count() > 4 ? arguments.Whole(4) : 0);
    stage.Server().Use([&](ServerState& state) {
        const std::string id = AddProfileTo(state, arguments.Text(0));
        // The account must exist before FindSocial can give the ID under which the save is stored;
        // the profile's ID is not that key.
        state.m_Accounts.CreateSocial(id);
        state.m_Saves.Store(state.m_Accounts.FindSocial(id).value(), {save, ""});
    });
}

void ExpectPublished(Stage& stage, const Arguments& arguments) {
    const auto number = static_cast<std::size_t>(arguments.Whole(0));
    std::string pages;
    stage.Server().Use([&](ServerState& state) {
        // Profiles are counted from 1. For 0 the unsigned subtraction wraps to a huge index, and
        // at() throws as it does for any number beyond the last.
        const std::string id = state.m_Profiles.All().at(number - 1).m_Id;
        const Json published = state.m_Profiles.Published(id, "achievement");
        for (const Json& page : published.Items())
            pages += (pages.empty() ? "" : " ") + page.AsText();
    });
    arguments.Compare(1, "what was published", pages.empty() ? "none" : pages);
}

constexpr Command COMMANDS[] = {{"profile", AddProfile}, {"friend", AddFriend}, {"expect published", ExpectPublished}};

}  // namespace

std::span<const Command> SocialCommands() {
    return COMMANDS;
}

}  // namespace voyage
