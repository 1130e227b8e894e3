/*
 * Searches for the counter that makes the SHA-1 digest of "puzzle:counter" begin with enough zero
 * bits. The count read from the puzzle becomes a mask, and `TrySolve` tests a range of counters
 * against it. `Solve` does this in one go, while `SolveCoroutine` measures the device's speed once
 * and then tries one batch a frame.
 */
#include "game/server/hashcash_solver.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <stdexcept>

#include "engine/data/bytes.h"
#include "engine/scene/time.h"
#include "game/server/int_to_string_converter.h"

namespace voyage {
namespace {

constexpr double SECONDS_A_FRAME = 0.015;
constexpr int MEASURED_ATTEMPTS = 300;
constexpr double SHORTEST_MEASURE = 1e-7;  ///< a stepped clock measures nothing

/// Whether the first bits of the digest are zero, as far as the mask goes.
bool IsSolution(const std::string& candidate, std::uint32_t mask) {
    const std::string digest = Sha1(candidate);
    std::uint32_t start = 0;
    // Joins the first four bytes with the highest first, so the digest's leading bits become the
    // number's top bits. The cast to unsigned keeps bytes from 0x80 up from filling the higher
    // bits with ones.
    for (int i = 0; i < 4; ++i)
        start = start << 8 | static_cast<unsigned char>(digest[static_cast<std::size_t>(i)]);
    return (start & mask) == 0;
}

}  // namespace

int HashcashSolver::ExtractMinZeroCount(const std::string& puzzle) {
    const auto colon = puzzle.find(':');
    const char* end = puzzle.data() + puzzle.size();
    int count = 0;
    if (colon != puzzle.npos && colon > 0) {
        const auto [rest, error] = std::from_chars(puzzle.data() + colon + 1, end, count);
        // The number must be followed by a colon: "1:15:" gives 15, while "1:15x:" and a puzzle
        // ending after the number throw, as does a count too large for an int.
        if (error == std::errc() && rest != end && *rest == ':' && count >= 0)
            return count;
    }
    throw std::runtime_error("Unable to extract minZeroCount from puzzle: " + puzzle);
}

std::uint32_t HashcashSolver::GenerateMask(int minZeroCount) {
    // For 15 the shift leaves 0x0001FFFF, and its inverse 0xFFFE0000 has the top 15 bits set. The
    // remainder keeps the shift below 32, from where on it would be undefined.
    return ~(UINT32_MAX >> (minZeroCount % 32));
}

// `counterTo` itself is not tried, so adjoining ranges neither overlap nor leave gaps.
std::optional<std::string> HashcashSolver::TrySolve(const std::string& puzzle, std::uint32_t mask,
                                                    std::int64_t counterFrom, std::int64_t counterTo) {
    for (std::int64_t counter = counterFrom; counter < counterTo; ++counter)
        if (std::string candidate = puzzle + ":" + IntToStringConverter::Base64().Convert(counter);
            IsSolution(candidate, mask))
            return candidate;
    return {};
}

std::optional<std::string> HashcashSolver::Solve(const std::string& puzzle) {
    return TrySolve(puzzle, GenerateMask(ExtractMinZeroCount(puzzle)), 0, INT32_MAX);
}

void HashcashSolver::ComputeBatchSize() {
    std::array<double, 7> durations;
    for (double& duration : durations) {
        const double start = Time::SinceStart();
        // The full mask wants 32 zero bits, so a run practically never ends early and its time
        // stands for all 300 attempts.
        TrySolve("dummy-puzzle", UINT32_MAX, 0, MEASURED_ATTEMPTS);
        duration = std::max(Time::SinceStart() - start, SHORTEST_MEASURE);
    }
    std::ranges::sort(durations);
    // The median of the seven runs ignores a single disturbed one. If it is 0.003 seconds, a batch
    // holds 300 / 0.003 * 0.015 = 1500 counters.
    m_BatchSize = static_cast<std::int64_t>(MEASURED_ATTEMPTS / durations[durations.size() / 2] * SECONDS_A_FRAME);
}

Routine HashcashSolver::SolveCoroutine(std::string puzzle, int minZeroCount, Promise<std::string> promise) {
    if (m_BatchSize < 1)
        ComputeBatchSize();
    const std::uint32_t mask = GenerateMask(minZeroCount);
    for (std::int64_t counter = 0;; counter += m_BatchSize) {
        // Waiting before each batch also keeps the first one out of the frame that did the
        // measuring.
        co_await NextFrame();
        if (const auto solved = TrySolve(puzzle, mask, counter, counter + m_BatchSize)) {
            promise.Resolve(*solved);
            co_return;
        }
    }
}

}  // namespace voyage
