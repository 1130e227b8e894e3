#pragma once

#include <array>
#include <map>
#include <string>

#include "game/core/singleton.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// Loads bundles by name, with what they depend on: those of the first city and the shared one from the package, all
/// others from the remote store. Counts who needs a bundle, and lets it go with the last. Lives as long as the game.
class AssetBundleManager : public Singleton<AssetBundleManager> {
public:
    using City = AssetBundleUtility::City;
    using LoadingBundleCallBack = AssetBundleUtility::LoadingBundleCallBack;
    /// What to do with a bundle when it is there: a scene bundle loads its scene.
    enum class KindAsset { None, Asset, Scene };

    void LoadAssetBundle(const std::string& i_Name, const LoadingBundleCallBack& i_Callback,
                         KindAsset i_Kind = KindAsset::None);
    void UnLoadAssetBundle(const std::string& i_Name);
    /// Null unless it is loaded.
    Bundle* GetAssetBundle(const std::string& i_Name) const;
    /// Answers when the bundle is loaded; at once when nobody asked for it.
    void GetAssetBundle(const std::string& i_Name, const LoadingBundleCallBack& i_Callback);
    bool IsAssetBundleLoaded(const std::string& i_Name) const { return GetAssetBundle(i_Name) != nullptr; }
    /// Abandons everything that is under way.
    void StopAllBundleLoading();
    /// Of the download that runs, from 0 to 1.
    float CurrentProgress() const;

    /// Whether the city's bundles were fetched during this run.
    bool IsBundleDownloaded(City i_City) const;
    void SetBundleDownloaded(City i_City);
    void ReloadManifest();
};

}  // namespace voyage
