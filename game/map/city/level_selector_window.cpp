/*
 * Prepares whichever map has just been opened and lines up what may appear over it. Started brings
 * the quests up to date and then adds its steps to the PopupQueue, each under a Turn, instead of
 * opening them itself. The result of the last level goes to the map found by FindMap, while the
 * quest lessons and the landmark are queued only over the city.
 */
#include "game/map/city/level_selector_window.h"

#include "game/board/table/touch_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/offer_trigger.h"
#include "game/map/city/completed_voyage_popup.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/landmark/level_selector_airport.h"
#include "game/map/selector/coming_soon_popup.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

constexpr float QUEST_TUTORIAL_DELAY = 1;

using Turn = PopupQueue::Turn;

/// The note that asks for it goes once the lesson has been seen.
bool ShowsTutorial(TutorialId id, bool& note) {
    const auto quests = QuestManager::Instance();
    // The note is captured by reference and changed long after this function has returned, so it
    // must be a field that lives on. Both callers pass fields of QuestManager, to which the
    // callback is tied as well.
    const TutorialManager::TutorialCompletedCallback forget(quests.Get(), [&note](TutorialId) { note = false; });
    return TutorialManager::Instance()->ShowTutorial(id, QUEST_TUTORIAL_DELAY, forget, true, false);
}

LevelSelectorBase* FindMap() {
    // The airport is asked for first, so its map is the one that hears of the level when it
    // exists. The result may be null, which Started checks.
    if (LevelSelector::AirportExist())
        return LevelSelector::Airport();
    return LevelSelector::City();
}

}  // namespace

LevelSelectorWindow::LevelSelectorWindow()
    : ArrivalWindow({HUDManager::TopMenuState::LevelSection, MetricsManager::State::Map, "TokenLevelsSelector",
                     OfferTrigger::MAP, "City Map Screen"}) {}

void LevelSelectorWindow::Started() {
    ArrivalWindow::Started();
    if (TouchManager::Exists())
        TouchManager::Instance()->ClearAllLocks();
    MetricsManager::Instance()->SetUserAttribute();
    QuestManager::Instance()->EnableQuestIfPossible();
    QuestManager::Instance()->EnableSpecialQuestIfPossible();
    QueueNews();
    const auto queue = PopupQueue::Instance();
    if (LevelSelectorBase* map = FindMap())
        queue->Add(Turn::LevelResult, {map, &LevelSelectorBase::CheckInitMoveCameraOnMap});
    if (CompletedVoyagePopup::CanShow())  // he may stay in the city that he has just finished
        queue->Add(Turn::EndOfJourney, {this, &ComingSoonPopup::LoadOnce});
    // Only steps meant for both maps may stand above this return.
    if (LevelSelector::AirportExist())  // the rest belongs to the city's map
        return;
    queue->Add(Turn::QuestLesson, {this, &LevelSelectorWindow::ShowQuestTutorials});
    QueueFirstLandmark();
}

/// They come in the place of the next level's preview, which then waits for the player's tap.
void LevelSelectorWindow::ShowQuestTutorials() {
    const auto quests = QuestManager::Instance();
    // References, so that a lesson seen later clears the manager's own flags and not copies.
    bool &ofQuests = quests->m_ShowQuestModeTutorial, &ofEvents = quests->m_ShowSpecialQuestModeTutorial;
    // The order decides, and at most one lesson is shown: that of events is tried only when that
    // of quests wasn't, and SPECIAL_QUEST_NEW only when UNLOCK_SPECIAL_QUEST was refused. If none
    // is shown, the preview stays planned.
    if ((ofQuests && ShowsTutorial(TutorialId::UNLOCK_QUEST, ofQuests)) ||
        (ofEvents && (ShowsTutorial(TutorialId::UNLOCK_SPECIAL_QUEST, ofEvents) ||
                      ShowsTutorial(TutorialId::SPECIAL_QUEST_NEW, ofEvents))))
        NotesForMap().CallOffPreview();
}

bool LevelSelectorWindow::OnBackButton() {
    // While there is progress to be shown the key isn't taken here, so the player doesn't leave
    // for the cities in the middle of it.
    if (NotesForMap().CanShowProgression())
        return false;
    LevelManager::Instance()->ShowCities();
    return true;
}

}  // namespace voyage
