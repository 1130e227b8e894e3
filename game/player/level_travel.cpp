/*
 * Decides which map or level preview comes next and starts the change of scene. Travel to a map
 * selects a place, leaves the next stop in the map notes and ends in ShowMap, which corrects the
 * selection if that map is closed. The selection has to come before the note, because the note is
 * worked out from the selected world. A level counted over all worlds is first turned into a place
 * that can be played, and its preview then opens without a change of scene.
 */
#include <algorithm>

#include "game/board/table/game_board_manager.h"
#include "game/board/table/table_view.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/sandbox.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/landmark_rows.h"
#include "game/player/level_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

/// Whatever lies over the map or the table goes with the scene.
void LeaveFor(SceneID scene, WindowID map) {
    TransitionManager::Instance()->ShowTransition(
        scene, map,
        {WindowID::VoyageWindow, WindowID::AirportWindow, WindowID::WorldSelectorWindow, WindowID::InGameHUDWindow,
         WindowID::LevelEditorWindow});
}

/// A level goes on by itself, or comes to its end, or makes way for a map.
bool IsUnderWay() {
    const auto windows = WindowManager::Instance();
    const bool isOver = windows->GetWindow(WindowID::GameWinPopup) || windows->GetWindow(WindowID::GameLosePopup);
    return (GameBoardManager::Exists() && !TableView::IsReady() && !isOver) ||
           windows->GetWindow(WindowID::TransitionWindow);
}

/// A landmark's row opens when all below it are completed, so the first gap below comes before the level.
int FirstGapUpTo(const WorldInfos& world, int number) {
    // The number counts from 1 and must lie within the landmark. Rows are compared with the level
    // by address, which relies on them being views into this same list.
    const LevelInfos* target = &world.m_AirportLevelsInfos[number - 1];
    for (const LandmarkRow& row : GetLandmarkRows(world.m_AirportLevelsInfos)) {
        // Gaps in the level's own row do not hold it back. With rows of three, level 5 only needs
        // 1 to 3; if 2 is not completed, 2 is the answer.
        if (target < row.data() + row.size())
            break;
        for (const LevelInfos& level : row)
            if (!level.IsStarUnlocked(LevelInfos::StarFlag::CompletionStar))
                return level.m_Index;
    }
    return number;
}

// The index is taken by value, so it outlives the caller while the routine waits. Afterwards the
// level starts only if the reference taken before the wait still holds, and the usual checks run
// again.
Routine StartLevelSoon(int index) {
    const Ref turn(&LoginManager::Instance()->Turn());
    co_await Until([] { return !IsUnderWay(); });
    if (turn)
        LevelManager::Instance()->StartLevelFromIndex(index);
}

}  // namespace

void LevelManager::GoOn(int i_NextLevel, bool i_ShowPreview) {
    NotesForMap().SetNextStop(i_NextLevel, i_ShowPreview);
    ShowMap();
}

void LevelManager::TravelTo(const LevelPlace& i_Place, bool i_ShowPreview) {
    Select(i_Place);
    GoOn(i_ShowPreview ? i_Place.m_Level : MapNotes::NONE, i_ShowPreview);
}

void LevelManager::ShowMap() {
    // Has to come first, as it can change the number of open worlds used below.
    NotesForMap().RefreshOpenCities();
    // With world 5 selected and 3 open, the map of world 3 is shown. The sandbox keeps the
    // selection as it is.
    const int world = Sandbox::IsOn() ? m_SelectedWorld : std::min(m_SelectedWorld, m_LevelData.CountOpenWorlds());
    if (world != m_SelectedWorld || (m_IsAirportMode && !HasLandmarks())) {
        Select({world, GetWorld(world)->GetLevelProgression(false)});
        // The stop was meant for the map that has just been replaced.
        NotesForMap().ForgetNextStop();
    }
    LeaveFor(AssetBundleUtility::GetSceneIDForWorld(m_SelectedWorld),
             m_IsAirportMode ? WindowID::AirportWindow : WindowID::VoyageWindow);
}

void LevelManager::ShowCities() {
    NotesForMap().RefreshOpenCities();
    NotesForMap().RefreshProgression();
    LeaveFor(SceneID::VoyagesSelector, WindowID::WorldSelectorWindow);
}

void LevelManager::GoToLatestLevel() {
    const WorldInfos& newest = *m_LevelData.GetLastUnlockedWorld();
    // The progression can be ahead of the newest open world, for example at 4 while world 3 is the
    // last one open.
    const bool isAtEnd = newest.m_Index < m_LevelData.m_WorldProgression;
    if ((m_IsAirportMode || isAtEnd) && newest.IsAirportUnlocked())
        GoToLandmark(newest.m_Index);
    else
        GoToNormalLevels(newest.m_Index);
}

void LevelManager::GoToNormalLevels() {
    const WorldInfos* world = GetSelectedWorld();
    TravelTo({m_SelectedWorld, world ? world->GetLevelProgression(false) : 1});
}

void LevelManager::GoToNormalLevels(int i_World) {
    // The overload below reads the selected world, so it is set first. Asking for world 6 while
    // the progression is at 4 leads to 4.
    SetSelectedWorld(std::min(i_World, m_LevelData.m_WorldProgression));
    GoToNormalLevels();
}

void LevelManager::GoToLandmark() {
    const WorldInfos* world = GetSelectedWorld();
    const bool isOpen = world && world->IsAirportUnlocked();
    // The last landmark played may be -1 for none; the overload then begins at world 1.
    GoToLandmark(isOpen ? m_SelectedWorld : m_LastLandmarkVoyagePlayed);
}

void LevelManager::GoToLandmark(int i_World) {
    // Walks down until a landmark is open or no world has that number. From 3, with only the
    // landmark of 1 open, it ends at 1.
    for (int number = std::max(i_World, 1); const WorldInfos* world = GetWorld(number); --number)
        if (world->IsAirportUnlocked())
            return TravelTo({number, world->HighestLandmarkLevelCompleted(), true});
    if (HasLandmarks())
        GoToNormalLevels(1);
    else
        GoToLatestLevel();
}

void LevelManager::StartLevelFromIndex(int i_Index) {
    // A preview that is already open stays, but one that is closing does not stand in the way.
    const Window* open = WindowManager::Instance()->GetWindow(WindowID::LevelPreviewPopup);
    if (open && !open->IsClosing())
        return;
    if (IsUnderWay())
        StartRoutine(StartLevelSoon(i_Index));
    else if (const auto place = FindPlayableLevel(i_Index))
        LevelPreviewPopup::Open(*place);
}

std::optional<LevelPlace> LevelManager::FindPlayableLevel(int number) {
    if (number < 1)
        return std::nullopt;
    // Numbers run through a city's normal levels, then its landmark, then the next city. With 20
    // and 9 levels in world 1, 25 is landmark level 5 and 30 is level 1 of world 2.
    for (const WorldInfos& world : m_LevelData.m_WorldInfos) {
        // The first world coming soon ends the search, whatever number is left.
        if (world.m_IsComingSoon || number <= world.LevelCount(false))
            return FindPlayableLevel(world, number);
        number -= world.LevelCount(false);
        // A closed landmark is replaced by the last normal level of its city, which the overload
        // may lower further.
        if (number <= world.LevelCount(true))
            return world.IsAirportUnlocked() ? LevelPlace{world.m_Index, FirstGapUpTo(world, number), true}
                                             : FindPlayableLevel(world, world.LevelCount(false));
        number -= world.LevelCount(true);
    }
    return std::nullopt;
}

LevelPlace LevelManager::FindPlayableLevel(const WorldInfos& world, int number) {
    const WorldInfos& newest = *m_LevelData.GetLastUnlockedWorld();
    // Cities before the newest can be played in full, so the number stands.
    if (world.m_Index < newest.m_Index)
        return {world.m_Index, number};
    const int reached = newest.GetLevelProgression(false);
    // Within the newest city the number is capped: with level 7 reached, 12 becomes 7 and 4 stays
    // 4. A later city gives the level reached in the newest.
    return {newest.m_Index, &world == &newest ? std::min(number, reached) : reached};
}

}  // namespace voyage
