/*
 * Reads the data folder into memory at each frame and keeps the states that a power cut could
 * leave. Files whose names begin with "server." are read separately from the game's, because the
 * game's files are recorded twice: with the server's files from the last look, and with those it
 * has after answering.
 */
#include "tests/app/power_cuts.h"

#include <algorithm>

#include "app/script/stage.h"
#include "engine/data/files.h"
#include "engine/data/http_client.h"
#include "game/player/game_data_manager.h"
#include "localserver/local_server.h"

namespace voyage {
namespace {

/// They tell the game nothing, or can be made again.
constexpr const char* NOT_READ[] = {"log.txt", "analytics", "server.copy.db", "server.db-shm"};

PowerCuts::Disk ReadFolder(const std::filesystem::path& folder, bool isServer) {
    PowerCuts::Disk disk;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        const auto path = entry.path().lexically_relative(folder);
        const std::string top = path.begin()->string();
        if (entry.is_regular_file() && top.starts_with("server.") == isServer &&
            std::ranges::find(NOT_READ, top) == std::end(NOT_READ))
            disk[path] = Files::Read(entry.path()).value_or("");
    }
    return disk;
}

}  // namespace

void PowerCuts::Watch(Stage& stage) {
    Look(stage);
    stage.WatchFrames([this, &stage] { Look(stage); });
}

void PowerCuts::Look(Stage& stage) {
    Disk game = ReadFolder(stage.DataFolder(), false);
    // The first look has no earlier server files to combine with.
    if (!m_Moments.empty()) {
        Disk unheard = game;
        unheard.insert(m_Server.begin(), m_Server.end());
        Add(std::move(unheard), stage.Date());
    }
    // The game's files were read before this, so whatever it saves because of an answer shows up
    // only at the next look.
    HttpClient::Get().WaitForAnswers();
    GameDataManager::Instance()->PromiseSaveGame();  // as anything else might at this moment
    stage.Server().Use([&](ServerState&) { m_Server = ReadFolder(stage.DataFolder(), true); });
    game.insert(m_Server.begin(), m_Server.end());
    Add(std::move(game), stage.Date());
}

void PowerCuts::Add(Disk disk, DateTime date) {
    // Compares with the last state only: A, A, B, A is kept as A, B, A. A repeated state keeps the
    // date at which it was first seen.
    if (m_Moments.empty() || m_Moments.back().m_Disk != disk)
        m_Moments.push_back({std::move(disk), date});
}

void PowerCuts::Restore(const Disk& disk, const std::filesystem::path& folder) {
    // Files that this state does not have must not survive from the run before.
    std::filesystem::remove_all(folder);
    for (const auto& [path, bytes] : disk)
        Files::Write(folder / path, bytes, Files::Readers::OWNER);
}

}  // namespace voyage
