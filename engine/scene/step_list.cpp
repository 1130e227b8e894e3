/*
 * Keeps components in a dense list that can be changed while it is walked. Each component knows
 * its index in m_StepPlace, -1 when it is out, so leaving needs no search.
 */
#include "engine/scene/step_list.h"

#include "engine/scene/component_types.h"

namespace voyage {

void StepList::Set(Component& component, bool isIn) {
    if (isIn == (component.m_StepPlace >= 0) || component.Type().m_Steps == 0)
        return;
    if (isIn) {
        component.m_StepPlace = static_cast<std::int32_t>(m_Entries.size());
        m_Entries.push_back({&component, component.Type().m_Steps});
    } else {
        // Erasing would shift the entries under a running ForEach. With steps of 0 the gap matches
        // no step.
        m_Entries[component.m_StepPlace] = {nullptr, 0};
        component.m_StepPlace = -1;
        m_HasGaps = true;
    }
}

void StepList::CloseGaps() {
    if (!m_HasGaps)
        return;
    m_HasGaps = false;
    std::erase_if(m_Entries, [](const Entry& entry) { return !entry.m_Component; });
    for (std::size_t i = 0; i < m_Entries.size(); ++i)
        m_Entries[i].m_Component->m_StepPlace = static_cast<std::int32_t>(i);
}

}  // namespace voyage
