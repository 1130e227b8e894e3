#pragma once

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/content/bundle.h"
#include "game/core/managers/singleton.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

class HttpCall;
class SceneLoading;

/// Loads bundles by name, with what they depend on: from the game's own content where they came with it, else from the
/// remote store. Counts who needs a bundle, and lets it go with the last. Lives as long as the game.
class AssetBundleManager : public Singleton<AssetBundleManager, Lifetime::GAME> {
public:
    using City = AssetBundleUtility::City;
    using LoadingBundleCallBack = AssetBundleUtility::LoadingBundleCallBack;
    /// What to do with a bundle when it is there: a scene bundle loads its scene.
    enum class KindAsset { None, Asset, Scene };

    void LoadAssetBundle(const std::string& i_Name, const LoadingBundleCallBack& i_Callback,
                         KindAsset i_Kind = KindAsset::None);
    void UnLoadAssetBundle(const std::string& i_Name);
    /// Null unless it is loaded.
    const Bundle* GetAssetBundle(const std::string& i_Name) const;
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

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Disabled() override { m_Bundles.clear(); }

private:
    struct LoadedAssetBundle {
        enum class State { LOADING, LOADED, FAILED };
        State m_State = State::LOADING;
        int m_ReferencedCount = 1;
        std::shared_ptr<const Bundle> m_AssetBundle;
        std::string m_Error;
    };
    /// Whoever waits for a bundle keeps its entry, which tells him of a failure when the list has none any more.
    using Entry = std::shared_ptr<LoadedAssetBundle>;

    Entry Find(const std::string& name) const;
    bool IsListed(const std::string& name, const Entry& entry) const { return Find(name) == entry; }

    Routine ReportManifestError(std::string error);
    Routine Load(std::string name, KindAsset kind, LoadingBundleCallBack callback);
    Routine UnLoad(std::string name);
    Routine WaitForBundle(std::string name, LoadingBundleCallBack callback);
    /// A dependency has a depth above 0 and nobody to tell.
    Routine LoadNow(std::string name, int depth, KindAsset kind, LoadingBundleCallBack callback);
    Routine Fetch(std::string name, Entry entry);
    /// "sky.large" may be fetched as "sky.small".
    std::string RemapVariantName(const std::string& name) const;
    static std::shared_ptr<SceneLoading> LoadFirstScene(const Bundle& bundle);

    std::vector<std::string> m_BundleVariants;  ///< endings of names, the preferred one first
    std::optional<BundleManifest> m_Manifest;
    std::map<std::string, Entry> m_Bundles;  ///< every bundle that was asked for and not released
    bool m_IsLoadingName = false;            ///< dependencies are being found out; other requests wait
    std::shared_ptr<const HttpCall> m_CurrentRequest;
    std::array<bool, 19> m_BundleDownloaded{};  ///< by city; the last one is `Airport`
};

}  // namespace voyage
