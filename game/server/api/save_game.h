#pragma once

#include <optional>
#include <string>

#include "engine/data/json.h"

namespace voyage {

/// A player's save document as it travels to the game server and back. Members are called as they are on the wire.
struct SaveGame {
    Json data = Json::Object();  ///< the sections
    std::string userId;
    std::string deviceIDFV;  ///< which device wrote it
    std::string revision{};  ///< of a document that the server has sent; older servers name none

    /// Members in the order in which they stand here.
    std::string ToJsonString() const;
    /// Nothing when it is no save document.
    static std::optional<SaveGame> Read(const Json& json);

    /// Takes repeated entries out of the coin ledger of the player's data. What can't be cleaned stays as it is.
    void CleanDuplicateCoinLedgerData();
};

/// What has changed since the document that the server accepted last.
struct SaveGameDiff {
    Json data;
    std::string userId;
    std::string deviceIDFV;
};

/// A friend's save document, as far as friends may see it.
struct PublicSaveGame {
    Json data;
    std::string userId;
    std::string fbId;
};

}  // namespace voyage
