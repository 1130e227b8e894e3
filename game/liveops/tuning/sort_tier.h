#pragma once

#include <string>
#include <vector>

namespace voyage {

/// The name of a tier of levels, whole numbers joined by ".", with its place among the others. A tier and its parts
/// count as equal: "2" and "2.1". So this is no order for the sorting functions of the library.
struct SortTier {
    /// Throws when a part is no whole number.
    explicit SortTier(const std::string& i_Tier);

    /// -1 when this one comes before the other, 1 when it comes after.
    int CompareTo(const SortTier& i_Other) const;

    std::vector<int> Numbers;
    std::string StringNumbers;
};

}  // namespace voyage
