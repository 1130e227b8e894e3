/*
 * Converts a save document to and from its JSON form and cleans its coin ledger in place.
 */
#include "game/server/api/save_game.h"

#include <stdexcept>

#include "game/analytics/metrics_manager.h"
#include "game/player/player_data.h"

namespace voyage {

std::string SaveGame::ToJsonString() const {
    // The revision is left out: it is only read from the server's answers, so writing and reading
    // back loses it.
    return Json::Object({{"data", data}, {"userId", userId}, {"deviceIDFV", deviceIDFV}}).Write();
}

std::optional<SaveGame> SaveGame::Read(const Json& json) {
    // Only the data section decides whether this is a save document; the other texts aren't
    // checked.
    if (!json["data"].IsObject())
        return {};
    return SaveGame{json["data"], json["userId"].AsText(), json["deviceIDFV"].AsText(), json["revision"].AsText()};
}

void SaveGame::CleanDuplicateCoinLedgerData() {
    try {
        // Find gives a pointer into `data`, so the cleanup changes this document itself.
        Json* player = data.Find("PlayerData");
        if (!player)
            throw std::runtime_error("there is no PlayerData");
        // A failure here and a missing section end in the same catch: it is reported and doesn't
        // reach the caller.
        PlayerData::CleanupPlayerDataCoinInfoJsonFromDuplicates(*player);
    } catch (const std::exception& error) {
        MetricsManager::Instance()->TrackError("CleanDuplicateCoinLedgerDataProcess",
                                               std::string("Error is :") + error.what(), false, "SaveGame", 0);
    }
}

}  // namespace voyage
