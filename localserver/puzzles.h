#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "engine/data/bytes.h"

namespace voyage {

class ServerClock;

/// Proofs of work that the client must bring along to create an account or to log in. Each puzzle counts once. The
/// server knows its puzzles by their signature, so that it needs no memory for those that nobody solves.
class Puzzles {
public:
    explicit Puzzles(const ServerClock& clock) : m_Clock(clock) {}

    /// "1:15:210101:voyage::random"
    std::string Make(int zeroBits);
    /// Refuses a solution, "puzzle:counter", that is wrong, weak, old or used.
    void Check(const std::string& stamp) const;
    /// The same, and then it is used.
    void Redeem(const std::string& stamp);

    static int CountZeroBits(const std::string& stamp);

private:
    std::string Sign(const std::string& puzzle) const;

    const ServerClock& m_Clock;
    const std::string m_Key = SecureBytes(32);
    std::map<std::string, std::int64_t> m_Used;  ///< with the time
};

}  // namespace voyage
