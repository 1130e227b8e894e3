/*
 * Turns a written selection into marks for each city's levels and walks through them in order.
 * `Parse` starts with all cities marked or none, then goes through the words, and `Mark` sets
 * single ranges. `SelectNextLevel` gathers the marks anew on each call and moves the cursor, so
 * marks may be changed between calls.
 */
#include "game/devtools/bot/bot_data.h"

#include <algorithm>
#include <cstdio>
#include <sstream>
#include <stdexcept>
#include <tuple>

#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/world_infos.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {
namespace {

using AssetBundleUtility::City;

CityToPlayInfo WholeCity(bool isMarked) {
    return {isMarked, std::vector(WorldInfos::LEVEL_PER_WORLD, isMarked),
            std::vector(WorldInfos::LEVEL_PER_AIRPORT, isMarked)};
}

/// "3", "3-7", "L2" or "L2-4".
void Mark(CityToPlayInfo& city, const std::string& range) {
    // The L picks the list and is skipped when the numbers are read. "L2-4" sets indices 1 to 3 of
    // the airport levels.
    const bool isAirport = range.starts_with('L');
    std::vector<bool>& levels = isAirport ? city.m_AirportLevelToPlay : city.m_CityLevelToPlay;
    int first = 0, last = 0;
    if (std::sscanf(range.c_str() + (isAirport ? 1 : 0), "%4d-%4d", &first, &last) == 1)
        last = first;
    // Also catches text without a number, which leaves `first` at 0, and a range that runs
    // backwards, such as "7-3".
    if (first < 1 || last < first || last > std::ssize(levels))
        throw std::invalid_argument("there are no levels \"" + range + "\"");
    std::fill(levels.begin() + first - 1, levels.begin() + last, true);
    city.m_Play = true;
}

}  // namespace

BotData BotData::Parse(const std::string& selection) {
    BotData data;
    data.m_CityToPlay.assign(static_cast<int>(City::Count), WholeCity(selection == "all"));
    // With "all" every mark is set already, so there are no words to read.
    std::istringstream words(selection == "all" ? "" : selection);
    for (std::string word; words >> word;) {
        const std::string name = word.substr(0, word.find(':'));
        const City named = EnumUtils::GetValueOrDefault(name, City::None);
        const int world = AssetBundleUtility::GetIndexFromCity(named);
        // Numbers and lists would be read as well, but as other cities than they look like.
        if (world == 0 || StringExtension::ToLower(name) != StringExtension::ToLower(EnumUtils::GetName(named)))
            throw std::invalid_argument("there is no city \"" + name + "\"");
        // Worlds count from 1 here, as 0 stands for no city; the list starts at 0.
        CityToPlayInfo& city = data.m_CityToPlay.at(world - 1);
        if (name == word) {
            city = WholeCity(true);
            continue;
        }
        // Ranges add to what earlier words marked for the same city.
        for (const std::string& range : StringExtension::Split(word.substr(name.size() + 1), ','))
            Mark(city, range);
    }
    return data;
}

BotData::Step BotData::SelectNextLevel() {
    std::vector<std::tuple<int, bool, int>> marked;
    for (int world = 0; world < std::ssize(m_CityToPlay); ++world)
        for (const bool isAirport : {false, true}) {
            const CityToPlayInfo& city = m_CityToPlay[world];
            const std::vector<bool>& levels = isAirport ? city.m_AirportLevelToPlay : city.m_CityLevelToPlay;
            for (int level = 0; level < std::ssize(levels); ++level)
                if (city.m_Play && levels[level])
                    marked.emplace_back(world, isAirport, level);
        }
    if (marked.empty())
        return Step::NoLevel;
    // A tuple of references, so assigning to it below moves all three members. With (0, false, 4)
    // and (0, true, 1) marked, the cursor goes from the first to the second, as false sorts before
    // true; the next call wraps round and returns `Around`. The cursor itself needn't be marked.
    auto cursor = std::tie(m_CurrentWorldIndex, m_IsInAirportMode, m_CurrentLevelIndex);
    const auto next = std::upper_bound(marked.begin(), marked.end(), cursor);
    cursor = next == marked.end() ? marked.front() : *next;
    return next == marked.end() ? Step::Around : Step::Onward;
}

}  // namespace voyage
