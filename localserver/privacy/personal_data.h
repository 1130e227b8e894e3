#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace voyage {

class Database;

/// All that the server keeps of one player. Copy and erasure go by the same list of tables.
namespace PersonalData {
/// A page for the browser.
std::string Page(Database& database, const std::string& user);
void Erase(Database& database, const std::string& user);
/// Before an erasure: his games that are open tell him, except where he has asked for it. Else they would take the
/// account for lost, and make him a new one.
void NoteForOpenGames(Database& database, const std::string& user, const std::string& askingDevice);
/// For the command line; the server may be running. Throws std::runtime_error, and then erases none of them.
void EraseFrom(const std::filesystem::path& file, const std::vector<std::string>& users);
}  // namespace PersonalData

}  // namespace voyage
