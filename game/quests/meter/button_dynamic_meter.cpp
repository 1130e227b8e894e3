/*
 * Shows the icon of the current meter event on the map's button and, in FrameStep, keeps its
 * countdown up to date from the event that the quest manager holds.
 */
#include "game/quests/meter/button_dynamic_meter.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/run/server_time.h"
#include "game/quests/quest_manager.h"
#include "game/quests/views/quest_bar.h"

namespace voyage {

void ButtonDynamicMeter::Describe(Members& members) {
    members.Field("m_Visual", m_Visual);
    members.Field("m_TimerTxt", m_TimerTxt);
    members.Field("m_EventBtnIcon", m_EventBtnIcon);
}

void ButtonDynamicMeter::UpdateIcon() {
    if (DynamicMeter& meter = QuestManager::Instance()->DynamicMeter(); meter.IsCurrentQuestValid())
        ShowDeliveredPicture(*m_EventBtnIcon, meter.m_CurrentDynamicMeterQuest->m_HudIcon);
}

void ButtonDynamicMeter::FrameStep() {
    const auto& event = QuestManager::Instance()->DynamicMeter().m_CurrentDynamicMeterQuest;
    // An event may be missing, not yet due or over. The text below relies on this test, since it
    // uses the event without asking again.
    m_Visual->SetActive(event && event->m_StartTime <= ServerTime::UtcNow() && !event->IsExpired());
    if (m_Visual->IsActiveSelf())
        m_TimerTxt->SetText(event->GetTimeLeft());
}

}  // namespace voyage
