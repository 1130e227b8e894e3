#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/callback.h"

namespace voyage {

enum class SceneID;
class Bundle;
struct EnumerationWord;

/// Names of bundles, and what belongs to which city: its world, its map scene.
namespace AssetBundleUtility {

enum class City {
    Paris,
    Sydney,
    HongKong,
    London,
    NewYork,
    Rio,
    Hawaii,
    Cairo,
    Athen,
    India,
    Russia,
    Germany,
    Spain,
    Tokyo,
    Nassau,
    Quebec,
    Bangkok,
    SanFrancisco,
    Count,
    Airport,  ///< the landmark levels of all cities
    None,
    Random
};
const std::vector<EnumerationWord>& WordsOf(const City*);

enum class BundleType { Generic, Gameplay, Sagamap, Count, None };

/// The bundle's name, the bundle or null, whether it is loaded, and what went wrong.
using LoadingBundleCallBack = Callback<std::string, const Bundle*, bool, std::string>;

/// A level as remote variables name it: "Paris-landmark,3".
struct SpecificLevelInfo {
    City m_UnlockAtCity = City::None;
    bool m_IsAirportLevel = false;
    int m_LevelIndex = 0;
};

/// Worlds count from 1, in the order of the journey. `useLandmark` gives `Airport` while landmark levels are selected.
City GetAssetBundleCity(int worldIndex, bool useLandmark);
City GetAssetBundleCity(SceneID scene);
SceneID GetSceneIDForWorld(int worldIndex);
int GetIndexFromCity(City city);  ///< 0 when it is no city
/// The first city whose name stands in the text, or `None`.
City FindCity(const std::string& text);

/// Asks for a bundle of the city. False when there is nothing to wait for: bundles are off, it is no city, or the
/// bundle is loaded already.
bool LoadAssetBundleForCity(City city, BundleType type, const LoadingBundleCallBack& callback = {});
bool UnloadAssetBundleForCity(City city, BundleType type);

std::optional<SpecificLevelInfo> ParseData(const std::string& text);

}  // namespace AssetBundleUtility

}  // namespace voyage
