#pragma once

#include <algorithm>
#include <iterator>
#include <utility>
#include <vector>

#include "engine/data/random.h"

namespace voyage {

/// One of them, each with the same chance. There must be any.
template <class T>
T PickOne(const std::vector<T>& things) {
    return things[Random::Rules().Int(0, static_cast<int>(things.size()))];
}

/// One of those that are preferred, if any is.
template <class T, class Condition>
T PickPreferring(const std::vector<T>& things, Condition isPreferred) {
    std::vector<T> preferred;
    std::ranges::copy_if(things, std::back_inserter(preferred), isPreferred);
    return PickOne(preferred.empty() ? things : preferred);
}

/// So many different ones, or all when there are fewer.
template <class T>
std::vector<T> PickSome(std::vector<T> things, int count) {
    std::vector<T> picked;
    for (; count > 0 && !things.empty(); --count) {
        const auto place = things.begin() + Random::Rules().Int(0, static_cast<int>(things.size()));
        picked.push_back(std::move(*place));
        things.erase(place);
    }
    return picked;
}

}  // namespace voyage
