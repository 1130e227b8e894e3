/*
 * Holds back the tab's next step, OnLessonOver, until the journal is open and the lesson is shown
 * or passed over, and words the countdown.
 */
#include "game/quests/views/quest_tab.h"

#include "game/board/table/game_board_manager.h"
#include "game/core/values/utility.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void QuestTab::UpdateBadges() {
    m_Window->UpdateNotif();
    HUDManager::Instance()->OnQuestSeen();
}

Routine QuestTab::ShowLessonIfDue(TutorialId lesson) {
    m_ShowingTuto = true;
    while (IsOpening())
        co_await NextFrame();
    if (GameBoardManager::Exists())  // a level waits behind the journal, and its clock would hold the lesson
        co_return OnFirstQuestTutoDone(lesson);
    const auto tutorials = TutorialManager::Instance();
    while (tutorials->m_IsInTuto)
        co_await NextFrame();
    // When the lesson isn't started, its end is reported from here; or else m_ShowingTuto would
    // stay true and OnLessonOver would not run.
    if (!tutorials->ShowTutorial(lesson, 0, {this, &QuestTab::OnFirstQuestTutoDone}, true, false))
        OnFirstQuestTutoDone(lesson);
}

void QuestTab::OnFirstQuestTutoDone(TutorialId) {
    m_ShowingTuto = false;
    OnLessonOver();
}

std::string QuestTab::GetCountdownText(TimeSpan left) {
    // A span of exactly zero already counts as expired.
    if (left <= TimeSpan())
        return TextOf(LocID::id_QuestMode_Popup_Expired);
    return Utility::GetEndsInString(left);
}

}  // namespace voyage
