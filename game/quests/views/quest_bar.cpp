/*
 * Sets up a quest's progress bar and its run from the old progress to the new, and puts downloaded
 * pictures into images.
 */
#include "game/quests/views/quest_bar.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "game/core/widgets/progress_bar.h"
#include "game/liveops/leanplum_manager.h"
#include "game/quests/kinds/base_quest.h"

namespace voyage {

void QuestBar::Setup(ProgressBar& bar, int goal, bool inPercent) {
    const Vector2 size = bar.Object().Layout().m_Size;
    bar.Setup(size.y, size.x, goal, inPercent);
    bar.SetFillBarStartsFromZero(false);
}

void QuestBar::ShowProgress(ProgressBar& bar, const BaseQuest& quest, const Callback<float>& done) {
    const float to = std::clamp(quest.GetProgression(), 0.0f, 1.0f);
    // A start count below 1 makes both ends equal, so the bar has no distance to run. Otherwise a
    // start of 0.2 and a progress of 0.5 run from 0.2 to 0.5.
    const float from = quest.m_CountStartLevel < 1 ? to : std::min(quest.GetProgressionStartLevel(), 1.0f);
    // Ends a run still under way before the bar gets its new goal.
    bar.StopAllRoutines();
    Setup(bar, quest.m_Objectif, false);
    bar.SetUpdateProgressFromTo(from, to, done);
}

void ShowDeliveredPicture(Image& image, const std::string& link) {
    const auto show = [&image](Sprite picture) {
        if (!picture)
            return;
        image.SetSprite(picture);
        image.Object().SetActive(true);
    };
    LeanplumManager::Instance()->DownloadImage(link, {&image, show});
}

}  // namespace voyage
