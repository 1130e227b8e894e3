/*
 * Makes the quest components known to the engine's table of component types, from the managers to
 * the views, popups and panels. It keeps nothing itself and only fills the table that the caller
 * passes in.
 */
#include "game/quests/quest_components.h"

#include "engine/scene/component_types.h"
#include "game/quests/dormant/achievement_manager.h"
#include "game/quests/dormant/mission_manager.h"
#include "game/quests/meter/button_dynamic_meter.h"
#include "game/quests/meter/dynamic_meter_popup.h"
#include "game/quests/quest_manager.h"
#include "game/quests/special/special_quest_ended_popup.h"
#include "game/quests/special/special_quest_step_view.h"
#include "game/quests/special/step_reward_view.h"
#include "game/quests/special/travel_journal_special_quest_panel.h"
#include "game/quests/views/fx_collect_token.h"
#include "game/quests/views/quest_completed_popup.h"
#include "game/quests/views/quest_panel.h"
#include "game/quests/views/quest_view.h"
#include "game/quests/views/travel_journal_quests_panel.h"

namespace voyage {

// The types stand in alphabetical order, which makes a gap or a double entry easy to spot. A new
// component of the quests needs its line here and its header above.
void RegisterQuestComponents(ComponentTypes& types) {
    types.Add<AchievementManager>();
    types.Add<ButtonDynamicMeter>();
    types.Add<DynamicMeterGoalView>();
    types.Add<DynamicMeterPopup>();
    types.Add<FacebookAndQuestsPanel>();
    types.Add<FxCollectToken>();
    types.Add<LevelQuestView>();
    types.Add<MissionManager>();
    types.Add<QuestCompletedPopup>();
    types.Add<QuestManager>();
    types.Add<QuestPanel>();
    types.Add<QuestView>();
    types.Add<SpecialQuestEndedPopup>();
    types.Add<SpecialQuestStepView>();
    types.Add<StepRewardView>();
    types.Add<TravelJournalQuestsPanel>();
    types.Add<TravelJournalSpecialQuestPanel>();
}

}  // namespace voyage
