/*
 * Fetches the asset bundles a scene needs while the transition window covers the screen. StartLoad
 * calls RequestBundles; on false it loads the scene itself, on true it leaves that to the bundle
 * code. For the first full download that is the end of DownloadAll, for a level it is
 * OnLoadingBundleDone. A failure stops everything and shows a message whose answer leads back to
 * StartLoad.
 */
#include <algorithm>

#include "engine/scene/scene_object.h"
#include "game/core/application/application_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/message_popup.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "game/storage/loc_id.h"

namespace voyage {

using namespace AssetBundleUtility;

namespace {

constexpr float LOADING_BAR_MIN_SIZE = 75;
constexpr float LOADING_BAR_MAX_SIZE = 300;

void ReleaseCity(City city) {
    for (const BundleType type : {BundleType::Generic, BundleType::Gameplay, BundleType::Sagamap})
        UnloadAssetBundleForCity(city, type);
}

}  // namespace

bool TransitionWindow::RequestBundles() {
    if (!ApplicationManager::Instance()->m_IsBundleEnabled)
        return false;
    // Reads m_LoadingScene, so StartLoad must have moved the wanted scene there before. A scene
    // that belongs to no city needs no bundles and gives false.
    switch (const SceneID scene = Request().m_LoadingScene) {
        case SceneID::Menu:
        case SceneID::VoyagesSelector:
            return RequestMenuBundles();
        case SceneID::Gameplay:
            return RequestGameplayBundles();
        default:
            return GetAssetBundleCity(scene) != City::None && RequestMapBundles();
    }
}

bool TransitionWindow::RequestMenuBundles() {
    // As long as the full download hasn't been completed, the menu waits for it. Afterwards the
    // menu needs no city, so the bundles of the last one are released and the scene can load at
    // once.
    if (!ApplicationManager::Instance()->m_IsBundleDownloaded) {
        m_ProgressBar->SetActive(true);
        StartRoutine(DownloadAll());
        return true;
    }
    UnlockableManager::Instance()->LoadAllData();
    ReleaseCity(LevelManager::Instance()->SelectedCity());
    if (LevelManager::Instance()->IsAirportMode())
        ReleaseCity(City::Airport);
    return false;
}

bool TransitionWindow::RequestGameplayBundles() {
    const LoadingBundleCallBack done(this, &TransitionWindow::OnLoadingBundleDone);
    const auto& removed = Request().m_WindowsToRemove;
    const City city = LevelManager::Instance()->SelectedCity();
    // The login window in the list means that the player comes straight from the login. Then it is
    // Paris that gets loaded, whichever city is selected.
    if (std::ranges::find(removed, WindowID::LoginWindow) != removed.end()) {
        LoadAssetBundleForCity(City::Paris, BundleType::Generic);
        return LoadAssetBundleForCity(City::Paris, BundleType::Gameplay, done);
    }
    // The exchange uses the flag up, so it spares the map's bundle for one transition only.
    if (!std::exchange(Request().m_ForceGameplay, false))  // else the map that is left may be another city's
        UnloadAssetBundleForCity(city, BundleType::Sagamap);
    return LoadAssetBundleForCity(city, BundleType::Gameplay, done);
}

bool TransitionWindow::RequestMapBundles() {
    const City map = GetAssetBundleCity(Request().m_LoadingScene);
    // In airport mode the map's city and the selected city differ, so the generic bundle of both
    // is loaded.
    if (LevelManager::Instance()->IsAirportMode())
        LoadAssetBundleForCity(LevelManager::Instance()->SelectedCity(), BundleType::Generic);
    LoadAssetBundleForCity(map, BundleType::Generic);
    UnloadAssetBundleForCity(map, BundleType::Gameplay);
    // The hints appear only when the map still has to be downloaded.
    if (!AssetBundleManager::Instance()->IsBundleDownloaded(map))
        StartRoutine(ShowProgressMessage());
    return LoadAssetBundleForCity(map, BundleType::Sagamap, {this, &TransitionWindow::OnLoadingBundleDone});
}

Routine TransitionWindow::DownloadAll() {
    const auto bundles = AssetBundleManager::Instance();
    const LoadingBundleCallBack done(this, &TransitionWindow::OnLoadingBundleDone);
    // UpdateLoadingBar ignores whatever isn't beyond the old value, so a new attempt after an
    // error would leave the bar standing without this reset.
    m_OldPercent = 0;
    StartRoutine(ShowProgressMessage());
    const std::string shared = "generic";
    // The shared bundle has to stay last: reaching it means that the three Paris bundles are
    // through, and that is when the city is marked as downloaded.
    const std::vector<std::string> names{"paris/generic", "paris/gameplay", "paris/sagamap/scene", shared};
    // Four names give 25 percent each. Halfway through the second one, the loop below reports (1 +
    // 0.5) * 25 = 37.5.
    const float share = 100.0f / static_cast<float>(names.size());
    for (std::size_t i = 0; i < names.size(); ++i) {
        if (names[i] == shared)
            bundles->SetBundleDownloaded(City::Paris);
        // Set before the request, as the answer clears it. Set afterwards, it could overwrite an
        // early answer, and the loop would wait without end.
        m_IsBundleDownloading = true;
        bundles->LoadAssetBundle(names[i], done);
        while (m_IsBundleDownloading) {
            UpdateLoadingBar((static_cast<float>(i) + bundles->CurrentProgress()) * share);
            co_await NextFrame();
        }
        UpdateLoadingBar(static_cast<float>(i + 1) * share);
        if (names[i] != shared)
            bundles->UnLoadAssetBundle(names[i]);  // it stays on the device
    }
    UnlockableManager::Instance()->LoadAllData();
    ApplicationManager::Instance()->m_IsBundleDownloaded = true;
    // RequestMenuBundles has returned true, so nobody else loads the scene.
    LoadScene();
}

// Takes 0 to 100, but m_OldPercent holds a part from 0 to 1. The bar only ever grows: 37.5 percent
// gives a width of 75 + 225 * 0.375, about 159.
void TransitionWindow::UpdateLoadingBar(float i_Percent) {
    const float part = std::clamp(i_Percent / 100, 0.0f, 1.0f);
    if (part <= m_OldPercent)
        return;
    m_OldPercent = part;
    LayoutRect layout = m_LoadingBar->Layout();
    layout.m_Size.x = LOADING_BAR_MIN_SIZE + (LOADING_BAR_MAX_SIZE - LOADING_BAR_MIN_SIZE) * part;
    m_LoadingBar->SetLayout(layout);
}

void TransitionWindow::OnLoadingBundleDone(std::string, const Bundle*, bool i_IsLoaded, std::string) {
    // The answer can arrive when the managers are already gone.
    if (!AssetBundleManager::Exists() || !LevelManager::Exists())
        return;
    const SceneID scene = Request().m_LoadingScene;
    const City city = GetAssetBundleCity(scene);
    if (i_IsLoaded) {
        if (city != City::None)
            AssetBundleManager::Instance()->SetBundleDownloaded(city);
        // Lets the waiting loop of DownloadAll go on to its next bundle.
        m_IsBundleDownloading = false;
        if (scene == SceneID::Gameplay)
            LoadScene();
        return;
    }
    // Ends the download, the hints and the time-out together, so none of them goes on behind the
    // error message.
    StopAllRoutines();
    AssetBundleManager::Instance()->StopAllBundleLoading();
    if (city != City::None) {
        ReleaseCity(city);
        if (LevelManager::Instance()->IsAirportMode())
            UnloadAssetBundleForCity(LevelManager::Instance()->SelectedCity(), BundleType::Generic);
    }
    m_Progress->SetActive(false);
    MessagePopup::LoadPopup({this, &TransitionWindow::OnErrorMessageLoaded});
}

void TransitionWindow::OnErrorMessageLoaded(MessagePopup* popup) {
    // StartLoad has emptied m_NextScene and returns at once when it finds None, so the failed
    // scene is put back for the new attempt. A scene requested in the meantime goes first.
    if (Request().m_NextScene == SceneID::None)  // nobody wants to go elsewhere by now
        Request().m_NextScene = Request().m_LoadingScene;
    popup->SetInfoPopup(LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc,
                        {this, &TransitionWindow::StartLoad}, MessagePopup::ERROR_LAYER);
}

}  // namespace voyage
