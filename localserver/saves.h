#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

class Database;

/// The players' save documents: objects of sections, whose meaning is the game's alone. Each has a checksum, because
/// SQLite notices no wrong byte in a text; those of older versions have none, and count as sound when they can be read.
class Saves {
public:
    explicit Saves(Database& database) : m_Database(database) {}

    struct Save {
        Json m_Data;
        std::string m_Device;  ///< which wrote it
    };
    /// Throws `DamagedData` when it is damaged.
    std::optional<Save> Find(const std::string& user) const;
    void Store(const std::string& user, const Save& save);
    /// The document that stood here before the last one that was stored whole; a none without one.
    Json Replaced(const std::string& user) const;
    void StoreWhole(const std::string& user, const Save& save);
    /// What friends see of the games of these social ids, which stand between commas: a list as the game reads it.
    std::string SeenByFriends(const std::string& socialIds) const;
    /// For a file that an older version has written: it doesn't know what friends see.
    void RenewWhatFriendsSee();
    /// Whose saves are damaged.
    std::vector<std::string> FindDamaged() const;

private:
    Database& m_Database;
};

}  // namespace voyage
