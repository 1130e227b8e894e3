/*
 * Slides the button in or out and makes it usable to match. Show stores the wanted state and sets
 * the animation going; the clip later calls UpdateButtons, which applies that state.
 */
#include "game/hud/table/in_game_hud_offer.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas_group.h"
#include "game/core/widgets/event_button.h"

namespace voyage {

void InGameHUDOffer::Describe(Members& members) {
    members.Field("m_Button", m_Button);
    members.State("m_ShowBtns", m_ShowBtns);
    members.ClipMethod("UpdateButtons", &InGameHUDOffer::UpdateButtons);
}

void InGameHUDOffer::Show(bool i_Show) {
    if (i_Show == m_ShowBtns)
        return;
    m_ShowBtns = i_Show;
    Animator& animator = *Object().Get<Animator>();
    // A trigger of the opposite way that has not been used yet would otherwise still play after
    // this one.
    animator.ResetTrigger(i_Show ? "OUT" : "IN");
    animator.SetTrigger(i_Show ? "IN" : "OUT");
}

void InGameHUDOffer::UpdateButtons() {
    // Reads the state as it is now, so a mark reached after a quick change of mind applies the
    // latest wish.
    m_Button->SetInteractable(m_ShowBtns);
    m_Button->Object().Get<EventButton>()->SetDisabled(!m_ShowBtns);
}

}  // namespace voyage
