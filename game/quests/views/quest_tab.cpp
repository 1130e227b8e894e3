#include "game/quests/views/quest_tab.h"

#include "game/hud/tutorials/tutorial_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

std::string TwoDigits(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

}  // namespace

void QuestTab::UpdateBadges() {
    m_Window->UpdateNotif();
    HUDManager::Instance()->OnQuestSeen();
}

Routine QuestTab::ShowLessonIfDue(TutorialId lesson) {
    const auto tutorials = TutorialManager::Instance();
    m_ShowingTuto = true;
    while (tutorials->m_IsInTuto)
        co_await NextFrame();
    if (!tutorials->ShowTutorial(lesson, 0, {this, &QuestTab::OnFirstQuestTutoDone}, true, false))
        OnFirstQuestTutoDone(lesson);
}

void QuestTab::OnFirstQuestTutoDone(TutorialId) {
    m_ShowingTuto = false;
    OnLessonOver();
}

std::string QuestTab::GetCountdownText(TimeSpan left) {
    const auto texts = LocalizationManager::Instance();
    if (left <= TimeSpan())
        return texts->GetString(LocID::id_QuestMode_Popup_Expired);
    if (left.Days() > 0)
        return texts->GetString(LocID::id_QuestMode_Popup_EndsInXDays, {std::to_string(left.Days())});
    return texts->GetString(LocID::id_QuestMode_Popup_EndsInTimer,
                            {TwoDigits(left.Hours()), TwoDigits(left.Minutes()), TwoDigits(left.Seconds())});
}

}  // namespace voyage
