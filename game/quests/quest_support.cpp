/*
 * Turns a comma-separated remote value into plain entries and draws one city from such a list,
 * whose words are matched in small letters and without blanks.
 */
#include "game/quests/quest_support.h"

#include <algorithm>

#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_words.h"

namespace voyage {

using AssetBundleUtility::City;

std::vector<std::string> QuestSupport::GetListLeanplumVariable(std::string_view key) {
    using namespace StringExtension;
    auto entries = Split(Replace(ToLower(Remote<std::string>(key)), " ", ""), ',');
    std::erase(entries, "");
    return entries;
}

City QuestSupport::GetRandomVoyage(const std::vector<std::string>& entries) {
    std::vector<City> cities;
    for (const std::string& entry : entries) {
        const City city = QuestWords::ReadVoyage(entry).value_or(City::None);
        // This wins over the cities gathered so far: "paris,random" gives Random.
        if (city == City::Random)
            return city;
        // A city listed twice is kept once, so repeating it does not raise its odds.
        if (LevelManager::Instance()->PlayerReachedVoyage(city) && std::ranges::find(cities, city) == cities.end())
            cities.push_back(city);
    }
    return cities.empty() ? City::None : PickOne(cities);
}

}  // namespace voyage
