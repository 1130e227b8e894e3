#pragma once

#include <filesystem>
#include <string>

#include "localserver/database.h"

namespace voyage {

// What the commands share by which whoever runs the server looks after single players. The server may be running.

/// Throws std::runtime_error when there is no such file, which SQLite would make.
Database OpenForOperator(const std::filesystem::path& file);
/// Throws std::runtime_error with the players to choose from: id, name and last day of play, who played last first.
[[noreturn]] void AskForPlayer(Database& database);

}  // namespace voyage
