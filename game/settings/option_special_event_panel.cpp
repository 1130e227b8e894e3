/*
 * Fills the page once, at its start, with a tile for each event of the engagement layout that is
 * open, in the layout's order. A tile reports through OnMessageDone when it is finished, and then
 * leaves both the scene and the list.
 */
#include "game/settings/option_special_event_panel.h"

#include "engine/scene/scene_object.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/settings/special_event.h"

namespace voyage {

void OptionSpecialEventPanel::Describe(Members& members) {
    members.Field("m_EventTemplate", m_EventTemplate);
    members.Field("m_ScrollContent", m_ScrollContent);
    members.Field("m_NoEventsLabel", m_NoEventsLabel);
}

void OptionSpecialEventPanel::Started() {
    CreateEvents();
    ShowWhetherEmpty();
}

void OptionSpecialEventPanel::CreateEvents() {
    for (const std::string& name : LeanplumManager::Instance()->m_EngagementLayout) {
        // IsOpen and Setup both get the lower-case name, so "Spring" and "spring" in the layout
        // mean the same slot.
        const std::string slot = StringExtension::ToLower(name);
        if (!SpecialEvent::IsOpen(slot))
            continue;
        SpecialEvent& tile = Instantiate(m_EventTemplate, m_ScrollContent.Get());
        tile.Setup(slot, {this, &OptionSpecialEventPanel::OnMessageDone});
        m_Events.emplace_back(&tile);
    }
}

void OptionSpecialEventPanel::OnMessageDone(SpecialEvent* i_Event) {
    Destroy(i_Event->Object());
    // Compared by identity and not by slot, so a second tile of the same slot would stay.
    std::erase_if(m_Events, [&](const Ref<SpecialEvent>& tile) { return tile.Get() == i_Event; });
    ShowWhetherEmpty();
}

void OptionSpecialEventPanel::ShowWhetherEmpty() {
    // Called after the filling as well as after each removal, because with no open event there is
    // no tile that could report.
    m_NoEventsLabel->SetActive(m_Events.empty());
}

}  // namespace voyage
