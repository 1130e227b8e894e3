#include "game/server/api/save_game.h"

namespace voyage {

std::string SaveGame::ToJsonString() const {
    return Json::Object({{"data", data}, {"userId", userId}, {"deviceIDFV", deviceIDFV}}).Write();
}

std::optional<SaveGame> SaveGame::Parse(std::string_view text) {
    const auto json = Json::Parse(text);
    if (!json || !(*json)["data"].IsObject())
        return {};
    return SaveGame{(*json)["data"], (*json)["userId"].AsText(), (*json)["deviceIDFV"].AsText()};
}

void SaveGame::CleanDuplicateCoinLedgerData() {}

}  // namespace voyage
