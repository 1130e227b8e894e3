/*
 * Translates between world numbers, cities, map scenes and bundle names, and passes requests for a
 * city's bundles on to `AssetBundleManager`. `JOURNEY` is the one table behind the lookups of
 * worlds and scenes: a world's number is its position there plus one. Airport mode stands outside
 * that table, so it is tested before a lookup. The functions keep no state of their own, but they
 * ask `LevelManager` for the mode and `ApplicationManager` whether bundles are on.
 */
#include "game/storage/asset_bundle_utility.h"

#include <algorithm>
#include <array>

#include "engine/base/log.h"
#include "engine/scene/members.h"
#include "game/core/application/application_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {

using AssetBundleUtility::BundleType;
using AssetBundleUtility::City;

namespace {

// The enumeration of cities has another order than the journey, so a world number can't be cast to
// a city: world 2 is Rio, whose value in the enumeration is 5.
struct Stop {
    City m_City;
    SceneID m_Scene;
};

/// The order of the journey.
constexpr std::array<Stop, 18> JOURNEY{{{City::Paris, SceneID::LevelSelector_Paris},
                                        {City::Rio, SceneID::LevelSelector_Rio},
                                        {City::London, SceneID::LevelSelector_London},
                                        {City::Sydney, SceneID::LevelSelector_Sydney},
                                        {City::HongKong, SceneID::LevelSelector_HongKong},
                                        {City::NewYork, SceneID::LevelSelector_NewYork},
                                        {City::Hawaii, SceneID::LevelSelector_Hawaii},
                                        {City::Cairo, SceneID::LevelSelector_Cairo},
                                        {City::Athen, SceneID::LevelSelector_Athen},
                                        {City::India, SceneID::LevelSelector_India},
                                        {City::Russia, SceneID::LevelSelector_Russia},
                                        {City::Germany, SceneID::LevelSelector_Germany},
                                        {City::Spain, SceneID::LevelSelector_Spain},
                                        {City::Bangkok, SceneID::LevelSelector_Bangkok},
                                        {City::Nassau, SceneID::LevelSelector_Nassau},
                                        {City::Quebec, SceneID::LevelSelector_Quebec},
                                        {City::Tokyo, SceneID::LevelSelector_Tokyo},
                                        {City::SanFrancisco, SceneID::LevelSelector_SanFrancisco}}};

// True for 1 to 18. It has to be asked before 1 is subtracted to get a position in the table.
bool IsOnJourney(int worldIndex) {
    return worldIndex >= 1 && worldIndex <= static_cast<int>(JOURNEY.size());
}

// `City::NewYork` and "generic" give "newyork/generic".
std::string NameOf(City city, const std::string& type) {
    return StringExtension::ToLower(EnumUtils::GetName(city)) + "/" + type;
}

// Everything but `Generic` and `Gameplay` gets the name of the map scene, so `Count` and `None` do
// too.
std::string NameOf(City city, BundleType type) {
    switch (type) {
        case BundleType::Generic:
            return NameOf(city, "generic");
        case BundleType::Gameplay:
            return NameOf(city, "gameplay");
        default:
            return NameOf(city, "sagamap/scene");
    }
}

// "Paris,,3," gives just "Paris" and "3", so doubled or trailing separators do no harm.
std::vector<std::string> SplitWithoutEmpty(std::string_view text, char separator) {
    auto parts = StringExtension::Split(text, separator);
    std::erase(parts, "");
    return parts;
}

// Only `None` is refused as a city. `Airport` passes, as it has bundles of its own name.
bool HasBundles(City city) {
    return city != City::None && ApplicationManager::Instance()->m_IsBundleEnabled;
}

}  // namespace

// The pointer is never read; its type alone selects this overload among the `WordsOf` functions.
// The list is built at the first call and stays, so the reference remains valid.
const std::vector<EnumerationWord>& AssetBundleUtility::WordsOf(const City*) {
    using enum City;
    static const std::vector<EnumerationWord> words{
        {"Paris", Paris},   {"Sydney", Sydney},   {"HongKong", HongKong},
        {"London", London}, {"NewYork", NewYork}, {"Rio", Rio},
        {"Hawaii", Hawaii}, {"Cairo", Cairo},     {"Athen", Athen},
        {"India", India},   {"Russia", Russia},   {"Germany", Germany},
        {"Spain", Spain},   {"Tokyo", Tokyo},     {"Nassau", Nassau},
        {"Quebec", Quebec}, {"Bangkok", Bangkok}, {"SanFrancisco", SanFrancisco},
        {"Count", Count},   {"Airport", Airport}, {"None", None},
        {"Random", Random}};
    return words;
}

// In airport mode with `useLandmark` the world number doesn't matter. Otherwise 3 reads position
// 2, London, while 0 or 19 gives `None`.
City AssetBundleUtility::GetAssetBundleCity(int worldIndex, bool useLandmark) {
    if (useLandmark && LevelManager::Instance()->IsAirportMode())
        return City::Airport;
    return IsOnJourney(worldIndex) ? JOURNEY[static_cast<std::size_t>(worldIndex - 1)].m_City : City::None;
}

City AssetBundleUtility::GetAssetBundleCity(SceneID scene) {
    if (scene == SceneID::LevelSelector_Airport)
        return City::Airport;
    const auto stop = std::ranges::find(JOURNEY, scene, &Stop::m_Scene);
    return stop == JOURNEY.end() ? City::None : stop->m_City;
}

// A number off the journey falls back to the first map, Paris, where `GetAssetBundleCity` would
// answer `None`. So there is always a scene to go to.
SceneID AssetBundleUtility::GetSceneIDForWorld(int worldIndex) {
    if (LevelManager::Instance()->IsAirportMode())
        return SceneID::LevelSelector_Airport;
    return JOURNEY[IsOnJourney(worldIndex) ? static_cast<std::size_t>(worldIndex - 1) : 0].m_Scene;
}

// The reverse of `GetAssetBundleCity` for worlds: Sydney stands at position 3 and gives 4.
// `Airport` isn't in the table and gives 0.
int AssetBundleUtility::GetIndexFromCity(City city) {
    const auto stop = std::ranges::find(JOURNEY, city, &Stop::m_City);
    return stop == JOURNEY.end() ? 0 : static_cast<int>(stop - JOURNEY.begin()) + 1;
}

// Goes by the order of the enumeration and not by the place in the text: "Rio, Paris" gives Paris.
// Upper and lower case count, and the loop ends before `Airport`.
City AssetBundleUtility::FindCity(const std::string& text) {
    for (int city = 0; city < static_cast<int>(City::Count); ++city)
        if (text.find(EnumUtils::GetName(static_cast<City>(city))) != text.npos)
            return static_cast<City>(city);
    return City::None;
}

bool AssetBundleUtility::LoadAssetBundleForCity(City city, BundleType type, const LoadingBundleCallBack& callback) {
    if (!HasBundles(city))
        return false;
    const std::string name = NameOf(city, type);
    const auto bundles = AssetBundleManager::Instance();
    // A loaded bundle isn't requested again, so its count stays the same and the callback isn't
    // called. One that is still loading is requested once more and counts one user more.
    if (bundles->IsAssetBundleLoaded(name))
        return false;
    bundles->LoadAssetBundle(
        name, callback,
        type == BundleType::Sagamap ? AssetBundleManager::KindAsset::Scene : AssetBundleManager::KindAsset::None);
    return true;
}

bool AssetBundleUtility::UnloadAssetBundleForCity(City city, BundleType type) {
    if (!HasBundles(city))
        return false;
    const auto bundles = AssetBundleManager::Instance();
    bundles->UnLoadAssetBundle(NameOf(city, type));
    // The manager lowers the count of just the name it is given, so the map's data bundle needs a
    // release of its own beside the scene. If it isn't listed, nothing happens.
    if (type == BundleType::Sagamap)
        bundles->UnLoadAssetBundle(NameOf(city, "sagamap/data"));
    return true;
}

// "Paris-landmark,3" splits into "Paris-landmark" and "3", then into "Paris" and "landmark", and
// gives Paris, true and 3. Null, without a warning, when there aren't exactly two parts around the
// commas.
std::optional<AssetBundleUtility::SpecificLevelInfo> AssetBundleUtility::ParseData(const std::string& text) {
    const auto parts = SplitWithoutEmpty(text, ',');
    if (parts.size() != 2)
        return std::nullopt;
    SpecificLevelInfo info;
    const auto place = SplitWithoutEmpty(parts[0], '-');
    // A first part made of dashes alone leaves `place` empty, and `place[0]` must not be read
    // then.
    const auto city = EnumUtils::Parse(WordsOf(&info.m_UnlockAtCity), place.empty() ? "" : place[0]);
    const auto level = StringExtension::ToInt(parts[1]);
    // An unknown city keeps the defaults, and the level is dropped with it. A city with an
    // unreadable level is kept with level 0. Both are logged, and both still return a value.
    if (city) {
        const std::string part = place.size() > 1 ? StringExtension::ToLower(place[1]) : "";
        info = {static_cast<City>(*city), part == "airport" || part == "landmark", level.value_or(0)};
    }
    if (!city || !level)
        Log::Warning("Error while parsing specific level info");
    return info;
}

}  // namespace voyage
