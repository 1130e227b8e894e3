#include "game/quests/quest_support.h"

#include <algorithm>

#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

using AssetBundleUtility::City;

City GetVoyage(const std::string& text) {
    for (int i = 0; i < static_cast<int>(City::Count); ++i)
        if (text.find(StringExtension::ToLower(EnumUtils::GetName(static_cast<City>(i)))) != std::string::npos)
            return static_cast<City>(i);
    return City::None;
}

}  // namespace

DateTime QuestSupport::RemoteMoment(std::string_view key) {
    return ServerTime::ConvertToPST(Remote<DateTime>(key));
}

std::vector<std::string> QuestSupport::GetListLeanplumVariable(std::string_view key) {
    using namespace StringExtension;
    auto entries = Split(Replace(ToLower(Remote<std::string>(key)), " ", ""), ',');
    std::erase(entries, "");
    return entries;
}

City QuestSupport::GetRandomVoyage(const std::vector<std::string>& entries) {
    std::vector<City> cities;
    for (const std::string& entry : entries) {
        if (entry == "random")
            return City::Random;
        const City city = GetVoyage(entry);
        if (LevelManager::Instance()->PlayerReachedVoyage(city) && std::ranges::find(cities, city) == cities.end())
            cities.push_back(city);
    }
    return cities.empty() ? City::None : PickOne(cities);
}

}  // namespace voyage
