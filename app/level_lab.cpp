/*
 * Plays trial games of single levels on one engine, which is started once and stepped until the
 * balance is there. Open makes a trial from a file's name and, except for challenge levels, its
 * content. Answer reads a question, takes the trial from a cache by the level's name, plays the
 * games and writes them as JSON.
 */
#include "app/level_lab.h"

#include <cstdio>
#include <sstream>
#include <stdexcept>

#include <unistd.h>

#include "app/content_folder.h"
#include "engine/data/files.h"
#include "engine/data/json.h"
#include "engine/data/random.h"
#include "game/components.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// A type of its own, so that OpenLevel can turn an unreadable file into "no layout" while a wrong
// name or a faulty layout still reaches the caller.
struct NoLayout : std::runtime_error {
    using std::runtime_error::runtime_error;
};

Engine::Options Quietly(const std::filesystem::path& data) {
    Engine::Options options;
    options.m_Content = FindContentFolder();
    options.m_Data = data;
    options.m_IsStepped = true;
    options.m_Seed = 1;
    return options;
}

// The values have no names in the answer, so their order is the format that its reader relies on.
Json ToJson(const LevelTrial::Game& game) {
    const PlainLevel::Tally& tally = game.m_Tally;
    return Json::List({static_cast<int>(game.m_End), game.m_Purchases, tally.m_Moves, tally.m_Matches, tally.m_Streaks,
                       tally.m_Points, tally.m_CardsLeft, tally.m_TargetsLeft, tally.m_HouseCards});
}

}  // namespace

// The process id keeps labs in different processes apart.
LevelLab::DataFolder::DataFolder()
    : m_Path(std::filesystem::temp_directory_path() / ("voyage_level_lab_" + std::to_string(getpid()))) {}

LevelLab::DataFolder::~DataFolder() {
    // With an error code remove_all doesn't throw for a file that it cannot delete, which in a
    // destructor would end the program.
    std::error_code ignored;
    std::filesystem::remove_all(m_Path, ignored);
}

// m_Data is declared before m_Engine, so its path exists when the options are made from it.
LevelLab::LevelLab() : m_Engine(Quietly(m_Data.m_Path)) {
    RegisterGameComponents(m_Engine.Types());
    const auto balance = LeanplumManager::Instance();
    // One frame runs before the first look, because the manager reads its tables in frames.
    do
        m_Engine.Frame();
    while (balance->IsDownloadInProgress());
}

LevelTrial LevelLab::Open(const std::filesystem::path& file) const {
    const std::string name = file.stem();
    int world = 0, level = 0;
    std::sscanf(name.c_str(), "World_%d_Level_%d", &world, &level);
    const bool isAirport = name.ends_with("_airport");
    // Building the name anew catches what sscanf lets pass: "World_1_Level_5x" gives 1 and 5 as
    // well, but is not the name of that level.
    if (name != LevelCardInfos::GetName(world, level, isAirport))
        throw std::runtime_error(file.string() + ": the name must be like World_1_Level_5.json");
    for (WorldInfos& city : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        for (const LevelInfos& infos : city.GetLevelInfos(isAirport))
            if (city.m_Index == world && infos.m_Index == level && infos.IsChallengeLevel())
                return {world, infos};
    const auto text = Files::TryRead(file);
    if (!text)
        throw NoLayout(file.string() + " cannot be read");
    std::vector<std::string> problems;
    const LevelCardInfos layout = LevelCardInfos::Read(*text, problems);
    if (!problems.empty())
        throw std::runtime_error(file.string() + ": " + problems.front());
    return {world, level, isAirport, layout};
}

std::optional<LevelTrial> LevelLab::OpenLevel(int world, int level, bool isAirport) const {
    try {
        return Open(FindContentFolder() / "levels" / (LevelCardInfos::GetName(world, level, isAirport) + ".json"));
    } catch (const NoLayout&) {
        return std::nullopt;
    }
}

std::string LevelLab::Answer(const std::string& question) {
    int world = 0, level = 0, houseCards = 0, attempt = 0, purchases = 0, count = 0, seed = 0;
    bool isAirport = false;
    float slips = 0;
    if (std::istringstream words(question);
        !(words >> world >> level >> isAirport >> houseCards >> attempt >> slips >> purchases >> count >> seed))
        throw std::runtime_error("\"" + question + "\" is no question");
    // An empty trial is kept too, so a level without a layout is not looked for again.
    const auto [entry, isNew] = m_Trials.try_emplace(LevelCardInfos::GetName(world, level, isAirport));
    std::optional<LevelTrial>& trial = entry->second;
    if (isNew)
        trial = OpenLevel(world, level, isAirport);
    if (!trial)
        return Json().Write();
    trial->Suppose(houseCards, attempt);
    // Seeded once for all the games of a question; seeding before each would start each from the
    // same random numbers.
    Random::Seed(seed);
    Json games = Json::List();
    for (int i = 0; i < count; ++i)
        games.Add(ToJson(trial->Play(slips, purchases)));
    return games.Write();
}

}  // namespace voyage
