#pragma once

#include <optional>
#include <string>

#include "engine/data/json.h"

namespace voyage {

class Database;

/// The players' save documents: objects of sections, whose meaning is the game's alone.
class Saves {
public:
    explicit Saves(Database& database) : m_Database(database) {}

    struct Save {
        Json m_Data;
        std::string m_Device;  ///< which wrote it
    };
    std::optional<Save> Find(const std::string& user) const;
    void Store(const std::string& user, const Save& save);
    /// The document that stood here before the last one that was stored whole; a none without one.
    Json Replaced(const std::string& user) const;
    void StoreWhole(const std::string& user, const Save& save);

private:
    Database& m_Database;
};

}  // namespace voyage
