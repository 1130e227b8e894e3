#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace voyage {

class ServerClock;

/// Proofs of work that the client must bring along to create an account or to log in. Each puzzle counts once.
class Puzzles {
public:
    explicit Puzzles(const ServerClock& clock) : m_Clock(clock) {}

    /// "1:15:210101:voyage::random"
    std::string Make(int zeroBits);
    /// Takes the puzzle with its solution, "puzzle:counter"; refuses a wrong, weak, old or used one.
    void Redeem(const std::string& stamp);

    static int CountZeroBits(const std::string& stamp);

private:
    const ServerClock& m_Clock;
    std::map<std::string, std::int64_t> m_Open;  ///< with the time of issue
};

}  // namespace voyage
