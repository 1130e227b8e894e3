#include <algorithm>

#include "game/board/table/game_board_manager.h"
#include "game/board/table/table_view.h"
#include "game/core/application/transition_manager.h"
#include "game/core/application/transition_window.h"
#include "game/core/windows/window_manager.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/landmark_rows.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

/// To a map of the selected world, from whichever map or window leads there.
void TravelTo(WindowID map) {
    GameDataManager::Instance()->m_ShowNextLevel = -1;  // that was a level of the place that he leaves
    TransitionManager::Instance()->ShowTransition(
        AssetBundleUtility::GetSceneIDForWorld(LevelManager::Instance()->SelectedWorld()), map,
        {WindowID::VoyageWindow, WindowID::AirportWindow, WindowID::WorldSelectorWindow, WindowID::LevelPreviewPopup});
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
    const LevelInfos* target = &world.m_AirportLevelsInfos[number - 1];
    for (const LandmarkRow& row : GetLandmarkRows(world.m_AirportLevelsInfos)) {
        if (target < row.data() + row.size())
            break;
        for (const LevelInfos& level : row)
            if (!level.IsStarUnlocked(LevelInfos::StarFlag::CompletionStar))
                return level.m_Index;
    }
    return number;
}

Routine StartLevelSoon(int index) {
    co_await Until([] { return !IsUnderWay(); });
    LevelManager::Instance()->StartLevelFromIndex(index);
}

}  // namespace

void LevelManager::GoToLatestLevel() {
    WindowManager::Instance()->RemoveAllWindowsExcept({WindowID::HUDWindow});
    const WorldInfos* newest = GetWorld(m_LevelData.m_WorldProgression);
    const bool isComingSoon = newest && newest->m_IsComingSoon;
    SetSelectedWorld(m_LevelData.m_WorldProgression - isComingSoon);
    const WorldInfos* world = GetSelectedWorld();
    SetIsAirportMode((m_IsAirportMode || isComingSoon) && world && world->IsAirportUnlocked());
    m_SelectedLevel = world ? world->GetLevelProgression() : 1;
    TravelTo(m_IsAirportMode ? WindowID::AirportWindow : WindowID::VoyageWindow);
}

void LevelManager::GoToNormalLevels() {
    SetIsAirportMode(false);
    const WorldInfos* world = GetSelectedWorld();
    m_SelectedLevel = world ? world->GetLevelProgression(false) : 1;
    TravelTo(WindowID::VoyageWindow);
}

void LevelManager::GoToNormalLevels(int i_World) {
    SetSelectedWorld(std::min(i_World, m_LevelData.m_WorldProgression));
    GoToNormalLevels();
}

void LevelManager::GoToLandmark() {
    const WorldInfos* world = GetSelectedWorld();
    const bool isOpen = world && world->IsAirportUnlocked();
    GoToLandmark(isOpen ? m_SelectedWorld : m_LastLandmarkVoyagePlayed);
}

void LevelManager::GoToLandmark(int i_World) {
    SetSelectedWorld(i_World);
    while (m_SelectedWorld > 1 && !GetSelectedWorld()->IsAirportUnlocked())
        --m_SelectedWorld;
    if (GetSelectedWorld()->IsAirportUnlocked())
        TravelToLandmark();
    else
        GoToNormalLevels();
}

void LevelManager::TravelToLandmark() {
    SetIsAirportMode(true);
    const WorldInfos* world = GetSelectedWorld();
    m_SelectedLevel = world ? world->HighestLandmarkLevelCompleted() : 0;
    TravelTo(WindowID::AirportWindow);
}

void LevelManager::StartLevelFromIndex(int i_Index) {
    const Window* open = WindowManager::Instance()->GetWindow(WindowID::LevelPreviewPopup);
    if (open && !open->IsClosing())
        return;
    if (IsUnderWay())
        StartRoutine(StartLevelSoon(i_Index));
    else if (const auto place = FindPlayableLevel(i_Index))
        LevelPreviewPopup::Open(*place);
}

std::optional<LevelPlace> LevelManager::FindPlayableLevel(int number) {
    for (const WorldInfos& world : m_LevelData.m_WorldInfos) {
        if (world.m_IsComingSoon || number < 1)
            continue;
        if (number <= world.LevelCount(false))
            return FindPlayableLevel(world, number);
        number -= world.LevelCount(false);
        if (number <= world.LevelCount(true))
            return world.IsAirportUnlocked() ? LevelPlace{world.m_Index, FirstGapUpTo(world, number), true}
                                             : FindPlayableLevel(world, world.LevelCount(false));
        number -= world.LevelCount(true);
    }
    return std::nullopt;
}

LevelPlace LevelManager::FindPlayableLevel(const WorldInfos& world, int number) {
    const WorldInfos* newest = m_LevelData.GetLastUnlockedWorld();
    if (!newest || world.m_Index < newest->m_Index)
        return {world.m_Index, number};
    const int reached = newest->GetLevelProgression(false);
    return {newest->m_Index, &world == newest ? std::min(number, reached) : reached};
}

}  // namespace voyage
