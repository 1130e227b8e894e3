#pragma once

#include <cstdint>

namespace voyage {

/// A source of random numbers that gives the same ones for the same seed on every machine. There are two: dealing and
/// rewards draw from `Rules`, looks and effects from `Looks`, so that a prettier effect never changes a game.
class Random {
public:
    explicit Random(std::uint64_t seed = 0) : m_State(seed) {}

    static Random& Rules();
    static Random& Looks();
    static void Seed(std::uint64_t seed);  ///< both; the engine does it when it starts

    /// From `first` up to, but without, `end`; `first` when the range is empty.
    int Int(int first, int end);
    /// From `first` to `last`, both included.
    float Float(float first = 0, float last = 1);

private:
    std::uint64_t Next();

    std::uint64_t m_State;
};

}  // namespace voyage
