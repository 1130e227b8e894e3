/*
 * Keeps two generators, which Seed replaces together, and scales their 64-bit numbers to a range.
 */
#include "engine/data/random.h"

#include "engine/base/per_run.h"

namespace voyage {
namespace {
PerRun<Random> rules;
PerRun<Random> looks;
}  // namespace

Random& Random::Rules() {
    return *rules;
}
Random& Random::Looks() {
    return *looks;
}

void Random::Seed(std::uint64_t seed) {
    rules = Random(seed);
    // The flipped bits give the second generator another start than the first.
    looks = Random(~seed);
}

// SplitMix64: its state is one number, so that this header stays small.
std::uint64_t Random::Next() {
    std::uint64_t number = m_State += 0x9E3779B97F4A7C15;
    number = (number ^ number >> 30) * 0xBF58476D1CE4E5B9;
    number = (number ^ number >> 27) * 0x94D049BB133111EB;
    return number ^ number >> 31;
}

int Random::Int(int first, int end) {
    if (end <= first)
        return first;
    // Widened first, since the span of two ints can exceed an int.
    const auto count = static_cast<std::uint64_t>(std::int64_t{end} - first);
    // Scales the upper 32 bits instead of taking a remainder: 0x80000000 with a count of 6 gives
    // 3.
    return static_cast<int>(first + static_cast<std::int64_t>((Next() >> 32) * count >> 32));
}

float Random::Float(float first, float last) {
    // The largest number of 24 bits, which a float holds exactly, so the share can reach 1.
    constexpr std::uint64_t STEPS = (1 << 24) - 1;
    const auto share = static_cast<float>(Next() >> 40) / static_cast<float>(STEPS);
    return first + (last - first) * share;
}

}  // namespace voyage
