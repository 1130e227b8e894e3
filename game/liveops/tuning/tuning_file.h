#pragma once

#include <string>
#include <vector>

namespace voyage {

class Json;
class TuningTables;

/// A file of the balance: the variable that names the delivered one, the path of the one that came with the game, and
/// what puts the content of either in force. The reader throws when the content doesn't fit, and then changes nothing.
struct TuningFile {
    using Reader = void (*)(const Json& content, TuningTables& tables);

    std::string m_Variable;
    std::string m_Path;
    Reader m_Read;
    std::vector<std::string> m_Roots;  ///< the members that hold its rows; without any, it is some other file

    /// Those that hold for all worlds.
    static const std::vector<TuningFile>& Global();
    static TuningFile LevelsOf(const std::string& world, bool isAirport);
    /// All of them, in the order in which they are read.
    static std::vector<TuningFile> All();
};

}  // namespace voyage
