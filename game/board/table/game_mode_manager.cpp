/*
 * Switches the gameplay scene between playing a level and editing one, and keeps the background
 * behind it. To play, the HUD window is opened first; when it starts it calls back into PlayMode,
 * which deals the board and sets up clock, score and undo. Edit mode lays the level out on the
 * same board and drops the HUD. The background comes from the selected city's bundle through a
 * callback, so the scene's own backdrop stands in until it arrives.
 */
#include "game/board/table/game_mode_manager.h"

#include "engine/base/log.h"
#include "engine/content/bundle.h"
#include "engine/content/content.h"
#include "engine/scene/scenes.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/play_mode_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/helpers/showing/blur_effect.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/editor/level_editor_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_manager.h"

namespace voyage {
namespace {

// Begins both the name of the backdrop in the scene and the name of the asset in a city's bundle.
const std::string BACKGROUND = "Background_";

}  // namespace

// The pointer parameter is never read; its type alone picks this overload for the enumeration.
const std::vector<EnumerationWord>& WordsOf(const GameModeManager::Mode*) {
    using enum GameModeManager::Mode;
    static const std::vector<EnumerationWord> words{{"Playing", Playing}, {"Editing", Editing}, {"None", None}};
    return words;
}

void GameModeManager::Describe(Members& members) {
    members.Field("m_LevelEditorManager", m_LevelEditorManager);
    members.Field("m_PlayModeManager", m_PlayModeManager);
    members.State("m_Mode", m_Mode);
}

// The editor's object sleeps until SetMode wakes it for editing.
void GameModeManager::Created() {
    Singleton::Created();
    m_LevelEditorManager->Object().SetActive(false);
    LoadBackground();
}

void GameModeManager::Started() {
    if (ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Play)
        OpenHud();
    else
        WindowManager::Instance()->AddWindow(WindowID::LevelEditorWindow);
}

// HudWindow is filled in only after AddWindow returns. PlayMode must not run before that, or it
// would find no HUD and open another one.
void GameModeManager::OpenHud() {
    const auto windows = WindowManager::Instance();
    windows->AddWindow(WindowID::InGameHUDWindow);
    HudWindow = windows->GetWindow<InGameHUDWindow>();
}

// The reference is emptied at once, so PlayMode and StartBlurAnim do not reach for a HUD that is
// on its way out.
void GameModeManager::RemoveHudWindow() {
    if (HudWindow)
        HudWindow->Close(true);
    HudWindow = nullptr;
}

// Goes by the open window and not by m_Mode, and answers false when there is no window manager.
bool GameModeManager::IsEditing() {
    return WindowManager::Exists() && WindowManager::Instance()->GetWindow(WindowID::LevelEditorWindow);
}

// Switching the play mode object on or off also adds or removes its touch handler, so taps reach
// the cards only while a level is played.
void GameModeManager::SetMode(Mode mode) {
    m_Mode = mode;
    m_LevelEditorManager->UnSelectAll();
    m_LevelEditorManager->Object().SetActive(mode == Mode::Editing);
    m_PlayModeManager->Object().SetActive(mode == Mode::Playing);
    HUDManager::Instance()->ShowTopMenu(mode == Mode::Playing, false);
}

void GameModeManager::PlayMode() {
    if (!HudWindow)
        return OpenHud();  // which comes back here
    SetMode(Mode::Playing);
    // Each result is stored before they are combined. Written straight into the condition, the
    // first true one would skip the remaining Init calls. One save then covers all three.
    const bool hasBooster = GameBoardManager::Instance()->Play();
    const bool hasMoreTime = TimeManager::Instance()->Init();
    const bool hasMoreScore = ScoreManager::Instance()->Init();
    UndoManager::Instance()->Init();
    if (hasBooster || hasMoreTime || hasMoreScore)
        GameDataManager::Instance()->PromiseSaveGame();
}

void GameModeManager::EditMode() {
    SetMode(Mode::Editing);
    GameBoardManager::Instance()->Edit();
    UndoManager::Instance()->Init();
    LoadBackground();
    RemoveHudWindow();
}

// The HUD has to go first: a fresh one calls PlayMode when it starts, and that deals the level
// anew.
void GameModeManager::DealAgain() {
    RemoveHudWindow();
    OpenHud();
}

LevelEditorManager& GameModeManager::Editor() const {
    return *m_LevelEditorManager;
}

void GameModeManager::StartBlurAnim(bool i_Blur) {
    if (HudWindow)
        HudWindow->StartBlurAnim(i_Blur);
    GameBoardManager::Instance()->StartBlurAnim(i_Blur);
    // The background may be absent or carry no BlurEffect; then only the HUD and the board are
    // blurred.
    if (auto* blur = m_BackGroundLoader ? m_BackGroundLoader->Get<BlurEffect>() : nullptr)
        blur->StartBlurAnim(i_Blur);
}

void GameModeManager::LoadBackground() {
    // Adopts the backdrop that the scene already holds, so that the callback can later replace it.
    // Later calls keep whatever is shown.
    if (!m_BackGroundLoader)
        m_BackGroundLoader = Scenes::Find(BACKGROUND + "Paris");
    const auto levels = LevelManager::Instance();
    // Bundle names use the city in lower case, asset names keep its case: Paris gives the bundle
    // paris/gameplay and the asset Background_Paris.
    const std::string city = StringExtension::ToLower(EnumUtils::GetName(levels->SelectedCity()));
    // Worlds from STARTING_DESIGNER_INDEX on ask for no bundle and keep the present background.
    if (ApplicationManager::Instance()->m_IsBundleEnabled &&
        levels->SelectedWorld() < LevelData::STARTING_DESIGNER_INDEX)
        AssetBundleManager::Instance()->GetAssetBundle(city + "/gameplay",
                                                       {this, &GameModeManager::LoadBackgroundCallBack});
}

void GameModeManager::LoadBackgroundCallBack(std::string, const Bundle* i_AssetBundle, bool i_IsLoaded, std::string) {
    // The answer may come when the level manager is already gone, and the city could not be looked
    // up then.
    if (!i_IsLoaded || !i_AssetBundle || !LevelManager::Exists())
        return;
    const std::string name = BACKGROUND + EnumUtils::GetName(LevelManager::Instance()->SelectedCity());
    const SceneObject* background = i_AssetBundle->Read(name) ? Content::Template(name) : nullptr;
    if (!background)
        return Log::Warning("Asset could not be loaded : " + name);
    // The old background is destroyed only once its successor has been found, so a failed load
    // leaves the table with what it had.
    if (m_BackGroundLoader)
        DestroyNow(*m_BackGroundLoader);
    m_BackGroundLoader = &Instantiate(*background);
}

}  // namespace voyage
