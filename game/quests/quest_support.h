#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/random.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// What all kinds of quests and events need to read their remote values.
namespace QuestSupport {

/// The entries between the commas, in small letters and without blanks.
std::vector<std::string> GetListLeanplumVariable(std::string_view key);

/// One of the listed cities that the player has reached. What names no city is `None`, any city.
AssetBundleUtility::City GetRandomVoyage(const std::vector<std::string>& entries);

/// Of a list that is not empty.
template <class T>
T PickOne(const std::vector<T>& choices) {
    return choices.size() == 1 ? choices[0] : choices.at(Random::Rules().Int(0, static_cast<int>(choices.size())));
}

}  // namespace QuestSupport

}  // namespace voyage
