#include "game/map/city/level_selector_window.h"

#include "game/board/table/touch_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/managers/scene_id.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/landmark/level_selector_airport.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

constexpr float QUEST_TUTORIAL_DELAY = 1;

bool ShowsTutorial(TutorialId id) {
    return TutorialManager::Instance()->ShowTutorial(id, QUEST_TUTORIAL_DELAY, {}, true, false);
}

/// They come before the preview of the next level, which then waits for the player's tap.
void ShowQuestTutorials() {
    const auto quests = QuestManager::Instance();
    if (quests->m_ShowQuestModeTutorial && ShowsTutorial(TutorialId::UNLOCK_QUEST))
        quests->m_ShowQuestModeTutorial = false;
    else if (quests->m_ShowSpecialQuestModeTutorial &&
             (ShowsTutorial(TutorialId::UNLOCK_SPECIAL_QUEST) || ShowsTutorial(TutorialId::SPECIAL_QUEST_NEW)))
        quests->m_ShowSpecialQuestModeTutorial = false;
    else
        return;
    GameDataManager::Instance()->ShowPreview = false;
}

bool HasMapSettled() {
    if (const LevelSelectorAirport* landmark = LevelSelector::Airport())
        return landmark->TakesTaps();
    const LevelSelectorCity* city = LevelSelector::City();
    return city && city->m_IsUnlockLevelDone;
}

}  // namespace

LevelSelectorWindow::LevelSelectorWindow()
    : ArrivalWindow({HUDManager::TopMenuState::LevelSection, MetricsManager::State::Map, "TokenLevelsSelector", "MAP",
                     "City Map Screen"}) {}

void LevelSelectorWindow::Started() {
    ArrivalWindow::Started();
    if (TouchManager::Exists())
        TouchManager::Instance()->ClearAllLocks();
    MetricsManager::Instance()->SetUserAttribute();
    StartRoutine(PopupFlow());
}

Routine LevelSelectorWindow::PopupFlow() {
    const auto quests = QuestManager::Instance();
    quests->EnableQuestIfPossible();
    quests->EnableSpecialQuestIfPossible();
    co_await Finished(StartRoutine(ShowNews()));
    m_HasNews = false;
    while (!HasMapSettled())
        co_await EndOfFrame();
    if (LevelSelector::AirportExist()) {  // the rest belongs to the city's map
        EndArrival();
        co_return;
    }
    ShowQuestTutorials();
    co_await Finished(StartRoutine(FinishArrival()));
}

bool LevelSelectorWindow::HasNews() {
    const auto* window = WindowManager::Instance()->GetWindow<LevelSelectorWindow>();
    return window && window->m_HasNews;
}

bool LevelSelectorWindow::OnBackButton() {
    if (GameDataManager::Instance()->m_CanShowProgression)
        return false;
    TransitionManager::Instance()->ShowTransition(SceneID::VoyagesSelector, WindowID::WorldSelectorWindow,
                                                  {WindowID::VoyageWindow, WindowID::AirportWindow});
    return true;
}

}  // namespace voyage
