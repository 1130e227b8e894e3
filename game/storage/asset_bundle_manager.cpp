/*
 * Brings bundles from the device or the remote store into `Content` and counts their users. A
 * request passes through `Load`, which admits one name at a time, to `LoadNow`, which sees to the
 * dependencies and then has `Fetch` open or download the bundle. All of them run as routines over
 * many frames and meet in `m_Bundles`, where an entry stands from the first request on, before its
 * bundle is there. The manifest has to be read before any request can go on; until then they wait.
 */
#include "game/storage/asset_bundle_manager.h"

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/data/bytes.h"
#include "engine/data/files.h"
#include "engine/data/http_client.h"
#include "engine/engine.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/run/application_settings.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/server/game_servers.h"
#include "game/server/internet_reachability_manager.h"

namespace voyage {
namespace {

// 256 MiB, or 268435456 bytes, given to the HTTP client as the limit for one answer.
constexpr std::size_t LARGEST_BUNDLE = 256 << 20;

ContentFolder Installed() {
    return ContentFolder(Engine::Get().GetOptions().m_Content);
}

/// Kept by its hash, so that a bundle of another version is another file.
std::filesystem::path CachePath(const BundleInfo& info) {
    return Engine::Get().GetOptions().m_Data / "bundles" / info.m_Hash;
}

std::string RemoteURL(const std::string& name) {
    return GameServers::Load().m_BundleStore + "/" + ApplicationSettings::GetSVNVersion() + "/" +
           BundleManifest::FOLDER + "/" + name;
}

/// Throws `DamagedData`.
std::shared_ptr<const Bundle> OpenChecked(const BundleInfo& info, const std::string& bytes) {
    if (ToHex(Md5(bytes)) != info.m_Hash)
        throw DamagedData("its content is not what the manifest says");
    return Bundle::FromFile(bytes);
}

/// As it came with the game or was fetched before. Null when there is none, or only a damaged one.
std::shared_ptr<const Bundle> OpenOnDevice(const BundleInfo& info) {
    try {
        // Without a hash the cache path would be the folder itself, so only the installed bundle
        // is tried. Otherwise a cached copy goes before the installed one.
        const auto cached = info.m_Hash.empty() ? std::nullopt : Files::TryRead(CachePath(info));
        return cached ? OpenChecked(info, *cached) : Bundle::Installed(Installed(), info);
    } catch (const DamagedData& error) {
        Log::Warning("bundle " + info.m_Name + " on this device: " + error.what());
        return nullptr;
    }
}

/// Keeps it on the device. Throws `DamagedData`, also when the store did not give it.
std::shared_ptr<const Bundle> OpenFetched(const BundleInfo& info, const HttpCall& call) {
    if (!call.Error().empty() || call.Status() >= 400)
        throw DamagedData(call.Error().empty() ? call.StatusLine() : call.Error());
    // Checked before it is written, so that only content that matches its hash gets into the
    // cache.
    auto bundle = OpenChecked(info, call.Body());
    Guarded("keeping a bundle", [&] { Files::Write(CachePath(info), call.Body()); });
    return bundle;
}

// `Airport` comes after `Count` in the enumeration, with the value 19, which is past the end of
// the 19 flags. It gets the free slot 18 instead. `Count`, `None` and `Random` have no slot.
std::optional<std::size_t> SlotOf(AssetBundleUtility::City city) {
    using AssetBundleUtility::City;
    if (city == City::Airport)
        return static_cast<std::size_t>(City::Count);
    return city < City::Count ? std::optional(static_cast<std::size_t>(city)) : std::nullopt;
}

}  // namespace

void AssetBundleManager::Describe(Members& members) {
    members.Field("m_BundleVariants", m_BundleVariants);
}

void AssetBundleManager::Created() {
    Singleton::Created();
    ReloadManifest();
}

// If reading fails, `m_Manifest` stays as it was. At the start that means empty, and requests wait
// in `Load` until a retry from the error window succeeds.
void AssetBundleManager::ReloadManifest() {
    try {
        m_Manifest = BundleManifest::Of(Installed());
    } catch (const std::exception& error) {
        Log::Warning(error.what());
        StartRoutine(ReportManifestError(error.what()));
    }
}

Routine AssetBundleManager::ReportManifestError(std::string error) {
    co_await NextFrame();  // the windows' manager may be made after this one
    const bool isReachable = InternetReachabilityManager::Instance()->IsNetReachable();
    ErrorHandlerManager::Instance()->PushError(
        isReachable ? LocID::id_ServerError_Login_title : LocID::id_NoInternet_Title,
        isReachable ? LocID::id_ServerError_Login_desc : LocID::id_NoInternet_Desc, isReachable ? "QV100" : "QV200",
        {this, &AssetBundleManager::ReloadManifest}, false, LocID::NONE);
    MetricsManager::Instance()->TrackBundleError(error, BundleManifest::FOLDER);
}

AssetBundleManager::Entry AssetBundleManager::Find(const std::string& name) const {
    const auto found = m_Bundles.find(name);
    return found == m_Bundles.end() ? nullptr : found->second;
}

const Bundle* AssetBundleManager::GetAssetBundle(const std::string& i_Name) const {
    const Entry entry = Find(i_Name);
    return entry ? entry->m_AssetBundle.get() : nullptr;
}

void AssetBundleManager::GetAssetBundle(const std::string& i_Name, const LoadingBundleCallBack& i_Callback) {
    StartRoutine(WaitForBundle(i_Name, i_Callback));
}

// The name and the callback are copies, since the routine outlives the call that started it. A
// bundle that fails leaves the list, which ends the wait too, and the callback then gets null.
Routine AssetBundleManager::WaitForBundle(std::string name, LoadingBundleCallBack callback) {
    while (Find(name) && !IsAssetBundleLoaded(name))
        co_await NextFrame();
    const Bundle* bundle = GetAssetBundle(name);
    callback(name, bundle, bundle != nullptr, bundle ? std::string() : name + " not exist");
}

void AssetBundleManager::LoadAssetBundle(const std::string& i_Name, const LoadingBundleCallBack& i_Callback,
                                         KindAsset i_Kind) {
    StartRoutine(Load(i_Name, i_Kind, i_Callback));
}

void AssetBundleManager::UnLoadAssetBundle(const std::string& i_Name) {
    StartRoutine(UnLoad(i_Name));
}

// The stopped routines can't clean up after themselves. If the flag stayed set, each later request
// would wait forever, and so would one that found an entry nobody loads any more. Callbacks of
// abandoned requests are not called.
void AssetBundleManager::StopAllBundleLoading() {
    StopAllRoutines();
    m_IsLoadingName = false;
    m_CurrentRequest = nullptr;
    std::erase_if(m_Bundles, [](const auto& bundle) { return !bundle.second->m_AssetBundle; });
}

// Waits until no dependencies are being found out, then takes back one request. After two loads of
// a name, the first release leaves a count of 1 and the second removes the entry. A name that
// isn't listed is ignored.
Routine AssetBundleManager::UnLoad(std::string name) {
    while (m_IsLoadingName)
        co_await NextFrame();
    if (const Entry entry = Find(name); entry && --entry->m_ReferencedCount == 0)
        m_Bundles.erase(name);
}

Routine AssetBundleManager::Load(std::string name, KindAsset kind, LoadingBundleCallBack callback) {
    while (!m_Manifest || m_IsLoadingName)
        co_await NextFrame();
    // No wait lies between the test and this line, so two waiting requests can't both get through.
    m_IsLoadingName = true;
    StartRoutine(LoadNow(name, 0, kind, callback));
}

Routine AssetBundleManager::LoadNow(std::string name, int depth, KindAsset kind, LoadingBundleCallBack callback) {
    Entry entry = Find(name);
    const bool isKnown = entry != nullptr;
    if (isKnown) {
        ++entry->m_ReferencedCount;  // now, so that the release of an earlier request leaves it to this one
    } else {
        // Listed before the first wait, so that a second request finds this entry and doesn't
        // fetch the bundle again.
        entry = m_Bundles[name] = std::make_shared<LoadedAssetBundle>();
        // The needs are copied because the loop waits between them, and the manifest may be
        // reloaded meanwhile.
        if (const BundleInfo* info = m_Manifest->Find(name))
            for (const std::string& need : std::vector(info->m_Needs))
                co_await Finished(StartRoutine(LoadNow(need, depth + 1, KindAsset::None, {})));
    }
    // Dependencies run while the outermost request holds the flag, so only that one gives it back.
    // This happens before its own bundle is fetched, so several requested bundles can be on their
    // way at once.
    if (depth == 0)
        m_IsLoadingName = false;
    if (!isKnown)
        co_await Finished(StartRoutine(Fetch(name, entry)));
    while (entry->m_State == LoadedAssetBundle::State::LOADING && IsListed(name, entry))
        co_await NextFrame();
    // Has to come before the test of the list: a failed entry has left the list as well, and the
    // caller would never hear of the failure.
    if (entry->m_State == LoadedAssetBundle::State::FAILED) {
        callback(name, nullptr, false, entry->m_Error);
        co_return;
    }
    if (!IsListed(name, entry))
        co_return;  // released in the meantime
    // Each request for a scene starts it, but only the one that made the entry waits for the scene
    // to finish before it answers.
    const auto scene = kind == KindAsset::Scene ? LoadFirstScene(*entry->m_AssetBundle) : nullptr;
    while (scene && !isKnown && !scene->IsDone())
        co_await NextFrame();
    callback(name, entry->m_AssetBundle.get(), true, {});
}

/// A failure leaves the list, so that the next request tries again.
Routine AssetBundleManager::Fetch(std::string name, Entry entry) {
    // The variant decides only what is opened. The entry stays listed under the name that was
    // asked for.
    const BundleInfo* info = m_Manifest->Find(RemapVariantName(name));
    entry->m_AssetBundle = info ? OpenOnDevice(*info) : nullptr;
    if (!info) {
        entry->m_Error = name + " not exist";
    } else if (!entry->m_AssetBundle) {
        const auto call = HttpClient::Get().Send({.m_Url = RemoteURL(info->m_Name), .m_LargestAnswer = LARGEST_BUNDLE});
        m_CurrentRequest = call;
        while (!call->IsDone())
            co_await NextFrame();
        // A later download may have taken this place. If A starts, then B, the end of A must leave
        // B's progress visible.
        if (m_CurrentRequest == call)
            m_CurrentRequest = nullptr;
        try {
            entry->m_AssetBundle = OpenFetched(*info, *call);
        } catch (const DamagedData& error) {
            entry->m_Error = error.what();
        }
    }
    if (entry->m_AssetBundle) {
        // Added before the state changes, so that the routines waiting for `LOADED` go on only
        // afterwards.
        Content::Add(*entry->m_AssetBundle);
        entry->m_State = LoadedAssetBundle::State::LOADED;
        co_return;
    }
    entry->m_State = LoadedAssetBundle::State::FAILED;
    Log::Warning("bundle " + name + ": " + entry->m_Error);
    // If the bundle was released and requested again during the download, the name belongs to a
    // newer entry, which must stay.
    if (IsListed(name, entry))
        m_Bundles.erase(name);
}

// With the variants "small" and "large", "sky.large" is cut to "sky." and tried as "sky.small"
// first. The name stays as it is when it has no dot, isn't in the manifest itself, or has no
// listed variant there.
std::string AssetBundleManager::RemapVariantName(const std::string& name) const {
    const auto dot = name.find('.');
    if (dot != name.npos && m_Manifest->Find(name))
        for (const std::string& variant : m_BundleVariants)
            if (const BundleInfo* info = m_Manifest->Find(name.substr(0, dot + 1) + variant))
                return info->m_Name;
    return name;
}

// The transition window and `LoadNow` share the same loading. Null for a bundle without scenes,
// and then `LoadNow` doesn't wait.
std::shared_ptr<SceneLoading> AssetBundleManager::LoadFirstScene(const Bundle& bundle) {
    const auto scenes = bundle.Scenes();
    if (scenes.empty())
        return nullptr;
    return TransitionWindow::Request().m_AsyncOperation = Scenes::Load(scenes.front());
}

// 0 also while a bundle is opened from the device, since only downloads set the request.
float AssetBundleManager::CurrentProgress() const {
    return m_CurrentRequest ? m_CurrentRequest->Progress() : 0;
}

bool AssetBundleManager::IsBundleDownloaded(City i_City) const {
    const auto slot = SlotOf(i_City);
    return slot && m_BundleDownloaded[*slot];
}

// `Fetch` doesn't set these marks; that is left to the callers. A city without a slot is ignored.
void AssetBundleManager::SetBundleDownloaded(City i_City) {
    if (const auto slot = SlotOf(i_City))
        m_BundleDownloaded[*slot] = true;
}

}  // namespace voyage
