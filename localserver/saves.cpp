/*
 * Keeps one save document for each player in the table saves, with a checksum of its text and a
 * prepared extract for friends. Store writes all three together, so they fit each other. Reading
 * goes through ReadData, which compares the checksum before it parses. Friends' calls join the
 * extracts straight in SQL and never parse a whole document.
 */
#include "localserver/saves.h"

#include <algorithm>

#include "engine/base/damaged_data.h"
#include "engine/data/bytes.h"
#include "localserver/bounds.h"
#include "localserver/database.h"

namespace voyage {
namespace {

// The places of the columns in a row of SELECT *, so their order must be that of the table.
enum Column { USER, DEVICE, DATA, REPLACED, CHECKSUM };

std::string ChecksumOf(const std::string& text) {
    return ToHex(Md5(text));
}

/// Nothing when it is damaged. The file may be of an older version, whose rows end before the checksum.
std::optional<Json> ReadData(const Database::Row& row) {
    const std::string text = row[DATA].AsText();
    // An older row has four columns, so its size of 4 isn't greater than CHECKSUM, which is 4, and
    // the column isn't touched. Then parsing alone decides whether the row is sound.
    const bool hasChecksum = row.size() > CHECKSUM && !row[CHECKSUM].IsNone();
    return hasChecksum && row[CHECKSUM].AsText() != ChecksumOf(text) ? std::nullopt : Json::Parse(text);
}

/// What friends see, by name. Cities, levels and souvenirs have a number behind it.
constexpr std::string_view SEEN[] = {"SaveVersion",
                                     "PlayerData",
                                     "Coins",
                                     "TokenFrame",
                                     "TokenDeck",
                                     "TokenSessionStartTime",
                                     "SendLifeLastTime",
                                     "UnlockedData",
                                     "TokenUnlockedFrames",
                                     "TokenUnlockedDecks",
                                     "ProgressionData",
                                     "World",
                                     "Level",
                                     "BestScore",
                                     "CompletionStar",
                                     "TimeStar",
                                     "ScoreStar",
                                     "Sticker"};

// Keeps the members whose name up to the first underscore is in SEEN: Level_12 counts as Level.
// The same list holds at every depth, so a nested member needs a listed name of its own. Anything
// but an object, such as a number or a list, is taken whole.
Json Select(const Json& value) {
    if (!value.IsObject())
        return value;
    std::vector<JsonMember> members;
    for (const auto& [name, member] : value.Members())
        if (std::ranges::count(SEEN, name.substr(0, name.find('_'))) > 0)
            members.push_back({name, Select(member)});
    return Json::ObjectOf(std::move(members));
}

/// None when it is larger than that of any game.
Json SeenPart(const Json& save) {
    // Written out as text, because SeenByFriends puts it into its answer as it stands. A none
    // leaves the player out of that answer.
    std::string part = Select(save).Write();
    return part.size() <= Bounds::SEEN_BY_FRIENDS ? Json(std::move(part)) : Json();
}

}  // namespace

std::optional<Saves::Save> Saves::Find(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT * FROM saves WHERE user = ?", {user});
    if (rows.empty())
        return {};
    auto data = ReadData(rows[0]);
    if (!data)
        throw DamagedData("the save of " + user + " is damaged");
    return Save{std::move(*data), rows[0][DEVICE].AsText()};
}

// Unlike Find, it goes on past a damaged save and collects the players.
std::vector<std::string> Saves::FindDamaged() const {
    std::vector<std::string> users;
    for (const auto& row : m_Database.Run("SELECT * FROM saves"))
        if (!ReadData(row))
            users.push_back(row[USER].AsText());
    return users;
}

void Saves::Store(const std::string& user, const Save& save) {
    // The checksum must be that of the very text that is stored, so the document is written once
    // and used for both.
    const std::string text = save.m_Data.Write();
    // An existing row is updated and not replaced, which leaves its column replaced as it was.
    m_Database.Run(
        "INSERT INTO saves (user, device, data, checksum, seen) VALUES (?, ?, ?, ?, ?) ON CONFLICT (user) DO UPDATE "
        "SET device = excluded.device, data = excluded.data, checksum = excluded.checksum, seen = excluded.seen",
        {user, save.m_Device, text, ChecksumOf(text), SeenPart(save.m_Data)});
}

Json Saves::Replaced(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT replaced FROM saves WHERE user = ?", {user});
    // No row and a text that can't be parsed both give a none.
    return rows.empty() ? Json() : Json::Parse(rows[0][0].AsText()).value_or(Json());
}

void Saves::StoreWhole(const std::string& user, const Save& save) {
    // Must run before Store, while data still holds the former document. For a new player it
    // changes no row.
    m_Database.Run("UPDATE saves SET replaced = data WHERE user = ?", {user});
    Store(user, save);
}

std::string Saves::SeenByFriends(const std::string& socialIds) const {
    // Commas around both sides make whole ids match: 2 isn't found in ",12,34,", but 12 is.
    // Without any match group_concat still gives one row, holding NULL, so rows[0] exists and the
    // answer is an empty list.
    const auto rows = m_Database.Run(
        "SELECT group_concat('{\"data\":' || seen || ',\"userId\":' || json_quote(id) || ',\"fbId\":' || "
        "json_quote(social_id) || '}') FROM users JOIN saves ON user = id "
        "WHERE seen IS NOT NULL AND instr(?, ',' || social_id || ',') > 0",
        {"," + socialIds + ","});
    return "[" + rows[0][0].AsText() + "]";
}

// Computes each extract anew and writes only those that differ, all in one transaction. A document
// that can't be parsed is passed over and keeps its old extract.
void Saves::RenewWhatFriendsSee() {
    Database::Transaction changes(m_Database);
    for (const Database::Row& row : m_Database.Run("SELECT user, data, seen FROM saves"))
        if (const auto data = Json::Parse(row[1].AsText()))
            if (const Json seen = SeenPart(*data); seen != row[2])
                m_Database.Run("UPDATE saves SET seen = ? WHERE user = ?", {seen, row[0]});
    changes.Keep();
}

}  // namespace voyage
