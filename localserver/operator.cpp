/*
 * Opens the database for commands and lists the players to choose from. OpenForOperator comes
 * first, since it makes the profile tables that the query of AskForPlayer joins. The list travels
 * as the text of an exception.
 */
#include "localserver/operator.h"

#include <stdexcept>

#include "engine/base/damaged_data.h"
#include "engine/data/date.h"
#include "engine/data/utf.h"
#include "localserver/social/profiles.h"

namespace voyage {
namespace {

/// `begun` is when he began to play last, as his saved game has it.
std::string LastPlayed(const Json& begun) try {
    if (begun.IsNone())
        return "has not played yet";
    return "last played " + DateTime::Unpack(begun.AsLong()).Text("yyyy-MM-dd");
} catch (const DamagedData&) {
    // One damaged save must not cost the whole list, so the player is still named.
    return "last played on a day that can't be read";
}

}  // namespace

Database OpenForOperator(const std::filesystem::path& file) {
    if (!std::filesystem::is_regular_file(file))
        throw std::runtime_error("there is no database " + file.string());
    Database database(file);
    Profiles{database};  // makes its tables, if the server never has
    return database;
}

void AskForPlayer(Database& database) {
    std::string players;
    // The left joins keep players without a save or a profile; the latter have no name and become
    // "a guest". json_extract fails on damaged JSON, so json_valid is asked first. Without a start
    // time begun is NULL, which SQLite sorts last in descending order.
    for (const Database::Row& player : database.Run(
             "SELECT users.id, coalesce(trim(first_name || ' ' || last_name), 'a guest'), "
             "CASE WHEN json_valid(data) THEN json_extract(data, '$.PlayerData.TokenSessionStartTime') END AS begun "
             "FROM users LEFT JOIN saves ON user = users.id "
             "LEFT JOIN social_profiles p ON CAST(p.id AS TEXT) = social_id ORDER BY begun DESC, users.rowid"))
        players += "\n  " + player[0].AsText() + "  " + Utf::WithoutControls(player[1].AsText()) + ", " +
                   LastPlayed(player[2]);
    throw std::runtime_error(players.empty() ? "there are no players"
                                             : "name one of these players with --player:" + players);
}

}  // namespace voyage
