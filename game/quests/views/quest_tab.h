#pragma once

#include <string>

#include "engine/data/date.h"
#include "game/journal/travel_journal_base_panel.h"

namespace voyage {

enum class TutorialId;

/// What the two tabs of the journal that show quests have in common: a lesson at the first visit, and a countdown.
class QuestTab : public TravelJournalBasePanel {
public:
    /// Those on the journal's tabs and on its button.
    void UpdateBadges();

protected:
    /// Waits for a lesson that is under way, and then asks for this one.
    Routine ShowLessonIfDue(TutorialId lesson);
    /// The lesson is over, or there was none.
    virtual void OnLessonOver() {}
    static std::string GetCountdownText(TimeSpan left);

    bool m_ShowingTuto = true;  ///< or it is not decided yet

private:
    void OnFirstQuestTutoDone(TutorialId);
};

}  // namespace voyage
