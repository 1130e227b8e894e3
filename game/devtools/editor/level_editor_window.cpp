/*
 * Runs the level editor's buttons around `LevelEditorManager`, switching between editing the board
 * and playing it on trial. Loading a level selects it in `LevelManager`, has the editor read it
 * into its draft, and then `Edit` has that draft laid out. A preview first takes the draft from
 * the board, so that `Edit` can bring back the same cards after the trial. The load panel works on
 * its own choice, `m_ChosenWorld` and `m_IsLandmarkChosen`, which `OnClickLoadLevel` alone passes
 * on.
 */
#include "game/devtools/editor/level_editor_window.h"

#include "engine/data/date.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/widgets/switch_line.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/choice_list.h"
#include "game/devtools/editor/level_editor_manager.h"
#include "game/devtools/sandbox.h"
#include "game/player/level_manager.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

using namespace AssetBundleUtility;

namespace {

LevelEditorManager& Editor() {
    return GameModeManager::Instance()->Editor();
}

/// Its sheets would lead away from the editor, and from what is not saved.
bool HasPreviewEnded() {
    const auto board = GameBoardManager::Instance();
    return board->IsGameWon() || board->CurrentState() == GameBoardManager::BOARD_STATE::LoseGame ||
           WindowManager::Instance()->GetWindow(WindowID::GameLosePopup);
}

}  // namespace

void LevelEditorWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_EditMode_GO", m_EditMode_GO);
    members.Field("m_PreviewMode_GO", m_PreviewMode_GO);
    members.Field("m_LoadPanel", m_LoadPanel);
    members.Field("m_WorldsDropDown", m_WorldsDropDown);
    members.Field("m_LevelsDropDown", m_LevelsDropDown);
    members.Field("m_LevelType", m_LevelType);
    members.Field("m_LevelName", m_LevelName);
    members.Field("m_Status", m_Status);
    members.Method("OnClickEdit", &LevelEditorWindow::Edit);
    members.Method("OnClickPreview", &LevelEditorWindow::OnClickPreview);
    members.Method("OnClickSave", &LevelEditorWindow::OnClickSave);
    members.Method("OnClickAddCard", &LevelEditorWindow::OnClickAddCard);
    members.Method("OnClickClear", &LevelEditorWindow::OnClickClear);
    members.Method("OnClickGrid", &LevelEditorWindow::OnClickGrid);
    members.Method("OnClickLeave", &LevelEditorWindow::OnClickLeave);
    members.Method("OnClickLoad", &LevelEditorWindow::OnClickLoad);
    members.Method("OnClickCancel", &LevelEditorWindow::OnClickCancel);
    members.Method("OnClickLevelType", &LevelEditorWindow::OnClickLevelType);
}

void LevelEditorWindow::Started() {
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    // `m_Worlds` points into `m_LevelData`, whose vectors must stay unchanged while this window
    // uses them. Positions in the list run through both: with 3 cities, position 3 is the first
    // designer's world.
    for (const auto* worlds : {&data.m_WorldInfos, &data.m_DesignersWorldInfos})
        for (const WorldInfos& world : *worlds)
            m_Worlds.push_back(&world);
    // Fills `m_Levels`, from which the next call takes the first level, so the first world needs
    // at least one that is no challenge.
    UpdateLists();
    OnClickLoadLevel(0);
}

void LevelEditorWindow::FrameStep() {
    Window::FrameStep();
    // The board's existence is checked first, as `HasPreviewEnded` uses its instance.
    if (m_PreviewMode_GO->IsActive() && GameBoardManager::Exists() && HasPreviewEnded())
        Edit();
}

// Closes the load panel if it is open. The result is true in edit mode and false during a preview.
bool LevelEditorWindow::OnBackButton() {
    if (m_LoadPanel->IsActive())
        ShowLoad(false);
    return m_EditMode_GO->IsActive();
}

void LevelEditorWindow::Edit() {
    m_EditMode_GO->SetActive(true);
    m_PreviewMode_GO->SetActive(false);
    m_Status->SetText("");
    // Undoes a changed time scale or blur that the trial may have left, before editing begins
    // again.
    Time::SetScale(1);
    GameModeManager::Instance()->StartBlurAnim(false);
    GameModeManager::Instance()->EditMode();
}

void LevelEditorWindow::OnClickPreview() {
    if (GameBoardManager::Instance()->m_CardsOnBoard.empty())
        return m_Status->SetText("There is no card to play");
    // Must come before `PlayMode`, as playing changes what lies on the board.
    Editor().TakeDraft();
    m_EditMode_GO->SetActive(false);
    m_PreviewMode_GO->SetActive(true);
    GameModeManager::Instance()->PlayMode();
}

void LevelEditorWindow::OnClickSave() {
    try {
        Editor().SaveBoardInfos();
        m_Status->SetText("Saved at " + DeviceClock::LocalNow().Text("HH:mm:ss"));
    } catch (const std::exception& failure) {
        m_Status->SetText("Not saved");
        // Kept in a member because the popup arrives through a callback, when `failure` may no
        // longer exist.
        m_Failure = failure.what();
        MessagePopup::LoadPopup({this, &LevelEditorWindow::OnFailureLoaded});
    }
}

void LevelEditorWindow::OnFailureLoaded(MessagePopup* popup) {
    popup->SetInfoPopup("Not saved", m_Failure, {}, -1, "OK");
}

void LevelEditorWindow::OnClickAddCard() {
    GameBoardManager::Instance()->AddEditorCard();
}

void LevelEditorWindow::OnClickClear() {
    // Comes first, so that the selection keeps no card that the board has given up.
    Editor().UnSelectAll();
    GameBoardManager::Instance()->ClearBoard();
}

void LevelEditorWindow::OnClickGrid() {
    Editor().ToggleGrid();
}

void LevelEditorWindow::OnClickLeave() {
    Sandbox::Instance()->Leave();
}

void LevelEditorWindow::ShowLoad(bool isShown) {
    m_LoadPanel->SetActive(isShown);
    // The lock keeps the editor's keys from acting on the board behind the panel.
    if (isShown)
        TouchManager::Instance()->Lock(TouchManager::LockLocation::Edit);
    else
        TouchManager::Instance()->Unlock(TouchManager::LockLocation::Edit);
}

void LevelEditorWindow::UpdateLists() {
    std::vector<std::string> worlds, levels;
    for (const WorldInfos* world : m_Worlds)
        worlds.push_back(world->GetSelectorName());
    // `m_Levels` and the buttons are filled side by side, so that a button's position finds the
    // level's number. With levels 1, 2, 3 and 4, of which 3 is a challenge, `m_Levels` holds 1, 2
    // and 4, and position 2 loads level 4.
    m_Levels.clear();
    for (const LevelInfos& level : m_Worlds.at(m_ChosenWorld)->GetLevelInfos(m_IsLandmarkChosen))
        if (!level.IsChallengeLevel()) {
            m_Levels.push_back(level.m_Index);
            levels.push_back(std::to_string(level.m_Index));
        }
    m_WorldsDropDown->Show(worlds, m_ChosenWorld, {this, &LevelEditorWindow::OnClickWorld});
    m_LevelsDropDown->Show(levels, ChoiceList::NONE, {this, &LevelEditorWindow::OnClickLoadLevel});
    m_LevelType->Show(m_IsLandmarkChosen);
}

void LevelEditorWindow::OnClickWorld(int position) {
    m_ChosenWorld = position;
    UpdateLists();
}

void LevelEditorWindow::OnClickLevelType() {
    m_IsLandmarkChosen = !m_IsLandmarkChosen;
    UpdateLists();
}

void LevelEditorWindow::OnClickLoadLevel(int position) {
    const auto levels = LevelManager::Instance();
    // Read before the selection changes, to tell below whether the city does.
    const auto before = levels->SelectedCity();
    levels->SelectWorldOnSelectorName(m_Worlds.at(m_ChosenWorld)->GetSelectorName());
    levels->SetIsAirportMode(m_IsLandmarkChosen);
    levels->SetSelectedLevel(m_Levels.at(position));
    if (const auto city = levels->SelectedCity(); city != before) {  // for the picture behind the table
        LoadAssetBundleForCity(city, BundleType::Gameplay);
        UnloadAssetBundleForCity(before, BundleType::Gameplay);
    }
    m_LevelName->SetText(levels->GetSemanticLevelName() + " " + std::to_string(levels->SelectedLevel()));
    // Needs the selection made above, which names the file. It replaces the draft, so changes to
    // the last level that were not saved are lost.
    Editor().LoadDraft();
    Edit();
    ShowLoad(false);
}

}  // namespace voyage
