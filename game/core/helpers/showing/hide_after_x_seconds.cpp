/*
 * Notes the game time at each enabling and switches the object off once m_HideIn seconds have
 * passed, so showing it again starts the wait anew.
 */
#include "game/core/helpers/showing/hide_after_x_seconds.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {

void HideAfterXSeconds::Describe(Members& members) {
    members.Field("m_HideIn", m_HideIn);
}

void HideAfterXSeconds::Enabled() {
    m_Timer = Time::Now();
}

void HideAfterXSeconds::FrameStep() {
    if (Time::Now() - m_Timer >= m_HideIn)
        Object().SetActive(false);
}

}  // namespace voyage
