#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "engine/data/promise.h"
#include "engine/scene/routine.h"

namespace voyage {

/// Does the small piece of work that the server asks for before a login: finds the counter with which a puzzle's digest
/// begins with enough zero bits. It works in batches, one a frame, so that the game goes on drawing.
class HashcashSolver {
public:
    /// The number of zero bits that a puzzle asks for: "15" in "1:15:210101:voyage::random". Throws std::runtime_error.
    static int ExtractMinZeroCount(const std::string& puzzle);

    /// Resolves the promise with the puzzle and its counter. The solver has to outlive the routine.
    Routine SolveCoroutine(std::string puzzle, int minZeroCount, Promise<std::string> promise);
    /// The same at once.
    static std::optional<std::string> Solve(const std::string& puzzle);

private:
    static std::uint32_t GenerateMask(int minZeroCount);
    static std::optional<std::string> TrySolve(const std::string& puzzle, std::uint32_t mask, std::int64_t counterFrom,
                                               std::int64_t counterTo);
    void ComputeBatchSize();

    std::int64_t m_BatchSize = 0;  ///< 0 until it was measured
};

}  // namespace voyage
