#include "localserver/operator.h"

namespace voyage {

Database OpenForOperator(const std::filesystem::path& file) {
    if (!std::filesystem::is_regular_file(file))
        throw std::runtime_error("there is no database " + file.string());
    return Database(file);
}

void AskForPlayer(Database& database) {
    std::string ids;
    for (const Database::Row& player : database.Run("SELECT id FROM users"))
        ids += "\n  " + player[0].AsText();
    throw std::runtime_error(ids.empty() ? "there are no players" : "name one of these players with --player:" + ids);
}

}  // namespace voyage
