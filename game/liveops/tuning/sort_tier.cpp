/*
 * Splits a tier's name into whole numbers and compares tiers number by number, so "2.10" comes
 * after "2.9".
 */
#include "game/liveops/tuning/sort_tier.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "game/core/values/string_extension.h"

namespace voyage {

SortTier::SortTier(const std::string& i_Tier) : StringNumbers(i_Tier) {
    for (const std::string& part : StringExtension::Split(i_Tier, '.')) {
        const char* const end = part.data() + part.size();
        const auto [stop, error] = std::from_chars(part.data(), end, Numbers.emplace_back());
        // Parsing has to use up the whole part, so "2a" is refused like a number too large for an
        // int.
        if (error != std::errc() || stop != end)
            throw std::invalid_argument("\"" + i_Tier + "\" is no tier");
    }
}

int SortTier::CompareTo(const SortTier& i_Other) const {
    // Only the parts that both have are compared.
    const auto count = std::min(Numbers.size(), i_Other.Numbers.size());
    for (std::size_t i = 0; i < count; ++i)
        if (Numbers[i] != i_Other.Numbers[i])
            return Numbers[i] < i_Other.Numbers[i] ? -1 : 1;
    return 0;
}

}  // namespace voyage
